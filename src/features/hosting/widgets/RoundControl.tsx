import { Picture } from '@/ui/Picture';
import { Colors, View } from '@/ui/UiKit';

interface RoundControlProps {
  /** Name of a picture. */
  icon: string;
  /** What it does. */
  label: string;
  testID?: string;
  onPress: () => void;
  /** Can do nothing right now. */
  dim?: boolean;
  size?: number;
}

/** A small round button with a sign, such as plus and minus. */
export const RoundControl = ({
  icon,
  label,
  testID = label,
  onPress,
  dim = false,
  size = 32,
}: RoundControlProps) => (
  <View
    center
    w={size}
    h={size}
    br={size / 2}
    bg={Colors.BUTTON_BUTTON_GREY}
    testID={testID}
    aria-label={label}
    onPress={onPress}
    disabled={dim}
    hitSlop={8}
    style={{ opacity: dim ? 0.4 : 1 }}
  >
    <Picture name={icon} width={size / 2} />
  </View>
);
