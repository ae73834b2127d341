import type { Club, ShareablePlayer } from '@/domain/records';
import { useParams } from '@/platform/navigation';
import { useShare } from './useShare';
import { InviteSearch } from './widgets/InviteSearch';

/** The search, which begins with everybody whom the player knows. */
const ShareSearch = () => {
  const { gameId } = useParams('ShareSearch');
  const { targets } = useShare(gameId);
  const isClub = (target: ShareablePlayer | Club): target is Club => 'captains' in target;
  const isPlayer = (target: ShareablePlayer | Club): target is ShareablePlayer => !isClub(target);
  const atFirst = {
    data: [...targets].sort((one, other) => (one.created_at ?? '').localeCompare(other.created_at ?? '')),
    clubs: targets.filter(isClub),
    users: targets.filter(isPlayer),
  };
  return <InviteSearch gameId={gameId} atFirst={atFirst} />;
};

export default ShareSearch;
