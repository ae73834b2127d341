import { coinBalance, moveCoins } from '@backend/coins';
import { duesOf, paymentsOf } from '@backend/gameMoney';
import { isSentBack } from '@backend/payouts';
import { addGame } from '@tests/addGame';
import { noNetwork } from '@tests/backendAdapter';
import { backendPayments } from '@tests/backendPayments';
import { freeHour } from '@tests/freeHour';
import { type Carry, walkWithMishaps } from '@tests/mishaps';
import { player } from '@tests/player';
import { cutOff, delayReply, startSession } from '@tests/session';
import { getAdapter } from 'axios';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { addAmounts } from '@/domain/money';
import type { AnyGame } from '@/domain/records';
import { holdRows } from '@/domain/slotRows';
import { blockSlot, fetchBookingConfigWithUserCoins } from '@/features/booking/actions';
import { cartOf, firstChoices, orderOf } from '@/features/booking/cart';
import { payForSlots } from '@/features/booking/checkout';
import { reverseBooking } from '@/features/booking/releaseHold';
import type { CheckoutEnd } from '@/features/checkout/gateway';
import { sharesIn } from '@/features/checkout/order';
import {
  emptySession,
  onSession,
  readSession,
  setModalStatus,
  setOrderDetails,
} from '@/features/checkout/sessionState';
import { joinCartOf } from '@/features/joining/joinCart';
import { byGateway, byPaymentSession, checkOut } from '@/features/joining/joinCheckout';
import { getJoinPrice } from '@/features/joining/requests';
import { splitBillOf } from '@/features/splitBills/bill';
import {
  type CollectForShares,
  checkOutShares,
  orderShares,
  payForShares,
} from '@/features/splitBills/checkout';
import { shareCartOf } from '@/features/splitBills/shareCart';
import { sentAnalytics } from '@/platform/analytics';
import { changePaymentLine, onSheet, openSheet, type PaymentEnd } from '@/platform/collecting';
import { hyperSdk } from '@/platform/hyperSdk';
import { onShortMessage } from '@/platform/shortMessage';
import { instance } from '@/server/client';
import type { OwnGame } from '@/store/slices/game';
import { store } from '@/store/store';
import { answerPopup } from './popupAnswers';
import { upiCollect } from './sdk';
import { initJuspay, lookAgain, pay, tellOtherEnd, timeOut } from './session';

const { dispatch, getState } = store;
const usualListen = hyperSdk.listen;

const coins = 1000;

/** A player before an empty court, a game with a spot left, and the bill of another game. */
const start = () => {
  emptySession();
  const { backend } = startSession();
  const { state } = backend;
  Object.assign(state, { orders: {}, charges: {} });
  state.coins.user_asha = [];
  moveCoins({ state, now: new Date() }, 'user_asha', { type: 'reward', amount: coins });
  const booking = freeHour(backend);
  const game = addGame(backend, ['vikram', 'divya'], { limit: 3, pay_to_join: true, cost_per_head: 600 });
  const played = addGame(backend, ['vikram', 'asha', 'meera'], {
    _id: 'game_two',
    channel: 'channel_game_two',
    offline_users: [{ _id: 'guest_1', name: 'Ravi', paid_status: false, index: 1 }],
  });
  return {
    backend,
    state,
    venue: booking.venue,
    game,
    played,
    rows: holdRows(booking),
    /** Without one, the sheet stays open. */
    choice: 'charged' as PaymentEnd | undefined,
  };
};

type Place = ReturnType<typeof start>;

/** The player presses on the sheet until the backend has heard of it. */
const answerSheets = ({ backend, choice }: Place, carry: Carry = (_, send) => send()) => {
  const { read, tell } = backendPayments(backend);
  changePaymentLine({ read, tell: (id, told) => carry('what the bank tells', () => tell(id, told)) });
  hyperSdk.listen = (listener) =>
    usualListen((text) => {
      const isPayment = text.includes('orderId');
      if (isPayment) carry('what the SDK tells', async () => listener(text)).catch(() => {});
      else listener(text);
    });
  const press = async (): Promise<void> => choice && openSheet()?.choose(choice).catch(press);
  stopPressing();
  stopPressing = onSheet(press);
};

let stopPressing = () => {};

afterEach(() => {
  stopPressing();
  hyperSdk.listen = usualListen;
  vi.useRealTimers();
});

