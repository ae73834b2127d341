import { hasEnded, isOver } from '@/domain/games';
import type { FeedPost, Game, GameBasics, GameVenue, ListedGame, Venue } from '@/domain/records';
import { found } from './checks';
import { commentsOf, lastComment } from './commentRecords';
import type { Call } from './endpoint';
import { isLetIn } from './gameInvites';
import { duesOf } from './gameMoney';
import { heldSpots } from './heldSpots';
import { moneyFor } from './moneyRecord';
import { gamePlayer, playerOf, playersOf, summary } from './players';
import { rewardOf } from './rewards';
import type { State, StoredGame } from './state';

/** Who looks at a game, and when. Guests look, too. */
type Viewing = Pick<Call, 'state' | 'now' | 'token'>;

/** A game as its own pages show it. */
export const gameRecord = (viewing: Viewing, game: StoredGame): Game => {
  const { state } = viewing;
  const post = postOf(state, game._id);
  return {
    ...basics(viewing, game),
    ...moneyOf(viewing, game, Boolean(post)),
    users: playersOf(state, game.users).map(gamePlayer),
    waitlist: playersOf(state, game.waitlist).map(gamePlayer),
    feed: Boolean(post),
    feed_data: post && { ...post, ...lastComment(state, game._id) },
  };
};

/** A game as lists carry it: people are ids, and the post stands in `feed`. */
export const listedGame = (viewing: Viewing, game: StoredGame): ListedGame => {
  const { state } = viewing;
  const post = postOf(state, game._id);
  const fans = playersOf(state, (post?.shoutouts ?? []) as string[]);
  return {
    ...basics(viewing, game),
    ...moneyOf(viewing, game, Boolean(post)),
    users: game.users,
    waitlist: game.waitlist,
    feed: post ?? false,
    shoutouts: fans.map(({ _id, handle }) => ({ _id, handle })),
  };
};

const moneyOf = ({ state, token }: Viewing, game: StoredGame, feed: boolean) =>
  moneyFor(state, game, playerOf(state, token)?._id, feed);

const basics = (viewing: Viewing, game: StoredGame): GameBasics => {
  const { state, token, now } = viewing;
  // Who voted for whom stays here.
  const { votes, split, booked_by, host_credit_method, added_expenses, ...open } = game;
  const host = playersOf(state, game.host).map(gamePlayer);
  const viewerId = playerOf(state, token)?._id ?? '';
  const reward = rewardOf(viewing, game, viewerId);
  const settled = duesOf(state, game)
    .filter(({ status }) => status !== 'pending')
    .map(({ _id }) => _id);
  return {
    ...open,
    host,
    created_by: host[0]?.handle ?? '',
    venue: gameVenue(found(state.venues[game.venue], 'venue')),
    spots_blocked: heldSpots(viewing, game).length,
    completed: hasEnded(game, now),
    comments: commentsOf(state, game._id).length,
    // Nobody can be let in any more once it is over.
    join_requests: isOver(game, now) ? [] : openRequests(state, game).map(({ _id }) => _id),
    reward,
    reward_status: reward?.status === 'pending',
    leave_game: game.users.includes(viewerId),
    players_left: goneFrom(state, game, now),
    paid_users: [...new Set([...game.paid_users, ...settled.filter((id) => game.users.includes(id))])],
    offline_users: game.offline_users.map((guest) => ({
      ...guest,
      paid_status: guest.paid_status || settled.includes(guest._id ?? ''),
    })),
  };
};

/** Who has left a game for good: whoever hopes for another spot, or was let in again, has not. */
export const goneFrom = (state: State, game: StoredGame, now: Date): string[] =>
  isOver(game, now)
    ? game.players_left
    : game.players_left.filter((id) => !game.waitlist.includes(id) && !isLetIn(state, game._id, id));

/** Join requests and nominations that wait for a host. */
export const openRequests = (state: State, { _id }: Pick<StoredGame, '_id'>) =>
  Object.values(state.invites).filter(
    ({ game, invitee_status }) => game === _id && ['requested', 'nominated'].includes(invitee_status),
  );

/** The post that shows a game on the feed. */
export const postOf = (state: State, gameId: string): FeedPost | undefined => {
  const post = Object.values(state.posts).find(({ game }) => game === gameId);
  return post && { _id: post._id, shoutouts: post.shoutouts, comments: commentsOf(state, gameId).length };
};

export const gameVenue = (venue: Venue): GameVenue => ({
  _id: venue._id,
  type: venue.type,
  venue_city: venue.venue_city,
  region: venue.region,
  locality: venue.locality,
  cancellation_time: venue.cancellation_time,
  payments: venue.payments,
  venue: venue.venue,
});

/** A game as an alert or a chat names it. */
export const gameGlimpse = (state: State, game: StoredGame) => {
  const { _id, name, image, channel, start_time, end_time, users } = game;
  const { name: place, area } = found(state.venues[game.venue], 'venue').venue;
  return { _id, name, image, channel, start_time, end_time, users, venue: { venue: { name: place, area } } };
};

export const summaryOf = (state: State, userId: string) => summary(found(state.users[userId], 'player'));
