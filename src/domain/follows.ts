import type { FollowState, UserRecord } from './records';

/** What the signed-in player's button beside another player says. */
export const followState = (
  me: Pick<UserRecord, 'following' | 'sent_requests'>,
  playerId: string,
): FollowState => {
  if (me.following.includes(playerId)) return 'Following';
  return me.sent_requests.includes(playerId) ? 'Requested' : 'Follow';
};
