import { type CartTotals, cartTotals } from '@/domain/cart';
import { canBeUsed, couponDiscount, couponRefusal, coversBooking } from '@/domain/coupons';
import { hasStarted, isBookedOut, isCalledOff, isHost } from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import { showOffersForToday } from '@/domain/offers';
import { gameNameOf, trueTimes, usualLimit } from '@/domain/slotRows';
import { formatTypeForSport, setbaseFormat } from '@/domain/sports';
import { india } from '@/domain/time';
import { bookingConfig } from './bookingConfig';
import { coinBalance, moveCoins } from './coins';
import { type Call, Refusal } from './endpoint';
import { enterPayment } from './gameMoney';
import type { Moment } from './heldSpots';
import { areFree, type Courts, freeNames, gameOf, priceOf, rowsOf } from './holds';
import { mostPlayers, newGame } from './newGame';
import { addMessage } from './notices';
import { isLive } from './slots';
import type { StoredBooking, StoredGame } from './state';

export interface Terms {
  fullPayment: boolean;
  /** "" for none. */
  coupon_code: string;
  /** What the player wants to spend. */
  coins: number;
}

/**
 * What a hold costs its player now, with what they choose. A coupon that doesn't hold, coins that they don't have and an
 * advance where there is none are refused.
 */
const billOf = ({ state }: Moment, held: StoredBooking, terms: Terms): CartTotals => {
  const { coupon_code, coins, fullPayment } = terms;
  const user = held.user ?? '';
  const venue = state.venues[held.venue];
  if (venue.venue.full_payment && !fullPayment) throw new Refusal('This venue takes the full amount only.');
  const prices = priceOf(venue, held);
  const coupon = showOffersForToday(held.day, venue.coupons).find(({ code }) => code === coupon_code);
  if (coupon_code) {
    const used = (state.usedCoupons[user] ?? []).filter((use) => use.venue === held.venue);
    const holds =
      coupon &&
      coversBooking(coupon, rowsOf(state, held)) &&
      canBeUsed(coupon, used) &&
      couponDiscount(coupon, prices.discountedPrice) <= prices.discountedPrice;
    if (!holds) throw new Refusal(couponRefusal);
  }
  if (coins > Math.floor(coinBalance(state, user))) throw new Refusal('You do not have that many coins.');
  const bill = cartTotals({
    ...prices,
    config: bookingConfig,
    coupon_code,
    coupon_discount: coupon && couponDiscount(coupon, prices.discountedPrice),
    fullPayment,
    coinApplied: coins > 0,
    user_coins: Math.ceil(coins),
  });
  if (compareAmounts(bill.coins1, coins) !== 0)
    throw new Refusal('The price has changed. Please look again.');
  return bill;
};

/**
 * The same by what is paid: it tells which of the two amounts the player has chosen. A price that has changed meanwhile
 * is refused.
 */
export const billFor = (
  moment: Moment,
  held: StoredBooking,
  { amount, coins, coupon_code }: Spent & { amount: number },
): CartTotals => {
  const full = billOf(moment, held, { coupon_code, coins: 0, fullPayment: true });
  const fullPayment = compareAmounts(addAmounts(amount, coins), full.total_amount_to_show) === 0;
  const bill = billOf(moment, held, { coupon_code, coins, fullPayment });
  if (compareAmounts(bill.price, amount) !== 0)
    throw new Refusal('The price has changed. Please look again.');
  return bill;
};

type Spent = Omit<Terms, 'fullPayment'>;

type Booked = Pick<StoredBooking, '_id' | 'user' | 'venue'>;

/** Takes the coins and the coupon of a booking from its player. */
export const spend = (moment: Moment, { user = '', venue, _id }: Booked, { coins, coupon_code }: Spent) => {
  const { usedCoupons } = moment.state;
  moveCoins(moment, user, { type: 'booking', amount: -coins, booking_id: _id });
  if (coupon_code) usedCoupons[user] = [...(usedCoupons[user] ?? []), { venue, coupons_used: coupon_code }];
};

/** Gives them back when the booking came to nothing. */
export const unspend = (moment: Moment, { user = '', venue, _id }: Booked, { coins, coupon_code }: Spent) => {
  const { usedCoupons } = moment.state;
  moveCoins(moment, user, { type: 'booking', amount: coins, booking_id: _id });
  const used = usedCoupons[user] ?? [];
  const last = used.findLastIndex((use) => use.venue === venue && use.coupons_used === coupon_code);
  if (last >= 0) usedCoupons[user] = used.filter((_, at) => at !== last);
};

