import { useEffect, useState } from 'react';
import { followedBy } from '@/domain/pages';
import type { FollowListEntry } from '@/domain/records';
import { back, useParams } from '@/platform/navigation';
import { followSuggestions } from '@/store/actions/profiles';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, List, Loader, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { FollowRow } from './widgets/FollowRow';

const limit = 10;

/** Players whom the signed-in one may like to follow. */
const FindFriends = () => {
  const { from = 'Lumo' } = useParams('FindFriends') ?? {};
  const [players, setPlayers] = useState<FollowListEntry[]>();
  const [hasMore, setMore] = useState(true);
  const { isBusy, failure, run } = useTask();

  const load = () =>
    run(async () => {
      const answer = await followSuggestions({ skip: (players ?? []).map(({ _id }) => _id), limit });
      if (answer.ok) {
        setPlayers(followedBy(players, answer.data));
        setMore(answer.data.length >= limit);
      }
      return answer;
    });
  useEffect(() => {
    load();
  }, []);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent
        heading={from === 'Lumo' ? 'Players to follow' : 'Find friends'}
        onPress={() => back()}
      />
      {players ? (
        <List
          data={players}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <FollowRow withSkill player={item} />}
          ccStyle={{ paddingHorizontal: 16, paddingTop: 20, gap: 28 }}
          footerComponent={
            <View center minh={100}>
              {isBusy && <Loader />}
              {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
            </View>
          }
          onEndReached={() => hasMore && !failure && load()}
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <View ph={16} pt={20}>
          <SearchShimmer toggle />
        </View>
      )}
    </View>
  );
};

export default FindFriends;
