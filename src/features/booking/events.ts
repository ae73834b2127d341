import { couponDiscount } from '@/domain/coupons';
import { indianRupeeComma1 } from '@/domain/money';
import type { Coupon, Venue } from '@/domain/records';
import { india, indianClock, type Time } from '@/domain/time';
import { customAppsFlyerEvent, customCleverTapEvent } from '@/platform/analytics';
import {
  commonFaceBookevent,
  commonMixPanelEvent,
  customGoogleEvent,
  storeMixPanelEvent,
} from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';
import { billTotal, type Cart, timeRange } from './cart';

type Properties = Record<string, unknown>;

/** What every purchase here is. The shop's name is meant: the statistics know us by it. */
export const bookingItem = {
  affiliation: 'Google Merchandise Store',
  index: 0,
  quantity: 1,
  item_category: 'booking',
};
export const rupees = { currency: 'INR', content_category: 'booking' };

// The slot screen.

/** What the player has picked there. */
export interface Picked {
  venue: Venue;
  day: Time;
  timeSelected: string;
  price: number;
  discountedPrice: number;
}

const pickedVenue = ({ type, venue: { name, area } }: Venue) => ({
  'Venue Name': name,
  'Venue Area': area,
  Sport: type,
});

const pickedSlots = ({ venue, day, price, discountedPrice }: Picked): Properties => ({
  'Selling Price': discountedPrice,
  'Offer Discount': price - discountedPrice,
  'Slot Cost': price,
  'New Date': india(day).format('DD-MM-YYYY'),
  ...pickedVenue(venue),
});

export const nextPressed = (picked: Picked) =>
  storeMixPanelEvent('Hosting - Next after picking slot', {
    'Picked Time': picked.timeSelected,
    ...pickedSlots(picked),
  });

export const offerPressed = (venue: Venue, isSpecial = false) =>
  storeMixPanelEvent('Hosting - Offer Click', {
    'Offer Type': isSpecial ? 'Special' : 'Normal',
    ...pickedVenue(venue),
  });

/** Without rows nothing was asked for: a rule was broken. */
export const bookingChosen =
  (picked: Picked, when: 'Book Now' | 'Book Later', rows: Cart['rows']): Deferred =>
  (dispatch) => {
    const { venue, day, timeSelected } = picked;
    if (rows.length > 0)
      customCleverTapEvent(when, {
        'Venue Name': venue.venue.name,
        'Venue Area': venue.venue.area,
        'Venue Sport': venue.type,
        'Venue ID': venue._id,
        'Date Picked': india(day).toDate(),
        ...startAndEnd(rows),
      });
    const name = when === 'Book Now' ? 'Hosting - Book now' : 'Hosting - Book Later';
    dispatch(storeMixPanelEvent(name, { Time: timeSelected, ...pickedSlots(picked) }));
  };

const startAndEnd = (rows: Cart['rows']) => {
  const [start, end] = timeRange(rows).split(' - ');
  return { 'Start Time': start, 'End Time': end };
};

// The cart.

const place = ({ type, venue: { name, area } }: Venue) => ({ venue: name, area, sport: type });

const gameDate = ({ rows: [{ booking_date }] }: Cart) => indianClock(booking_date).format('MMMM Do, YYYY');

const facebookCart = (cart: Cart, value: number): Properties => {
  const { rows, venue, discountedPrice, totals } = cart;
  return {
    booking_id: rows[0].booking_id,
    Venue: venue.venue.name,
    Area: venue.venue.area,
    Sport: venue.type,
    'Game Time': timeRange(rows),
    'Game Date': gameDate(cart),
    'Slot Amount': discountedPrice,
    'Service Fee': totals.service_fee,
    value: value.toFixed(2),
    ...rupees,
  };
};

const googleCart = (cart: Cart, value: number): Properties => {
  const { rows, venue, user } = cart;
  const { booking_id } = rows[0];
  return {
    currency: 'INR',
    value,
    items: [{ item_id: booking_id, item_name: `${user.handle ?? ''} 's game`, price: value, ...bookingItem }],
    ...place(venue),
    mobile: user.phone,
    page_type: 'booking',
    booking_id,
    game_time: timeRange(rows),
    game_date: gameDate(cart),
  };
};

const appsFlyerCart = ({ rows, venue }: Cart, amount: number): Properties => ({
  af_price: amount,
  af_revenue: amount,
  af_content_type: 'booking',
  af_currency: 'INR',
  af_content_id: rows[0].booking_id,
  af_content: `${venue.venue.name}${venue.venue.area}, ${venue.type}`,
  ...place(venue),
});

const cleverTapCart = ({ rows, venue }: Pick<Cart, 'rows' | 'venue'>): Properties => ({
  'Venue Name': venue.venue.name,
  'Venue Area': venue.venue.area,
  'Venue Sport': venue.type,
  'Venue ID': venue._id,
  'Date Picked': new Date(rows[0].booking_date),
  ...startAndEnd(rows),
  'Booking ID': rows[0].booking_id,
});

const mixpanelCart = ({ rows, venue, slotCost, discountedPrice, totals, format, limit }: Cart) => ({
  'Offer Discount': slotCost - discountedPrice,
  'Booking ID': rows[0].booking_id,
  ...pickedVenue(venue),
  Date: rows[0].booking_date,
  'Court Type': rows[0].venue_type,
  'No. of Courts': rows[0].courts,
  'Picked Time': timeRange(rows),
  'Slot Cost': slotCost,
  'Selling Price': discountedPrice,
  'Service Fee': totals.service_fee,
  Format: format,
  'No. of Players': limit,
});

