/*
 * Loads a game and the player's earlier ratings side by side, and shows the rating form once both
 * are there. Until then the page holds a loader, or a complaint with a retry.
 */
import { back, useParams } from '@/platform/navigation';
import { useOwnGame } from '@/store/useOwnGame';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Loader, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { fetchPrevRatedPlayers } from './requests';
import { RatingForm } from './widgets/RatingForm';

/** A player says how skilled the others of a game are. */
const PlayerRating = () => {
  const { gameId } = useParams('PlayerRating');
  const { game, failure, load } = useOwnGame(gameId);
  // Without these the player would rate people anew whom they know already.
  const earlier = useLoad(() => fetchPrevRatedPlayers(gameId), [gameId]);
  // One message stands for both loads, the game's first.
  const complaint = failure ?? earlier.failure;

  // Both conditions can hold at once, so a single tap repeats either load or both. Ratings that
  // have arrived are not fetched again.
  const retry = () => {
    if (failure) load();
    if (!earlier.data) earlier.load();
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Player ratings" onPress={() => back()} />
      {game && earlier.data ? (
        <RatingForm game={game} earlier={earlier.data} />
      ) : (
        <View f={1} center>
          {complaint ? (
            <LoadFailed message={complaint} onRetry={retry} />
          ) : (
            <Loader loaderStyle={{ width: 40, height: 40 }} />
          )}
        </View>
      )}
    </View>
  );
};

export default PlayerRating;