const cart = async () => {
  const { block, held_venue, held_at = '' } = getState().bookingReducer;
  if (!held_venue || block.length === 0) return;
  const { booking_id = '' } = block[0];
  const loaded = await dispatch(fetchBookingConfigWithUserCoins(booking_id));
  if (!loaded.ok) return;
  return cartOf({
    rows: block,
    held_at,
    venue: held_venue,
    user: getState().loginReducer.user,
    from: 'others',
    coupon_code: '',
    coupon_discount: 0,
    choices: { ...firstChoices(block, held_venue), coinApplied: false },
    config: getState().bookingReducer.carts[booking_id].config,
    user_coins: 0,
  });
};

const joinCart = async ({ game }: Place) => {
  const bill = await getJoinPrice(game._id);
  if (!bill.ok) return;
  const { user } = getState().loginReducer;
  const shown = { ...game, venue: { venue: {} } } as unknown as AnyGame;
  return joinCartOf({
    game: shown,
    user,
    bill: bill.data,
    coinApplied: false,
    user_coins: 0,
    feeRate: 0,
  });
};

/** Nobody who owes a share can join a game, so the bill is split on the way to paying it. */
const splitBill = ({ played }: Place, isOlder = false) => {
  const among = [...played.users, 'guest_1'];
  played.split ??= { share: 300, among, marked: [], feed: isOlder ? ['user_asha'] : undefined };
  played.split_status = isOlder ? '' : 'after_split';
};

/** The player's own share, and those of others, as loaded before anything went wrong. */
const shareCart = async ({ backend, played }: Place, others: string[], user_coins: number) => {
  const read = async (method: string, path: string) => {
    const headers = { 'x-access-token': player(backend, 'asha').token };
    return (await backend.handle({ method, path, headers, body: { game_id: played._id } })).body;
  };
  const own = {
    game: (await read('GET', `v2/game/${played._id}`)).data,
    split: await read('GET', `v3/wallet/getWalletData/${played._id}`),
    receipt: await read('POST', 'v3/wallet/viewRecipt'),
    olderReceipt: (await read('GET', `v2/game/user/receipt/${played._id}`)).response,
  };
  const bill = splitBillOf(own as unknown as OwnGame, 0.1);
  return bill && shareCartOf({ bill, user: getState().loginReducer.user, others, user_coins });
};

const payShares = async (place: Place, collect: CollectForShares, others = ['guest_1'], user_coins = 0) => {
  const mine = await shareCart(place, others, user_coins);
  if (mine) await askOn(await dispatch(checkOutShares(mine, collect)));
};

/** Until the session has come to an end, which a lost result of the SDK delays until the player is back in the app. */
const settled = async () => {
  const isOver = () => !getState().bookingReducer.cart_loading;
  // In turns and not in time, in which a busy machine may have done nothing.
  for (let turn = 0; turn < 30 && !isOver(); turn++) await new Promise((resolve) => setTimeout(resolve, 2));
  if (isOver()) return;
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 181_000 });
  await dispatch(lookAgain());
  await expect.poll(isOver).toBe(true);
  vi.useRealTimers();
};

const payBySdk = async () => {
  await dispatch(initJuspay(getState().loginReducer.user));
  if (!readSession().purchase) return;
  await dispatch(pay(upiCollect('asha@upi')));
  await settled();
};

const askOn = async (end: CheckoutEnd): Promise<void> => end.again && askOn(await end.again());

const hold = async ({ rows, venue }: Place) => {
  if (getState().bookingReducer.block.length === 0) await dispatch(blockSlot(rows, venue));
};

const roads: Record<string, (place: Place) => Promise<void>> = {
  'a booking through the orchestrator': async (place) => {
    await hold(place);
    const mine = await cart();
    if (mine) setOrderDetails(orderOf(mine, 120));
    await payBySdk();
  },
  'a booking through the gateway': async (place) => {
    await hold(place);
    const mine = await cart();
    if (mine) await askOn(await dispatch(payForSlots(mine)));
  },
  'a place through the orchestrator': async (place) => {
    const mine = await joinCart(place);
    if (mine) await dispatch(checkOut(mine, byPaymentSession));
    await payBySdk();
  },
  'a place through the gateway': async (place) => {
    const mine = await joinCart(place);
    if (mine) await askOn(await dispatch(checkOut(mine, byGateway)));
  },
  'two shares through the orchestrator': async (place) => {
    splitBill(place);
    await payShares(place, orderShares);
    await payBySdk();
  },
  'two shares through the gateway': async (place) => {
    splitBill(place);
    await payShares(place, payForShares);
  },
  'two shares with coins alone': async (place) => {
    splitBill(place);
    await payShares(place, orderShares, ['guest_1'], coins);
  },
  'a share of an older game through the orchestrator': async (place) => {
    splitBill(place, true);
    await payShares(place, orderShares, []);
    await payBySdk();
  },
  'a share of an older game through the gateway': async (place) => {
    splitBill(place, true);
    await payShares(place, payForShares, []);
  },
};

