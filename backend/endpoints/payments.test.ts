/*
 * Runs the payment endpoints against a backend in memory, with a clock that the tests move by
 * hand. openBackend builds one venue, one game and three players, and returns helpers that hold,
 * order and charge. Most tests follow the same path: a hold, an order, a charge reported by the
 * gateway, and then a look at who has the slot, spot or share and which payments went back. Time
 * passing has no effect by itself; the next request or charge acts on it.
 */
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { expect, test } from 'vitest';
import { addAmounts } from '@/domain/money';
import type { BookingSlotRow, HeldSpot, LegacyRefund, LegacyRefundStatus } from '@/domain/records';
import { hearOfPayment } from '../charges';
import { coinBalance } from '../coins';
import { duesOf } from '../gameMoney';
import { refundedOf } from '../payouts';

/**
 * The holds, the orders and the venue settings in openBackend all go by this id.
 */
const venueId = 'sixer_box_cricket';

/** One court for an hour, a game with one spot left, and whoever wants either. */
const openBackend = () => {
  // The backend reads this variable through its clock at each call, so pass can move time on while
  // a test runs.
  let time = Date.parse('2027-03-15T12:10:00+05:30');
  const backend = newBackend({ clock: () => new Date(time) });
  const { state } = backend;
  // Bookings, payouts and charges start out empty, because tests below count them or take the
  // first one they find.
  state.bookings = {};
  const venue = state.venues[venueId];
  // With no offers or coupons the price depends on the slots alone, which orderSlots relies on
  // when it works out the amount.
  Object.assign(venue, { offers: [], coupons: [] });
  venue.venue.full_payment = false;
  Object.assign(state, { payouts: {}, charges: {} });
  const [asha, vikram, karthik] = ['asha', 'vikram', 'karthik'].map((handle) => player(backend, handle));
  const game = addGame(backend, ['meera', 'divya'], { limit: 3, pay_to_join: true, cost_per_head: 600 });

  const hold = async (who: Player) => {
    // Two half hours in a row make the hour from 18:00 to 19:00, and both belong to one booking.
    const row = { booking_date: '2027-03-15T00:00:00Z', venue_type: 'ground', courts: 1 };
    const rows = ['1800-1830', '1830-1900'].map((slot_time) => ({ ...row, slot_time }));
    return (await who.post(`v2/bookings/block_slot_new/${venueId}`, rows)).data as BookingSlotRow[];
  };
  const orderSlots = async (who: Player, rows: BookingSlotRow[], coins = 0, change = 0) => {
    // The app sends the amount it expects to pay, and the backend compares. Slots of 1000 with 100
    // coins come to 1000 * 1.03 - 100 = 930. A change other than 0 makes the amount wrong on
    // purpose. A refused order has no data, so callers see null.
    const cost = addAmounts(...rows.map(({ amount }) => amount));
    const reply = await who.post('v2/juspay/create_order', {
      order_creation_type: 'booking_a_slot',
      booking_id: rows[0].booking_id,
      amount: addAmounts(cost * 1.03, -coins, change),
      coins,
      limit: 8,
      save_details: true,
    });
    return reply.data as { order_id: string } | null;
  };
  // The default of 200 is an amount the game accepts without coins; tests that use coins or add
  // the fee pass their own.
  const orderSpot = async (who: Player, amount = 200, coins = 0) => {
    const body = { order_creation_type: 'pay_and_join_game', game_id: game._id, amount, coins };
    return (await who.post('v2/juspay/create_order', body)).data as { order_id: string } | null;
  };
  const holdSpot = (who: Player) => who.post('v2/game/block_spot_for_user', { game: game._id });
  // Plays the gateway's part by reporting a payment straight to the backend, with no player's
  // request involved. That is how money can arrive while the app is closed. An order that was
  // refused becomes an empty id.
  const charge = (order: { order_id: string } | null, payment_id: string, method = {}) =>
    hearOfPayment(backend, order?.order_id ?? '', { status: 'charged', payment_id, method });
  /** Payments that went back. */
  const refunds = async (who: Player) =>
    ((await who.post('v2/bookings/refund_list')).data as LegacyRefund[]).map(({ payment_id }) => payment_id);
  // Only the message is returned, as it is the message that tells how an order ended.
  const status = async (who: Player, order: { order_id: string } | null) =>
    (await who.post('v2/bookings/check_booking_status', order ?? {})).message;
  return {
    backend,
    state,
    venue,
    game,
    asha,
    vikram,
    karthik,
    hold,
    orderSlots,
    orderSpot,
    holdSpot,
    charge,
    refunds,
    status,
    pass: (seconds: number) => {
      time += seconds * 1000;
    },
  };
};

