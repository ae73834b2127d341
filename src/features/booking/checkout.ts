import type { Game, RazorpayOrderRequest } from '@/domain/records';
import { trueTimes } from '@/domain/slotRows';
import { cartLoading } from '@/features/checkout/actions';
import { paymentStep } from '@/features/checkout/events';
import {
  askAgain,
  type CheckoutEnd,
  type GatewayEnd,
  inPaise,
  noPopup,
  payByGateway,
} from '@/features/checkout/gateway';
import { isOpen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { isRefused } from '@/server/ask';
import type { Deferred } from '@/store/store';
import { billAnew } from './actions';
import { slotBooked } from './afterBooking';
import { bookingRequest, type Cart, isHoldOver, orderOf } from './cart';
import { holdRanOut, orderHandedOver } from './events';
import { reportPurchase } from './gameEvents';
import { bookHeldSlots, findBookedGame } from './requests';

/** Pays for held slots through the gateway's checkout. */
export const payForSlots =
  (cart: Cart): Deferred<Promise<CheckoutEnd>> =>
  async (dispatch, getState) => {
    const { rows, user, totals } = cart;
    const { booking_id = '' } = rows[0];
    const isOver = () => isHoldOver(cart, getState().bookingReducer.block_time, new Date());

    const end = async (ended: GatewayEnd<Game>): Promise<CheckoutEnd> => {
      if ('order_id' in ended)
        dispatch(paymentStep('Back From Razorpay ', { ...orderOf(cart, 0), order_id: ended.order_id }));
      if (ended.end === 'unclear') return askAgain(ended, end);
      dispatch(cartLoading(false));
      if (ended.end === 'done') {
        const { order_id, bought } = ended;
        dispatch(reportPurchase(bought, cart, { amount: totals.price, order_id }));
        dispatch(slotBooked(bought, cart.from, isOpen(['RazorPayCart'])));
      }
      if (ended.end === 'refused') {
        say(ended.message);
        if (ended.isFinal) dispatch(billAnew(booking_id, ended.message));
      }
      if (ended.end !== 'unpaid' && ended.end !== 'refunded') return {};
      const failed = { order_id: ended.order_id, isRefunded: ended.end === 'refunded' };
      if (!failed.isRefunded && !isOver()) return { popup: 'retry', failed };
      dispatch(holdRanOut(cart));
      return { popup: failed.isRefunded ? 'timeOut' : 'fullTimeout', failed };
    };

    // Whoever tries again may have run out of time since.
    if (isOver()) {
      if (await dispatch(tellIfBooked(cart))) return noPopup;
      dispatch(holdRanOut(cart));
      return { popup: 'fullTimeout' };
    }
    dispatch(cartLoading(true));
    return end(
      await payByGateway<Game>({
        request: bookingOrder(cart),
        description: 'Zendaro  Booking',
        user,
        prepare: async (order_id) => {
          dispatch(orderHandedOver(cart, order_id));
          return true;
        },
        find: () => findBookedGame(booking_id),
        claim: ({ razorpay_payment_id: payment_id, razorpay_order_id: order_id }) =>
          bookHeldSlots(bookingRequest(cart, { payment_id, order_id, amount: totals.price }), isOver()),
      }),
    );
  };

/**
 * Time has run out for held slots. They may be booked after all, by a payment or a press of "Pay" that got no answer: then
 * their game opens. True when the player hears of something else than of the time.
 */
export const tellIfBooked =
  (cart: Cart): Deferred<Promise<boolean>> =>
  async (dispatch) => {
    const [{ booking_id = '' }] = cart.rows;
    dispatch(cartLoading(true));
    const found = await findBookedGame(booking_id);
    dispatch(cartLoading(false));
    if (found.ok && found.data)
      dispatch(slotBooked(found.data, cart.from, isOpen(['Confirm', 'RazorPayCart'])));
    else if (found.ok || isRefused(found)) return false;
    else say(found.message);
    return true;
  };

const bookingOrder = (cart: Cart): RazorpayOrderRequest => {
  const { rows, user, totals, coupon_code, coupon_discount, limit, format } = cart;
  const { booking_id } = rows[0];
  return {
    amount: inPaise(totals.price),
    currency: 'INR',
    receipt: booking_id,
    notes: {
      booking_id,
      type: 'booking_a_slot',
      user_id: user._id,
      coupon_code,
      coupon_discount,
      coins: totals.coins1,
      booking_amount: totals.price,
      service_fee: totals.service_fee,
      limit,
      format,
      ...trueTimes(rows[0]),
    },
  };
};
