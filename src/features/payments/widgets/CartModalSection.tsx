import { useEffect, useSyncExternalStore } from 'react';
import { onSession, readSession } from '@/features/checkout/sessionState';
import { wait } from '@/platform/wait';
import { useAppDispatch } from '@/store/hooks';
import { answerPopup } from '../popupAnswers';
import { PaymentPopup } from './PaymentPopup';

/** Milliseconds. */
const askedEvery = 5000;

/**
 * The popups about payments, over whatever screen is open. One that waits to hear how a payment has ended goes on by itself
 * once the backend can tell.
 */
const CartModalSection = () => {
  const dispatch = useAppDispatch();
  const { modal, told } = useSyncExternalStore(onSession, readSession);
  useEffect(() => {
    const { isKnown } = told ?? {};
    if (!isKnown) return;
    let isShown = true;
    const ask = async () => {
      await wait(askedEvery);
      const isTold = isShown && (await isKnown());
      if (isShown) isTold ? dispatch(answerPopup('check')) : ask();
    };
    ask();
    return () => {
      isShown = false;
    };
  }, [told]);
  return (
    <PaymentPopup name={modal} failed={told?.failed} onAnswer={(action) => dispatch(answerPopup(action))} />
  );
};

export default CartModalSection;
