import { type ButtonProps, PressDownButton } from './PressDownButton';

export interface CapsuleButtonProps extends ButtonProps {
  /** Shows a spinner for the label; presses are ignored meanwhile. */
  loader?: boolean;
}

/** A call to action with a little room at its sides. */
export const CapsuleButton = ({ loader, ...button }: CapsuleButtonProps) => (
  <PressDownButton {...button} loading={loader} faceStyle={{ marginHorizontal: 4, paddingHorizontal: 6 }} />
);
