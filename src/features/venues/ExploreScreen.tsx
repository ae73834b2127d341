import { RefreshControl } from 'react-native';
import { LocationHeader } from '@/features/places/widgets/LocationHeader';
import { OutOfBounds } from '@/features/places/widgets/OutOfBounds';
import { useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { RowList } from '@/ui/RowList';
import { Colors, View } from '@/ui/UiKit';
import { type ExploreRow, exploreRows } from './exploreRows';
import { useVenuesAround } from './useVenuesAround';
import { ExploreRowView, exploreRowHeight } from './widgets/ExploreRowView';
import { ExploreShimmer } from './widgets/ExploreShimmer';

/** The Venues tab. */
const ExploreScreen = () => {
  const venues = useAppSelector(({ venueReducer }) => venueReducer);
  const { user_fav_venues = [], new_location_added } = useAppSelector(({ userReducer }) => userReducer);
  const { load, loadMore, isCutShort } = useVenuesAround();
  const { collection_loading, venues_around, failures } = venues;
  const isEmpty = new_location_added || venues_around.length === 0;

  const content = () => {
    if (isEmpty && collection_loading) return <ExploreShimmer />;
    if (isEmpty && failures.explore) return <LoadFailed message={failures.explore} onRetry={load} />;
    if (isEmpty) return <OutOfBounds from="Explore" />;
    return (
      <RowList
        testID="venues"
        fadesIn
        rows={exploreRows({ ...venues, user_fav_venues, isCutShort })}
        keyOf={keyOf}
        heightOf={exploreRowHeight}
        renderRow={(row) => <ExploreRowView row={row} load={load} loadMore={loadMore} />}
        refreshControl={<RefreshControl refreshing={collection_loading} onRefresh={load} tintColor="#fff" />}
      />
    );
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <LocationHeader from="Explore" />
      {content()}
    </View>
  );
};

export default ExploreScreen;

const keyOf = (row: ExploreRow, index: number) => {
  if (row.kind === 'venue') return row.venue._id;
  if (row.kind === 'coming') return `coming ${row.part}`;
  if ('collection' in row) return row.collection._id;
  if (row.kind === 'divider') return `divider below ${row.below}`;
  // Each page has a placeholder of its own, which asks for it.
  return row.kind === 'loading' ? `loading${index}` : row.kind;
};
