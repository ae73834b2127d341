import { back } from '@/platform/navigation';
import { CoverControl } from './CoverControl';
import { asWayBack } from './lastPress';
import { useTopRow } from './useTopRow';
import { View } from './View';

/** The way back from a page that has a picture in place of a header. */
export const BackOnPicture = () => (
  <View absolute style={{ top: useTopRow(), left: 16 }}>
    <CoverControl icon="back-button-new" onPress={asWayBack(back)} testID="back" label="Back" />
  </View>
);
