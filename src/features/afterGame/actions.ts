import type { MvpVotes } from '@/domain/records';
import { votedFor } from '@/domain/votes';
import { gameEvent } from '@/features/games/events';
import { orAsItStands } from '@/server/asItStands';
import { inTime } from '@/server/ask';
import { loadGame, loadVotes } from '@/store/actions/games';
import type { Asking } from '@/store/store';
import * as requests from './requests';

/** Loads a game together with its votes. */
export const loadVote =
  (gameId: string): Asking<MvpVotes> =>
  async (dispatch) => {
    const [game, votes] = await Promise.all([dispatch(loadGame({ gameId })), dispatch(loadVotes(gameId))]);
    return game.ok ? votes : game;
  };

/** Votes for the best player, or for another one than before. However it ends, the votes are read anew. */
export const voteForPlayerMvp =
  (gameId: string, playerId: string): Asking<unknown> =>
  async (dispatch, getState) => {
    const given = await requests.voteForPlayerMvp(gameId, playerId);
    const read = await inTime(dispatch(loadVote(gameId)));
    const { loginReducer, gameReducer } = getState();
    const answer = await orAsItStands(given, async () =>
      read.ok && votedFor(read.data, loginReducer.user._id)?._id === playerId ? read : undefined,
    );
    const { game } = gameReducer.games[gameId] ?? {};
    if (answer.ok && game) dispatch(gameEvent('Game - MVP Picked', game));
    return answer;
  };

/** Rates players. However it ends, the game is read anew: with their new levels, and with who didn't come after all. */
export const rateAPlayer =
  (gameId: string, ratings: requests.RatedPlayer[]): Asking<unknown> =>
  async (dispatch) => {
    const given = await requests.rateAPlayer(gameId, ratings);
    await inTime(dispatch(loadGame({ gameId })));
    return orAsItStands(given, async () => {
      const stands = await requests.fetchPrevRatedPlayers(gameId);
      if (!stands.ok) return;
      const isGiven = ({ userId, rating }: requests.RatedPlayer) =>
        stands.data.some((one) => one.receiver === userId && one.rating === rating && one.game === gameId);
      return ratings.every(isGiven) ? stands : undefined;
    });
  };
