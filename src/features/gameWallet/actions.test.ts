/*
 * Runs the withdrawal against a test backend while mishaps are thrown in along the way, and
 * compares what the backend paid out with what the app claims. Each run starts with a fresh
 * session and a split game.
 */
import { paymentsOf } from '@backend/gameMoney';
import { addSplitGame } from '@tests/addGame';
import { walkWithMishaps } from '@tests/mishaps';
import { startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { addAmounts } from '@/domain/money';
import { store } from '@/store/store';
import { loadWallet, withdraw } from './actions';

const { dispatch, getState } = store;

test('the host gets what lies in the wallet once, and reads that it was sent only when it was', async () => {
  const start = () => {
    const { backend } = startSession();
    const { state } = backend;
    const game = addSplitGame(backend, ['asha', 'vikram', 'meera'], { owing: ['meera'] });
    // Payouts are booked as negative amounts, so the sum is negated: one payout of -412 reads as
    // 412, and two would read as 824.
    const sent = () =>
      -addAmounts(
        ...paymentsOf(state, game)
          .filter(({ reason }) => reason === 'host_refund_after_split_manual')
          .map(({ amount }) => amount),
      );
    return { gameId: game._id, sent };
  };
  type Place = ReturnType<typeof start>;
  const own = ({ gameId }: Place) => getState().gameReducer.games[gameId]?.game;
  const take = async (place: Place) => {
    const game = own(place);
    // Going by the available amount keeps a repeated walk from asking for money that has already
    // left.
    if (game && game.host_amt_available > 0) await dispatch(withdraw(game));
  };

  await walkWithMishaps({
    start,
    road: async (place) => {
      await dispatch(loadWallet(place.gameId));
      await take(place);
      if (getState().commonReducer.toasts.subtext) expect(place.sent()).toBe(412);
    },
    // However the walk went, one more load and attempt must end with 412 sent and nothing left.
    end: async (place) => {
      await dispatch(loadWallet(place.gameId));
      await take(place);
      expect([place.sent(), own(place)?.host_amt_available]).toEqual([412, 0]);
    },
  });
});
