import { useParams } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { BookingCart } from './widgets/BookingCart';

/** The cart whose payments the gateway's own checkout collects. */
const RazorPayCart = () => (
  <BookingCart
    from={useParams('RazorPayCart')?.from}
    collect={() => say('Payments are not ready yet. Pay with your coins.')}
  />
);

export default RazorPayCart;
