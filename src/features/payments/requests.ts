import type { AxiosRequestConfig, AxiosRequestHeaders } from 'axios';
import { pathId } from '@/domain/ids';
import type {
  ApiReply,
  BlockSpotRequest,
  BookingConfig,
  BookingSlotRow,
  Game,
  GamePayment,
  HeldSpot,
  JuspayCustomer,
  JuspayOrderRequest,
  PaymentOrderDetails,
  PreferredPaymentMethod,
  RazorpayOrderRequest,
  SavedCard,
  SharePaymentStatus,
  UnknownJuspayCustomer,
  UserRecord,
} from '@/domain/records';
import { settings } from '@/domain/settings';
import { ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { requestConfig } from '@/server/client';
import { fields, list, listOrNone, nothing, optional, record, wholeGame } from '@/server/needs';

/** These endpoints are asked without the headers that name the device. */
const plain = (): AxiosRequestConfig => ({
  ...requestConfig,
  transformRequest: (body: unknown, headers: AxiosRequestHeaders) => {
    for (const name of ['App-Version', 'OS-Version', 'Device-ID']) headers.delete(name);
    return JSON.stringify(body);
  },
});

export const getJusPayCustomer = (customer_id: string) =>
  ask(
    'post',
    'v2/juspay/get_customer',
    { customer_id },
    { needs: fields<JuspayCustomer | UnknownJuspayCustomer>() },
  );

export const createCustomer = ({ email, phone, name }: UserRecord) =>
  ask(
    'post',
    'v2/juspay/create_customer',
    { email_address: email, phone, first_name: name, last_name: '', mobile_country_code: '91' },
    { needs: fields<JuspayCustomer>('id', 'juspay') },
  );

export const getOrderId = (order: JuspayOrderRequest) =>
  ask('post', 'v2/juspay/create_order', order, { needs: fields<{ order_id: string }>('order_id') });

interface OwnOrder {
  order_id: string;
  /** Rupees. */
  amount: number;
  /** "open", "done", "timeout", "cancelled" or "refunded". */
  status: string;
}

const ownOrder = { needs: fields<OwnOrder>('order_id', 'status') };

export const orderStatus = (order_id: string) =>
  ask('get', `v2/juspay/order_status/${pathId(order_id)}`, undefined, ownOrder);

/** Only what nobody has paid can be called off. */
export const CancelOrder = (order_id: string) =>
  ask('post', 'v2/juspay/cancel_order', { order_id }, ownOrder);

/** Succeeds where the money bought nothing, and is on its way back. */
export const refundOrder = (order_id: string) =>
  ask('post', 'v2/juspay/refund_order', { order_id }, ownOrder);

/** Whether a UPI id is somebody's. */
export const verifyVpa = (vpa: string, { id, juspay }: JuspayCustomer) =>
  ask(
    'post',
    'v2/juspay/verify_vpa',
    {
      vpa,
      merchant_id: settings.orchestratorMerchantId,
      client_auth_token: juspay.client_auth_token,
      customer_id: id,
    },
    { needs: ({ data }: ApiReply) => (data as { status?: string } | null)?.status === 'VALID' },
  );

export const getCardList = () =>
  ask('post', 'v2/juspay/list_of_cards', {}, { needs: fields<{ cards: SavedCard[] }>('cards') });

/** Has a way to pay offered next time. */
export const addPaymentMethod = (method: PreferredPaymentMethod) =>
  ask('post', 'v2/user/add_new_payment_method', method, { needs: listOrNone<PreferredPaymentMethod>() });

/** What the player has paid with before. */
export const getSavedPrefferedMethods = () =>
  ask(
    'post',
    'v2/user/user_payment_methods',
    {},
    { needs: listOrNone<PreferredPaymentMethod>(), config: plain() },
  );

interface OrderStatus {
  message: string;
  /** What came of it. */
  game: Game | null;
}

const howItEnded = (reply: ApiReply): OrderStatus | undefined => {
  const game = optional(wholeGame)(reply);
  return game === undefined ? undefined : { message: reply.message, game };
};

/** How an order ended, as far as the backend knows. A player waits for it whose money has left them. */
export const askOrderStatus = (order: PaymentOrderDetails, order_id: string) => {
  const options = { needs: howItEnded, patience: 10_000 };
  if (order.transactionType === 'booking_a_slot') {
    const body = { order_id, booking_id: order.booking_data[0].booking_id, venue_id: order.venue._id };
    return ask('post', 'v2/bookings/check_booking_status', body, options);
  }
  if (order.transactionType === 'pay_and_join_game') {
    const body = { order_id, payment_id: order.game_data.data.game_payment?._id };
    const path = `v2/game/check_game_joining_status/${pathId(order.game._id)}`;
    return ask('post', path, body, { ...options, config: plain() });
  }
  const body = { game: order.game_id, users: order.users, order_id };
  const path = `v2/game/splitbill_payment_status/${pathId(order.game_id)}`;
  return ask('post', path, body, { ...options, config: plain() });
};

/** What is booked for a game, or will be. */
export const getBookingRows = (booking_id: string) =>
  ask('post', 'v2/bookings/get_booking_details', { booking_id }, { needs: list<BookingSlotRow>() });

/** Keeps a spot of a game for the player while they pay; nothing when the game is full. */
const holdSpot = (path: string) => (body: BlockSpotRequest) =>
  ask('post', path, body, {
    needs: (reply: ApiReply): ApiReply<Required<HeldSpot>> | null | undefined => {
      if (reply.message === 'game is full') return null;
      const isHeld = (reply.data as HeldSpot | null)?.game_payment?._id;
      return isHeld ? (reply as ApiReply<Required<HeldSpot>>) : undefined;
    },
  });

export const blockSpotNewAPI = holdSpot('v2/game/block_spot_for_user');

/** The same for an order of the payment gateway. */
export const updateGame = holdSpot('v2/game/block_spot_for_game');

/** The same before there is an order. */
export const createGamePayment = holdSpot('v2/game/create_game_payment');

export const deleteBlockedSpot = (game: string, _id: string) =>
  ask('post', 'v2/game/cancel_block_spot_for_the_game', { game, _id }, { needs: nothing });

const join = (path: string) => (body: BlockSpotRequest) =>
  ask('post', path, body, {
    needs: (reply: ApiReply): GamePayment | null | undefined =>
      reply.message === 'game is full' ? null : record<GamePayment>()(reply),
  });

/** Joins with coins, or with a payment that has arrived; nothing when the game is full. */
export const payToJoinTheGame = join('v2/game/book_pay_to_join_spot');

/** The same when the spot is no longer kept. */
export const checkAndJoinTheGame = join('v2/game/timeout_join_the_game');

/** Shares of a split bill are known by their players' and guests' ids. */
interface Shares {
  users: string[];
  game: string;
}

/** Whether somebody else is paying one of these shares. */
export const checkUserPaymentisBlocked = (shares: Shares) =>
  ask('post', 'v2/game/payment/status', shares, {
    needs: ({ data }) => Object.values((data ?? {}) as SharePaymentStatus).includes(true),
  });

// What is let go late must not take the same shares from their next payment.
const inTurn = 'held shares';

/** Keeps shares for the player while they pay. */
export const blockTheSplitPayment = (shares: Shares) =>
  askInTurn(inTurn, 'post', 'v2/game/payment/block', shares, { needs: nothing });

export const unBlockTheSplitPayment = (shares: Shares) =>
  askInTurn(inTurn, 'post', 'v2/game/payment/unblock', shares, { needs: nothing });

/** Whether this very payment has paid its shares: somebody else may have been faster. */
export const hasPaidShares = (order_id: string, shares: Shares) =>
  ask(
    'post',
    'v2/game/split_payment_status',
    { ...shares, order_id },
    { needs: ({ message }) => message === 'paid', patience: 10_000 },
  );

interface PaidShares extends Shares {
  /** Rupees that the gateway has taken. */
  amount: number;
  order_id: string;
  payment_id: string;
  coins: number;
}

/** Pays shares with coins, or with a payment that has arrived. */
export const paySplitPayment = (paid: PaidShares) =>
  ask('post', 'v2/game/payment/pay_splitbill', { ...paid, selection_type: 'user' }, { needs: nothing });

type PaidByGuests = PaidShares & { user_paid_by: string; online_users: string[] };

const payWithGuests = (path: string) => (paid: PaidByGuests) =>
  ask(
    'post',
    path,
    { ...paid, gameId: paid.game, type: 'online', selection_type: 'guest' },
    { needs: nothing },
  );

/** The same where `users` are guests; players may be among them, too. */
export const payGuestUserSplitPayment = payWithGuests('v2/game/offline_user_payment');

/** Pays both in one. */
export const payUserSplitPayment = payWithGuests('v2/game/combine_offline_user_payment');

/** The general settings, or those of a venue. */
export const getAppConfig = (body: { venue_id?: string } = {}) =>
  ask('post', 'v2/user/app_config', body, { needs: fields<BookingConfig>() });

/** An order of the payment gateway, known by its `id`. */
export const createRazorpayOrder = (order: RazorpayOrderRequest) =>
  ask('post', 'v2/user/create_payment_order', order, { needs: fields<{ id: string }>('id') });

export const refundTheMoney = (payment_id: string) =>
  ask('post', 'v2/bookings/refund_the_money', { payment_id }, { needs: nothing });
