import type { FeedPost, Game, GameInvite, GameVenue, Venue } from '@/domain/records';
import { found } from './checks';
import { type Call, type Endpoints, Refusal } from './endpoint';
import { gamePlayer, playersOf, summary } from './players';
import type { State, StoredGame } from './state';

export const games: Endpoints = {
  'GET v2/game/:game_id': ({ state, params }) =>
    gameRecord(state, found(state.games[params.game_id], 'game')),
  'GET v2/game/channel/:channel_id': ({ state, params }) => {
    const game = Object.values(state.games).find(({ channel }) => channel === params.channel_id);
    return gameRecord(state, found(game, 'game'));
  },
  'POST v2/game/game_requests/:game_id': (call): GameInvite[] => {
    const { state, params } = call;
    const { _id } = hostedGame(call, params.game_id);
    return Object.values(state.invites)
      .filter(
        ({ game, invitee_status }) => game === _id && ['requested', 'nominated'].includes(invitee_status),
      )
      .map((invite) => ({
        _id: invite._id,
        invitee_status: invite.invitee_status,
        sender: summary(found(state.users[invite.sender], 'player')),
        receiver: invite.receiver ? summary(found(state.users[invite.receiver], 'player')) : undefined,
      }));
  },
};

/** For what only its hosts may see or do. */
export const hostedGame = ({ state, me }: Call, gameId: string): StoredGame => {
  const game = found(state.games[gameId], 'game');
  if (!game.host.includes(me._id)) throw new Refusal('Only a host of this game can do that.', 403);
  return game;
};

/** A game as its own pages show it. */
export const gameRecord = (state: State, game: StoredGame): Game => {
  const players = (ids: string[]) => playersOf(state, ids).map(gamePlayer);
  const host = players(game.host);
  const post = postOf(state, game._id);
  return {
    ...game,
    host,
    users: players(game.users),
    waitlist: players(game.waitlist),
    created_by: host[0]?.handle ?? '',
    venue: gameVenue(found(state.venues[game.venue], 'venue')),
    feed: Boolean(post),
    feed_data: post,
    voting: 'yts',
    booked_by: game.booking_status === 'booked' && host[0] ? { _id: host[0]._id } : 'NA',
    user_payment: 0,
    user_paid_amount: 0,
    user_is_paid: false,
    host_amt_available: 0,
    wallet_balace: 0,
    host_credit_method: 'NA',
    rewards_player_count: { min: {}, max: {} },
  };
};

/** The post that shows a game on the feed. */
export const postOf = (state: State, gameId: string): FeedPost | undefined => {
  const post = Object.values(state.posts).find(({ game }) => game === gameId);
  return post && { _id: post._id, shoutouts: post.shoutouts, comments: 0 };
};

const gameVenue = (venue: Venue): GameVenue => ({
  _id: venue._id,
  type: venue.type,
  venue_city: venue.venue_city,
  region: venue.region,
  locality: venue.locality,
  cancellation_time: venue.cancellation_time,
  payments: venue.payments,
  venue: venue.venue,
});
