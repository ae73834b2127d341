import { use } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { JuspayContext } from '@/ui/JuspayContext';
import { answerPopup } from '../answers';
import { popups } from '../popups';
import { readSession } from '../sessionState';
import { PaymentPopup } from './PaymentPopup';

/** The popups of the payment session, over whatever screen is open. Some belong to a cart, which draws them itself. */
const CartModalSection = () => {
  const dispatch = useAppDispatch();
  const { modal = '' } = use(JuspayContext);
  return (
    <PaymentPopup
      name={popups[modal]?.isCarts ? '' : modal}
      failed={readSession().failed}
      onAnswer={(action) => dispatch(answerPopup(action))}
    />
  );
};

export default CartModalSection;
