import type { Gradient } from './gradient';
import { type ButtonProps, PressDownButton } from './PressDownButton';
import { Colors } from './theme';

interface PrimaryButtonProps extends ButtonProps {
  colors?: Gradient;
  /** Shows a spinner for the label; presses are ignored meanwhile. */
  loading?: boolean;
}

/** The main call to action: a pill. */
export const PrimaryButton = ({
  colors = ['#2B69D6', '#1C53B2'],
  height = 33,
  ...button
}: PrimaryButtonProps) => (
  <PressDownButton
    {...button}
    colors={colors}
    height={height}
    spinnerColor={Colors.WHITE_WHITE_2}
    faceStyle={{ borderRadius: height }}
  />
);