const paidShares = ({ state, played }: Place) =>
  paymentsOf(state, played).filter(({ reason }) => reason === 'player_paying_after_split');

/** Coins count as money. */
const moneyOf = (place: Place) => {
  const { state } = place;
  const charges = Object.values(state.charges);
  const bought = Object.values(state.orders).filter(
    ({ status, kind }) => status === 'done' && kind !== 'split_bill_payment',
  );
  const sum = (list: { amount: number; fee?: number }[]) =>
    addAmounts(...list.flatMap(({ amount, fee }) => [amount, fee]));
  return {
    charged: addAmounts(sum(charges), coins, -coinBalance(state, 'user_asha')),
    refunded: sum(charges.filter((charge) => isSentBack(state, charge))),
    bought: sum([...bought, ...paidShares(place)]),
  };
};

/** What the player has of it. */
const hasBought = ({ state, game, played }: Place) =>
  Object.values(state.bookings).filter(({ held_until }) => !held_until).length +
  Number(game.users.includes('user_asha')) +
  Number(duesOf(state, played).some(({ status }) => status === 'paid'));

test.each(Object.keys(roads))(
  'whatever gets lost, late or doubled, %s is paid once or the money is back',
  async (name) => {
    const road = roads[name];
    await walkWithMishaps({
      start,
      road: async (place, carry) => {
        answerSheets(place, carry);
        await road(place);
      },
      end: async (place) => {
        const check = () => {
          const { charged, refunded, bought } = moneyOf(place);
          expect(charged).toBe(addAmounts(refunded, bought));
          expect(hasBought(place)).toBe(bought > 0 ? 1 : 0);
          const shares = paidShares(place).map((payment) => payment.for);
          expect(shares).toEqual([...new Set(shares)]);
        };
        check();
        expect(getState().bookingReducer.cart_loading).toBe(false);
        setModalStatus('');
        answerSheets(place);
        if (!hasBought(place)) await road(place);
        check();
        expect(hasBought(place)).toBe(1);
        expect([place.state.heldSpots, place.state.heldShares]).toEqual([{}, {}]);
      },
    });
  },
);

test('a payment that failed leaves the slots to the player, who pays once more or lets them go', async () => {
  const place = start();
  place.choice = 'failed';
  answerSheets(place);
  await roads['a booking through the orchestrator'](place);
  expect(readSession()).toMatchObject({ modal: 'retry', told: { failed: { isRefunded: false } } });
  const [{ booking_id = '' }] = getState().bookingReducer.block;
  expect(await dispatch(reverseBooking(booking_id))).toMatchObject({ ok: true });
  expect(moneyOf(place)).toEqual({ charged: 0, refunded: 0, bought: 0 });
});

const nothing = () => {};

/** As if the player had taken longer at their bank. */
const runOutOfTime = () => Object.assign(readSession().purchase ?? {}, { startTime: 0 });

test.each<[string, string, Place['choice'], (place: Place) => unknown]>([
  ['a booking through the orchestrator', 'fullTimeout', 'failed', runOutOfTime],
  ['a place through the orchestrator', 'transactionFailed', 'failed', nothing],
  ['a place through the orchestrator', 'payjoinTimeout', undefined, nothing],
  [
    'a place through the orchestrator',
    'spotUnavailable',
    'charged',
    ({ game }) => game.users.push('user_karthik'),
  ],
  ['two shares through the orchestrator', 'SplitPaymentRetry', 'failed', nothing],
  [
    'two shares through the orchestrator',
    'SplitPaymentFailed',
    'charged',
    ({ played }) => played.split?.marked.push('guest_1'),
  ],
])(
  '%s ends with "%s" when the bank says "%s": what was kept is free again, and no money is gone',
  async (road, popup, choice, happens) => {
    const place = start();
    const { state } = place;
    place.choice = choice;
    const stop = onSheet(() => openSheet() && happens(place));
    answerSheets(place);
    await roads[road](place);
    stop();
    expect(openSheet()).toBeUndefined();
    const isRefunded = choice === 'charged';
    expect(readSession()).toMatchObject({ modal: popup, told: { failed: { isRefunded } } });
    await expect.poll(() => [state.heldSpots, state.heldShares]).toEqual([{}, {}]);
    const { charged, refunded } = moneyOf(place);
    expect([charged > 0, charged]).toEqual([isRefunded, refunded]);
  },
);