test('money books what it was ordered for, once, also when the app is closed', async () => {
  const { state, asha, vikram, hold, orderSlots, charge, refunds, status } = openBackend();
  const rows = await hold(asha);
  const coins = coinBalance(state, 'user_asha');
  // Three orders that must fail: by a player who does not hold the slots, for 100 too little, and
  // with more coins than the player has. The balance afterwards shows that a refused order takes
  // no coins.
  expect(await orderSlots(vikram, rows)).toBeNull();
  expect(await orderSlots(asha, rows, 0, -100)).toBeNull();
  expect(await orderSlots(asha, rows, 100_000)).toBeNull();
  expect(coinBalance(state, 'user_asha')).toBe(coins);

  const order = await orderSlots(asha, rows, 100);
  // Asking for the very same order again gives back the first one, so the 100 coins are taken
  // once.
  expect(await orderSlots(asha, rows, 100)).toEqual(order);
  expect(coinBalance(state, 'user_asha')).toBe(coins - 100);
  expect(await status(asha, order)).toBe('waiting for juspay');

  const upi = { txn_flow_type: 'COLLECT', payer_vpa: 'asha@upi', payer_app: '' };
  // The gateway may report one payment twice. The second report must neither book again nor send
  // the money back.
  for (const _ of [1, 2]) await charge(order, 'pay_one', { type: 'UPI', upi });
  expect(await status(asha, order)).toBe('slot is booked');
  expect(await refunds(asha)).toEqual([]);
  const { booking_id } = rows[0];
  // Matching against a list of one also checks the length: the booking has led to exactly one
  // game, with the limit that was sent with the order.
  expect(Object.values(state.games).filter((game) => game.booking_id === booking_id)).toMatchObject([
    { booking_status: 'booked', limit: 8 },
  ]);
  expect((await asha.post('v2/user/user_payment_methods')).data).toEqual([{ type: 'UPI', upi }]);

  // It is paid: there is nothing to release, to order or to refund, and more money goes back.
  expect(await asha.post(`user/booking_timeout/${booking_id}`)).toMatchObject({ status: 'error' });
  // The booking is paid by now, so a new order for the same slots is refused.
  expect(await orderSlots(asha, rows)).toBeNull();
  expect(await asha.post('v2/bookings/refund_the_money', { payment_id: 'pay_one' })).toMatchObject({
    status: 'error',
  });
  for (const change of ['cancel_order', 'refund_order'])
    expect(await asha.post(`v2/juspay/${change}`, order ?? {})).toMatchObject({ status: 'error' });
  // A second payment with another id for an order that is done has nothing left to buy, so it goes
  // back and the player gets a message naming it.
  await charge(order, 'pay_two');
  expect(await refunds(asha)).toEqual(['pay_two']);
  expect(state.outbox.at(-1)).toMatchObject({
    to: asha.user.phone,
    text: expect.stringContaining('pay_two'),
  });
  // The coins stay spent: they belong to the booking, and only the extra money was returned.
  expect(coinBalance(state, 'user_asha')).toBe(coins - 100);
});

test('an order that was called off gives its coins back, and money for it, too', async () => {
  const { state, asha, hold, orderSlots, charge, refunds } = openBackend();
  const coins = coinBalance(state, 'user_asha');
  const order = await orderSlots(asha, await hold(asha), 100);
  // The same request is refused now and accepted at the end. What changes in between is that money
  // has arrived for the cancelled order and gone back, which turns its end from open to refunded.
  expect(await asha.post('v2/juspay/refund_order', order ?? {})).toMatchObject({ status: 'error' });
  expect(await asha.post('v2/juspay/cancel_order', order ?? {})).toMatchObject({
    data: { status: 'cancelled' },
  });
  // Coins return at the moment of cancelling, without waiting for any money.
  expect(coinBalance(state, 'user_asha')).toBe(coins);
  await charge(order, 'pay_late');
  expect(await refunds(asha)).toEqual(['pay_late']);
  expect(await asha.post('v2/juspay/refund_order', order ?? {})).toMatchObject({
    data: { status: 'refunded' },
  });
});

