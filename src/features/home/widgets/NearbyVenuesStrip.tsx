import type { Venue } from '@/domain/records';
import { getVenueInfo } from '@/features/venues/actions/venuePage';
import { listedVenueOpened } from '@/features/venues/events';
import { VenueTile, venueTileWidth } from '@/features/venues/widgets/VenueTile';
import { useAppDispatch } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Strip } from '@/ui/Strip';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface NearbyVenuesStripProps {
  /** None while they load. */
  venues?: Venue[];
  failure?: string;
  onRetry: () => void;
}

export const NearbyVenuesStrip = ({ venues, failure, onRetry }: NearbyVenuesStripProps) => {
  const dispatch = useAppDispatch();
  if (failure) return <LoadFailed message={failure} onRetry={onRetry} />;
  if (!venues) return <Loading />;
  if (venues.length === 0)
    return (
      <Text ph={16} c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
        There are no venues around here yet.
      </Text>
    );
  return (
    <Strip
      items={venues.slice(0, 10)}
      keyOf={({ _id }) => _id}
      itemWidth={venueTileWidth}
      renderItem={(venue) => (
        <VenueTile
          venue={venue}
          withAd
          onPress={() => {
            dispatch(getVenueInfo(venue));
            dispatch(listedVenueOpened(venue, 'Home Tab'));
          }}
        />
      )}
    />
  );
};

const Loading = () => (
  <View row ph={16} testID="nearby-loading" style={{ gap: 16, overflow: 'hidden' }}>
    {[1, 2].map((tile) => (
      <View key={tile} w={venueTileWidth}>
        <ShimmerBlock h={169} br={8} />
        <ShimmerBlock h={18} w={200} mt={16} />
        <ShimmerBlock h={16} w={120} mt={10} />
      </View>
    ))}
  </View>
);
