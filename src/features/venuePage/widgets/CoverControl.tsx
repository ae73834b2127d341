/*
 * Draws an icon on a half transparent dark circle.
 */
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

interface CoverControlProps {
  icon: string;
  onPress: () => void;
  testID: string;
}

/** A round button that stays legible on any picture. */
export const CoverControl = ({ icon, onPress, testID }: CoverControlProps) => (
  <View
    center
    w={coverControlSize}
    h={coverControlSize}
    br={coverControlSize / 2}
    bg="rgba(12, 12, 13, 0.6)"
    onPress={onPress}
    testID={testID}
    hitSlop={8}
  >
    <Picture name={icon} width={20} />
  </View>
);

/**
 * Width and height alike; half of it is the corner radius, so 40 gives a circle with a radius of
 * 20.
 */
export const coverControlSize = 40;
