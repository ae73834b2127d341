/*
 * Checks how offers lower the price of consecutive half hours. The table varies one base offer,
 * and the price helper turns a count of half hours into cells and returns the discounted total
 * with the id of the offer named to the player. An id of 0 means that no offer held, and the total
 * is then the full price.
 */
import { expect, test } from 'vitest';
import type { Offer } from './records';
import { priceSlots } from './slotPrice';

const day = '2027-03-15T12:00:00+05:30';
/**
 * Valid all day, with its end date on the booked day itself. The 200 are spread over the four half
 * hours of its two-hour minimum, which takes 50 off each.
 */
const offer: Offer = {
  _id: 'flat',
  offer_type: 'allDay',
  status: true,
  start_date: '2027-03-01T00:00:00+05:30',
  end_date: '2027-03-15T00:00:00+05:30',
  start_time: '00:00',
  end_time: '24:00',
  discount_type: 'discountAmount',
  discount: 200,
  minhours: 2,
};
/**
 * The id repeats the percentage, so a result tells which of several offers was named.
 */
const percent = (discount: number, change: Partial<Offer> = {}): Offer => ({
  ...offer,
  _id: `${discount}%`,
  discount_type: 'discount',
  discount,
  minhours: 1,
  ...change,
});

/** So many half hours from 6 in the evening. */
const price = (count: number, each: number, offers: Offer[], courts = 1) => {
  const times = ['1800-1830', '1830-1900', '1900-1930', '1930-2000', '2000-2030', '2030-2100'];
  // At most six half hours can be asked for; a larger count would silently be cut to the list
  // above.
  const cells = times.slice(0, count).map((timeRepresentation) => ({ timeRepresentation, price: each }));
  const { discountedPrice, offer_index } = priceSlots({ cells, courts, format: '5s', day, offers });
  return [discountedPrice, offer_index];
};

// Six half hours cost 3000, less 6 × 50 = 2700. With min_hour_exculsive only full blocks of four
// count, so two stay at 500: 4 × 450 + 2 × 500 = 2800. Three half hours make one whole hour, short
// of the two required. Where 20% and 10% both hold, the price uses the better one but the id is
// that of the last. An offer ending at 18:30 covers the first half hour alone: 450 + 500 = 950.
test.each([
  ['a flat sum over its shortest booking', 4, 500, [offer], [1800, 'flat']],
  ['a flat sum again for each such length', 6, 500, [offer], [2700, 'flat']],
  ['whole blocks alone, where asked', 6, 500, [{ ...offer, min_hour_exculsive: true }], [2800, 'flat']],
  ['never less than nothing', 2, 500, [{ ...offer, discount: 1200, minhours: 1 }], [0, 'flat']],
  ['a percentage', 2, 600, [percent(10)], [1080, '10%']],
  ['the whole hours of a booking', 3, 500, [offer], [1500, 0]],
  ['no offer for half an hour', 1, 500, [percent(10, { minhours: 0 })], [500, 0]],
  ['an hour where no length is set', 2, 500, [percent(10, { minhours: 0 })], [900, '10%']],
  ['the best offer, and names the last', 2, 500, [percent(20), percent(10)], [800, '10%']],
  ['the half hours of an offer', 2, 500, [percent(10, { end_time: '18:30' })], [950, '10%']],
  [
    'a booking wholly inside',
    2,
    500,
    [percent(9, { end_time: '18:30', min_hour_exculsive: true })],
    [1000, 0],
  ],
  ['the format of an offer', 2, 500, [percent(10, { set_format_status: true, format: '7s' })], [1000, 0]],
  ['its weekdays', 2, 500, [percent(10, { offer_type: 'customDay', days: [] })], [1000, 0]],
  ['its last day', 2, 500, [percent(10, { end_date: '2027-03-14T00:00:00+05:30' })], [1000, 0]],
  ['six offers at most', 2, 500, [...Array(6).fill(percent(5)), percent(50)], [950, '5%']],
])('offers count %s', (_, count, each, offers, result) => {
  expect(price(count, each, offers)).toEqual(result);
});

test('all courts have the discount', () => {
  // Two half hours on two courts cost 2400, and 10% off leaves 2160.
  expect(price(2, 600, [percent(10)], 2)).toEqual([2160, '10%']);
});
