import { expect, test } from 'vitest';
import { cartTotals } from './cart';

const cart = {
  price: 800,
  discountedPrice: 800,
  config: { service_fee: 0.03, advance_percentage: 20 },
  fullPayment: false,
  coinApplied: false,
};
const tenPercent = { price: 113, discountedPrice: 113, coupon_code: 'TEN', coupon_discount: 11.3 };
const fivePercent = { price: 111, discountedPrice: 111, coupon_code: 'FIVE', coupon_discount: 5.55 };

test.each([
  ['the fee in full with the advance', {}, { service_fee: 24, total_amount_to_show: 824, price: 184 }],
  ['an advance of 10 % unless another is set', { config: { service_fee: 0 } }, { price: 104 }],
  ['the fee cut to paise', tenPercent, { service_fee: 3.38, total_amount_to_show: 105.08, price: 23.72 }],
  [
    'a coupon to ten paise',
    fivePercent,
    { total_amount: 114.33, total_amount_to_show: 108.73, price: 24.41 },
  ],
  ['a discount without a code as none', { coupon_discount: 50 }, { total_amount_to_show: 824 }],
  ["the venue's offers", { price: 1000 }, { discount: 200, total_amount_to_show: 824 }],
  ['nothing below zero', { coupon_code: 'ALL', coupon_discount: 900 }, { price: 24, actualSum: 0 }],
  ['whole coins alone', { coinApplied: true, user_coins: 180.7 }, { coins1: 180, price: 4, actualSum: 644 }],
  ['as many coins as are due', { coinApplied: true, user_coins: 300 }, { coins1: 184, price: 0 }],
  [
    'coins for the full amount',
    { fullPayment: true, coinApplied: true, user_coins: 900 },
    { coins1: 824, price: 0, booking_amount: 0 },
  ],
  ['the advance beside the full amount', { fullPayment: true }, { price: 824, booking_amount: 184 }],
])('a cart counts %s', (_, change, totals) => {
  expect(cartTotals({ ...cart, ...change })).toMatchObject(totals);
});
