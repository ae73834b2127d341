import { spotHold } from '@/domain/holdCountdown';
import type { BookingConfig, RazorpayOrderRequest } from '@/domain/records';
import { ask } from '@/server/ask';
import { fields, nothing, withAbsent } from '@/server/needs';

/** Settings of bookings. What counts where one of the others is absent, whoever reads it knows. */
export const bookingConfig = withAbsent(fields<BookingConfig>(), {
  safe_to_leave: 4,
  pay_to_join_block_time: spotHold,
});

/** The general settings, or those of a venue. */
export const getAppConfig = (body: { venue_id?: string } = {}) =>
  ask('post', 'v2/user/app_config', body, { needs: bookingConfig });

/** An order of the payment gateway, known by its `id`. Its cart waits for it; asked twice, it is one order. */
export const createRazorpayOrder = (order: RazorpayOrderRequest) =>
  ask('post', 'v2/user/create_payment_order', order, {
    needs: fields<{ id: string }>('id'),
    patience: 10_000,
  });

export const refundTheMoney = (payment_id: string) =>
  ask('post', 'v2/bookings/refund_the_money', { payment_id }, { needs: nothing });
