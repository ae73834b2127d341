import type { FollowState, UserRecord } from './records';

/**
 * What the signed-in player's button beside another player says. Where open requests are the matter, one counts even
 * beside a player who is followed.
 */
export const followState = (
  me: Pick<UserRecord, 'following' | 'sent_requests'>,
  playerId: string,
  requestsFirst = false,
): FollowState => {
  const isRequested = me.sent_requests.includes(playerId);
  if (me.following.includes(playerId) && !(requestsFirst && isRequested)) return 'Following';
  return isRequested ? 'Requested' : 'Follow';
};
