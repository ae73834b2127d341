import type { SportKey, Venue, VenueCollection } from '@/domain/records';
import { customCleverTapEvent } from '@/platform/analytics';
import { go } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { ExplorePart } from '@/store/slices/venue';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { SearchBar } from '@/ui/SearchBar';
import { SectionTitle } from '@/ui/SectionTitle';
import { View } from '@/ui/UiKit';
import { clearVenues } from '../actions/sportList';
import { getVenueInfo } from '../actions/venuePage';
import { collectedVenueOpened, collectionOpened, favouriteOpened } from '../events';
import type { ExploreRow } from '../exploreRows';
import { CollectionRow } from './CollectionRow';
import { PartShimmer } from './ExploreShimmer';
import { FavouriteVenues } from './FavouriteVenues';
import { FeaturedCollection } from './FeaturedCollection';
import { SportCards } from './SportCards';
import { VenueCard, venueCardHeight } from './VenueCard';
import { nextPageHeight, VenuesToCome } from './VenuesToCome';

type ExploreRowViewProps = {
  row: ExploreRow;
  /** Loads the tab anew. */
  load: () => void;
  loadMore: () => void;
};

export const ExploreRowView = ({ row, load, loadMore }: ExploreRowViewProps) => {
  const dispatch = useAppDispatch();
  const isReloading = useAppSelector(({ venueReducer }) => venueReducer.collection_loading);

  const openVenue = (venue: Venue) => dispatch(getVenueInfo(venue));

  const openSearch = () => {
    go('Search');
    dispatch(storeMixPanelEvent('Explore search'));
    customCleverTapEvent('Search', { From: 'Venues Tab' });
  };

  const openSport = (sport: SportKey) => {
    go('SportWiseHosting', { sport, type: 'Explore' });
    dispatch(clearVenues());
    dispatch(storeMixPanelEvent('Sport Page', { Sport: sport }));
    customCleverTapEvent('Venues - Sport Card', { Sport: sport });
  };

  const openCollection = (collection: VenueCollection) => {
    go('SeeMore', { collection });
    dispatch(collectionOpened(collection));
  };

  const openCollected = (venue: Venue, collection: VenueCollection, spot: number) => {
    openVenue(venue);
    dispatch(collectedVenueOpened(venue, collection, spot));
  };

  const openFavourite = (venue: Venue) => {
    openVenue(venue);
    dispatch(favouriteOpened(venue));
  };

  switch (row.kind) {
    case 'search':
      return (
        <View mt={20} mh={16}>
          <SearchBar setFocus={openSearch} testID="explore-search-box" />
        </View>
      );
    case 'missing':
      return (
        <LoadFailed message={`${row.names} could not be loaded.`} onRetry={load} loading={isReloading} />
      );
    case 'coming':
      return <PartShimmer part={row.part} />;
    case 'sports':
      return <SportCards sports={row.sports} onPress={openSport} />;
    case 'featured':
    case 'collection': {
      const { kind, collection } = row;
      const Collection = kind === 'featured' ? FeaturedCollection : CollectionRow;
      return (
        <Collection
          collection={collection}
          onPress={(venue, spot) => openCollected(venue, collection, spot)}
          onSeeAll={() => openCollection(collection)}
        />
      );
    }
    case 'favourites':
      return <FavouriteVenues favourites={row.favourites} onPress={openFavourite} />;
    case 'divider':
      return <LineComponent style={{ marginHorizontal: 16 }} />;
    case 'heading':
      return <SectionTitle text="Venues Around You" />;
    case 'venue':
      return <VenueCard item={row.venue} clickVenue={openVenue} from="Venue Tab" />;
    case 'loading':
      return <VenuesToCome load={loadMore} waits={isReloading} />;
    case 'failed':
      return <LoadFailed message="The next venues could not be loaded." onRetry={loadMore} />;
    case 'end':
      return (
        <View animate center pt={24}>
          <View style={{ opacity: 0.6 }}>
            <Picture name="live_to_play" width={220} />
          </View>
        </View>
      );
  }
};

/** With the space below. */
export const exploreRowHeight = (row: ExploreRow): number => {
  if (row.kind === 'venue') return venueCardHeight(row.venue);
  if (row.kind === 'sports' && row.sports.length === 0) return 0;
  return heights[row.kind === 'coming' ? row.part : row.kind];
};

const heights: Record<Exclude<ExploreRow['kind'], 'venue' | 'coming'> | ExplorePart, number> = {
  search: 94,
  missing: 200,
  sports: 180,
  featured: 305,
  divider: 33,
  favourites: 242,
  collection: 317,
  // The first of them is featured.
  collections: 305,
  heading: 46,
  loading: nextPageHeight,
  failed: 280,
  end: 320,
};