export const cartOpened =
  (cart: Cart): Deferred =>
  (dispatch) => {
    const { discountedPrice, totals } = cart;
    dispatch(commonFaceBookevent('InitiateCheckout', facebookCart(cart, discountedPrice)));
    dispatch(customGoogleEvent('begin_checkout', googleCart(cart, discountedPrice)));
    customAppsFlyerEvent('af_add_to_cart', appsFlyerCart(cart, discountedPrice + totals.service_fee));
  };

export const couponsOpened =
  (cart: Cart): Deferred =>
  (dispatch) => {
    const { discountedPrice, totals, coinApplied } = cart;
    dispatch(
      storeMixPanelEvent('Hosting - Apply Coupon', {
        ...mixpanelCart(cart),
        'Final Price': discountedPrice,
        'Advace to pay': totals.price,
        'Vesk Coins Redeemed': coinApplied,
        'Amount sent to Razorpay to collect': discountedPrice,
      }),
    );
    customCleverTapEvent('Apply Coupon', cleverTapCart(cart));
  };

export const splitExplained = (cart: Cart) =>
  storeMixPanelEvent('Hosting - Learn about splitting', mixpanelCart(cart));

export const coinsApplied = (cart: Cart, coins: number) =>
  customCleverTapEvent('Coins Redeemed', { ...cleverTapCart(cart), 'Coins Amount': coins });

const checkoutCart = (cart: Cart): Properties => {
  const { totals, fullPayment, coupon_code, coupon_discount } = cart;
  return {
    ...mixpanelCart(cart),
    'Coupon Discount': coupon_discount,
    'Coupon Name': coupon_code,
    'Final Price': indianRupeeComma1(billTotal(cart)),
    'Advace to pay': fullPayment ? totals.total_amount_to_show : totals.booking_amount_to_show,
    'Vesk Coins Redeemed': totals.coins1,
    'Amount sent to Razorpay to collect': totals.price,
  };
};

export const checkoutBegun = (cart: Cart) => {
  const { totals, coupon_code, coupon_discount } = cart;
  customAppsFlyerEvent('af_initiated_checkout', appsFlyerCart(cart, billTotal(cart)));
  customCleverTapEvent('Proceed to Payment Methods - Booking', {
    ...cleverTapCart(cart),
    'Coupon Amount': coupon_discount,
    'Coupon Name': coupon_code,
    'Coins Redeemed': totals.coins1,
    'Payment Amount': totals.price,
    'Total Purchase Amount': billTotal(cart),
  });
};

export const payPressed = (cart: Cart) => storeMixPanelEvent('Hosting - Pay', checkoutCart(cart));

export const holdRanOut = (cart: Cart) =>
  storeMixPanelEvent('Hosting - Sorry you ran out of time, Retry', checkoutCart(cart));

export const orderHandedOver =
  (cart: Cart, order_id = ''): Deferred =>
  (dispatch) => {
    const { price } = cart.totals;
    dispatch(storeMixPanelEvent('Hosting - Razorpay OrderId Created', { ...checkoutCart(cart), order_id }));
    dispatch(commonFaceBookevent('AddPaymentInfo', facebookCart(cart, price)));
    dispatch(customGoogleEvent('add_payment_info', googleCart(cart, price)));
  };

export const paidWithCoins = ({ rows, venue, totals }: Cart) =>
  commonMixPanelEvent('Paid Via Full Vesk Coins', {
    'Booking ID': rows[0].booking_id,
    venue: [venue.venue.name, venue.venue.area, venue.type].join(', '),
    coins: totals.coins1,
  });

// The coupons.

interface CouponBooking extends Pick<Cart, 'rows' | 'venue'> {
  /** What coupons are taken off. */
  price: number;
}

const couponBooking = ({ rows: [first], venue }: CouponBooking): Properties => ({
  'Booking ID': first.booking_id,
  ...pickedVenue(venue),
  Date: first.booking_date,
  'Court Type': first.venue_type,
  'No. of Courts': first.courts,
});

export const couponsLeft = (booking: CouponBooking) =>
  storeMixPanelEvent('Hosting - Apply Coupon Back', {
    ...couponBooking(booking),
    'Final Price': booking.price,
  });

export const couponPicked =
  (booking: CouponBooking, coupon: Coupon): Deferred =>
  (dispatch) => {
    const { _id = '', title = '', code } = coupon;
    const discount = couponDiscount(coupon, booking.price);
    dispatch(
      storeMixPanelEvent('Hosting - Coupon Applied', {
        ...couponBooking(booking),
        'Coupon Discount': discount,
        'Coupon Name': title,
      }),
    );
    customCleverTapEvent('Coupon Selected', {
      ...cleverTapCart(booking),
      'Coupon ID': _id,
      'Coupon Name': title,
      'Coupon Amount': discount,
      'Coupon Code': code,
    });
  };

export const splitExplainerLeft = (bookingId?: string) =>
  storeMixPanelEvent('Hosting - Back from Learn about splitting', { 'Booking ID': bookingId });
