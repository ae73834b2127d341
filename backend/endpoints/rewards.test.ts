import { addSplitGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, expect, test } from 'vitest';
import type { Game, VeskCoinTransaction } from '@/domain/records';
import type { Backend } from '../backend';
import { coinBalance } from '../coins';
import { paymentsOf } from '../gameMoney';
import type { StoredGame } from '../state';

const eight = ['asha', 'vikram', 'karthik', 'meera', 'divya', 'arjun', 'priya', 'rahul'];
const fourteen = [...eight, 'nisha', 'sanjay', 'kavya', 'imran', 'lakshmi', 'rohan'];

let backend: Backend;
let asha: Player;
let karthik: Player;

beforeEach(() => {
  backend = newBackend();
  [asha, karthik] = ['asha', 'karthik'].map((handle) => player(backend, handle));
});

const rewardIn = async (game: StoredGame, { token }: Player) => {
  const headers = { 'x-access-token': token };
  const { body } = await backend.handle({ method: 'GET', path: `v2/game/${game._id}`, headers });
  const { reward, reward_status } = body.data as Game;
  return [reward?.amount, reward?.status, reward_status];
};

test.each<[string, string[], Parameters<typeof addSplitGame>[2], number | undefined]>([
  ['enough players', eight, { owing: [] }, 25],
  ['as many as count', fourteen, { owing: [] }, 50],
  ['too few players', eight.slice(1), { owing: [] }, undefined],
  ['an open share', eight, { owing: ['karthik'] }, undefined],
  ['a share paid beside the app', eight, { owing: ['karthik'], completed_by: 'venue' }, undefined],
  ['somebody who did not come', eight, { owing: [], no_shows: [{ user: 'user_karthik' }] }, undefined],
])('a reward for %s', async (_, handles, change, amount) => {
  const game = addSplitGame(backend, handles, change);
  const expected = amount ? [amount, 'pending', true] : [undefined, undefined, false];
  expect(await rewardIn(game, karthik)).toEqual(expected);
});

test('a reward is claimed once the own share is paid in the app, and is paid once', async () => {
  const game = addSplitGame(backend, eight, { owing: ['karthik'] });
  const claim = async ({ post } = karthik) => (await post(`v3/rewards/claim/reward_${game._id}`)).status;
  expect(await claim(player(backend, 'sanjay'))).toBe('error');
  expect(await claim()).toBe('error');
  const mark = { game_id: game._id, user_id: 'user_karthik' };
  await asha.post('v3/wallet/hostMarkingPlayerAsPaid', mark);
  expect(await claim()).toBe('error');
  await asha.post('v3/wallet/hostMarkingPlayerAsPaid', { ...mark, mark_as_unpaid: true });

  backend.state.coins.user_karthik = [{ type: 'control_panel', amount: 200, created_at: '' }];
  const share = {
    game: game._id,
    users: ['user_karthik'],
    payment_id: 'vesk_coin',
    coins: game.split?.share,
  };
  await karthik.post('v2/game/payment/pay_splitbill', share);
  const before = coinBalance(backend.state, 'user_karthik');
  expect([await claim(), await claim()]).toEqual(['success', 'success']);
  expect(coinBalance(backend.state, 'user_karthik')).toBe(before + 25);
  expect(await rewardIn(game, karthik)).toEqual([25, 'claimed', false]);
  const { data } = await karthik.post('v2/user/vesk_coin_history');
  expect((data as VeskCoinTransaction[])[0]).toMatchObject({ type: 'reward', booking_id: game.booking_id });
});

test('what a host has won with a game counts for nothing when they get back what they had paid for it', async () => {
  const game = addSplitGame(backend, eight, { owing: eight.slice(1) });
  const [advance] = paymentsOf(backend.state, game);
  advance.coins = 300;
  expect(await asha.post(`v3/rewards/claim/reward_${game._id}`)).toMatchObject({ status: 'success' });
  backend.state.coins.user_karthik = [{ type: 'control_panel', amount: 5000, created_at: '' }];
  const users = game.users.slice(1);
  const coins = users.length * (game.split?.share ?? 0);
  const shares = { game: game._id, users, payment_id: 'vesk_coin', coins };
  expect(await karthik.post('v2/game/payment/pay_splitbill', shares)).toMatchObject({ status: 'success' });
  expect(Object.values(backend.state.payouts).at(-1)).toMatchObject({ user: 'user_asha', coins: 300 });
});
