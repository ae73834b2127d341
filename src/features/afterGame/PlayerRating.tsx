import { useEffect, useState } from 'react';
import type { PlayerRatingEntry } from '@/domain/records';
import { back, useParams } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { useOwnGame } from '@/store/useOwnGame';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Loader, View } from '@/ui/UiKit';
import { fetchPrevRatedPlayers } from './requests';
import { RatingForm } from './widgets/RatingForm';

/** A player says how skilled the others of a game are. */
const PlayerRating = () => {
  const { gameId } = useParams('PlayerRating');
  const { game, failure, load } = useOwnGame(gameId);
  const [earlier, loadEarlier] = useEarlierRatings(gameId);
  const complaint = failure ?? (earlier?.ok === false ? earlier.message : undefined);

  const retry = () => {
    if (failure) load();
    if (!earlier?.ok) loadEarlier();
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Player ratings" onPress={() => back()} />
      {game && earlier?.ok ? (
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

/** Nothing while they load. Without them the player would rate people anew whom they know already. */
const useEarlierRatings = (gameId: string) => {
  const [answer, setAnswer] = useState<Answer<PlayerRatingEntry[]>>();
  const load = async () => {
    setAnswer(undefined);
    setAnswer(await fetchPrevRatedPlayers(gameId));
  };
  useEffect(() => {
    load();
  }, [gameId]);
  return [answer, load] as const;
};
