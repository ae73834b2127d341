import { ScreenFoot } from './ScreenFoot';
import { Colors } from './UiKit';
import { WideCapsuleButton } from './WideCapsuleButton';

interface PaymentFootProps {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  /** Shows a spinner for the label; presses are ignored meanwhile. */
  loader?: boolean;
}

/** The button under a form to pay with. */
export const PaymentFoot = ({ text, onPress, disabled = false, loader }: PaymentFootProps) => (
  <ScreenFoot>
    <WideCapsuleButton
      text={text}
      height={54}
      testID="nextButton"
      disabled={disabled}
      loader={loader}
      colors={disabled ? ['#191A1C', '#191A1C'] : undefined}
      textstyles={{
        fontFamily: 'Nexa-Bold',
        fontSize: 16,
        color: disabled ? Colors.WHITE_WHITE_3 : Colors.WHITE_WHITE_1,
      }}
      onPress={onPress}
    />
  </ScreenFoot>
);
