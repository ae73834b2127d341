import { addAmounts, compareAmounts } from '@/domain/money';
import type { PaymentTransactionType } from '@/domain/records';
import { trueTimes } from '@/domain/slotRows';
import { billFor, bookHold, canBeBooked, spend, unspend } from './bookHold';
import { bookingConfig } from './bookingConfig';
import { found } from './checks';
import { coinBalance, moveCoins } from './coins';
import { type Call, type Happening, inNameOf, Refusal } from './endpoint';
import { enterPayment, joinBill } from './gameMoney';
import { postOf } from './gameRecords';
import type { Moment } from './heldSpots';
import { gameOf, rowsOf } from './holds';
import { newId } from './ids';
import { isSentBack, sendBack } from './payouts';
import { isLive } from './slots';
import { payShares, sharesPrice } from './splitting';
import { noJoiningWords, takeSpot, tellWaiters, whyNotJoin } from './spots';
import type { CoinEntry, StoredBooking, StoredCharge, StoredGame, StoredOrder } from './state';

/** What a player wants to pay for, and how. */
type Wanted = Pick<
  StoredOrder,
  'kind' | 'thing' | 'amount' | 'coins' | 'coupon_code' | 'limit' | 'format' | 'shares' | 'isSaved'
>;

type Terms = Pick<StoredOrder, 'total' | 'service_fee' | 'until' | 'about'>;

interface Ware {
  /** What it costs this player now. Refuses what they can't have, or not at this price. */
  terms: (call: Call, wanted: Wanted) => Terms;
  /** Gives it to whoever has paid; false when it is not to be had any more. */
  handOver: (call: Call, order: StoredOrder) => boolean;
}

/** Nobody pays an order that is older, in minutes. */
const orderLife = 15;

const wares: Record<PaymentTransactionType, Ware> = {
  booking_a_slot: {
    terms: (call, wanted) => {
      const { state, me } = call;
      const held = found(state.bookings[wanted.thing], 'hold');
      if (held.user !== me._id) throw new Refusal('This hold is not yours.', 403);
      if (!held.held_until) throw new Refusal('slot is booked');
      if (!canBeBooked(call, held)) throw new Refusal('slot is blocked by another user');
      const { service_fee, total_amount_to_show: total } = billFor(call, held, wanted);
      const times = rowsOf(state, held).map(trueTimes);
      const about = {
        venue: held.venue,
        start_time: times[0].start_time_utc,
        end_time: times[times.length - 1].end_time_utc,
      };
      return { total, service_fee, until: held.held_until, about };
    },
    handOver: (call, { thing, user, amount, coins, total, service_fee, limit, format }) => {
      const held = call.state.bookings[thing];
      if (!held?.held_until || held.user !== user || !canBeBooked(call, held)) return false;
      const bill = { total_amount_to_show: total, service_fee };
      bookHold(call, held, { amount: addAmounts(amount, coins), coins, bill, limit, format });
      return true;
    },
  },
  pay_and_join_game: {
    terms: (call, { thing, amount, coins }) => {
      const { state, me } = call;
      const game = found(state.games[thing], 'game');
      refuseUnlessPayable(call, game);
      const { total, service_fee } = joinPrice(call, game);
      if (compareAmounts(addAmounts(amount, coins), total) !== 0)
        throw new Refusal('The price has changed. Please look again.');
      const held = Object.values(state.heldSpots).find((spot) => spot.game === thing && spot.user === me._id);
      return {
        total,
        service_fee,
        until: held?.held_until ?? later(call, bookingConfig.pay_to_join_block_time),
        about: aboutGame(game),
      };
    },
    handOver: (call, { thing, user, amount, coins, service_fee }) => {
      const game = call.state.games[thing];
      if (!game || game.users.includes(user) || whyNotJoin(call, game, user, { paying: true })) return false;
      joinPaid(call, game, { paid: addAmounts(amount, coins), coins, service_fee });
      return true;
    },
  },
  split_bill_payment: {
    terms: (call, { thing, amount, coins, shares = [] }) => {
      const game = found(call.state.games[thing], 'game');
      const total = sharesPrice(call, game, shares);
      if (compareAmounts(addAmounts(amount, coins), total) !== 0)
        throw new Refusal('The price has changed. Please look again.');
      return {
        total,
        service_fee: 0,
        until: later(call, bookingConfig.pay_to_join_block_time),
        about: aboutGame(game),
      };
    },
    handOver: (call, { thing, coins, shares = [] }) => {
      const game = call.state.games[thing];
      return game !== undefined && payShares(call, game, shares, coins);
    },
  },
};

