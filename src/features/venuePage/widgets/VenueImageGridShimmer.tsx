import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Device, View } from '@/ui/UiKit';

/** The outline of a venue's pictures. */
export const VenueImageGridShimmer = () => {
  const low = Device.height * 0.2;
  const wide = <ShimmerBlock br={0} h={Device.height * 0.25} />;
  const tall = <ShimmerBlock br={0} f={3} h={2 * low + gap} />;
  const column = (
    <View f={2} style={{ gap }}>
      <ShimmerBlock br={0} h={low} />
      <ShimmerBlock br={0} h={low} />
    </View>
  );
  return (
    <View testID="pictures-loading" style={{ gap }}>
      {wide}
      <View row style={{ gap }}>
        <ShimmerBlock br={0} f={1} h={low} />
        <ShimmerBlock br={0} f={1} h={low} />
      </View>
      <View row style={{ gap }}>
        {tall}
        {column}
      </View>
      <View row style={{ gap }}>
        {column}
        {tall}
      </View>
      {wide}
    </View>
  );
};

const gap = 16;
