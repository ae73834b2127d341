import { useState } from 'react';
import { type CheckoutEnd, payForSlots } from '@/features/payments/bookingCheckout';
import { PaymentPopup } from '@/features/payments/widgets/PaymentPopup';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import type { Cart } from './cart';
import { refreshBookingPage } from './letGo';
import { BookingCart } from './widgets/BookingCart';

/** The cart whose payments the gateway's own checkout collects. */
const RazorPayCart = () => {
  const dispatch = useAppDispatch();
  const own = useParams('RazorPayCart');
  const [ended, setEnded] = useState<CheckoutEnd & { cart?: Cart }>({});
  const collect = async (cart: Cart) => {
    setEnded({});
    setEnded({ ...(await dispatch(payForSlots(cart))), cart });
  };
  return (
    <BookingCart {...own} collect={collect}>
      <PaymentPopup
        name={ended.popup}
        failed={ended.failed}
        onAnswer={async (action) => {
          const { again, cart } = ended;
          setEnded({});
          if (again) setEnded({ ...(await again()), cart });
          else if (action === 'retry' && cart) collect(cart);
          else if (action === 'leaveBooking') {
            dispatch(refreshBookingPage(true));
            back();
          }
        }}
      />
    </BookingCart>
  );
};

export default RazorPayCart;
