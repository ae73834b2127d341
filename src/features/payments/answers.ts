import { cartLoading } from '@/features/booking/actions';
import { requestToJoinWaitlist } from '@/features/joining/requests';
import { go } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import type { Deferred } from '@/store/store';
import { isHoldExpired } from './order';
import { leaveBooking, returnToCart } from './outcome';
import type { PopupAction } from './popups';
import { unBlock } from './session';
import { changeSession, readSession } from './sessionState';

/** What the player answers to a popup of the payment session. */
export const answerPopup =
  (action: PopupAction): Deferred<Promise<void>> =>
  async (dispatch) => {
    const { order, startTime, failed } = readSession();
    const goesOn = action === 'retry' && !isHoldExpired(order, startTime, Date.now());
    // With its popup a failed payment leaves the session, unless it is tried once more.
    changeSession({ modal: '', failed: undefined, ...(failed && !goesOn && { order: undefined }) });
    if (action === 'close' || !order) return;
    if (goesOn) {
      dispatch(cartLoading(false));
      go('Payment');
    } else if (action === 'joinWaitlist') {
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
