import { addAmounts } from '@/domain/money';
import type { LegacyRefund, LegacyRefundPayment, LegacyRefundStatus, RefundPayout } from '@/domain/records';
import { count, found, isRecord, text } from '../checks';
import { Bare, type Call, type Endpoints, Refusal } from '../endpoint';
import { owesShare } from '../gameMoney';
import { listedGame } from '../gameRecords';
import { chargesOf, endOf, gameOfOrder } from '../orders';
import { arrivalOf, isSentBack, payoutRecord, payoutsOf, progressOf } from '../payouts';
import type { StoredOrder, StoredPayout } from '../state';

/** Players follow their money until it is there; the session says whose it is. */
export const refunds: Endpoints = {
  // What bought nothing went back by itself: asking for it again changes nothing.
  'POST v2/bookings/refund_the_money': (call) => {
    const charge = found(call.state.charges[text(call.body.payment_id)], 'payment');
    ownOrder(call, charge.order);
    if (!isSentBack(call.state, charge)) throw new Refusal('This payment has bought what it was for.');
  },

  'POST v3/wallet/getUserPayoutsByUserID': (call) => {
    const { state, me, now, body } = call;
    const { page_nu, limit } = isRecord(body.pagi) ? body.pagi : {};
    const size = count(limit, 10) || 10;
    const start = count(page_nu, 0) * size;
    const isDone = (payout: StoredPayout) => progressOf(payout, now).status === 'completed';
    const wanted = { completed: true, scheduled: false }[text(body.status)];
    const result = payoutsOf(state, me._id)
      .filter((payout) => wanted === undefined || isDone(payout) === wanted)
      .slice(start, start + size)
      .map((payout) => payoutRecord(call, payout));
    return new Bare({ result });
  },
  /** Also for who has left the game, was removed, or never got in. */
  'POST v3/wallet/player_refund': (call) => {
    const { state, me, body } = call;
    const list: RefundPayout[] = payoutsOf(state, me._id)
      .filter(({ game }) => game === text(body.game_id))
      .reverse()
      .map((payout) => payoutRecord(call, payout));
    return new Bare(list);
  },

  'POST v2/bookings/refund_list': (call): LegacyRefund[] =>
    payoutsOf(call.state, call.me._id).map((payout) => ({
      _id: payout._id,
      payment_id: payout.charges[0]?._id ?? '',
      razorpay_refund_status:
        progressOf(payout, call.now).status === 'completed' ? 'processed' : 'processing',
      ...recordsOf(call, payout),
    })),
  'POST v2/bookings/get_razorpay_order_status': (call): LegacyRefundStatus => {
    const { state, me, body } = call;
    const payout = state.payouts[text(body._id)];
    if (payout && payout.user !== me._id) throw new Refusal('This refund is not yours.', 403);
    if (payout) return refundStatus(call, [payout]);
    const order = ownOrder(call, text(body.order_id));
    return orderStatus(call, order);
  },
  /** One refund, else all that the player had paid too much. */
  'POST v2/bookings/get_receipt_razorpay_order_status': (call): LegacyRefundStatus => {
    const { state, me, body } = call;
    const ofGame = payoutsOf(state, me._id).filter(({ game }) => game === text(body.game));
    const asked = text(body.payment_id);
    const isExtra = ({ reason }: StoredPayout) => Boolean(reason?.includes('after_split'));
    return refundStatus(
      call,
      ofGame.filter((payout) => (asked ? payout._id === asked : isExtra(payout))),
    );
  },

  'POST v2/user/user_paid_status': ({ state, me }) => !owesShare(state, me._id),
};

const ownOrder = ({ state, me }: Call, orderId: string): StoredOrder => {
  const order = found(state.orders[orderId], 'order');
  if (order.user !== me._id) throw new Refusal('This order is not yours.', 403);
  return order;
};

/** Refunds, the newest first, that stand as one. */
const refundStatus = (call: Call, payouts: StoredPayout[]): LegacyRefundStatus => {
  const last = found(payouts[0], 'refund');
  const { booking, game } = recordsOf(call, last);
  const parts = payouts.map((payout) => progressOf(payout, call.now));
  const ways = parts.flatMap(({ method, coins, cash_amt }, at) => [
    ...(cash_amt > 0 ? [call.state.charges[payouts[at].charges[0]?._id]?.method ?? method] : []),
    ...(coins > 0 ? ['Coins'] : []),
  ]);
  const status = parts.find((part) => part.status !== 'completed')?.status ?? 'completed';
  const payment: LegacyRefundPayment = {
    status: status === 'completed' ? 'refunded' : 'processing',
    amount_refunded: Math.round(
      addAmounts(...parts.flatMap(({ coins, cash_amt }) => [coins, cash_amt])) * 100,
    ),
    method: [...new Set(ways)].join(' and '),
    refund_processed_date: payouts.map(arrivalOf).sort().at(-1),
    created_at: last.created_at,
  };
  return { booking, game, payment: [payment], status };
};

/** An order whose payment bought what it was for has no refund to tell of. */
const orderStatus = (call: Call, order: StoredOrder): LegacyRefundStatus => {
  const payout = Object.values(call.state.payouts).find((one) => one.order === order._id);
  if (payout) return refundStatus(call, [payout]);
  const payment = chargesOf(call, order).map(
    ({ method = 'source', created_at }): LegacyRefundPayment => ({
      status: 'captured',
      amount_refunded: 0,
      method,
      created_at,
    }),
  );
  return { ...recordsOf(call, { order: order._id }), payment, status: endOf(call, order) };
};

/** Where and when it would have been, and the game if there is one. */
const recordsOf = (call: Call, { game: gameId = '', order: orderId = '' }: Partial<StoredPayout>) => {
  const { state } = call;
  const order = state.orders[orderId];
  const game = state.games[gameId] ?? (order && gameOfOrder(call, order));
  const { venue, start_time, end_time } = game ?? order.about;
  const { type: sport_name, venue: place } = found(state.venues[venue], 'venue');
  const { name, area, venue_display_picture } = place;
  return {
    booking: {
      booking_id: game?.booking_id ?? order.thing,
      booking_date: start_time,
      start_time,
      end_time,
      sport_name,
      venue_data: { venue: { name, area, venue_display_picture } },
    },
    game: game && listedGame(call, game),
  };
};
