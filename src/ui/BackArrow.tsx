import { asWayBack } from './lastPress';
import { Picture } from './Picture';
import { View } from './View';

/** The arrow before a header's title, with room around it for a thumb. */
export const BackArrow = ({ onPress }: { onPress?: () => void }) => (
  <View pl={16} pr={20} pv={24} onPress={asWayBack(onPress)} testID="back" aria-label="Back">
    <Picture name="back-button-new" width={22} />
  </View>
);
