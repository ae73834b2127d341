import { useRef } from 'react';
import { leaveCheckout } from '@/features/checkout/checkoutScreens';
import { useCheckout } from '@/features/checkout/useCheckout';
import { useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import type { Cart } from './cart';
import { payForSlots } from './checkout';
import { refreshBookingPage } from './releaseHold';
import { BookingCart } from './widgets/BookingCart';

/** The cart whose payments the gateway's own checkout collects. */
const RazorPayCart = () => {
  const dispatch = useAppDispatch();
  const own = useParams('RazorPayCart');
  const paid = useRef<Cart>(undefined);
  const leave = () => {
    dispatch(refreshBookingPage(true));
    leaveCheckout(own.booking_id);
  };
  const begin = async () => (paid.current ? dispatch(payForSlots(paid.current)) : {});
  const { pay } = useCheckout(own.booking_id, begin, undefined, leave);
  const collect = (cart: Cart) => {
    paid.current = cart;
    return pay();
  };
  return <BookingCart {...own} collect={collect} />;
};

export default RazorPayCart;
