import { useParams } from '@/platform/navigation';
import { InviteSearch } from './widgets/InviteSearch';

const ShareSearchScreenNew = () => <InviteSearch gameId={useParams('ShareSearchScreenNew').gameId} />;

export default ShareSearchScreenNew;
