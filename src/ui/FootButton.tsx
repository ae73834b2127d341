import { CapsuleButton } from './CapsuleButton';
import { FadingFoot } from './FadingFoot';
import type { Gradient } from './gradient';
import { moneyText, purple } from './moneyText';
import { Colors } from './UiKit';

interface FootButtonProps {
  text: string;
  colors?: Gradient;
  /** Until then it is dull, and takes no press. */
  isReady: boolean;
  loader?: boolean;
  onPress: () => void;
}

/** Goes on from a screen whose content scrolls away beneath it. */
export const FootButton = ({ text, colors = purple, isReady, loader, onPress }: FootButtonProps) => (
  <FadingFoot style={{ paddingTop: 48 }}>
    <CapsuleButton
      text={text}
      height={54}
      colors={isReady || loader ? colors : idle}
      textstyles={[moneyText.button, !isReady && { color: Colors.WHITE_WHITE_3 }]}
      disabled={!isReady}
      loader={loader}
      onPress={onPress}
    />
  </FadingFoot>
);

const idle: Gradient = [Colors.BLACK_CARD_BLACK, Colors.BLACK_CARD_BLACK];
