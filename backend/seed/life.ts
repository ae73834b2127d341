import type { Time } from '@/domain/time';
import { type Call, inNameOf } from '../endpoint';
import { clubMembers } from '../endpoints/clubMembers';
import { clubRequests } from '../endpoints/clubRequests';
import { comments } from '../endpoints/comments';
import { feed } from '../endpoints/feed';
import { follows } from '../endpoints/follows';
import { gameLife } from '../endpoints/gameLife';
import { gameWallet } from '../endpoints/gameWallet';
import { hosting } from '../endpoints/hosting';
import { joining } from '../endpoints/joining';
import { sharing } from '../endpoints/sharing';
import { openRoutes } from '../routes';
import { settleGames } from '../settleGames';
import type { State, StoredGame } from '../state';

const findRoute = openRoutes([
  clubMembers,
  clubRequests,
  comments,
  feed,
  follows,
  gameLife,
  gameWallet,
  hosting,
  joining,
  sharing,
]);

/** For what somebody has done at a moment that is past. */
export const inPast = (state: State, time: Time, userId = ''): Call =>
  inNameOf({ state, now: new Date(time.valueOf()), emit: () => {} }, userId);

/**
 * Lets a player ask the backend for something at a moment that is past. So chats, alerts and refunds tell of it as they do
 * when the app asks.
 */
export const did = (state: State, time: Time, userId: string, path: string, body = {}) => {
  const { endpoint, params } = findRoute('POST', path);
  return endpoint({ ...inPast(state, time, userId), params, body });
};

/** What the clock brings a game: it loses its slot, it ends, its players vote. Others have their own time. */
export const settle = (state: State, game: StoredGame, time: Time) =>
  settleGames(inPast({ ...state, games: { [game._id]: game } }, time, game.host[0]));
