import { useParams } from '@/platform/navigation';
import { orderShares } from './checkout';
import { SplitCart } from './widgets/SplitCart';

/** The cart whose payments the payment session takes over. */
const SplitupCart = () => <SplitCart gameId={useParams('SplitupCart').gameId} collect={orderShares} />;

export default SplitupCart;
