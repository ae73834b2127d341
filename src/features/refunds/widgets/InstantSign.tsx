import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

/** Stands beside a way on which money comes at once. */
export const InstantSign = () => <Picture name="instant" width={16} />;

/** Lies along the right edge of its card. */
export const InstantShine = () => (
  <View style={{ position: 'absolute', right: 0 }}>
    <Picture name="instant_shine" width={80} />
  </View>
);
