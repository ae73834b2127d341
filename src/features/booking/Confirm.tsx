import { use } from 'react';
import { setOrderDetails } from '@/features/checkout/sessionState';
import { push, useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { JuspayContext } from '@/ui/JuspayContext';
import { orderOf } from './cart';
import { orderHandedOver } from './events';
import { BookingCart } from './widgets/BookingCart';

/** The cart whose payments the payment session takes over. */
const Confirm = () => {
  const dispatch = useAppDispatch();
  const { actions } = use(JuspayContext);
  const own = useParams('Confirm');
  const block_time = useAppSelector(({ bookingReducer }) => bookingReducer.block_time);
  return (
    <BookingCart
      {...own}
      countdown
      tellOtherEnd={(isOver) => actions.tellOtherEnd(own.booking_id, isOver)}
      collect={(cart) => {
        setOrderDetails(orderOf(cart, block_time));
        dispatch(orderHandedOver(cart));
        push('Payment');
      }}
    />
  );
};

export default Confirm;