/** Who may not pay to join is told why; who is in the game pays nothing more. */
export const refuseUnlessPayable = (call: Call, game: StoredGame) => {
  if (game.users.includes(call.me._id)) throw new Refusal('You are in this game already.');
  if (!game.pay_to_join) throw new Refusal('This game is free to join now. Open it again.');
  const why = whyNotJoin(call, game, call.me._id, { paying: true });
  if (why) throw new Refusal(noJoiningWords[why]);
};

export const joinPrice = ({ state }: Moment, game: StoredGame) =>
  joinBill(state, game, Boolean(postOf(state, game._id)));

/** Puts the player into a game that they have paid for. */
export const joinPaid = (
  call: Call,
  game: StoredGame,
  { paid, coins, service_fee }: { paid: number; coins: number; service_fee: number },
) => {
  const { _id } = call.me;
  const share = addAmounts(paid, -service_fee);
  if (share > 0)
    enterPayment(call, game, {
      by: _id,
      for: _id,
      amount: share,
      coins,
      fee: service_fee,
      reason: 'joining_advance',
    });
  takeSpot(call, game);
};

/** Takes what coins alone pay in a game. */
export const takeCoins = (call: Call, game: StoredGame, type: CoinEntry['type'], total: number) => {
  const { state, me, body } = call;
  if (compareAmounts(Number(body.coins) || 0, total) !== 0)
    throw new Refusal('The price has changed. Please look again.');
  // What an order before had set aside counts, too.
  cancelOrders(call, me._id, game._id);
  if (compareAmounts(coinBalance(state, me._id), total) < 0)
    throw new Refusal('You do not have that many coins.');
  moveCoins(call, me._id, { type, amount: -total, booking_id: game.booking_id });
};

const aboutGame = ({ venue, start_time, end_time }: StoredGame) => ({
  venue,
  start_time: new Date(start_time).toISOString(),
  end_time: new Date(end_time).toISOString(),
});

const later = ({ now }: Moment, seconds: number) => new Date(now.getTime() + seconds * 1000).toISOString();

/** Whoever orders a thing anew has given up the order before. Asked twice for the same, it is one order. */
export const placeOrder = (call: Call, wanted: Wanted): StoredOrder => {
  const { state, me, now } = call;
  const isWhole = compareAmounts(wanted.amount, 0) > 0 && wanted.coins >= 0;
  if (!isWhole) throw new Refusal('There is nothing to pay with money here.');
  const same = openOrders(call, me._id, wanted.thing).find((order) =>
    Object.entries(wanted).every(([field, value]) => `${order[field as keyof Wanted]}` === `${value}`),
  );
  // What was set aside with it can be spent again.
  cancelOrders(call, me._id, wanted.thing);
  const terms = wares[wanted.kind].terms(call, wanted);
  if (compareAmounts(wanted.coins, coinBalance(state, me._id)) > 0)
    throw new Refusal('You do not have that many coins.');
  const order: StoredOrder = {
    _id: same?._id ?? newId('order'),
    user: me._id,
    ...wanted,
    ...terms,
    status: 'open',
    created_at: now.toISOString(),
  };
  state.orders[order._id] = order;
  spend(call, spendingOf(call, order), order);
  return order;
};

/** Where its coins and its coupon are entered. */
const spendingOf = ({ state }: Moment, { thing, user, about: { venue } }: StoredOrder) => ({
  _id: state.games[thing]?.booking_id ?? thing,
  user,
  venue,
});

const openOrders = ({ state }: Moment, userId: string, thing: string) =>
  Object.values(state.orders).filter(
    (order) => order.status === 'open' && order.user === userId && order.thing === thing,
  );

/** What was set aside with an order comes back. Money that arrives for it later does so, too. */
export const failOrder = (moment: Moment, order: StoredOrder, status: 'timeout' | 'cancelled') => {
  if (order.status !== 'open') return;
  order.status = status;
  unspend(moment, spendingOf(moment, order), order);
};

