import { use } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { JuspayContext } from '@/ui/JuspayContext';
import { answerPopup } from '../answers';
import { readSession } from '../sessionState';
import { PaymentPopup } from './PaymentPopup';

/** The popups about payments, over whatever screen is open. */
const CartModalSection = () => {
  const dispatch = useAppDispatch();
  const { modal = '' } = use(JuspayContext);
  return (
    <PaymentPopup
      name={modal}
      failed={readSession().told?.failed}
      onAnswer={(action) => dispatch(answerPopup(action))}
    />
  );
};

export default CartModalSection;
