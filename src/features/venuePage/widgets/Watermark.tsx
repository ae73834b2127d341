import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

/** The app's name in the lower left corner of a large picture. */
export const Watermark = () => (
  <View pointerEvents="none" style={{ position: 'absolute', left: 14, bottom: 14, opacity: 0.55 }}>
    <Picture name="watermark-logo" width={84} />
  </View>
);
