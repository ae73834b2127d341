import { useEffect, useState } from 'react';
import { Animated, StatusBar } from 'react-native';
import type { Venue } from '@/domain/records';
import { useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useDeviceWidth } from '@/ui/Device';
import { FloatingTitle } from '@/ui/FloatingTitle';
import { LoadFailed } from '@/ui/LoadFailed';
import { RowList } from '@/ui/RowList';
import { Colors, View } from '@/ui/UiKit';
import { fetchCollectionVenues } from './actions/nearby';
import { getVenueInfo } from './actions/venuePage';
import { listedCollectionVenueOpened } from './events';
import { CollectionCover, collectionCoverHeight } from './widgets/CollectionCover';
import { VenueCardShimmer } from './widgets/VenueCardShimmer';
import { VenueLine, venueLineHeight } from './widgets/VenueLine';

/** All venues of a collection, under its cover. */
const SeeMore = () => {
  const { collection } = useParams('SeeMore');
  const dispatch = useAppDispatch();
  const latLong = useAppSelector(({ userReducer }) => userReducer.location);
  const { collection_venues, collection_venue_loading, failures } = useAppSelector(
    ({ venueReducer }) => venueReducer,
  );
  const width = useDeviceWidth();
  const [scrolled] = useState(() => new Animated.Value(0));

  const load = () => {
    dispatch(fetchCollectionVenues({ id: collection.venues.map(({ venue_id }) => venue_id._id), latLong }));
  };
  useEffect(load, []);

  const open = (venue: Venue) => {
    dispatch(getVenueInfo(venue));
    dispatch(listedCollectionVenueOpened(venue, collection, collection_venues.indexOf(venue)));
  };

  const below = collection_venue_loading ? (
    <VenueCardShimmer />
  ) : failures.collection ? (
    <LoadFailed message={failures.collection} onRetry={load} />
  ) : null;

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      {below ? (
        <>
          <CollectionCover collection={collection} />
          {below}
        </>
      ) : (
        <RowList
          rows={['cover' as const, ...collection_venues, 'end' as const]}
          keyOf={(row) => (typeof row === 'string' ? row : row._id)}
          heightOf={(row) =>
            row === 'cover' ? collectionCoverHeight(width) : row === 'end' ? 40 : venueLineHeight(row)
          }
          renderRow={(row) =>
            row === 'cover' ? (
              <CollectionCover collection={collection} />
            ) : row === 'end' ? null : (
              <VenueLine venue={row} onPress={() => open(row)} />
            )
          }
          onScroll={({ nativeEvent }) => scrolled.setValue(nativeEvent.contentOffset.y)}
        />
      )}
      <FloatingTitle title={collection.name} scrolled={scrolled} until={250} />
    </View>
  );
};

export default SeeMore;
