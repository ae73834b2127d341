import { Colors, Text } from '@/ui/UiKit';

/** Over a section of a cart. */
export const CartTitle = ({ text }: { text: string }) => (
  <Text role="heading" mb={16} ff="Nexa-Bold" fs={17} lh={24} c={Colors.WHITE_WHITE_1}>
    {text}
  </Text>
);
