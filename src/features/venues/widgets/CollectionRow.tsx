import type { Venue, VenueCollection } from '@/domain/records';
import { SectionTitle } from '@/ui/SectionTitle';
import { Strip } from '@/ui/Strip';
import { View } from '@/ui/UiKit';
import { VenueTile, venueTileWidth } from './VenueTile';

type CollectionRowProps = {
  collection: VenueCollection;
  onPress: (venue: Venue, index: number) => void;
  onSeeAll: () => void;
};

export const CollectionRow = ({ collection: { name, venues }, onPress, onSeeAll }: CollectionRowProps) => (
  <View>
    <SectionTitle text={name} onSeeAll={onSeeAll} />
    <Strip
      items={venues}
      keyOf={({ venue_id }) => venue_id._id}
      itemWidth={venueTileWidth}
      renderItem={({ venue_id: item }, index) => (
        <VenueTile
          venue={item}
          onPress={() => onPress(item, index)}
          testID={`${name} - ${item.venue.name}-${item.venue.area}`.toLowerCase()}
        />
      )}
    />
  </View>
);
