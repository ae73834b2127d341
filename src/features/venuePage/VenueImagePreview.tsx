import { useState } from 'react';
import { useOwnVenue } from '@/features/venues/useOwnVenue';
import { CoverPictures } from '@/features/venues/widgets/CoverPictures';
import { useParams } from '@/platform/navigation';
import { useDeviceWidth } from '@/ui/Device';
import { View } from '@/ui/UiKit';
import { GalleryHeader } from './widgets/GalleryHeader';
import { coverHeight } from './widgets/VenueCover';
import { Watermark } from './widgets/Watermark';

/** All pictures of a venue, one at a time. */
const VenueImagePreviewScreen = () => {
  const { page = 0, ...route } = useParams('VenueImagePreview');
  const { venue } = useOwnVenue(route);
  const [shown, setShown] = useState(page);
  const width = useDeviceWidth();
  if (!venue) return null;

  const pictures = venue.venue.venue_cover_picture ?? [];
  return (
    <View f={1} bg="#0C0C0D">
      <GalleryHeader venue={venue} count={`${shown + 1}/${pictures.length}`} />
      <View f={1} jc="center" pb={60}>
        <View h={coverHeight}>
          <CoverPictures
            pictures={pictures}
            width={width}
            height={coverHeight}
            start={page}
            onShow={setShown}
            overlay={<Watermark />}
          />
        </View>
      </View>
    </View>
  );
};

export default VenueImagePreviewScreen;
