/*
 * Shows venues near the open one as a strip of tiles and passes the pressed venue to its owner.
 * With no venues it renders nothing, so no heading stands alone.
 */
import type { Venue } from '@/domain/records';
import { VenueTile, venueTileWidth } from '@/features/venues/widgets/VenueTile';
import { PageSection } from '@/ui/PageSection';
import { Strip } from '@/ui/Strip';

interface CloseByVenueStripProps {
  /**
   * Ids must be unique, as they are the keys of the strip.
   */
  venues: Venue[];
  onPress: (venue: Venue) => void;
}

/** The section "Other venues closeby". */
export const CloseByVenueStrip = ({ venues, onPress }: CloseByVenueStripProps) =>
  venues.length > 0 && (
    <PageSection heading="Other venues closeby" wide>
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
    </PageSection>
  );
