import { compareAmounts } from './money';
import type { BookingSlotRow } from './records';

/** The part of a booking that is paid at once. A percentage of 0 counts as 10. */
export const getBookingAmountPrice = (price: number, percentage?: number, extra = 0): number =>
  price * ((percentage || 10) / 100) + extra;

type AmountField = 'amount' | 'commission' | 'coupon_amount' | 'coins' | 'booking_amount' | 'service_fee';
type BookingAmounts = Pick<BookingSlotRow, 'amount'> & Partial<Pick<BookingSlotRow, AmountField>>;

/** Rows carry quotients such as 33.333…, so only their sum is whole paise. */
const addUp = (rows: BookingAmounts[], amountOf: (row: BookingAmounts) => number): number =>
  Math.round(rows.reduce((sum, row) => sum + amountOf(row), 0) * 100) / 100;

/** One field of all rows of a booking, added up. */
export const combineValues1 = (rows: BookingAmounts[], field: AmountField): number =>
  addUp(rows, (row) => row[field] ?? 0);

/** Waits for a use. The same in whole rupees. */
export const combineValues = (rows: BookingAmounts[], field: AmountField): number =>
  Math.round(combineValues1(rows, field));

const priceLess =
  (...deductions: AmountField[]) =>
  (rows: BookingAmounts[]): number =>
    Math.round(
      addUp(rows, (row) => deductions.reduce((rest, field) => rest - (row[field] ?? 0), row.amount)),
    );

/** Waits for a use. */
export const getPrice = priceLess();
/** Waits for a use. */
export const getPrice1 = priceLess('commission');
/** Waits for a use. */
export const getPrice2 = priceLess('commission', 'coupon_amount');
/** Waits for a use. */
export const AmountTobePaid = priceLess('commission', 'coupon_amount', 'coins', 'booking_amount');

/** Waits for a use. */
export const getBookingPrice = (rows: BookingAmounts[]) => combineValues1(rows, 'booking_amount');

/**
 * Waits for a use. What holds a court: for pitches and large courts a fixed sum, for the small ones their whole price.
 */
export const booking_Amount = (venueType: string, price: number): number | undefined =>
  ['ac', 'nonac', 'net'].includes(venueType) ? price : advances[venueType];

const advances: Record<string, number | undefined> = {
  '5s': 200,
  '7s': 400,
  '9s': 400,
  fc: 200,
  hc: 200,
  boxcricket: 400,
};

/** What each pays of a bill, rounded down: to whole paise, in games of the older kind to tenths of a rupee. */
export const perHead = (bill: number, players: number, isOlder = false): number => {
  const parts = isOlder ? 10 : 100;
  // In whole paise first: a quotient such as 231.00000000000003 is one.
  return Math.floor((Math.round(bill * 100) / players / 100) * parts + 1e-6) / parts;
};

/**
 * The share of each when a bill is split. Nobody who has paid before is asked for less than a rupee more: then all pay
 * what they have paid, and whoever booked the slot bears the rest. That may leave the next one less than a rupee short.
 */
export const splitShare = (bill: number, players: number, paidByOthers: number[], isOlder = false): number =>
  paidByOthers
    .filter((paid) => paid > 0)
    .sort((one, other) => other - one)
    .reduce(
      (share, paid) => (compareAmounts(share, paid + 1) < 0 ? Math.min(share, paid) : share),
      perHead(bill, players, isOlder),
    );
