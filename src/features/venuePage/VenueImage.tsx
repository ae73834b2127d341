import { useOwnVenue } from '@/features/venues/useOwnVenue';
import { back, push, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { View } from '@/ui/UiKit';
import { venueEvent } from './events';
import { GalleryHeader } from './widgets/GalleryHeader';
import { VenueImageGrid } from './widgets/VenueImageGrid';
import { VenueImageGridShimmer } from './widgets/VenueImageGridShimmer';
import { EarlyBack } from './widgets/VenuePageShimmer';

/** The pictures of a venue at a glance. */
const VenueImageScreen = () => {
  const dispatch = useAppDispatch();
  const route = useParams('VenueImage');
  const { venue } = useOwnVenue(route);
  if (!venue)
    return (
      <>
        <VenueImageGridShimmer />
        <EarlyBack onPress={() => back()} />
      </>
    );

  const open = (page: number) => {
    push('VenueImagePreview', { ...route, page });
    dispatch(venueEvent('Venue - Open Image', venue, { 'Image in Focus': page }));
  };

  return (
    <View f={1} bg="#0C0C0D">
      <GalleryHeader venue={venue} />
      <View scroll f={1}>
        <VenueImageGrid pictures={venue.venue.venue_cover_picture ?? []} onPress={open} />
      </View>
    </View>
  );
};

export default VenueImageScreen;