/**
 * What a case may use to get in the way of a payment. The rows are held and the order is placed
 * before the case runs.
 */
type Place = ReturnType<typeof openBackend> & { rows: BookingSlotRow[]; order: { order_id: string } | null };

// Each row names what happens between the order and its payment, and whether the money then books
// the slots or goes back. A lapsed hold alone does not lose the booking: in the first row the
// court is still free, so late money books it. The other rows each add something that rules this
// out, such as another holder, a newer order or a far longer wait.
test.each<[string, 'booked' | 'refunded', (place: Place) => unknown]>([
  ['the hold has lapsed and the court is free', 'booked', ({ pass }) => pass(130)],
  [
    'the hold has lapsed and somebody else has the court',
    'refunded',
    async ({ pass, hold, vikram }) => {
      // 130 seconds outlast the hold on the slots. Without this wait the court would still be kept
      // for the first player, and the second could not take it.
      pass(130);
      await hold(vikram);
    },
  ],
  [
    'the hold was let go',
    'refunded',
    ({ asha, rows }) => asha.post(`user/booking_timeout/${rows[0].booking_id}`),
  ],
  ['the slots were picked anew', 'refunded', ({ asha, hold }) => hold(asha)],
  ['another order was begun', 'refunded', ({ asha, rows, orderSlots }) => orderSlots(asha, rows)],
  [
    'the player has read that time ran out',
    'refunded',
    async ({ pass, asha, order, status }) => {
      // The same wait as in the first row, which ends in a booking. The difference is the status
      // request: once the player has been told that time ran out, later money must not book after
      // all.
      pass(130);
      expect(await status(asha, order)).toBe('slot got timeout');
    },
  ],
  [
    'the payment had failed',
    'refunded',
    ({ backend, order }) => hearOfPayment(backend, order?.order_id ?? '', { status: 'failed' }),
  ],
  ['nobody has asked for an hour', 'refunded', ({ pass }) => pass(3600)],
  [
    'its player has handed the game on and left',
    'refunded',
    ({ backend, rows: [{ booking_id }] }) =>
      addGame(backend, ['vikram'], { _id: 'game_two', booking_id, booking_status: 'hosted' }),
  ],
])('money that arrives when %s is %s', async (_, end, happens) => {
  // The whole place is kept, not just its parts, because the case gets it together with the rows
  // and the order.
  const place = openBackend();
  const { state, asha, hold, orderSlots, charge, refunds, status } = place;
  const coins = coinBalance(state, 'user_asha');
  const rows = await hold(asha);
  const order = await orderSlots(asha, rows, 100);
  await happens({ ...place, rows, order });
  // Anybody's request lets time do its work.
  await asha.post('v2/user/user_paid_status');
  await charge(order, 'pay_one');
  const isBooked = end === 'booked';
  // A booking leaves the list of refunds empty and 100 coins spent; a refund lists the payment and
  // brings the balance back to where it began.
  expect(await refunds(asha)).toEqual(isBooked ? [] : ['pay_one']);
  expect(await status(asha, order)).toBe(isBooked ? 'slot is booked' : 'slot got refunded');
  expect(coinBalance(state, 'user_asha')).toBe(isBooked ? coins - 100 : coins);
  // Asked for, it goes back no second time.
  if (!isBooked) await asha.post('v2/bookings/refund_the_money', { payment_id: 'pay_one' });
  // Asking for money that has already gone back must not add another charge.
  expect(Object.values(state.charges)).toHaveLength(1);
  // The older status route has to agree: money that was kept shows as captured, money on its way
  // back as processing.
  const { data } = await asha.post('v2/bookings/get_razorpay_order_status', order ?? {});
  expect((data as LegacyRefundStatus).payment).toMatchObject([
    { status: isBooked ? 'captured' : 'processing' },
  ]);
});

