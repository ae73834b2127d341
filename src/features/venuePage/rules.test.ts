/*
 * Checks the order of offers and coupons, the two lines of text that describe an offer, and the
 * rating count in brackets.
 */
import { expect, test } from 'vitest';
import type { Coupon, Offer, Venue } from '@/domain/records';
import { offerLines } from '@/features/booking/offerTerms';
import { offersAndCoupons, ratingCount } from './rules';

/**
 * By default 20% off from 00:00 to 24:00, which offerLines words as "On all slots".
 */
const offer = (_id: string, more: Partial<Offer> = {}) =>
  ({
    _id,
    discount_type: 'discount',
    discount: 20,
    start_time: '00:00',
    end_time: '24:00',
    ...more,
  }) as Offer;
/**
 * An offer with a code; its second line names the code in place of the hours.
 */
const coupon = { ...offer('code'), code: 'PLAY20' } as Offer & Coupon;

test('special offers come first, coupons last, and nothing twice', () => {
  const special = { special_offer: true };
  // "plain" occurs twice and stands before the special offers, so one list tests both the sorting
  // and the removal of duplicates.
  const offers = [offer('plain'), offer('one', special), offer('two', special), offer('plain')];
  const venue = { offers, coupons: [coupon] };
  expect(offersAndCoupons(venue).map(({ _id }) => _id)).toEqual(['one', 'two', 'plain', 'code']);
});

test.each([
  [offer('a'), ['20% off', 'On all slots']],
  [
    offer('b', { discount_type: 'discountAmount', discount: 100, start_time: '06:00', end_time: '10:30' }),
    ['Flat Rs. 100 off', 'From 6 am - 10:30 am'],
  ],
  [coupon, ['20% off', 'Use code PLAY20']],
])('offer %#', (entry, lines) => {
  expect(offerLines(entry)).toEqual(lines);
});

// Covers a missing count, zero, the singular and the plural.
test.each([
  [undefined, ''],
  [0, ''],
  [1, '(1 rating)'],
  [11, '(11 ratings)'],
])('%s ratings', (total_ratings, text) => {
  expect(ratingCount({ ratings_and_reviews: { total_ratings } } as Venue)).toBe(text);
});