test.each<[string, string[]]>([
  ['a place through the orchestrator', ['AddPaymentInfo', 'add_payment_info']],
  ['a place through the gateway', ['AddPaymentInfo', 'add_payment_info', 'Purchase', 'purchase']],
])('the shops hear of %s in a game that is not on the feed', async (road, names) => {
  const place = start();
  answerSheets(place);
  sentAnalytics.length = 0;
  await roads[road](place);
  const shops = sentAnalytics.filter(([service]) => ['Facebook', 'Firebase'].includes(service));
  expect(shops.map(([, , name]) => name)).toEqual(names);
});

test.each([
  'a booking through the orchestrator',
  'a place through the orchestrator',
  'two shares through the orchestrator',
])('while the money for %s is on its way, nothing is paid for a second time', async (name) => {
  const place = start();
  const line = backendPayments(place.backend);
  answerSheets(place);
  changePaymentLine({ ...line, tell: async () => {} });
  let reconnect = () => {};
  const stop = onSheet(() => {
    if (openSheet())
      reconnect = cutOff(
        'v2/bookings/check_booking_status',
        'v2/game/check_game_joining_status',
        'v2/game/splitbill_payment_status',
      );
  });
  await roads[name](place);
  stop();
  expect(readSession().modal).toBe('confirming');
  reconnect();
  const checkAgain = async () => {
    dispatch(answerPopup('check'));
    await expect.poll(() => getState().bookingReducer.cart_loading).toBe(false);
  };
  await checkAgain();
  expect(readSession().modal).toBe('confirming');

  dispatch(answerPopup('close'));
  await roads[name](place);
  expect(readSession().modal).toBe('confirming');
  const orders = Object.keys(place.state.orders);
  expect(orders).toHaveLength(1);
  await line.tell(orders[0], { status: 'charged', payment_id: 'pay_late' });
  await checkAgain();
  expect(readSession().modal).toBe('');
  expect(hasBought(place)).toBe(1);
});

test.each<[string, string, number]>([
  ['a booking through the orchestrator', 'v2/juspay/create_order', 10],
  ['a booking through the gateway', 'v2/user/create_payment_order', 10],
  ['a place through the gateway', 'v2/game/block_spot_for_game', 10],
  ['a place through the gateway', 'v2/game/cancel_block_spot_for_the_game', 10],
  // It may be done: whoever pays with coins waits for the first answer as usual.
  ['two shares with coins alone', 'v2/game/offline_user_payment', 70],
])('the cart of %s is held up by a hanging %s for %i seconds at most', async (road, path, seconds) => {
  const place = start();
  place.choice = 'failed';
  answerSheets(place);
  const usual = getAdapter(instance.defaults.adapter);
  instance.defaults.adapter = async (config) => {
    if (config.url !== path) return usual(config);
    await new Promise((resolve) => setTimeout(resolve, config.timeout));
    return noNetwork(config);
  };
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const begun = Date.now();
  let took: number | undefined;
  roads[road](place).then(() => {
    took = Date.now() - begun;
  });
  while (took === undefined) await vi.advanceTimersByTimeAsync(500);
  expect(Math.floor(took / 1000)).toBe(seconds);
});

test('a spot that is kept only after its cart has stopped waiting is let go', async () => {
  const place = start();
  answerSheets(place);
  const arrive = delayReply('v2/game/block_spot_for_game');
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const paying = roads['a place through the gateway'](place);
  await expect.poll(() => Object.keys(place.state.heldSpots)).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(10_000);
  await paying;
  arrive();
  await expect.poll(() => place.state.heldSpots).toEqual({});
  expect(Object.values(place.state.orders)).toMatchObject([{ status: 'cancelled' }]);
});

