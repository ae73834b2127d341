import type { CapsuleButtonProps } from './CapsuleButton';
import { PressDownButton } from './PressDownButton';

/** A call to action as wide as its place. */
export const WideCapsuleButton = ({ loader, ...button }: CapsuleButtonProps) => (
  <PressDownButton {...button} loading={loader} faceStyle={{ paddingHorizontal: 20 }} />
);
