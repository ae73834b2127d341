import { india } from '@/domain/time';
import { moveCoins } from '../coins';
import { enterPayment, paidToJoin } from '../gameMoney';
import { giveBack, sendBack } from '../payouts';
import type { State, StoredGame } from '../state';
import { ago, day, hour } from './ago';
import { pay } from './games';

/** The first player has refunds in every state, the first two have UPI ids. */
export const seedRefunds = (state: State, now: Date) => {
  const [first, second] = Object.values(state.users);
  const upi = (handle: string, ...addresses: string[]) =>
    addresses.map((address, at) => ({ id: `fund_${handle}_${at + 1}`, address }));
  const unknown = { upi: [{ id: 'fund_closed', address: 'fail.asha@closedbank' }], default: 'fund_closed' };
  const held = { upi: upi('asha', 'asha@okbank', 'asha.raman@paybank'), default: 'fund_asha_1' };
  state.creditMethods[second._id] = { upi: upi('vikram', 'vikram@okbank'), default: 'Source' };

  const leave = (name: string, minutes: number, coins = 0) => {
    const game = Object.values(state.games).find((one) => one.name === name);
    if (game) refund(state, game, first._id, new Date(ago(now, minutes)), coins);
  };
  state.creditMethods[first._id] = unknown;
  leave('Losers buy the juice', day + hour);
  state.creditMethods[first._id] = { ...held, default: 'Source' };
  leave('Too far after all', 5 * hour);
  leave('Kickabout before work', 3 * day, 60);
  loseBooking(state, first._id, new Date(ago(now, 2 * hour)));
  state.creditMethods[first._id] = held;
};

/** Lost bookings, until the first player has so many refunds. */
export const fillWithRefunds = (state: State, now: Date, wanted: number) => {
  const [first] = Object.keys(state.users);
  const held = Object.values(state.payouts).filter(({ user }) => user === first);
  for (let at = held.length; at < wanted; at += 1)
    loseBooking(state, first, new Date(ago(now, at * 5 * hour)), at);
};

/** A player has paid to join, and was removed. */
const refund = (state: State, game: StoredGame, userId: string, now: Date, coins: number) => {
  const happening = { state, now, emit: () => {} };
  pay(state, game, userId, 120, 'joining_advance');
  const { booking_id } = game;
  if (coins > 0) {
    enterPayment(happening, game, {
      by: userId,
      for: userId,
      amount: coins,
      coins,
      reason: 'joining_advance',
    });
    moveCoins(happening, userId, { type: 'booking', amount: -coins, booking_id });
  }
  giveBack(happening, game, userId, paidToJoin(state, game, userId), 'player_refund_host_kick');
};

/** A payment arrived when the court was gone. */
const loseBooking = (state: State, userId: string, now: Date, number = 0) => {
  const created_at = now.toISOString();
  const venues = Object.keys(state.venues);
  const venue = venues[number % venues.length];
  const at = (hours: number) => india(now).startOf('hour').add(hours, 'hour').toISOString();
  const _id = `order_lost_${userId}_${number}`;
  state.orders[_id] = {
    _id,
    user: userId,
    kind: 'booking_a_slot',
    thing: 'booking_lost',
    amount: 640,
    coins: 0,
    coupon_code: '',
    total: 640,
    service_fee: 0,
    isSaved: false,
    status: 'cancelled',
    until: created_at,
    created_at,
    about: { venue, start_time: at(24), end_time: at(25) },
  };
  const charge = { _id: `pay_lost_${userId}_${number}`, order: _id, amount: 640, created_at };
  state.charges[charge._id] = charge;
  sendBack({ state, now, emit: () => {} }, charge);
};
