import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { fadingGround } from './gradient';

/** Hangs from a header: what scrolls up to it fades out. */
export const HeaderFade = () => (
  <LinearGradient
    pointerEvents="none"
    colors={fadingGround}
    locations={[0, 0.4, 0.65, 0.9]}
    style={styles.fade}
  />
);

const styles = StyleSheet.create({
  fade: { position: 'absolute', top: '100%', left: 0, right: 0, height: 28 },
});
