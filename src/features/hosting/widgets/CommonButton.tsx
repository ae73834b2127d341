import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { fadingGround } from '@/ui/gradient';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

/** Ends the hosting, over the lower end of the screen. */
export const CommonButton = ({ finish }: { finish: () => void }) => {
  const { bottom } = useInsets();
  return (
    <LinearGradient
      colors={fadingGround}
      locations={[0.38, 0.68, 0.8, 0.98]}
      start={{ x: 0, y: 1 }}
      end={{ x: 0, y: 0 }}
      style={[styles.panel, { paddingBottom: Math.max(bottom, 16) }]}
      pointerEvents="box-none"
      testID="nextButton"
    >
      <View center onPress={finish} testID="Finish" style={styles.button}>
        <Text c={Colors.WHITE_WHITE_2} style={Typo.HEADLINEE_NEXA_BOLD_16}>
          Finish
        </Text>
      </View>
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 48, paddingHorizontal: 16 },
  button: {
    height: 52,
    borderWidth: 1,
    borderColor: '#2F3235',
    borderRadius: 26,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
});
