/*
 * Gives the first player a set of refunds by letting them pay and then lose what they paid for:
 * twice by leaving a game, once by being removed, and once or more through a booking that failed.
 * The way refunds are paid out is read from `state.creditMethods`, which `seedRefunds` changes
 * between these steps, so their order matters. The games must be in the state before.
 */
import { cartTotals } from '@/domain/cart';
import { addAmounts } from '@/domain/money';
import { dayKey, india } from '@/domain/time';
import { bookingConfig } from '../bookingConfig';
import { moveCoins } from '../coins';
import { enterPayment, joinBill } from '../gameMoney';
import { priceOf } from '../holds';
import { sendBack } from '../payouts';
import { bookingId } from '../random';
import { takeSpot } from '../spots';
import type { State } from '../state';
import { ago, day, hour } from './ago';
import { pay } from './games';
import { did, inPast } from './life';

/** The first player has refunds in every state, the first two have UPI ids. */
export const seedRefunds = (state: State, now: Date) => {
  const [{ _id: first }, second] = Object.values(state.users);
  const upi = (handle: string, ...addresses: string[]) =>
    addresses.map((address, at) => ({ id: `fund_${handle}_${at + 1}`, address }));
  const unknown = { upi: [{ id: 'fund_closed', address: 'fail.asha@closedbank' }], default: 'fund_closed' };
  const held = { upi: upi('asha', 'asha@okbank', 'asha.raman@paybank'), default: 'fund_asha_1' };
  state.creditMethods[second._id] = { upi: upi('vikram', 'vikram@okbank'), default: 'Source' };

  // Joining is dated two hours before leaving, so the payment exists when the player goes.
  const leave = (key: string, minutes: number) => {
    payToJoin(state, `game_${key}`, first, ago(now, minutes + 2 * hour));
    did(state, ago(now, minutes), first, `v2/game/leave/game_${key}`);
  };
  state.creditMethods[first] = unknown;
  leave('losers_buy_the_juice', day + hour);
  state.creditMethods[first] = { ...held, default: 'Source' };
  leave('too_far_after_all', 5 * hour);

  // Part of this share is paid with 60 coins, and it is the host who removes the player, not the
  // player who leaves.
  const { _id: game, host } = state.games.game_kickabout_before_work;
  payToJoin(state, game, first, ago(now, 3 * day + 2 * hour), 60);
  did(state, ago(now, 3 * day), host[0], `v2/game/kick_player/${game}`, { user: first });

  loseBooking(state, first, ago(now, 2 * hour));
  // Set last, so that the player ends up with a default address of their own, while the steps just
  // before ran with 'Source'.
  state.creditMethods[first] = held;
};

/** Lost bookings, until the first player has so many refunds. */
export const fillWithRefunds = (state: State, now: Date, wanted: number) => {
  const [first] = Object.keys(state.users);
  const held = Object.values(state.payouts).filter(({ user }) => user === first);
  // Counts on from the refunds already there, so with 4 held and 6 wanted it adds numbers 4 and 5,
  // dated 20 and 25 hours ago. The number is part of the order's id and keeps the orders apart.
  for (let at = held.length; at < wanted; at += 1) loseBooking(state, first, ago(now, at * 5 * hour), at);
};

const payToJoin = (state: State, gameId: string, userId: string, time: string, coins = 0) => {
  const game = state.games[gameId];
  const { booking_id } = game;
  const call = inPast(state, time, userId);
  // Money covers what the coins don't: of a share of 200 with 60 coins, 140 is paid here. The
  // coins are entered in the game's payments below and taken from the player's balance as well.
  pay(state, game, userId, addAmounts(joinBill(state, game, false).total, -coins), 'joining_advance', time);
  if (coins > 0) {
    const part = { by: userId, for: userId, amount: coins, coins, reason: 'joining_advance' } as const;
    enterPayment(call, game, part);
    moveCoins(call, userId, { type: 'booking', amount: -coins, booking_id });
  }
  takeSpot(call, game);
};

/** A payment arrived when the court was gone. */
const loseBooking = (state: State, userId: string, created_at: string, number = 0) => {
  const venues = Object.values(state.venues);
  const { _id: venue, configuration } = venues[number % venues.length];
  // Seven in the evening of the day after the payment, Indian time. The two half-hour slots below
  // have to cover the same hour.
  const start = india(created_at).startOf('day').add(1, 'day').add(19, 'hour');
  const courts = {
    venue,
    venue_type: configuration.types[0],
    courts: 1,
    day: dayKey(start),
    slots: ['1900-1930', '1930-2000'],
  };
  const prices = priceOf(state.venues[venue], courts);
  const { price: amount, service_fee } = cartTotals({
    ...prices,
    config: bookingConfig,
    fullPayment: true,
    coinApplied: false,
  });
  const _id = `order_lost_${userId}_${number}`;
  state.orders[_id] = {
    _id,
    user: userId,
    kind: 'booking_a_slot',
    thing: bookingId(_id),
    amount,
    coins: 0,
    coupon_code: '',
    total: amount,
    service_fee,
    isSaved: false,
    status: 'cancelled',
    until: created_at,
    created_at,
    about: {
      venue,
      start_time: start.toDate().toISOString(),
      end_time: start.add(1, 'hour').toDate().toISOString(),
    },
  };
  const charge = { _id: `pay_lost_${userId}_${number}`, order: _id, amount, created_at };
  state.charges[charge._id] = charge;
  // Runs once the cancelled order and its charge are both stored, and at the time of the payment,
  // so the refund is dated then and not now.
  sendBack(inPast(state, created_at), charge);
};
