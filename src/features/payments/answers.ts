/*
 * Turns the player's answer to a popup into the next step: ask the backend again, retry, join the
 * waitlist, or leave and give the spot back.
 */
import type { PaymentOrderDetails } from '@/domain/records';
import { cartLoading } from '@/features/booking/actions';
import { requestToJoinWaitlist } from '@/features/joining/requests';
import { push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import type { Deferred } from '@/store/store';
import { isHoldExpired } from './order';
import { leaveBooking, returnToCart } from './outcome';
import type { PopupAction } from './popups';
import { clearUp, unBlock } from './session';
import { changeSession, readSession, setModalStatus } from './sessionState';

/** What the player answers to a popup of the payment session. */
export const answerPopup =
  (action: PopupAction): Deferred<Promise<void>> =>
  async (dispatch) => {
    // Read before the session changes below, which may drop the order.
    const { order, startTime, failed } = readSession();
    if (action === 'check' && order) return dispatch(checkAgain(order));
    // A retry after the hold has run out isn't one: it falls through to the last branches and
    // leaves like a refusal.
    const goesOn = action === 'retry' && !isHoldExpired(order, startTime, Date.now());
    // With its popup a failed payment leaves the session, unless it is tried once more.
    changeSession({ modal: '', failed: undefined, ...(failed && !goesOn && { order: undefined }) });
    if (action === 'close' || !order) return;
    if (goesOn) {
      dispatch(cartLoading(false));
      push('Payment');
    } else if (action === 'joinWaitlist') {
      // A slot booking has no game whose waitlist could be joined.
      if (order.transactionType === 'booking_a_slot') return;
      const game = order.transactionType === 'pay_and_join_game' ? order.game : order.gameData;
      const answer = await requestToJoinWaitlist(game._id);
      say(answer.ok ? "We'll notify you if a spot opens up." : answer.message);
    } else if (order.transactionType === 'booking_a_slot') leaveBooking();
    else {
      returnToCart();
      await dispatch(unBlock(order));
    }
  };

/** Until the backend tells, nothing else is offered. */
const checkAgain =
  (order: PaymentOrderDetails): Deferred<Promise<void>> =>
  async (dispatch) => {
    // The popup makes way for the loading cart, and comes back if the end is still unknown.
    setModalStatus('');
    dispatch(cartLoading(true));
    const end = await dispatch(clearUp(order));
    dispatch(cartLoading(false));
    if (end === 'unknown') setModalStatus('unclear');
    if (end !== 'free') return;
    // Only a freed order gets here. The popup is up before unBlock is waited for, so the player
    // isn't kept waiting by it.
    setModalStatus(order.transactionType === 'booking_a_slot' ? 'retry' : 'transactionFailed');
    await dispatch(unBlock(order));
  };
