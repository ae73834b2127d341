import { uuid } from '@/domain/ids';
import type {
  BookingOrderDetails,
  JuspayCustomer,
  JuspayOrderRequest,
  PaymentOrderDetails,
  SplitOrderDetails,
  UserRecord,
} from '@/domain/records';
import { settings } from '@/domain/settings';
import type { Purchase } from './sessionState';

/** What is paid for: two orders for one thing are never both paid. */
export const thingOf = (order: PaymentOrderDetails): string => {
  if (order.transactionType === 'booking_a_slot') return order.booking_data[0].booking_id ?? '';
  if (order.transactionType === 'pay_and_join_game') return order.game._id;
  return [order.game_id, ...sharesOf(order).sort()].join();
};

/** Whose shares are paid, the guests' included: these were held. */
export const sharesOf = ({ online_users, guestUsers }: SplitOrderDetails): string[] => [
  ...online_users,
  ...guestUsers.map(({ _id }) => _id),
];

export const gameOf = (order: Exclude<PaymentOrderDetails, BookingOrderDetails>) =>
  order.transactionType === 'pay_and_join_game' ? order.game : order.gameData;

/** The id of the held slots, or of the game in which something is paid. */
export const placeOf = (order: PaymentOrderDetails): string =>
  order.transactionType === 'booking_a_slot' ? thingOf(order) : gameOf(order)._id;

/** Whole seconds count: a hold of 120 still runs at 119. */
export const isHoldExpired = ({ order, startTime }: Purchase, now: number): boolean =>
  Math.floor((now - startTime) / 1000) >= order.slot_time;

/** What the backend needs to have the money collected. */
export const orderRequest = (
  order: PaymentOrderDetails,
  { id, juspay }: JuspayCustomer,
  user: UserRecord,
  save_details: boolean,
): JuspayOrderRequest => ({
  order_id: order.transactionType === 'pay_and_join_game' ? order.createdOrderId : uuid(),
  amount: order.price,
  get_client_auth_token: juspay.client_auth_token,
  customer_id: id,
  customer_email: user.email ?? '',
  customer_phone: user.phone,
  currency: 'INR',
  return_url: settings.returnUrl,
  ...blankAddresses,
  payment_type: 'juspay',
  save_details,
  order_creation_type: order.transactionType,
  ...wares(order, user),
});

const wares = (order: PaymentOrderDetails, user: UserRecord) => {
  const { coins, price } = order;
  if (order.transactionType === 'booking_a_slot') {
    const { coupon_code, coupon_discount, limit, type, sport, total_amount, service_fee, booking_data } =
      order;
    const booking_id = booking_data[0].booking_id ?? '';
    return {
      coupon_code,
      coupon_discount,
      limit,
      type,
      coins,
      sport,
      total_amount,
      service_fee,
      price,
      booking_id,
    };
  }
  if (order.transactionType === 'pay_and_join_game') {
    const { game, joining_service_fee, final_amount } = order;
    return {
      user_id: user._id,
      booking_id: game.booking_id,
      coins,
      joining_service_fee,
      amount_sent_to_juspay: final_amount,
      total_amount: final_amount,
      game_id: game._id,
    };
  }
  const { booking_id, totalAmount, game_id, online_users, guestUsers, sport_name } = order;
  return {
    coins,
    booking_id,
    amount_sent_to_juspay: price,
    total_amount: totalAmount,
    game_id,
    online_users,
    offline_users: guestUsers,
    sport_name,
  };
};

const blankAddresses = {
  billing_address_first_name: '',
  billing_address_last_name: '',
  billing_address_line1: '',
  billing_address_line2: '',
  billing_address_city: '',
  billing_address_state: '',
  billing_address_country: '',
  billing_address_postal_code: '',
  shipping_address_first_name: '',
  shipping_address_last_name: '',
  shipping_address_line1: '',
  shipping_address_line2: '',
  shipping_address_city: '',
  shipping_address_state: '',
  shipping_address_country: '',
  shipping_address_postal_code: '',
} as const;
