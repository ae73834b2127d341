import { pathId } from '@/domain/ids';
import type {
  ApiReply,
  CreditMethod,
  HostCreditMethod,
  LegacyRefund,
  LegacyRefundStatus,
  RefundPayout,
} from '@/domain/records';
import { type Answer, ask } from '@/server/ask';
import { bareRecord, beside, fields, fillIn, listOrNone, nothing, withAbsent } from '@/server/needs';

export const getCreditMethods = (userId: string) =>
  ask('get', `v3/wallet/getCreditMenthds/${pathId(userId)}`, undefined, {
    accepts: bareRecord,
    needs: withAbsent(beside<{ credit_methods: CreditMethod[] }>(), { credit_methods: [] }),
  });

/** Makes a method the player's default. */
export const setRefundMethod = (user_id: string, { type, rpx_fund_id: id = 'NA' }: HostCreditMethod) =>
  ask(
    'post',
    'v3/wallet/setCRMasDefault',
    { id, user_id, type: type === 'UPI' ? 'vpa' : type },
    { needs: nothing },
  );

interface CreditMethodUpdate {
  user_id: string;
  game_id: string;
  /** It becomes the player's default, too. */
  isDefault: boolean;
}

/** Chooses where the host's refund of a game goes. */
export const updateCreditMethod = (
  { user_id, game_id, isDefault }: CreditMethodUpdate,
  { type, rpx_fund_id: fund_id = '' }: HostCreditMethod,
) =>
  ask(
    'post',
    'v3/wallet/updateCreditMethod',
    { user_id, fund_id, type, isDefault, game_id },
    { needs: nothing },
  );

interface PayoutContact {
  name: string;
  email: string;
  contact: string;
  type: 'customer';
  reference_id: string;
}

export const createContact = (body: PayoutContact) =>
  ask('post', 'v2/admin/razorpay_create_contact', body, { needs: fields<{ id: string }>('id') });

interface UpiFundAccount {
  user_id: string;
  account_type: 'vpa';
  contact_id: string;
  vpa: { address: string };
  type: 'user';
}

export const createNewFundAccount = (body: UpiFundAccount) =>
  ask('post', 'v2/admin/razorpay_create_fund_account_new', body, {
    needs: fields<CreditMethod>('id', 'vpa'),
  });

interface PayoutsQuery {
  user_id: string;
  status: '' | 'completed' | 'scheduled';
  /** Counted from 0. */
  pagi: { page_nu: number; limit: number };
}

export const getRefunds = (body: PayoutsQuery) =>
  ask('post', 'v3/wallet/getUserPayoutsByUserID', body, {
    accepts: bareRecord,
    needs: withAbsent(beside<{ result: RefundPayout[] }>(), { result: [] }),
  });

/** A player's refunds of one game. The reply is the bare list. */
export const playerRefund = (game_id: string, user_id: string): Promise<Answer<RefundPayout[]>> =>
  ask(
    'post',
    'v3/wallet/player_refund',
    { game_id, user_id },
    {
      accepts: Array.isArray,
      needs: (reply) => reply as unknown as RefundPayout[],
    },
  );

/** A booking that doesn't tell its place was at that of its game. */
const withPlace = <Refund extends Pick<LegacyRefund, 'booking' | 'game'>>(refund: Refund): Refund =>
  refund.booking
    ? { ...refund, booking: fillIn(refund.booking, { venue_data: refund.game?.venue }) }
    : refund;

export const refundList = () =>
  ask(
    'post',
    'v2/bookings/refund_list',
    {},
    { needs: (reply) => listOrNone<LegacyRefund>()(reply)?.map(withPlace) },
  );

const status = {
  needs: (reply: ApiReply) => {
    const found = withAbsent(fields<LegacyRefundStatus>('booking'), { payment: [] })(reply);
    return found && withPlace(found);
  },
};

/** Asks by the refund's id or by the order that was paid. */
export const trackRazorpayRefund = (query: { _id: string } | { order_id: string }) =>
  ask('post', 'v2/bookings/get_razorpay_order_status', query, status);

interface RefundTrackRequest {
  booking_id?: string;
  user: string;
  game: string;
  /** Without it, what the player had paid too much. */
  payment_id?: string;
}

export const receiptRazorpayRefund = ({ payment_id, ...refund }: RefundTrackRequest) =>
  ask(
    'post',
    'v2/bookings/get_receipt_razorpay_order_status',
    { ...refund, type: 'refund', ...(payment_id ? { payment_id } : { reason: 'paid_extra' }) },
    status,
  );
