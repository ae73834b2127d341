import { StyleSheet } from 'react-native';
import { FadingFoot } from '@/ui/FadingFoot';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

/** Ends the hosting, over the lower end of the screen. */
export const CommonButton = ({ finish }: { finish: () => void }) => (
  <FadingFoot below={0} style={styles.panel} testID="nextButton">
    <View center onPress={finish} testID="Finish" style={styles.button}>
      <Text c={Colors.WHITE_WHITE_2} style={Typo.HEADLINEE_NEXA_BOLD_16}>
        Finish
      </Text>
    </View>
  </FadingFoot>
);

const styles = StyleSheet.create({
  panel: { paddingTop: 48, paddingHorizontal: 16 },
  button: {
    height: 52,
    borderWidth: 1,
    borderColor: '#2F3235',
    borderRadius: 26,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
});
