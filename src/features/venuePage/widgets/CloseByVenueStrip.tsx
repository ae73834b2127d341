import type { Venue } from '@/domain/records';
import { VenueTile, venueTileWidth } from '@/features/venues/widgets/VenueTile';
import { Strip } from '@/ui/Strip';
import { VenueSection } from './VenueSection';

interface CloseByVenueStripProps {
  venues: Venue[];
  onPress: (venue: Venue) => void;
}

/** The section "Other venues closeby". */
export const CloseByVenueStrip = ({ venues, onPress }: CloseByVenueStripProps) =>
  venues.length > 0 && (
    <VenueSection heading="Other venues closeby" wide>
      <Strip
        items={venues}
        keyOf={({ _id }) => _id}
        itemWidth={venueTileWidth}
        renderItem={(item) => (
          <VenueTile
            venue={item}
            onPress={() => onPress(item)}
            testID={`${item.venue.name}-${item.venue.area}`.toLowerCase()}
          />
        )}
      />
    </VenueSection>
  );
