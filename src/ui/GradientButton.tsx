import { StyleSheet } from 'react-native';
import { CapsuleButton } from './CapsuleButton';
import { FadingFoot } from './FadingFoot';
import type { Gradient } from './gradient';
import { Colors } from './theme';

interface GradientButtonProps {
  button_text: string;
  /** Without it the button is disabled. */
  onPress?: () => void;
  /** Only a look: a press counts either way. */
  isActive?: boolean;
  /** While it is active. */
  colors?: Gradient;
  testID?: string;
  /** Shows a spinner for the label; presses are ignored meanwhile. */
  loader?: boolean;
}

/** A call to action over the lower end of a screen. */
export const GradientButton = ({
  button_text,
  onPress,
  isActive,
  colors,
  testID,
  loader,
}: GradientButtonProps) => (
  <FadingFoot style={styles.bar}>
    <CapsuleButton
      text={button_text}
      onPress={onPress}
      disabled={!onPress}
      testID={testID}
      loader={loader}
      height={54}
      colors={isActive ? colors : [Colors.BLACK_CARD_BLACK, Colors.BLACK_CARD_BLACK]}
      textstyles={[styles.text, { color: isActive ? Colors.WHITE_WHITE_1 : '#7b818c' }]}
    />
  </FadingFoot>
);

const styles = StyleSheet.create({
  bar: { paddingTop: 32, zIndex: 1 },
  text: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24 },
});
