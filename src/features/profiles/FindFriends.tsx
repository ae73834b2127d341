import { followedBy } from '@/domain/pages';
import type { FollowListEntry } from '@/domain/records';
import { back, useParams } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { followSuggestions } from '@/store/actions/profiles';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, List, Loader, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { FollowRow } from './widgets/FollowRow';

const limit = 10;

interface Suggested {
  players: FollowListEntry[];
  hasMore: boolean;
}

const nextPage = async (
  { players }: Suggested = { players: [], hasMore: true },
): Promise<Answer<Suggested>> => {
  const answer = await followSuggestions({ skip: players.map(({ _id }) => _id), limit });
  if (!answer.ok) return answer;
  const { data } = answer;
  return { ...answer, data: { players: followedBy(players, data), hasMore: data.length >= limit } };
};

/** Players whom the signed-in one may like to follow. */
const FindFriends = () => {
  const { from = 'Lumo' } = useParams('FindFriends') ?? {};
  const { data, isLoading, failure, load } = useLoad(nextPage);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent
        heading={from === 'Lumo' ? 'Players to follow' : 'Find friends'}
        onPress={() => back()}
      />
      {data ? (
        <List
          data={data.players}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <FollowRow withSkill player={item} />}
          ccStyle={{ paddingHorizontal: 16, paddingTop: 20, gap: 28 }}
          footerComponent={
            <View center minh={100}>
              {isLoading && <Loader />}
              {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
            </View>
          }
          onEndReached={() => data.hasMore && !isLoading && !failure && load()}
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
