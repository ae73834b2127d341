import { useSyncExternalStore } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { answerPopup } from '../popupAnswers';
import { onSession, readSession } from '../sessionState';
import { PaymentPopup } from './PaymentPopup';

/** The popups about payments, over whatever screen is open. */
const CartModalSection = () => {
  const dispatch = useAppDispatch();
  const { modal, told } = useSyncExternalStore(onSession, readSession);
  return (
    <PaymentPopup name={modal} failed={told?.failed} onAnswer={(action) => dispatch(answerPopup(action))} />
  );
};

export default CartModalSection;