// The game has room for three and two are in it, so a single hold fills it.
test('the last spot of a game goes to one of two who pay, and the other has nothing to lose', async () => {
  const { state, game, vikram, karthik, holdSpot, orderSpot, charge, refunds, pass } = openBackend();
  const isFullFor = async (who: Player) =>
    ((await who.post(`v2/game/game_status/${game._id}`)).data as { game_full: boolean }).game_full;
  const { game_payment } = (await holdSpot(vikram)).data as HeldSpot;
  expect((await holdSpot(karthik)).message).toBe('game is full');
  // A hold counts against everybody but its owner: the game is full for the one who waits and open
  // for the one who holds.
  expect([await isFullFor(vikram), await isFullFor(karthik)]).toEqual([false, true]);
  // Without a hold there is no spot to pay for, and with one the amount still has to be right: 150
  // is refused where 200 is taken.
  expect(await orderSpot(karthik)).toBeNull();
  expect(await orderSpot(vikram, 150)).toBeNull();

  // The first one takes too long; the other one gets the spot, and the money of the first goes back.
  const late = await orderSpot(vikram);
  // 181 seconds outlast the hold on a spot, so the second player can take it over.
  pass(181);
  expect((await holdSpot(karthik)).data).toMatchObject({ game_payment: {} });
  const order = await orderSpot(karthik);
  // The late money is reported first on purpose. Being first to pay must not beat the hold that
  // the other player has by now.
  await charge(late, 'pay_late');
  await charge(order, 'pay_in_time');
  expect(game.users).toEqual(['user_meera', 'user_divya', 'user_karthik']);
  expect([await refunds(vikram), await refunds(karthik)]).toEqual([['pay_late'], []]);
  // Neither the lapsed hold nor the one that led to a place may stay behind, or the game would go
  // on counting them.
  expect(state.heldSpots).toEqual({});
  const bookIn = (who: Player, payment_id: string) =>
    who.post('v2/game/book_pay_to_join_spot', { game: game._id, payment_id });
  // The app asks to join after money has already done so. This only confirms: it succeeds for the
  // payment that bought the spot and for the player who made it, and fails for a returned payment
  // or somebody else's.
  expect(await bookIn(karthik, 'pay_in_time')).toMatchObject({ status: 'success' });
  expect(await bookIn(vikram, 'pay_late')).toMatchObject({ status: 'error' });
  expect(await bookIn(vikram, 'pay_in_time')).toMatchObject({ status: 'error' });
  expect(game_payment).toBeDefined();

  // Charged twice, one of them goes back, and the other has bought the spot all the same.
  await charge(order, 'pay_twice');
  expect(await refunds(karthik)).toEqual(['pay_twice']);
  expect(await bookIn(karthik, 'pay_in_time')).toMatchObject({ status: 'success' });
  expect(await bookIn(karthik, 'pay_twice')).toMatchObject({ status: 'error' });
  // Asking for a refund changes nothing here. It fails for the payment that bought the spot and
  // succeeds for the one that went back by itself.
  const ask = (payment_id: string) => karthik.post('v2/bookings/refund_the_money', { payment_id });
  expect([(await ask('pay_in_time')).status, (await ask('pay_twice')).status]).toEqual(['error', 'success']);
});

test('who leaves a game in time has the share back the way it was paid, and the fee is kept', async () => {
  const { state, game, vikram, holdSpot, orderSpot, charge, refunds } = openBackend();
  state.posts.one = { _id: 'one', game: game._id, shoutouts: [], created_at: game.start_time };
  // The balance is set to exactly 60, so the order below empties it and whatever is there at the
  // end has come back.
  state.coins.user_vikram = [{ type: 'reward', amount: 60, created_at: '' }];
  await holdSpot(vikram);
  // 160 in money and 60 in coins make 220, which is the share of 200 and a fee of 20.
  await charge(await orderSpot(vikram, 160, 60), 'pay_one', { type: 'UPI' });
  expect(await refunds(vikram)).toEqual([]);
  await vikram.post(`v2/game/leave/${game._id}`);
  expect(await refunds(vikram)).toEqual(['pay_one']);
  // Of the 220 paid, 200 go back: the 60 coins in full and 140 in money. The fee of 20 is what is
  // missing from the 160.
  expect(refundedOf(state, { _id: 'pay_one' })).toBe(140);
  expect(coinBalance(state, 'user_vikram')).toBe(60);
  // There is one payout, and the status route accepts its id in place of an order's.
  const [{ _id }] = Object.values(state.payouts);
  const { data } = await vikram.post('v2/bookings/get_razorpay_order_status', { _id });
  // The amount is in hundredths and counts coins as well: 140 + 60 = 200, which is 20,000.
  expect((data as LegacyRefundStatus).payment).toMatchObject([
    { amount_refunded: 20_000, method: 'UPI and Coins' },
  ]);
});

