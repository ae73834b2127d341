import { type CartTotals, cartTotals } from '@/domain/cart';
import { slotHold } from '@/domain/holdCountdown';
import { indianRupeeComma1, roundOff } from '@/domain/money';
import type {
  BookingConfig,
  BookingOrderDetails,
  BookingSlotRow,
  GameFormat,
  UserRecord,
  Venue,
} from '@/domain/records';
import { gameNameOf, rowsPrice, trueTimes, usualLimit } from '@/domain/slotRows';
import { setbaseFormat } from '@/domain/sports';
import { indianClock, type Time } from '@/domain/time';

/** A booking as its cart shows it and as it is paid: slots, prices and venue of one hold, and the player's choices. */
export interface Cart {
  rows: BookingSlotRow[];
  /** When the hold began, by this phone's clock. */
  held_at: string;
  venue: Venue;
  user: UserRecord;
  /** Where to end up. */
  from: 'others' | 'game_info';
  /** Of the slots, before and after the venue's offers. */
  slotCost: number;
  discountedPrice: number;
  coupon_code: string;
  coupon_discount: number;
  fullPayment: boolean;
  coinApplied: boolean;
  format?: GameFormat;
  /** Players. */
  limit: number;
  totals: CartTotals;
}

export type Hold = Pick<Cart, 'rows' | 'held_at' | 'venue'>;

/** What the player chooses in the cart. */
type CartChoices = Pick<Cart, 'fullPayment' | 'coinApplied' | 'format' | 'limit'>;

export const firstChoices = (
  [{ venue_type, courts, limit }]: BookingSlotRow[],
  venue: Venue,
): CartChoices => ({
  fullPayment: Boolean(venue.venue.full_payment),
  coinApplied: false,
  format: setbaseFormat(venue_type),
  limit: limit ?? usualLimit({ venue, format: venue_type, courts }),
});

type Given = Hold &
  Pick<Cart, 'user' | 'from' | 'coupon_code' | 'coupon_discount'> & {
    choices: CartChoices;
    /** Absent until it is loaded. */
    config?: Partial<Pick<BookingConfig, 'service_fee' | 'advance_percentage'>>;
    user_coins: number;
  };

export const cartOf = ({ choices, config = {}, user_coins, ...given }: Given): Cart => {
  const { price, discountedPrice } = rowsPrice(given.rows);
  const totals = cartTotals({ ...given, ...choices, price, discountedPrice, config, user_coins });
  return { ...given, ...choices, slotCost: price, discountedPrice, totals };
};

/** "06:00 pm - 07:00 pm". */
export const timeRange = (rows: BookingSlotRow[]): string =>
  [rows[0].start_time, rows[rows.length - 1].end_time]
    .map((time) => indianClock(time).format('hh:mm a'))
    .join(' - ');

const holdSeconds = (block_time?: number) => block_time || slotHold;

export const isHoldOver = ({ held_at }: Pick<Cart, 'held_at'>, block_time: number, now: Date): boolean =>
  Math.floor((now.getTime() - Date.parse(held_at)) / 1000) >= holdSeconds(block_time);

/** The last moment to cancel without a fee, to the player. */
export const cancelBy = (start: Time, { cancellation_time }: Pick<Venue, 'cancellation_time'>): string =>
  indianClock(String(start))
    .subtract(cancellation_time * 60, 'minute')
    .format('Do MMM, h:mm a');

/** The bill's last line, which is not rounded. */
export const billTotal = ({
  discountedPrice,
  totals,
  coupon_discount,
}: Pick<Cart, 'discountedPrice' | 'coupon_discount'> & { totals: Pick<CartTotals, 'service_fee'> }): number =>
  discountedPrice + totals.service_fee - coupon_discount;

/** How a booking is paid: with coins alone, or with money, too. */
export interface Payment {
  /** "free_slot" where no money is due. */
  payment_id: string;
  order_id: string;
  /** Rupees. */
  amount: number;
}

export const coinsAlone: Payment = { payment_id: 'free_slot', order_id: '', amount: 0 };

/** What turns held slots into a booked game. Amounts are shared among the rows; the fee stands whole on each. */
export const bookingRequest = (cart: Cart, { payment_id, order_id, amount }: Payment): BookingSlotRow[] => {
  const { rows, user, venue, totals, coupon_code, coupon_discount, format, limit } = cart;
  return rows.map((row) => ({
    ...row,
    booking_amount: Math.max(0, amount) / rows.length,
    email: user.email ?? '',
    phone: user.phone,
    game_name: gameNameOf(user),
    limit,
    private_game: true,
    subtitle: '',
    description: '',
    image: venue.venue.venue_display_picture ?? '',
    format,
    coupons_used: coupon_code,
    coupon_amount: Math.round(coupon_discount * 10) / 10 / rows.length,
    transaction_id: payment_id,
    coins: totals.coins1 / rows.length,
    amount: roundOff(totals.total_amount / rows.length),
    service_fee: totals.service_fee,
    order_id,
    ...trueTimes(row),
  }));
};

/** What the payment session takes over. */
export const orderOf = (cart: Cart, block_time: number): BookingOrderDetails => {
  const { rows, venue, from, totals, slotCost, discountedPrice, format, limit } = cart;
  const { coupon_code, coupon_discount, fullPayment, coinApplied } = cart;
  const { price, coins1, service_fee, total_amount, actualSum, booking_amount } = totals;
  return {
    transactionType: 'booking_a_slot',
    price,
    coins: coins1,
    slot_time: holdSeconds(block_time),
    booking_data: rows,
    venue,
    time1: cart.held_at,
    type: format,
    sport: rows[0].sport_name,
    format,
    limit,
    service_fee,
    coupon_discount,
    coupon_code,
    total_amount,
    fullPayment,
    actualSum,
    booking_amount,
    total_amount_to_show: totals.total_amount_to_show,
    booking_amount_to_show: totals.booking_amount_to_show,
    from,
    discountedPrice,
    props_price: slotCost,
    time_selected: timeRange(rows),
    total_final_price: indianRupeeComma1(billTotal(cart)),
    coinApplied,
    coins1,
    order_id: '',
  };
};
