import type { LegacyRefund, LegacyRefundStatus } from '@/domain/records';
import { found, text } from './checks';
import { type Call, type Endpoints, Refusal } from './endpoint';
import { owesShare } from './gameMoney';
import { listedGame } from './gameRecords';
import { chargesOf, endOf, gameOfOrder } from './orders';
import type { StoredOrder } from './state';

export const refunds: Endpoints = {
  // What bought nothing went back by itself: asking for it again changes nothing.
  'POST v2/bookings/refund_the_money': (call) => {
    const { order, refunded_at } = found(call.state.charges[text(call.body.payment_id)], 'payment');
    ownOrder(call, order);
    if (!refunded_at) throw new Refusal('This payment has bought what it was for.');
  },
  'POST v2/bookings/refund_list': (call): LegacyRefund[] =>
    Object.values(call.state.charges)
      .filter(({ order, refunded_at }) => refunded_at && call.state.orders[order].user === call.me._id)
      .reverse()
      .map(({ _id, order }) => ({
        _id,
        payment_id: _id,
        razorpay_refund_status: 'processed',
        ...recordsOf(call, call.state.orders[order]),
      })),
  'POST v2/bookings/get_razorpay_order_status': (call): LegacyRefundStatus => {
    const { state, body } = call;
    const order = ownOrder(call, state.charges[text(body._id)]?.order ?? text(body.order_id));
    const { booking, game } = recordsOf(call, order);
    const { type: sport_name } = found(state.venues[order.about.venue], 'venue');
    return {
      booking: { ...booking, booking_id: order.thing, booking_date: booking.start_time, sport_name },
      game,
      payment: chargesOf(call, order).map(({ amount, refunded = 0, refunded_at, created_at }) => ({
        status: refunded_at ? 'refunded' : 'captured',
        refund_status: refunded > 0 && refunded < amount ? 'partial' : undefined,
        amount_refunded: Math.round(refunded * 100),
        method: 'source',
        refund_processed_date: refunded_at,
        created_at,
      })),
      status: endOf(call, order),
    };
  },

  'POST v2/user/user_paid_status': ({ state, me }) => !owesShare(state, me._id),
};

const ownOrder = ({ state, me }: Call, orderId: string): StoredOrder => {
  const order = found(state.orders[orderId], 'order');
  if (order.user !== me._id) throw new Refusal('This order is not yours.', 403);
  return order;
};

/** Where and when it would have been, and the game if there is one. */
const recordsOf = (call: Call, order: StoredOrder) => {
  const { venue, ...times } = order.about;
  const game = gameOfOrder(call, order);
  const { name, area, venue_display_picture } = found(call.state.venues[venue], 'venue').venue;
  return {
    booking: { ...times, venue_data: { venue: { name, area, venue_display_picture } } },
    game: game && listedGame(call, game),
  };
};
