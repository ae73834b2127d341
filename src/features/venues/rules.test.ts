/*
 * Checks the texts on a venue's card: its rating, its courts and the one discount it shows. The
 * builders fill in just the fields that a rule reads.
 */
import { expect, test } from 'vitest';
import type { Coupon, Offer, Venue } from '@/domain/records';
import { courtLabels, ratingText, shownDiscount } from './rules';

const venue = (fields: object) => fields as Venue;

// 3.65 is the telling case: it is stored slightly below its value, so a plain `toFixed(1)` would
// give 3.6. Times ten it is 36.5, which rounds to 37 and gives 3.7.
test.each([
  [undefined, '--'],
  [{}, '--'],
  [{ rating: 0 }, '--'],
  [{ rating: 4 }, '4.0'],
  [{ rating: 4.27 }, '4.3'],
  [{ rating: 3.65 }, '3.7'],
])('%o is rated %s', (ratings_and_reviews, text) => {
  expect(ratingText(venue({ ratings_and_reviews }))).toBe(text);
});

// Only the first character is compared, so "10s" leads by its "1", ahead of "5s" and "7s".
test('courts stand with digits before letters', () => {
  const types = ['net', '7s', '5s', '10s'];
  expect(courtLabels(venue({ configuration: { types } }))).toEqual(['10 v 10', '5 v 5', '7 v 7', 'Nets']);
});

const offer = (fields: Partial<Offer>) => ({
  discount_type: 'discount',
  discount: 20,
  start_time: '18:00',
  end_time: '24:00',
  ...fields,
});
/**
 * Coupons carry full dates with an offset, offers bare hours, and the expected texts differ
 * likewise: "06:00 pm" against "6 pm".
 */
const coupon = (start: string, end: string): Partial<Coupon> => ({
  discount_type: 'discountAmount',
  discount: 75,
  start_time: `2027-01-05T${start}:00+05:30`,
  end_time: `2027-01-05T${end}:00+05:30`,
});

// The last case holds both kinds and shows that an offer goes before a coupon.
test.each([
  ['nothing', {}, undefined],
  ['an offer in the evening', { offers: [offer({})] }, '20% off from 6 pm - 12 am'],
  [
    'one with half hours',
    { offers: [offer({ start_time: '05:30', end_time: '09:00' })] },
    '20% off from 5:30 am - 9 am',
  ],
  ['one for the whole day', { offers: [offer({ start_time: '00:00' })] }, '20% off on all slots'],
  ['a flat one', { offers: [offer({ discount_type: 'discountAmount' })] }, 'Flat 20 off from 6 pm - 12 am'],
  ['a special one', { offers: [offer({ special_offer: true })] }, '20% off - Special offer'],
  ['a coupon', { offers: [], coupons: [coupon('18:00', '21:00')] }, 'Flat 75 off from 06:00 pm - 09:00 pm'],
  ['one from midnight to midnight', { coupons: [coupon('00:00', '00:00')] }, 'Flat 75 off on all slots'],
  ['both', { offers: [offer({})], coupons: [coupon('00:00', '00:00')] }, '20% off from 6 pm - 12 am'],
])('a card shows for %s: %s', (_, discounts, text) => {
  expect(shownDiscount(venue(discounts))?.text).toBe(text);
});
