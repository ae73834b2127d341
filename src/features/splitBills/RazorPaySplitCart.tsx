import { useParams } from '@/platform/navigation';
import { payForShares } from './checkout';
import { SplitCart } from './widgets/SplitCart';

/** The cart whose payments the gateway's own checkout collects. */
const RazorPaySplitCart = () => (
  <SplitCart gameId={useParams('RazorPaySplitCart').gameId} collect={payForShares} />
);

export default RazorPaySplitCart;
