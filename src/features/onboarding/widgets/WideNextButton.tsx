import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Typo } from '@/ui/UiKit';

interface WideNextButtonProps {
  onPress: () => void;
  /** Grey, though it responds. */
  quiet?: boolean;
  testID?: string;
}

export const WideNextButton = ({ onPress, quiet = false, testID = 'submit' }: WideNextButtonProps) => (
  <PrimaryButton
    text="Next"
    testID={testID}
    height={54}
    onPress={onPress}
    colors={quiet ? [Colors.DARK_GREY, Colors.DARK_GREY] : undefined}
    rightIcon={<Picture name={quiet ? 'front-button-grey1' : 'next-button-white'} width={20} />}
    textstyles={[Typo.HEADLINEE_NEXA_BOLD_16, { color: quiet ? Colors.WHITE_WHITE_3 : Colors.WHITE_WHITE_1 }]}
  />
);
