import { cartLoading } from '@/features/checkout/actions';
import { returnToCart } from '@/features/checkout/checkoutScreens';
import { gameOf, isHoldExpired } from '@/features/checkout/order';
import type { PopupAction } from '@/features/checkout/popups';
import { changeSession, type Purchase, readSession, setModalStatus } from '@/features/checkout/sessionState';
import { requestToJoinWaitlist } from '@/features/joining/requests';
import { push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import type { Deferred } from '@/store/store';
import { paymentFailed } from './outcome';
import { clearUp, showConfirming, unBlock } from './session';
import { wareOf } from './wares';

/** What the player answers to a popup, whichever payment it tells of. */
export const answerPopup =
  (action: PopupAction): Deferred =>
  (dispatch) => {
    const { told, purchase } = readSession();
    const about = told?.purchase ?? purchase;
    setModalStatus('');
    if (told?.answer) told.answer(action);
    else if (about) dispatch(answers[action](about, told?.failed?.order_id));
  };

const answers: Record<PopupAction, (purchase: Purchase, order_id?: string) => Deferred<unknown>> = {
  close: () => () => {},
  retry: (purchase) => (dispatch) => {
    if (isHoldExpired(purchase, Date.now())) {
      say('Sorry, you ran out of time!');
      return dispatch(giveUp(purchase));
    }
    changeSession({ purchase });
    push('Payment');
  },
  check: (purchase, order_id = '') => checkAgain(purchase, order_id),
  leaveBooking: (purchase) => giveUp(purchase),
  // What was kept is let go with the payment options.
  toCart:
    ({ order }) =>
    () =>
      returnToCart(order),
  payAgain:
    ({ payAgain }) =>
    () =>
      payAgain?.(),
  joinWaitlist:
    ({ order }) =>
    async () => {
      const game = gameOf(order);
      if (!game) return;
      const answer = await requestToJoinWaitlist(game._id);
      say(answer.ok ? "We'll notify you if a spot opens up." : answer.message);
    },
  reloadShares:
    ({ order }) =>
    (dispatch) => {
      const refresh = wareOf(order).refresh?.(order);
      if (refresh) dispatch(refresh);
    },
  giveUpShares: (purchase) => giveUp(purchase),
};

const giveUp =
  ({ order }: Purchase): Deferred =>
  (dispatch) => {
    const leave = wareOf(order).giveUp?.(order);
    if (leave) dispatch(leave);
  };

const checkAgain =
  (purchase: Purchase, order_id: string): Deferred<Promise<void>> =>
  async (dispatch) => {
    dispatch(cartLoading(true));
    const end = await dispatch(clearUp(purchase));
    dispatch(cartLoading(false));
    if (end === 'done') return;
    if (end === 'unknown') return showConfirming(purchase, order_id);
    dispatch(paymentFailed(purchase, order_id, end === 'free' ? 'failed' : end, true));
    await dispatch(unBlock(purchase));
  };
