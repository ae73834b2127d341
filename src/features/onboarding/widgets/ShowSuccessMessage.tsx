import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { SaidAloud } from '@/ui/SaidAloud';
import { SlideFromTop } from '@/ui/SlideFromTop';
import { Colors, Text } from '@/ui/UiKit';

/** Tells of something done, over the top of the screen. It slides away when it is taken off. */
export const ShowSuccessMessage = ({ header, message }: { header: string; message: string }) => (
  <SlideFromTop testID="successBox" role="alert" style={styles.banner}>
    <SaidAloud words={`${header}. ${message}`} />
    <LinearGradient colors={['#2F7D4F', '#1C5637']} style={styles.ground}>
      <Text style={styles.header}>{header}</Text>
      <Text style={styles.message}>{message}</Text>
    </LinearGradient>
  </SlideFromTop>
);

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1001, elevation: 11 },
  ground: { minHeight: 145, justifyContent: 'flex-end', padding: 20, gap: 4 },
  header: { fontFamily: 'Nexa-Bold', fontSize: 19, lineHeight: 26, color: Colors.WHITE_WHITE_1 },
  message: { fontSize: 15, lineHeight: 22, opacity: 0.7, color: 'white' },
});
