import { useParams } from '@/platform/navigation';
import { byGateway } from './joinCheckout';
import { PayToJoinCart } from './widgets/PayToJoinCart';

/** The cart whose payments the gateway's own checkout collects. */
const RazorPayJoinGame = () => <PayToJoinCart game={useParams('RazorPayJoinGame').game} way={byGateway} />;

export default RazorPayJoinGame;