interface Paid {
  /** Rupees, coins included, by the bill. */
  amount: number;
  coins: number;
  bill: Pick<CartTotals, 'service_fee' | 'total_amount_to_show'>;
  limit?: number;
  /** One that is not played there counts as none. */
  format?: string;
  private_game?: boolean;
}

/** A hold, also one that has lapsed, can still become a booking. That of a game is its hosts' alone. */
export const canBeBooked = (moment: Moment, held: StoredBooking): boolean => {
  const game = gameOf(moment.state, held);
  if (game && !(isHost(game, held.user ?? '') && isWaiting(game, moment.now))) return false;
  return areFree(moment, held, held.user);
};

/** A game whose slots are booked later. */
export const isWaiting = (game: StoredGame, now: Date): boolean =>
  game.booking_status === 'hosted' && !hasStarted(game, now) && !isCalledOff(game) && !isBookedOut(game);

/**
 * Turns a hold that was paid for into one booking with one game, however often it is asked. Money, coins and coupon
 * are the caller's business; so is what becomes of them when the courts are gone.
 */
export const bookHold = (
  happening: Pick<Call, 'state' | 'now' | 'emit'>,
  held: StoredBooking,
  { amount, coins, bill, limit, format, private_game = true }: Paid,
): StoredGame => {
  const { state } = happening;
  const { user = '' } = held;
  const hosted = gameOf(state, held);
  if (hosted && !held.held_until) return hosted;
  if (!canBeBooked(happening, held)) throw new Refusal('slot is blocked by another user');

  const game = hosted ?? hostGame(happening, held, { limit, format, private_game });
  // Once a hold has lapsed, others may have got courts of the same names.
  if (!isLive(held, happening.now)) held.court_names = freeNames(happening, held);
  delete held.held_until;
  game.booking_status = 'booked';
  if (game.split_status) game.split_status = 'booked';
  game.booked_by = user;
  const { price, discountedPrice } = priceOf(state.venues[held.venue], held);
  const { service_fee: fee, total_amount_to_show: total } = bill;
  game.bill = {
    slot: price,
    offer: addAmounts(price, -discountedPrice),
    coupon: addAmounts(discountedPrice, fee, -total),
    fee,
    coins,
  };
  // What the coupon took off is nobody's to pay.
  game.cost_per_head = addAmounts(total, -fee);
  if (compareAmounts(amount, 0) > 0)
    enterPayment(happening, game, { by: user, for: user, amount, coins, reason: 'booking_advance' });
  if (hosted)
    addMessage(happening, game.channel, {
      type: 'system_message',
      message_type: 'game_booked',
      message: 'The slot of this game is booked.',
      author: user,
    });
  return game;
};

/** A game of a player at these courts; its slots may be booked or not. Its chat begins with who made it. */
export const hostGame = (
  happening: Pick<Call, 'state' | 'now' | 'emit'>,
  booking: Courts & Pick<StoredBooking, 'user'> & { _id?: string },
  { limit, format, private_game = false }: Pick<Paid, 'limit' | 'format' | 'private_game'>,
): StoredGame => {
  const { state } = happening;
  const { _id, user = '', venue_type, courts } = booking;
  const venue = state.venues[booking.venue];
  const formats = formatTypeForSport(venue.type, venue_type) ?? [];
  const rows = rowsOf(state, { _id: '', ...booking });
  const [start_time, end_time] = [
    trueTimes(rows[0]).start_time_utc,
    trueTimes(rows[rows.length - 1]).end_time_utc,
  ].map((instant) => india(instant).format());
  const game = newGame(state, {
    ...(_id && { booking_id: _id }),
    name: gameNameOf(state.users[user]),
    sport_name: venue.type,
    type: formats.find((each) => each === format) ?? setbaseFormat(venue_type) ?? formats[0] ?? 'doubles',
    venue: venue._id,
    venue_type,
    courts,
    limit: Math.min(limit || usualLimit({ venue, format: venue_type, courts }), mostPlayers),
    private_game,
    booking_date: india(booking.day).format(),
    start_time,
    end_time,
    cost_per_head: priceOf(venue, booking).discountedPrice,
    host: [user],
  });
  const message = `${state.users[user].handle} created the game`;
  addMessage(happening, game.channel, { type: 'system_message', message, author: user });
  return game;
};
