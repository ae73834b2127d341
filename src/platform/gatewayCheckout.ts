import type { RazorpayCheckoutOptions, RazorpayResult } from '@/domain/records';
import { collect } from './collecting';

/**
 * Stands in for the payment gateway's own checkout until that is built in. Rejects when the player cancels or the payment
 * fails.
 */
export const openCheckout = async ({ order_id }: RazorpayCheckoutOptions): Promise<RazorpayResult> => {
  const { status, payment_id } = await collect(order_id, 'Card, UPI or netbanking');
  if (status !== 'charged') throw new Error(`The payment was ${status}`);
  return { razorpay_payment_id: payment_id, razorpay_order_id: order_id };
};
