import { uuid } from '@/domain/ids';
import type {
  AnyGame,
  JuspayCustomer,
  JuspayOrderRequest,
  PaymentOrderDetails,
  PaymentTransactionType,
  SplitOrderDetails,
  UserRecord,
} from '@/domain/records';
import { settings } from '@/domain/settings';
import type { Purchase } from './sessionState';

export type OrderOf<Type extends PaymentTransactionType> = Extract<
  PaymentOrderDetails,
  { transactionType: Type }
>;

interface Kind<Order> {
  /** What is paid for: two orders for one thing are never both paid. */
  thing(order: Order): string;
  /** In which it is paid. Held slots are none yet. */
  game?(order: Order): AnyGame;
  /** What the backend needs to know of it, beside the money. */
  request(
    order: Order,
    user: UserRecord,
  ): Partial<JuspayOrderRequest> & Pick<JuspayOrderRequest, 'booking_id' | 'total_amount'>;
}

/** What an order of each kind is about. What follows from its payment stands in `wares` of `payments`. */
const kinds: { [Type in PaymentTransactionType]: Kind<OrderOf<Type>> } = {
  booking_a_slot: {
    thing: ({ booking_data }) => booking_data[0].booking_id ?? '',
    request: ({ coupon_code, coupon_discount, limit, type, sport, service_fee, ...order }) => ({
      coupon_code,
      coupon_discount,
      limit,
      type,
      sport,
      total_amount: order.total_amount,
      service_fee,
      price: order.price,
      booking_id: order.booking_data[0].booking_id ?? '',
    }),
  },
  pay_and_join_game: {
    thing: ({ game }) => game._id,
    game: ({ game }) => game,
    request: ({ game, joining_service_fee, final_amount, createdOrderId }, user) => ({
      order_id: createdOrderId,
      user_id: user._id,
      booking_id: game.booking_id,
      joining_service_fee,
      amount_sent_to_juspay: final_amount,
      total_amount: final_amount,
      game_id: game._id,
    }),
  },
  split_bill_payment: {
    thing: ({ game_id }) => sharesIn(game_id),
    game: ({ gameData }) => gameData,
    request: ({ booking_id, price, totalAmount, game_id, online_users, guestUsers, sport_name }) => ({
      booking_id,
      amount_sent_to_juspay: price,
      total_amount: totalAmount,
      game_id,
      online_users,
      offline_users: guestUsers,
      sport_name,
    }),
  },
};

/** Those of a game's bill, whoever owes them. A place in the same game is something else. */
export const sharesIn = (gameId: string) => `shares in ${gameId}`;

const kindOf = ({ transactionType }: PaymentOrderDetails): Kind<PaymentOrderDetails> =>
  kinds[transactionType];

export const thingOf = (order: PaymentOrderDetails) => kindOf(order).thing(order);

export const gameOf = (order: PaymentOrderDetails) => kindOf(order).game?.(order);

/** The id of the held slots, or of the game in which something is paid. */
export const placeOf = (order: PaymentOrderDetails) => gameOf(order)?._id ?? thingOf(order);

/** Whose shares are paid, the guests' included: these were held. */
export const sharesOf = ({ online_users, guestUsers }: SplitOrderDetails): string[] => [
  ...online_users,
  ...guestUsers.map(({ _id }) => _id),
];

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
  order_id: uuid(),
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
  coins: order.coins,
  ...kindOf(order).request(order, user),
});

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
