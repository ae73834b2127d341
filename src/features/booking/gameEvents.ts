import type { Game, Venue } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { india } from '@/domain/time';
import { getZQCurrentTimezone } from '@/domain/timeOfDay';
import {
  cleverTapCharged,
  customAppsFlyerEvent,
  customCleverTapEvent,
  facebookPurchase,
} from '@/platform/analytics';
import { commonFaceBookevent, customGoogleEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';
import type { Cart, Payment } from './cart';
import { bookingItem, rupees } from './events';

const amountOf = ({ cost_per_head = 0, service_fee = 0 }: Game) => Math.round(cost_per_head + service_fee);

const gameTimes = ({ start_time, end_time }: Game) => {
  const [start, end] = [start_time, end_time].map((time) => india(time));
  return {
    date: start.format('MMMM Do, YYYY'),
    time: `${start.format('h:mm a')} - ${end.format('h:mm a')}`,
  };
};

const engagement = (game: Game, venue: Venue) => {
  const [start, end] = [game.start_time, game.end_time].map((time) => india(time));
  const { users, offline_users = [], limit } = game;
  return {
    'Venue Name': venue.venue.name,
    'Venue Area': venue.venue.area,
    'Venue Sport': venue.type,
    'Venue ID': venue._id,
    'Start Time': start.format('hh:mm a'),
    'End Time': end.format('hh:mm a'),
    'Date Picked': start.toDate(),
    'Booking ID': game.booking_id,
    'Game Name': game.name,
    'Game ID': game._id,
    'Venue City': venue.venue_city ?? '',
    'Venue Zone': venue.region ?? '',
    'Venue Locality': venue.locality ?? '',
    'Payment Type': 'New',
    'Fill %': ((users.length + offline_users.length) / limit) * 100,
    'Time Zone': getZQCurrentTimezone(start),
  };
};

/** A game whose slots are booked later. */
export const reportHostedGame = (game: Game, venue: Venue) =>
  customCleverTapEvent('Game Created - Booking Pending', {
    ...engagement(game, venue),
    'Coupon Amount': 0,
    'Coins Redeemed': 0,
    'Total Cart Amount': amountOf(game),
    'Payment Amount': 0,
    'Booking Service Fee Paid': 0,
  });

interface Purchase extends Pick<Cart, 'venue' | 'coupon_discount'> {
  totals: Pick<Cart['totals'], 'total_amount' | 'coins1'>;
}

/** A booking that was paid for. */
export const reportPurchase =
  (game: Game, cart: Purchase, { amount, order_id }: Omit<Payment, 'payment_id'>, lapsed = false): Deferred =>
  (dispatch) => {
    const { venue, totals } = cart;
    const value = amountOf(game);
    const { date, time } = gameTimes(game);
    const { _id: game_id, name, sport_name, booking_id } = game;
    const sport = capitalizeFirstLetter(sport_name);
    const facebook = {
      content_name: name,
      Venue: venue.venue.name,
      Area: venue.venue.area,
      Sport: lapsed ? sport_name : sport,
      'Game ID': game_id,
      'Game Date': date,
      'Game Time': time,
      ...rupees,
    };
    const where = { venue: venue.venue.name, area: venue.venue.area, sport: sport_name };
    const item = { item_id: game_id, item_name: name, price: totals.total_amount, ...bookingItem };
    const paid = (amount + totals.coins1).toFixed(2);

    dispatch(
      commonFaceBookevent(lapsed ? 'Purchase' : `Purchase - Booking - ${sport}`, {
        ...facebook,
        value: paid,
      }),
    );
    dispatch(
      customGoogleEvent('purchase', {
        currency: 'INR',
        value: lapsed ? totals.total_amount : value,
        transaction_id: order_id,
        items: [item],
        ...where,
        game_id,
        game_time: time,
        page_type: 'booking',
        booking_id,
        game_date: date,
      }),
    );
    if (lapsed) return;
    facebookPurchase(value, 'INR', { ...facebook, value });
    customAppsFlyerEvent('af_purchase', {
      af_price: value,
      af_revenue: value,
      af_content_type: 'booking',
      af_content: name,
      af_currency: 'INR',
      af_content_id: game_id,
      af_order_id: booking_id,
      booking_id,
      ...where,
    });
    cleverTapCharged({ totalValue: value, category: 'booking', purchase_date: new Date() }, [
      { ...where, game_id, game_time: time, game_date: date, booking_id, game: name },
    ]);
    customCleverTapEvent('Game Created - Slot Booked', {
      ...engagement(game, venue),
      'Coupon Amount': cart.coupon_discount,
      'Coins Redeemed': totals.coins1,
      'Total Purchase Amount': value,
      'Payment Amount': amount,
      'Booking Service Fee Paid': game.service_fee ?? 0,
      ...(!order_id && { 'Payment Method': 'Coins' }),
    });
  };