test.each(['while they are being kept', 'while they are paid'])(
  'shares of a new try are not let go with the one before, of which the app hears %s',
  async (when) => {
    const place = start();
    place.choice = 'failed';
    answerSheets(place);
    const status = `v2/game/splitbill_payment_status/${place.played._id}`;
    const reconnect = cutOff(status);
    let arrive = () => {};
    const stop = onSession(() => {
      if (readSession().modal !== 'SplitPaymentRetry') return;
      stop();
      reconnect();
      arrive = delayReply(status);
    });
    await roads['two shares through the orchestrator'](place);

    setModalStatus('');
    place.choice = undefined;
    answerSheets(place);
    expect(await dispatch(tellOtherEnd(sharesIn(place.played._id), false))).toBe(false);
    const isEarly = when === 'while they are being kept';
    const { heldShares } = place.state;
    const [before] = Object.keys(heldShares);
    const answerHold = isEarly ? delayReply('v2/game/payment/block') : nothing;
    const paying = payShares(place, orderShares);
    if (isEarly) {
      await expect.poll(() => Object.keys(heldShares)).not.toContain(before);
      arrive();
      await new Promise((resolve) => setTimeout(resolve));
      answerHold();
    }
    await paying;
    await dispatch(pay(upiCollect('asha@upi')));
    arrive();
    // Whatever follows from the answer is done by the next task.
    await new Promise((resolve) => setTimeout(resolve));
    expect(Object.keys(heldShares)).toHaveLength(1);
    await openSheet()?.choose('charged');
    await settled();
    expect(readSession().modal).toBe('');
    expect(paidShares(place)).toHaveLength(2);
  },
);

test('who tries a payment for slots again after their time hears why the cart closes', async () => {
  const place = start();
  place.choice = 'failed';
  answerSheets(place);
  await roads['a booking through the orchestrator'](place);
  expect(readSession().modal).toBe('retry');
  Object.assign(readSession().told?.purchase ?? {}, { startTime: 0 });
  const said: string[] = [];
  onTestFinished(onShortMessage((text) => said.push(text)));
  dispatch(answerPopup('retry'));
  expect(said).toEqual(['Sorry, you ran out of time!']);
});

test('money that arrived late is found before anybody hears that time ran out', async () => {
  const place = start();
  const line = backendPayments(place.backend);
  place.choice = 'failed';
  answerSheets(place);
  changePaymentLine({ ...line, tell: async () => {} });
  await roads['a booking through the orchestrator'](place);
  expect(readSession().modal).toBe('retry');
  const [order] = Object.keys(place.state.orders);
  await line.tell(order, { status: 'charged', payment_id: 'pay_late' });
  const mine = await cart();
  if (mine) setOrderDetails(orderOf({ ...mine, held_at: new Date(Date.now() - 600_000).toISOString() }, 120));
  setModalStatus('');
  expect(dispatch(timeOut())).toBe(true);
  await expect.poll(() => getState().bookingReducer.block).toEqual([]);
  expect(readSession()).toMatchObject({ modal: '', purchase: undefined });
});

test('what the backend has refused at the gateway is not asked for again before there is news of it', async () => {
  const place = start();
  const line = backendPayments(place.backend);
  answerSheets(place);
  changePaymentLine({ ...line, tell: async () => {} });
  await hold(place);
  const mine = await cart();
  if (!mine) throw new Error('There is no cart.');
  let reconnect = () => {};
  const stop = onSheet(() => {
    if (openSheet()) reconnect = cutOff('v2/');
  });
  const unheard = await dispatch(payForSlots(mine));
  stop();
  expect([unheard.popup, await unheard.isKnown?.()]).toEqual(['unclear', false]);
  reconnect();
  expect(await unheard.isKnown?.()).toBe(true);

  const refused = await unheard.again?.();
  expect([refused?.popup, await refused?.isKnown?.()]).toEqual(['unclear', false]);
  const [order] = Object.keys(place.state.orders);
  await line.tell(order, { status: 'charged', payment_id: 'pay_late' });
  expect(await refused?.isKnown?.()).toBe(true);
  expect(await refused?.again?.()).toEqual({});
  expect(hasBought(place)).toBe(1);
});

test('slots whose time has run out are not paid for at a second try', async () => {
  const place = start();
  await hold(place);
  const mine = await cart();
  const held_at = new Date(Date.now() - 600_000).toISOString();
  expect(mine && (await dispatch(payForSlots({ ...mine, held_at })))).toEqual({ popup: 'fullTimeout' });
  expect(place.state.orders).toEqual({});
});
