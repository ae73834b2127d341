import type { FollowListEntry } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { back, useParams } from '@/platform/navigation';
import { otherUserFollowFollowings } from '@/store/actions/profiles';
import { useUserId } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { PlayersList } from './widgets/PlayersList';

type Params = Routes['Follow_Following_Route'];

/** Who follows a player, whom they follow, and which of their followers the viewer knows. */
const FollowLists = () => {
  const { user_id, handle = '', from = 'self_user', type } = useParams('Follow_Following_Route');
  const myId = useUserId();
  const isOwn = from === 'self_user' || user_id === myId;
  const { data: lists, failure, load } = useLoad(() => otherUserFollowFollowings(user_id), [user_id]);

  const page = (players: FollowListEntry[] | undefined, ...empty: [string, string?]) =>
    players ? (
      <PlayersList players={players} empty={empty} />
    ) : failure ? (
      <LoadFailed message={failure} onRetry={load} />
    ) : (
      <View ph={16} pt={24}>
        <SearchShimmer toggle />
      </View>
    );
  const tabs = [
    {
      title: 'Mutual',
      content: page(lists?.mutuals, 'No Mutual followers', 'Common followers will show up here.'),
    },
    { title: 'Followers', content: page(lists?.followers, 'Followers list is empty') },
    { title: 'Following', content: page(lists?.followings, 'Following list is empty') },
  ];

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={`@${handle.toLowerCase()}`} onPress={() => back()} />
      <SwipeTabs wide tabs={isOwn ? tabs.slice(1) : tabs} page={firstPage(isOwn, type)} />
    </View>
  );
};

/** The one that was pressed. One's own lists have no mutual followers. */
const firstPage = (isOwn: boolean, type: Params['type']) => {
  if (isOwn) return type === 'follower' || type === 'mutual' ? 0 : 1;
  return { mutual: 0, follower: 1, following: 2 }[type ?? 'follower'];
};

export default FollowLists;
