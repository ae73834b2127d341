/*
 * Checks that claiming a reward pays it once, even if the claim meets mishaps on its way. The road
 * loads the game, claims, and compares the answer with the reward on the backend; the end loads
 * and claims again, then checks balance and store.
 */
import { coinBalance } from '@backend/coins';
import { rewardOf } from '@backend/rewards';
import { addSplitGame } from '@tests/addGame';
import { walkWithMishaps } from '@tests/mishaps';
import { startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { claimOf } from '@/features/games/pageActions';
import { loadGame } from '@/store/actions/games';
import { store } from '@/store/store';

const eight = ['vikram', 'asha', 'karthik', 'meera', 'divya', 'arjun', 'priya', 'rahul'];

test('a reward is paid once, whatever happens to its claim, and the player reads what stands', () =>
  walkWithMishaps({
    start: () => {
      const { backend } = startSession();
      const game = addSplitGame(backend, eight, { owing: [] });
      // The balance from before the claim is kept, because the end checks the difference and not a
      // fixed sum.
      return { backend, game, before: coinBalance(backend.state, 'user_asha') };
    },
    road: async ({ backend, game }) => {
      const read = await store.dispatch(loadGame({ gameId: game._id }));
      // A claim is built from the loaded game, so without one there is nothing to compare; the end
      // reads again.
      if (!read.ok) return;
      const { ok } = await store.dispatch(claimOf(read.data));
      const reward = rewardOf({ state: backend.state, now: new Date() }, game, 'user_asha');
      expect(ok).toBe(reward?.status === 'claimed');
    },
    end: async ({ backend, game, before }) => {
      const read = await store.dispatch(loadGame({ gameId: game._id }));
      if (read.ok && read.data.reward_status) await store.dispatch(claimOf(read.data));
      // Exactly 25 more: a lost claim would leave the balance as it was, and one paid twice would
      // add 50.
      expect(coinBalance(backend.state, 'user_asha')).toBe(before + 25);
      expect(store.getState().gameReducer.games[game._id].game?.reward?.status).toBe('claimed');
    },
  }));
