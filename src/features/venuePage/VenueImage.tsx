import { go } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { View } from '@/ui/UiKit';
import { venueEvent } from './events';
import { GalleryHeader } from './widgets/GalleryHeader';
import { VenueImageGrid } from './widgets/VenueImageGrid';

/** The pictures of the open venue at a glance. */
const VenueImageScreen = () => {
  const dispatch = useAppDispatch();
  const venue = useAppSelector(({ venueReducer }) => venueReducer.venue);
  if (!venue._id) return null;

  const open = (page: number) => {
    go('VenueImagePreview', { page });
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
