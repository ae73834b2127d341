import { Picture } from './Picture';
import { View } from './View';

interface CoverControlProps {
  icon: string;
  onPress: () => void;
  testID: string;
  label: string;
}

/** A round button that stays legible on any picture. */
export const CoverControl = ({ icon, onPress, testID, label }: CoverControlProps) => (
  <View
    center
    w={size}
    h={size}
    br={size / 2}
    bg="rgba(12, 12, 13, 0.6)"
    onPress={onPress}
    testID={testID}
    aria-label={label}
    hitSlop={8}
  >
    <Picture name={icon} width={20} />
  </View>
);

const size = 40;
