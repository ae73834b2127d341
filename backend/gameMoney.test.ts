import { addPostedGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { receiptFor, trackedRefunds, wrongSums } from '@tests/receipts';
import { expect, test } from 'vitest';
import { isCalledOff } from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import type { GameReceipt, RefundPayout, SplitBillData } from '@/domain/records';
import { collectedOffline, pendingRefund, sentToHost, venueBill } from '@/features/gameWallet/rules';
import { hearOfPayment } from './charges';
import { coinBalance } from './coins';
import { duesOf, joinBill, paymentsFor, paymentsOf, sumsOf, walletBalance } from './gameMoney';
import { moneyFor } from './moneyRecord';
import { refundedOf } from './payouts';
import { chance } from './random';
import { pay } from './seed/games';
import { emptyState, type StoredGame } from './state';
import { splitRecord } from './walletRecords';

const handles = ['asha', 'vikram', 'meera', 'karthik', 'divya', 'arjun'];

/** A game at six in the evening that Asha has booked with the advance; nobody has had any money yet. */
const open = (change: Partial<StoredGame> = {}) => {
  let now = new Date('2030-03-10T09:00:00+05:30');
  const backend = newBackend({ clock: () => now });
  const { state } = backend;
  const { payouts, charges, orders, gamePayments, creditMethods, games } = emptyState();
  Object.assign(state, { payouts, charges, orders, gamePayments, creditMethods, games });
  const people = handles.map((handle) => player(backend, handle));
  const game = addPostedGame(backend, ['asha'], {
    limit: 6,
    pay_to_join: true,
    bill: { slot: 1200, offer: 0, coupon: 0, fee: 36, coins: 0 },
    added_expenses: [{ sno: 1, type: 'Balls', amount: 150 }],
    ...change,
  });
  state.venues[game.venue].cancellation_time = 4;
  pay(state, game, 'user_asha', 276, 'booking_advance');
  return {
    backend,
    state,
    game,
    people,
    at: (time: string) => {
      now = new Date(`2030-03-${time}:00+05:30`);
    },
    later: (minutes: number) => {
      now = new Date(now.getTime() + minutes * 60_000);
    },
    now: () => now,
  };
};

test('the advance goes to the venue, the others pay the rest of it and what the host has laid out', async () => {
  const { state, game, people, at } = open({ users: handles.map((handle) => `user_${handle}`) });
  const [asha, ...others] = people;
  at('10T19:01');
  const split = (numOfUsers: number, demo: boolean) =>
    asha.post('v3/wallet/splitBill', { game_id: game._id, numOfUsers, demo }) as unknown as SplitBillData;
  expect(await split(5, true)).toMatchObject({ message: 'There are 6 players in the game.' });
  expect(await split(6, true)).toMatchObject({
    final_share_per_head: 231,
    orignal_venue_bill: 1236,
    booking_advance: 276,
    to_refund_host_at_bill_split: 195,
  });
  expect(game.split).toBeUndefined();
  expect(await split(6, false)).toMatchObject({ balance_to_pay_venue: 960, to_refund_host: 195 });
  expect(await split(8, false)).toMatchObject({ final_number_of_players_splitting: 6 });

  for (const { user, post } of others) {
    state.coins[user._id] = [{ type: 'reward', amount: 300, created_at: '' }];
    const body = { game: game._id, users: [user._id], payment_id: 'vesk_coin', coins: 231 };
    // An answer that got lost: the same is asked again.
    for (const _ of [1, 2])
      expect(await post('v2/game/payment/pay_splitbill', body)).toMatchObject({ status: 'success' });
    expect(coinBalance(state, user._id)).toBe(69);
  }
  expect(game.split_status).toBe('completed');
  expect(sumsOf(state, game)).toMatchObject({ toVenue: 0, sent: 195, available: 0, toCome: 0, pending: 0 });
  expect(walletBalance(state, game)).toBe(0);
});

test.each(['booked', ''] as const)(
  'who has paid to join in full owes nothing where others paid and stayed away ("%s")',
  async (split_status) => {
    const { backend, state, game, people, at, now } = open({
      users: handles.map((handle) => `user_${handle}`),
      split_status,
      // Of six parts, four are a paisa more each.
      bill: { slot: 1051.01, offer: 0, coupon: 0, fee: 36, coins: 0 },
    });
    const [asha, , , ...others] = people;
    const { total } = joinBill(state, game, false);
    for (const userId of game.users.slice(1)) pay(state, game, userId, total, 'joining_advance');
    game.no_shows = game.users.slice(1, 3).map((user) => ({ user }));
    at('10T19:01');
    if (split_status)
      await asha.post('v3/wallet/splitBill', { game_id: game._id, numOfUsers: 4, demo: false });
    else await asha.post(`v2/game/splitbill/${game._id}`, { split: 4, players: [] });
    expect(duesOf(state, game).map(({ share, status }) => [share, status])).toEqual([
      [expect.closeTo(total, 0), 'paid'],
      ...others.map(() => [total, 'paid']),
    ]);
    for (const who of [asha, ...others])
      expect(wrongSums(await receiptFor(backend, who, game, now()))).toEqual([]);
  },
);

/** Rupees that left players' hands, and where they are now. */
const account = ({ state, game }: ReturnType<typeof open>, coinsBefore: number) => {
  const sum = (list: { amount: number }[]) => addAmounts(...list.map(({ amount }) => amount));
  const coins = addAmounts(...handles.map((handle) => coinBalance(state, `user_${handle}`)));
  const entries = paymentsOf(state, game);
  const toVenue = entries.filter(({ reason }) => reason.startsWith('payment'));
  const fees = entries.map(({ fee, reason }) => (reason === 'booking_advance' ? 0 : fee));
  const refunds = Object.values(state.payouts);
  const refunded = addAmounts(...refunds.flatMap((payout) => [payout.coins, payout.cash]));
  const out = entries.filter(({ amount, reason }) => amount < 0 && reason.includes('refund'));
  const lost = refunds.filter(({ order }) => order).map(({ cash }) => cash);
  // With what others have done, the fee for joining comes back, too.
  const feesBack = addAmounts(refunded, sum(out), ...lost.map((cash) => -cash));
  const inWallet = sum(entries.filter(({ reason }) => !['player_reserve_player_leaving'].includes(reason)));
  return {
    paid: addAmounts(sum(Object.values(state.charges)), coinsBefore, -coins),
    found: addAmounts(
      inWallet,
      -sum(toVenue),
      ...fees,
      -feesBack,
      ...refunds.map(({ cash, isCoins }) => (isCoins ? 0 : cash)),
      // Coins that came back are in the players' balance again.
    ),
  };
};

test.each(Array.from({ length: 30 }, (_, at) => at))(
  'each rupee of random game %i is somewhere, once',
  async (at) => {
    const luck = chance(`money ${at}`);
    const place = open({
      pay_to_join: luck.happens(0.7),
      split_status: luck.happens(0.2) ? '' : 'booked',
      added_expenses: luck.happens(0.5) ? [{ sno: 1, type: 'Balls', amount: luck.whole(50, 150) }] : [],
    });
    const { backend, state, game, people } = place;
    for (const { user } of people)
      state.coins[user._id] = luck.happens(0.5) ? [{ type: 'reward', amount: 333, created_at: '' }] : [];
    const coinsBefore = addAmounts(...people.map(({ user }) => coinBalance(state, user._id)));
    const [asha] = people;
    let paymentId = 0;

    const order = async (who: (typeof people)[number], kind: string, amount: number, more = {}) => {
      const coins = luck.happens(0.4)
        ? Math.min(100, coinBalance(state, who.user._id), Math.floor(amount / 2))
        : 0;
      const place = (coins: number) =>
        who.post('v2/juspay/create_order', {
          order_creation_type: kind,
          game_id: game._id,
          amount: addAmounts(amount, -coins),
          coins,
          ...more,
        });
      const { data } = await place(coins);
      const { order_id } = (data ?? {}) as { order_id?: string };
      if (!order_id) return;
      if (luck.happens(0.15)) return hearOfPayment(backend, order_id, { status: 'failed' });
      // Another order takes its place, and the money comes back.
      if (coins > 0 && luck.happens(0.3)) await place(0);
      await hearOfPayment(backend, order_id, { status: 'charged', payment_id: `pay_${paymentId++}` });
    };
    const share = (id: string) =>
      sumsOf(state, game).dues.find((due) => due._id === id && due.status === 'pending');
    const payShares = async (who: (typeof people)[number], ids: string[]) => {
      await who.post('v2/game/payment/block', { game: game._id, users: ids });
      const dues = ids.flatMap((id) => share(id) ?? []);
      const record = splitRecord(state, game);
      const fees = [...record.pending_amount_due_from_players].filter(({ _id }) => ids.includes(_id));
      const amount = addAmounts(
        ...dues.map((due) => due.amount),
        ...fees.map(({ joining_service_fee }) => joining_service_fee),
      );
      await order(who, 'split_bill_payment', amount, { online_users: ids });
    };

    const someone = () => luck.pick(people);
    const join = async () => {
      const who = someone();
      if (!game.pay_to_join) return who.post(`v2/game/join/${game._id}`);
      await who.post('v2/game/block_spot_for_user', { game: game._id });
      await order(who, 'pay_and_join_game', joinBill(state, game, true).total);
    };
    const before: (() => unknown)[] = [
      join,
      join,
      join,
      () => someone().post(`v2/game/leave/${game._id}`),
      () => asha.post(`v2/game/kick_player/${game._id}`, { user: someone().user._id }),
      () => {
        const address = luck.happens(0.3) ? 'fail@bank' : 'me@bank';
        return someone().post('v2/admin/razorpay_create_fund_account_new', { vpa: { address } });
      },
      async () => {
        const who = someone();
        const [upi] = state.creditMethods[who.user._id]?.upi ?? [];
        const type = luck.pick(['Coins', 'Source', 'vpa']);
        await who.post('v3/wallet/setCRMasDefault', { type, id: upi?.id ?? 'NA' });
      },
    ];
    const after: (() => unknown)[] = [
      () => payShares(someone(), [someone().user._id]),
      () =>
        payShares(
          someone(),
          luck.some(
            sumsOf(state, game).dues.map(({ _id }) => _id),
            2,
          ),
        ),
      () =>
        asha.post('v3/wallet/hostMarkingPlayerAsPaid', {
          game_id: game._id,
          user_id: luck.pick(sumsOf(state, game).dues)._id,
          ...(luck.happens(0.3) && { mark_as_unpaid: true }),
        }),
      () => asha.post('v3/wallet/process_host_payouts', { game_id: game._id }),
      () => place.later(24 * 60),
    ];

    const check = (what: string) => {
      const { paid, found } = account(place, coinsBefore);
      expect(compareAmounts(paid, found), `${what}: paid ${paid}, found ${found}`).toBe(0);
      expect(walletBalance(state, game), what).toBeGreaterThanOrEqual(0);
      for (const charge of Object.values(state.charges))
        expect(compareAmounts(refundedOf(state, charge), charge.amount), what).toBeLessThanOrEqual(0);
    };

    for (let step = 0; step < 20; step += 1) {
      // From now on it costs something to leave.
      if (step === 12) place.at('10T14:30');
      const act = luck.pick(before);
      await act();
      place.later(luck.whole(1, 25));
      check(`before the game, step ${step}`);
    }
    if (luck.happens(0.2)) await asha.post(`v2/game/cancel_game/${game._id}`);
    // The host may have left it, too.
    if (isCalledOff(game)) {
      check('cancelled');
      expect(walletBalance(state, game)).toBe(0);
      return;
    }
    place.at('10T19:01');
    for (const { user } of people)
      if (luck.happens(0.2)) await asha.post(`v2/game/user/mark_no_show/${game._id}`, { user: user._id });
    const came = game.users.length - game.no_shows.length;
    const numOfUsers = luck.happens(0.5) ? game.limit : came + luck.whole(0, 2);
    if (game.split_status)
      await asha.post('v3/wallet/splitBill', { game_id: game._id, numOfUsers, demo: false });
    else await asha.post(`v2/game/splitbill/${game._id}`, { split: numOfUsers, players: [] });
    expect(game.split).toBeDefined();
    check('split');
    if (numOfUsers >= game.limit)
      for (const { _id, status } of duesOf(state, game))
        if (paymentsFor(state, game, _id).some(({ reason }) => reason === 'joining_advance'))
          expect(status, `${_id} has paid in full to join`).toBe('paid');
    for (let step = 0; step < 25; step += 1) {
      const act = luck.pick(after);
      await act();
      place.later(luck.whole(1, 40));
      check(`after the split, step ${step}`);
      const { bill, toVenue, refund, sent, available, toCome, held, dues, pending } = sumsOf(state, game);
      expect(addAmounts(sent, available, toCome, held)).toBe(refund);
      const record = splitRecord(state, game);
      expect([collectedOffline(record), pendingRefund(record), sentToHost(record)]).toEqual([
        held,
        addAmounts(available, toCome),
        sent,
      ]);
      expect(venueBill(record)).toMatchObject({ total: bill.venue, outside: 0, left: toVenue });
      expect(addAmounts(...dues.map((due) => due.share))).toBe(bill.total);
      for (const { _id, amount, status } of dues)
        if (status === 'pending') expect(moneyFor(state, game, _id).user_payment).toBe(amount);
      if (pending === 0 && toVenue === 0) expect(walletBalance(state, game)).toBe(0);
      for (const who of [asha, people[step % people.length]])
        if ([...game.users, ...game.players_left].includes(who.user._id)) {
          const blocks = await receiptFor(backend, who, game, place.now());
          expect(wrongSums(blocks), who.user.handle).toEqual([]);
          for (const [named, told] of await trackedRefunds(blocks, who, game))
            expect(told, who.user.handle).toBe(named);
        }
    }
  },
);

test('what was paid in coins comes back as coins, and money as money, also to who joins twice', async () => {
  const { backend, state, game, people, at } = open({ limit: 2 });
  const [asha, vikram] = people;
  const { total } = joinBill(state, game, true);
  state.coins.user_vikram = [{ type: 'reward', amount: total, created_at: '' }];
  const join = (payment_id: string) =>
    vikram.post('v2/game/book_pay_to_join_spot', { game: game._id, payment_id, coins: total });
  const payouts = () =>
    Object.values(state.payouts).map(({ coins, cash, charges }) => [coins, cash, charges.length]);

  // Too late to leave for free.
  at('10T14:30');
  await join('vesk_coin');
  await vikram.post(`v2/game/leave/${game._id}`);
  const body = { order_creation_type: 'pay_and_join_game', game_id: game._id, amount: total, coins: 0 };
  const { data } = await vikram.post('v2/juspay/create_order', body);
  const { order_id } = data as { order_id: string };
  await hearOfPayment(backend, order_id, { status: 'charged', payment_id: 'pay_one' });
  await asha.post(`v2/game/kick_player/${game._id}`, { user: 'user_vikram' });
  expect(payouts()).toEqual([[0, total, 1]]);

  // Somebody else has taken the spot: half of what was kept comes back.
  game.users.push('user_meera');
  at('10T19:01');
  await asha.post('v2/user/user_paid_status');
  expect(payouts().slice(1)).toEqual([[346.5, 0, 0]]);
});

test('expenses come back as money, also to a host who has booked with coins', async () => {
  const { state, game, people, at } = open({ users: handles.map((handle) => `user_${handle}`) });
  const [asha, ...others] = people;
  paymentsOf(state, game)[0].coins = 276;
  const vpa = { address: 'asha@bank' };
  const { data } = await asha.post('v2/admin/razorpay_create_fund_account_new', { vpa });
  await asha.post('v3/wallet/setCRMasDefault', { type: 'vpa', id: (data as { id: string }).id });
  at('10T19:01');
  await asha.post('v3/wallet/splitBill', { game_id: game._id, numOfUsers: 6, demo: false });
  for (const { user, post } of others) {
    state.coins[user._id] = [{ type: 'reward', amount: 231, created_at: '' }];
    const body = { game: game._id, users: [user._id], payment_id: 'vesk_coin', coins: 231 };
    await post('v2/game/payment/pay_splitbill', body);
  }
  const payouts = Object.values(state.payouts).filter(({ user }) => user === 'user_asha');
  expect(addAmounts(...payouts.map(({ coins }) => coins))).toBe(45);
  expect(addAmounts(...payouts.map(({ cash }) => cash))).toBe(150);
});

test('a bank that knows no such address is asked four times, then the money comes as coins', async () => {
  const { state, game, people, at, later } = open();
  const [asha, vikram] = people;
  const before = coinBalance(state, vikram.user._id);
  const vpa = { address: 'fail@bank' };
  const { data } = await vikram.post('v2/admin/razorpay_create_fund_account_new', { vpa });
  await vikram.post('v3/wallet/setCRMasDefault', { type: 'vpa', id: (data as { id: string }).id });
  game.users = [...game.users, vikram.user._id];
  pay(state, game, vikram.user._id, 200, 'joining_advance');
  at('10T09:30');
  await asha.post(`v2/game/kick_player/${game._id}`, { user: vikram.user._id });
  const read = async () => {
    const list = (await vikram.post('v3/wallet/player_refund', { game_id: game._id })) as unknown;
    const [{ status, failedCount, coins, method }] = list as RefundPayout[];
    return [status, failedCount, coins, method];
  };
  expect(await read()).toEqual(['processing', 0, 0, 'fail@bank']);
  later(2);
  expect(await read()).toEqual(['failed', 1, 0, 'fail@bank']);
  later(24 * 60);
  expect(await read()).toEqual(['failed', 2, 0, 'fail@bank']);
  expect(coinBalance(state, vikram.user._id)).toBe(before);
  later(2 * 24 * 60);
  for (const _ of [1, 2]) expect(await read()).toEqual(['completed', 4, 200, 'Coins']);
  expect(coinBalance(state, vikram.user._id)).toBe(before + 200);
});

test('a receipt is for who is or was in the game, and for hosts', async () => {
  const { game, people } = open({ users: ['user_asha', 'user_vikram'], removed_players: ['user_meera'] });
  const [asha, vikram, meera, karthik] = people;
  const read = async (who: typeof asha, of = who) =>
    (await who.post('v3/wallet/viewRecipt', {
      game_id: game._id,
      user_id: of.user._id,
    })) as unknown as GameReceipt;
  expect(await read(asha)).toMatchObject({
    slot_cost: 1200,
    booking_advance_host: 276,
    individual_split: 'NA',
  });
  expect(await read(asha, vikram)).toMatchObject({ incoming_payments: [] });
  expect(await read(meera)).toMatchObject({ added_expense: 150 });
  for (const answer of [await read(vikram, asha), await read(karthik)])
    expect(answer).toMatchObject({ status: 'error' });
});