/** A player has let go of something, or pays for it in another way. */
export const cancelOrders = (moment: Moment, userId: string, thing: string, shares?: string[]) => {
  for (const order of openOrders(moment, userId, thing))
    if (!shares || order.shares?.some((id) => shares.includes(id))) failOrder(moment, order, 'cancelled');
};

/** Money buys what its order is for as soon as it arrives: whoever comes back with it is told what became of it. */
export const refuseUnlessBought = ({ state, me }: Call, { _id }: StoredGame, paymentId: string): string => {
  const { order = '' } = state.charges[paymentId] ?? {};
  const { user, thing } = state.orders[order] ?? {};
  if (user !== me._id || thing !== _id) throw new Refusal('This payment is not known.');
  if (isSentBack(state, { _id: paymentId }))
    throw new Refusal('This payment came too late. It is on its way back to you.');
  return order;
};

/**
 * Whoever holds slots anew pays no order for these, or for earlier ones that have lapsed: its coins and its coupon can be
 * spent again.
 */
export const cancelGivenUp = (call: Call, held: StoredBooking) => {
  const { state, me, now } = call;
  const isGivenUp = ({ kind, thing }: StoredOrder) =>
    kind === 'booking_a_slot' &&
    (thing === held._id || !state.bookings[thing] || !isLive(state.bookings[thing], now));
  for (const order of Object.values(state.orders))
    if (order.user === me._id && isGivenUp(order)) failOrder(call, order, 'cancelled');
};

/**
 * Money has arrived: it buys what its order is for, once, or it goes back. Told twice, it is one payment.
 * True when it bought something.
 */
export const takeCharge = (
  happening: Happening,
  order: StoredOrder,
  paymentId: string,
  method?: string,
): boolean => {
  const { state, now } = happening;
  const known = state.charges[paymentId];
  if (known && known.order !== order._id) throw new Refusal('This payment belongs to another order.');
  if (known) return !isSentBack(state, known);
  const { _id, amount, user } = order;
  const charge: StoredCharge = { _id: paymentId, order: _id, amount, method, created_at: now.toISOString() };
  state.charges[paymentId] = charge;
  const call = inNameOf(happening, user);
  if (order.status === 'open' && wares[order.kind].handOver(call, order)) {
    order.status = 'done';
    return true;
  }
  failOrder(call, order, 'cancelled');
  sendBack(call, charge);
  return false;
};

export const chargesOf = ({ state }: Moment, { _id }: StoredOrder): StoredCharge[] =>
  Object.values(state.charges).filter(({ order }) => order === _id);

/** How an order ended. Whoever reads that it has failed may rely on it: no money buys it any more. */
export const endOf = (moment: Moment, order: StoredOrder): StoredOrder['status'] | 'refunded' => {
  if (order.status === 'open' && order.until <= moment.now.toISOString()) failOrder(moment, order, 'timeout');
  const isRefunded = chargesOf(moment, order).some((charge) => isSentBack(moment.state, charge));
  return order.status !== 'done' && isRefunded ? 'refunded' : order.status;
};

/** The game that a paid order is about. */
export const gameOfOrder = ({ state }: Moment, { thing }: StoredOrder): StoredGame | undefined =>
  state.games[thing] ?? gameOf(state, { _id: thing });

/** Orders that nobody paid have failed after a while, and spots that were kept for a payment are free again. */
export const settleOrders = (happening: Happening) => {
  const { state, now } = happening;
  const oldest = later(happening, -orderLife * 60);
  for (const order of Object.values(state.orders))
    if (order.status === 'open' && order.created_at < oldest) failOrder(happening, order, 'timeout');
  const isLapsed = ({ held_until }: { held_until: string }) => held_until <= now.toISOString();
  for (const { _id } of Object.values(state.heldShares).filter(isLapsed)) delete state.heldShares[_id];
  const lapsed = Object.values(state.heldSpots).filter(isLapsed);
  for (const { _id } of lapsed) delete state.heldSpots[_id];
  // Several spots of a game are told of once.
  for (const game of new Set(lapsed.map((held) => held.game)))
    if (state.games[game]) tellWaiters(happening, state.games[game]);
};
