/*
 * Chooses what the Games tab shows below the location header: a shimmer, a failure, a notice for
 * places out of bounds, or the feed. `useFeed` does the loading, and its `refresh` serves both the
 * feed and the banner for new invites.
 */
import { useIsFocused } from '@react-navigation/native';
import { LocationHeader } from '@/features/places/widgets/LocationHeader';
import { OutOfBounds } from '@/features/places/widgets/OutOfBounds';
import { useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useFeed } from './useFeed';
import { FeedShimmer } from './widgets/FeedShimmer';
import { FeedView } from './widgets/FeedView';
import { NewGameBanner } from './widgets/NewGameBanner';

/** The Games tab. */
const GamesTabScreen = () => {
  const isFocused = useIsFocused();
  const isOutside = useAppSelector(({ gameReducer }) => gameReducer.out_of_bounds);
  const hasNewInvites = useAppSelector(({ gameReducer }) => gameReducer.new_game_added);
  const { isLoading, failure, load, refresh } = useFeed();

  // The out-of-bounds flag is looked at last, once loading is over and has not failed.
  const content = () => {
    if (isLoading) return <FeedShimmer />;
    if (failure) return <LoadFailed message={failure} onRetry={load} />;
    return isOutside ? <OutOfBounds from="Lumo" /> : <FeedView onRefresh={refresh} />;
  };

  // The header stays in every state. The banner needs focus as well as new invites, so it goes
  // when another screen covers the tab.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <LocationHeader from="Lumo" />
      {content()}
      {hasNewInvites && isFocused && <NewGameBanner onPress={refresh} />}
    </View>
  );
};

export default GamesTabScreen;
