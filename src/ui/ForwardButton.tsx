import type { Gradient } from './gradient';
import { Picture } from './Picture';
import { Colors } from './theme';
import { View } from './View';
import { WideCapsuleButton } from './WideCapsuleButton';

interface ForwardButtonProps {
  text: string;
  onPress: () => void;
  height?: number;
  colors?: Gradient;
  loader?: boolean;
  testID?: string;
}

/** The way on, at the end of a row that tells what it leads to. */
export const ForwardButton = ({ height = 48, ...button }: ForwardButtonProps) => (
  <View w={124}>
    <WideCapsuleButton
      {...button}
      height={height}
      rightIcon={<Picture name="front-button-white" width={16} />}
      textstyles={{ fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 }}
    />
  </View>
);
