import { Device } from '@/ui/Device';
import { LineComponent } from '@/ui/LineComponent';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands where comments are loading: the first row is the game's. */
export const CommentsShimmer = () => (
  <View animate f={1} ph={16} pt={24} testID="comments-loading" style={{ gap: 28 }}>
    {[0, 1, 2].map((row) => (
      <View key={row} style={{ gap: 28 }}>
        <View row>
          <ShimmerBlock disc={40} mr={14} />
          <View style={{ gap: 8 }}>
            <ShimmerBlock w={Device.width * 0.3} h={18} />
            <ShimmerBlock w={Device.width * 0.5} h={18} />
          </View>
        </View>
        {row === 0 && <LineComponent />}
      </View>
    ))}
  </View>
);
