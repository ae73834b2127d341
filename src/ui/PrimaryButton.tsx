import { type ButtonProps, PressDownButton } from './PressDownButton';
import { Colors } from './theme';

interface PrimaryButtonProps extends ButtonProps {
  /** Shows a spinner for the label; presses are ignored meanwhile. */
  loading?: boolean;
}

/** The main call to action: a pill. */
export const PrimaryButton = ({ height = 33, ...button }: PrimaryButtonProps) => (
  <PressDownButton
    {...button}
    height={height}
    spinnerColor={Colors.WHITE_WHITE_2}
    faceStyle={{ borderRadius: height }}
  />
);