// Each row is another way for a game to come to nothing after a player has paid. In contrast to
// leaving, none of them is the paying player's doing, so the fee is returned as well.
test.each<[string, (place: ReturnType<typeof openBackend>) => unknown]>([
  [
    'its host has cancelled it',
    ({ backend, game }) => player(backend, 'meera').post(`v2/game/cancel_game/${game._id}`),
  ],
  ['nobody has booked its slot in time', ({ pass }) => pass(4 * 365 * 24 * 3600)],
  [
    'somebody else has booked its slot',
    ({ game, pass }) => {
      // Replaces the status that the test sets before the player joins, so that the slot counts as
      // taken by others when time moves on.
      game.booking_status = 'booked_out';
      pass(4 * 365 * 24 * 3600);
    },
  ],
])('players have all back, the fee too, when their game is off: %s', async (_, happens) => {
  const place = openBackend();
  const { state, game, vikram, holdSpot, orderSpot, charge, refunds } = place;
  // Set before anybody pays, since the cases are about games whose slot is not booked yet.
  Object.assign(game, { booking_status: 'hosted' });
  state.posts.one = { _id: 'one', game: game._id, shoutouts: [], created_at: game.start_time };
  await holdSpot(vikram);
  await charge(await orderSpot(vikram, 220), 'pay_one');
  await happens(place);
  // The first request lets the backend act on what happened, and the second checks that doing so
  // again pays nothing out twice.
  for (const _ of [1, 2]) await vikram.post('v2/user/user_paid_status');
  expect(await refunds(vikram)).toEqual(['pay_one']);
  // All of the 220 is returned, where a player who leaves gets 200.
  expect(refundedOf(state, { _id: 'pay_one' })).toBe(220);
});

// The game still has a spot left, so it is the missing price that makes both requests fail, not a
// lack of room.
test('a game that has become free takes no money', async () => {
  const { game, vikram, holdSpot, orderSpot } = openBackend();
  game.pay_to_join = false;
  expect(await holdSpot(vikram)).toMatchObject({ status: 'error' });
  expect(await orderSpot(vikram)).toBeNull();
});

test('one player pays the shares of others, once', async () => {
  const { backend, state, game, charge, refunds } = openBackend();
  const [meera, divya] = ['meera', 'divya'].map((handle) => player(backend, handle));
  // Two players owe 300 each, so both shares together cost 600.
  game.split = { share: 300, among: game.users, marked: [] };
  const order = async (who: Player, users: string[], amount: number) => {
    const body = {
      order_creation_type: 'split_bill_payment',
      game_id: game._id,
      online_users: users,
      amount,
    };
    return (await who.post('v2/juspay/create_order', body)).data as { order_id: string } | null;
  };
  // 300 is the price of one share and is refused for two.
  expect(await order(meera, game.users, 300)).toBeNull();
  // An order alone keeps nothing for its payer: both are accepted although each includes the same
  // player's share. The first to be charged decides.
  const [both, own] = [await order(meera, game.users, 600), await order(divya, ['user_divya'], 300)];
  await charge(both, 'pay_both');
  // Once the share is paid, a new order for it is refused. The older order can still be charged,
  // and that money goes back in full.
  expect(await order(divya, ['user_divya'], 300)).toBeNull();
  await charge(own, 'pay_own');
  expect([await refunds(meera), await refunds(divya)]).toEqual([[], ['pay_own']]);
  expect(duesOf(state, game).map(({ status }) => status)).toEqual(['paid', 'paid']);
});

