/*
 * Serves a game's own page, found by its id or by its chat channel, and the list of requests that
 * wait for its hosts. Both ways to the page end in `gameRecord`, which asks for no membership. The
 * requests first pass `hostedGame`, the check that the wallet's host commands share.
 */
import type { GameInvite } from '@/domain/records';
import { found } from './checks';
import { type Call, type Endpoints, Refusal } from './endpoint';
import { gameRecord, openRequests, summaryOf } from './gameRecords';
import type { StoredGame } from './state';

export const games: Endpoints = {
  'GET v2/game/:game_id': (call) => gameRecord(call, found(call.state.games[call.params.game_id], 'game')),
  'GET v2/game/channel/:channel_id': (call) => {
    const game = Object.values(call.state.games).find(({ channel }) => channel === call.params.channel_id);
    return gameRecord(call, found(game, 'game'));
  },
  'POST v2/game/game_requests/:game_id': (call): GameInvite[] => {
    const { state, params } = call;
    // The host check runs before any invite is read, so others get a refusal rather than a list.
    return openRequests(state, hostedGame(call, params.game_id)).map((invite) => ({
      _id: invite._id,
      invitee_status: invite.invitee_status,
      sender: summaryOf(state, invite.sender),
      receiver: invite.receiver ? summaryOf(state, invite.receiver) : undefined,
    }));
  },
};

/** For what only its hosts may see or do. */
export const hostedGame = ({ state, me }: Call, gameId: string): StoredGame => {
  const game = found(state.games[gameId], 'game');
  // Being in `users` is not enough; the caller's id has to be in `host`.
  if (!game.host.includes(me._id)) throw new Refusal('Only a host of this game can do that.', 403);
  return game;
};
