import { useParams } from '@/platform/navigation';
import { payForSpot } from './joinCheckout';
import { PayToJoinCart } from './widgets/PayToJoinCart';

/** The cart whose payments the gateway's own checkout collects. */
const RazorPayJoinGame = () => (
  <PayToJoinCart game={useParams('RazorPayJoinGame').game} collect={payForSpot} />
);

export default RazorPayJoinGame;