// Blocking a share keeps others from ordering it, which an order by itself does not do.
test('shares are kept for one payer at a time, and what a payment tells is about that payment alone', async () => {
  const { backend, state, game, charge, refunds, pass } = openBackend();
  const [meera, divya] = ['meera', 'divya'].map((handle) => player(backend, handle));
  game.split = { share: 300, among: game.users, marked: [] };
  const ask = (who: Player, what: string, users: string[], more = {}) =>
    who.post(`v2/game/${what}`, { game: game._id, users, ...more });
  const order = async (who: Player, online_users: string[]) => {
    const body = {
      order_creation_type: 'split_bill_payment',
      game_id: game._id,
      online_users,
      amount: 300 * online_users.length,
    };
    return (await who.post('v2/juspay/create_order', body)).data as { order_id: string } | null;
  };
  expect(await ask(meera, 'payment/block', game.users)).toMatchObject({ status: 'success' });
  // The status tells what others keep. Both shares are true for the player who has to wait, and
  // false for the one who keeps them.
  expect((await ask(divya, 'payment/status', game.users)).data).toEqual({
    user_meera: true,
    user_divya: true,
  });
  expect((await ask(meera, 'payment/status', game.users)).data).toMatchObject({ user_divya: false });
  // Refused as a whole while somebody else keeps the share, and so is an order for it.
  expect(await ask(divya, 'payment/block', ['user_divya'])).toMatchObject({ status: 'error' });
  expect(await order(divya, ['user_divya'])).toBeNull();

  // Only what is named is let go, and nobody lets go of what others keep.
  await ask(divya, 'payment/unblock', game.users);
  // Of these two requests only the second has an effect, and only on the one share it names: the
  // other stays with its holder.
  await ask(meera, 'payment/unblock', ['user_divya']);
  expect((await ask(divya, 'payment/status', game.users)).data).toEqual({
    user_meera: true,
    user_divya: false,
  });
  // Ordered while nobody keeps the share. The other player then blocks and pays it, so this order
  // has lost by the time its money comes.
  const late = await order(meera, ['user_divya']);
  await ask(divya, 'payment/block', ['user_divya']);
  await charge(await order(divya, ['user_divya']), 'pay_one');
  await charge(late, 'pay_late');
  const status = async (who: Player, payment: { order_id: string } | null) =>
    (await ask(who, 'split_payment_status', ['user_divya'], payment ?? {})).data;
  // True means that this payment goes back, not that the share is unpaid. The share is in fact
  // paid, by the other player.
  expect(await status(meera, late)).toBe(true);
  expect(await refunds(meera)).toEqual(['pay_late']);

  // Coins pay what is left, once.
  state.coins.user_meera = [{ type: 'reward', amount: 350, created_at: '2027-03-01T10:00:00.000Z' }];
  // 350 coins cover one share of 300 and leave 50. The second request finds the share paid by the
  // same player and takes nothing, or the balance could not be 50.
  const pay = () =>
    ask(meera, 'payment/pay_splitbill', ['user_meera'], { payment_id: 'vesk_coin', coins: 300 });
  for (const _ of [1, 2]) expect(await pay()).toMatchObject({ status: 'success' });
  expect(coinBalance(state, 'user_meera')).toBe(50);
  expect(duesOf(state, game).map((due) => due.status)).toEqual(['paid', 'paid']);
  // Moving the clock deletes nothing, so one more request is needed before the lapsed holds are
  // gone.
  pass(181);
  await ask(divya, 'payment/status', game.users);
  expect(state.heldShares).toEqual({});
});

test('coins join a game at once and in full; whoever waits hears of a spot that is let go', async () => {
  const { state, game, asha, vikram, karthik, holdSpot } = openBackend();
  // This hold takes the last spot, which gives the next player a reason to wait for it.
  const { game_payment } = (await holdSpot(vikram)).data as HeldSpot;
  await karthik.post(`v2/game/join/waitlist/${game._id}`);
  // The id comes from the answer to the hold, as letting go works by the hold and not by the game.
  await vikram.post('v2/game/cancel_block_spot_for_the_game', { game: game._id, _id: game_payment?._id });
  expect(state.alerts.user_karthik[0]).toMatchObject({ alertType: 'WlGameSpotOpened' });

  const before = coinBalance(state, 'user_asha');
  const join = (coins: number) =>
    asha.post('v2/game/book_pay_to_join_spot', { game: game._id, payment_id: 'vesk_coin', coins });
  // 10 coins are less than the price of 200 and are refused, since coins have to cover a spot
  // completely.
  expect(await join(10)).toMatchObject({ status: 'error' });
  // The second request finds the player in the game and succeeds without taking another 200.
  for (const _ of [1, 2]) expect(await join(200)).toMatchObject({ status: 'success' });
  expect(before - coinBalance(state, 'user_asha')).toBe(200);
  expect(game.users).toContain('user_asha');
});
