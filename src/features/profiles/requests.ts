import { pathId } from '@/domain/ids';
import type { FollowListEntry, PlayerSummary, UserRecord } from '@/domain/records';
import { ask } from '@/server/ask';
import { listOrNone, record } from '@/server/needs';

/** Waits for a use, as all requests here. */
export const recommendedPlayers = () =>
  ask('post', 'v2/feed/recommended_players', {}, { needs: listOrNone<FollowListEntry>() });

/** In the order of the ids. */
export const getUsersDetails = (userIds: string[]) =>
  Promise.all(
    userIds.map((userId) =>
      ask('get', `v2/user/info/${pathId(userId)}`, undefined, { needs: record<PlayerSummary>() }),
    ),
  );

/** Answers with the signed-in player, who follows the other one no more. */
export const unFollow = (userId: string) =>
  ask('post', `v3/follow/unfollow/${pathId(userId)}`, {}, { needs: record<UserRecord>() });
