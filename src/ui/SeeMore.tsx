import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { fadingGround } from './gradient';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface SeeMoreProps {
  onPress: () => void;
  testID?: string;
}

/** Fades out the last of the rows that show, and leads to the others. */
export const SeeMore = ({ onPress, testID = 'See More' }: SeeMoreProps) => (
  <LinearGradient
    colors={fadingGround}
    start={{ x: 0, y: 1 }}
    end={{ x: 0, y: 0 }}
    style={styles.fade}
    pointerEvents="box-none"
  >
    <View center onPress={onPress} hitSlop={16} testID={testID} style={styles.pill}>
      <Text style={styles.text}>See More</Text>
    </View>
  </LinearGradient>
);

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -8,
    height: 100,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  pill: {
    height: 36,
    paddingHorizontal: 20,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: '#3A3E45',
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  text: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
});
