import { useParams } from '@/platform/navigation';
import { byPaymentSession } from './joinCheckout';
import { PayToJoinCart } from './widgets/PayToJoinCart';

/** The cart whose payments the payment session takes over. */
const GamePayJoinCart = () => (
  <PayToJoinCart game={useParams('GamePayJoinCart').game} way={byPaymentSession} />
);

export default GamePayJoinCart;
