import { back } from '@/platform/navigation';
import { CoverControl } from './CoverControl';
import { useInsets } from './useInsets';
import { View } from './View';

/** The way back from a page that has a picture in place of a header. */
export const BackOnPicture = () => {
  const { top } = useInsets();
  return (
    <View absolute style={{ top: Math.max(top + 8, 24), left: 16 }}>
      <CoverControl icon="back-button-new" onPress={() => back()} testID="back" />
    </View>
  );
};
