/*
 * Turns a game's stored votes into pairs of player summaries, and moves a player's reward from the
 * game into their coin entries, newest first. Both work on the shared `state` and end through
 * `found` when nothing fits.
 */
import type { MvpVotes } from '@/domain/records';
import { found } from './checks';
import { type Endpoints, Success } from './endpoint';
import { summaryOf } from './gameRecords';

/** Votes and rewards. */
export const afterGame: Endpoints = {
  'GET v2/game/mvp/votes/:game_id': ({ state, params }) => {
    const { votes, mvp, voting } = found(state.games[params.game_id], 'game');
    const cast: Omit<MvpVotes, 'status'> = {
      votes: Object.entries(votes).map(([voter, player]) => ({
        sender_id: summaryOf(state, voter),
        target_id: summaryOf(state, player),
      })),
      mvp,
      voting,
    };
    // The votes go beside `data`, which stays null.
    return new Success(null, cast);
  },
  /** Claimed twice, a reward is paid once. */
  'POST v3/rewards/claim/:reward_id': ({ state, me, now, params }) => {
    const games = Object.values(state.games);
    // Searched under the caller's own id, so the id of another player's reward finds nothing.
    const game = found(
      games.find(({ rewards }) => rewards[me._id]?._id === params.reward_id),
      'reward',
    );
    const reward = game.rewards[me._id];
    if (reward.status === 'claimed') return;
    game.rewards[me._id] = { ...reward, status: 'claimed' };
    const entry = { type: 'reward' as const, amount: reward.amount, created_at: now.toISOString() };
    state.coins[me._id] = [entry, ...(state.coins[me._id] ?? [])];
  },
};
