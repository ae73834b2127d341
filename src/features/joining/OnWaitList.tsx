import { useEffect } from 'react';
import { back, useParams } from '@/platform/navigation';
import { useGameNews } from '@/store/useGameNews';
import { useOwnGame } from '@/store/useOwnGame';
import { EmptyComponent } from '@/ui/EmptyComponent';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, List, View } from '@/ui/UiKit';
import { GamePlayerRow } from './widgets/GamePlayerRow';
import { PlayersShimmer } from './widgets/PlayersShimmer';

/** Who hopes for a spot in a game, in the order in which they came. */
const OnWaitList = () => {
  const { gameId } = useParams('OnWaitList');
  const { game, failure, load } = useOwnGame(gameId);
  const news = useGameNews(gameId);
  useEffect(() => {
    // A push opens this for somebody whom a game that is held already doesn't know yet.
    if (game) load();
  }, [gameId, news]);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="On waitlist" onPress={() => back()} />
      {game && (
        <List
          data={game.waitlist}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <GamePlayerRow player={item} sport={game.sport_name} />}
          ccStyle={styles.list}
          emptyComponent={<EmptyComponent icon="nobody_waiting" text="Nobody is waiting" />}
        />
      )}
      {!game && !failure && <PlayersShimmer />}
      {failure && <LoadFailed message={failure} onRetry={load} />}
    </View>
  );
};

export default OnWaitList;

const styles = {
  list: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 48, gap: 32 },
} as const;
