import type { AxiosRequestConfig, AxiosRequestHeaders } from 'axios';
import { pathId } from '@/domain/ids';
import type {
  ApiReply,
  BookingOrderDetails,
  Game,
  JoinOrderDetails,
  JuspayCustomer,
  JuspayOrderRequest,
  PreferredPaymentMethod,
  SavedCard,
  SplitOrderDetails,
  UnknownJuspayCustomer,
  UserRecord,
} from '@/domain/records';
import { settings } from '@/domain/settings';
import { ask } from '@/server/ask';
import { requestConfig } from '@/server/client';
import { fields, filled, listOrNone, optional, wholeGame } from '@/server/needs';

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

/** The ways to pay can't be left before it answers, and nothing is paid yet. Asked twice, it is one order. */
export const getOrderId = (order: JuspayOrderRequest) =>
  ask('post', 'v2/juspay/create_order', order, {
    needs: fields<{ order_id: string }>('order_id'),
    patience: 10_000,
  });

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

/** Waits for a use. Only what nobody has paid can be called off. */
export const CancelOrder = (order_id: string) =>
  ask('post', 'v2/juspay/cancel_order', { order_id }, ownOrder);

/** Waits for a use. Succeeds where the money bought nothing, and is on its way back. */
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
  ask('post', 'v2/juspay/list_of_cards', {}, { needs: filled<{ cards: SavedCard[] }>({ cards: [] }) });

/** Waits for a use. Has a way to pay offered next time. */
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

export interface OrderStatus {
  message: string;
  /** What came of it. */
  game: Game | null;
}

const howItEnded = (reply: ApiReply): OrderStatus | undefined => {
  const game = optional(wholeGame)(reply);
  return game === undefined ? undefined : { message: reply.message, game };
};

/** A player waits for these whose money has left them. */
const status = { needs: howItEnded, patience: 10_000 };

export const bookingStatus = ({ booking_data, venue }: BookingOrderDetails, order_id: string) => {
  const body = { order_id, booking_id: booking_data[0].booking_id, venue_id: venue._id };
  return ask('post', 'v2/bookings/check_booking_status', body, status);
};

export const joiningStatus = ({ game, game_data }: JoinOrderDetails, order_id: string) => {
  const body = { order_id, payment_id: game_data.data.game_payment?._id };
  const path = `v2/game/check_game_joining_status/${pathId(game._id)}`;
  return ask('post', path, body, { ...status, config: plain() });
};

export const splitStatus = ({ game_id, users }: SplitOrderDetails, order_id: string) => {
  const path = `v2/game/splitbill_payment_status/${pathId(game_id)}`;
  return ask('post', path, { game: game_id, users, order_id }, { ...status, config: plain() });
};
