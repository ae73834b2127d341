import type { LegacyRefund, LegacyRefundStatus } from '@/domain/records';
import { ask } from '@/server/ask';
import { fields, list } from '@/server/needs';
import { userConstants } from '../actionTypes';
import type { Asking } from '../store';

/** Whether the player may join games: false while shares of earlier ones are unpaid. */
export const fetchUserPaidState = (): Asking<boolean> => async (dispatch) => {
  const answer = await ask('post', 'v2/user/user_paid_status', {}, { needs: ({ data }) => Boolean(data) });
  if (answer.ok) dispatch({ type: userConstants.USER_PAID_UP_STATUS, payload: answer.data });
  return answer;
};

export const refundList = () => ask('post', 'v2/bookings/refund_list', {}, { needs: list<LegacyRefund>() });

/** Asks by the refund's id or by the order that was paid. */
export const trackRazorpayRefund = (query: { _id: string } | { order_id: string }) =>
  ask('post', 'v2/bookings/get_razorpay_order_status', query, { needs: fields<LegacyRefundStatus>() });

interface ReceiptRefund {
  booking_id: string;
  user: string;
  game: string;
  type: 'refund';
  reason?: string;
  payment_id?: string;
}

/** Loads how far the refund on a receipt has come. */
export const receiptRazorpayRefund =
  (body: ReceiptRefund): Asking<LegacyRefundStatus> =>
  async (dispatch) => {
    dispatch({ type: userConstants.TRACK_RECEIPT_LOADING, payload: true });
    const path = 'v2/bookings/get_receipt_razorpay_order_status';
    const answer = await ask('post', path, body, { needs: fields<LegacyRefundStatus>() });
    if (answer.ok) dispatch({ type: userConstants.TRACK_RECEIPT_DATA, payload: answer.data });
    else dispatch({ type: userConstants.TRACK_RECEIPT_LOADING, payload: false });
    return answer;
  };
