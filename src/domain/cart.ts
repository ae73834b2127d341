import { getBookingAmountPrice } from './bills';
import { addAmounts, compareAmounts, roundOff } from './money';
import type { BookingConfig } from './records';

interface CartChoice {
  /** What the slots cost, before and after the venue's offers. */
  price: number;
  discountedPrice: number;
  config: Partial<Pick<BookingConfig, 'service_fee' | 'advance_percentage'>>;
  coupon_code?: string;
  /** Rupees, not rounded. */
  coupon_discount?: number;
  /** The whole amount now, not only the advance. */
  fullPayment: boolean;
  coinApplied: boolean;
  /** The player's balance. */
  user_coins?: number;
}

/** The amounts of a booking's cart. */
export interface CartTotals {
  service_fee: number;
  /** What the venue's offers take off, in whole rupees. */
  discount: number;
  /** The full amount and the advance before coins. */
  total_amount_to_show: number;
  booking_amount_to_show: number;
  /** After offers, with the fee, before the coupon. */
  total_amount: number;
  /** Coins used. */
  coins1: number;
  /** The full amount and the advance after coins. */
  actualSum: number;
  booking_amount: number;
  /** To pay now. */
  price: number;
}

/** What booking a slot costs on top of its price after offers. */
export const bookingFee = (price: number, { service_fee }: CartChoice['config']): number =>
  roundOff(price * (service_fee || 0.03));

/** The part of a player's share that is named as its fee, where the settings don't say. */
export const usualFeePart = 0.02;

export const cartTotals = (choice: CartChoice): CartTotals => {
  const { price, discountedPrice, config, fullPayment, coinApplied, user_coins = 0 } = choice;
  const coupon = choice.coupon_code ? Math.round((choice.coupon_discount ?? 0) * 10) / 10 : 0;
  const service_fee = bookingFee(discountedPrice, config);
  const total_amount = addAmounts(discountedPrice, service_fee);
  const total_amount_to_show = Math.max(0, addAmounts(total_amount, -coupon));
  // The fee is paid in full with the advance.
  const booking_amount_to_show = roundOff(
    getBookingAmountPrice(
      Math.max(0, addAmounts(discountedPrice, -coupon)),
      config.advance_percentage,
      service_fee,
    ),
  );
  const base = fullPayment ? total_amount_to_show : booking_amount_to_show;
  const coins1 = coinApplied ? Math.min(base, Math.floor(user_coins)) : 0;
  const actualSum = addAmounts(total_amount_to_show, -coins1);
  const booking_amount = coinApplied ? addAmounts(base, -coins1) : booking_amount_to_show;
  return {
    service_fee,
    discount: Math.round(price - discountedPrice),
    total_amount_to_show,
    booking_amount_to_show,
    total_amount,
    coins1,
    actualSum,
    booking_amount,
    price: fullPayment ? actualSum : booking_amount,
  };
};

/** What coins leave to pay of a sum. They pay in whole rupees, unless they cover everything. */
export const afterCoins = (total: number, user_coins: number): { coins: number; price: number } => {
  const coversAll = compareAmounts(total, user_coins) < 0;
  const coins = coversAll ? total : Math.floor(user_coins);
  return { coins, price: addAmounts(total, -coins) };
};
