import { payForShares } from '@/features/payments/shareCheckout';
import { useParams } from '@/platform/navigation';
import { SplitCart } from './widgets/SplitCart';

/** The cart whose payments the gateway's own checkout collects. */
const RazorPaySplitCart = () => (
  <SplitCart gameId={useParams('RazorPaySplitCart').gameId} collect={payForShares} />
);

export default RazorPaySplitCart;
