import { Colors, Text } from '@/ui/UiKit';

interface TimeProps {
  text: string;
  /** Whose message it stands under: the player's own, or another's. */
  type?: 'SENDER' | 'RECEIVER';
}

export const Time = ({ text, type = 'SENDER' }: TimeProps) => (
  <Text mt={4} mh={6} fs={12} lh={16} ta={type === 'SENDER' ? 'right' : 'left'} c={Colors.WHITE_WHITE_3}>
    {text}
  </Text>
);
