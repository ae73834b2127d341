import { found } from '../checks';
import { type Endpoints, Refusal } from '../endpoint';
import { gameRecord, postOf } from '../gameRecords';
import { playerOf } from '../players';

/** Guests who come from a venue read its public games, too. */
export const publicGames: Endpoints = {
  'GET v2/game/:game_id': (call) => {
    const { state, token } = call;
    const game = found(state.games[call.params.game_id], 'game');
    const isPublic = !game.private_game && postOf(state, game._id);
    if (!isPublic && !playerOf(state, token)) throw new Refusal('Please sign in to see this game.', 401);
    return gameRecord(call, game);
  },
};

export const games: Endpoints = {
  'GET v2/game/channel/:channel_id': (call) => {
    const game = Object.values(call.state.games).find(({ channel }) => channel === call.params.channel_id);
    return gameRecord(call, found(game, 'game'));
  },
};
