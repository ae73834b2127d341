import type { Club, ShareablePlayer } from '@/domain/records';
import { NoChats } from '@/features/chat/widgets/NoChannels';
import { useParams } from '@/platform/navigation';
import { useShare } from './useShare';
import { InviteHint } from './widgets/InviteHint';
import { InviteSearch } from './widgets/InviteSearch';

/** The search, which begins with everybody whom the player knows. */
const ShareSearch = () => {
  const { gameId } = useParams('ShareSearch');
  const { targets, isLoaded, failure, load } = useShare(gameId);
  const isClub = (target: ShareablePlayer | Club): target is Club => 'captains' in target;
  const isPlayer = (target: ShareablePlayer | Club): target is ShareablePlayer => !isClub(target);
  const everybody = {
    data: [...targets].sort((one, other) => (one.created_at ?? '').localeCompare(other.created_at ?? '')),
    clubs: targets.filter(isClub),
    users: targets.filter(isPlayer),
  };
  const isThere = isLoaded || targets.length > 0;
  return (
    <InviteSearch
      gameId={gameId}
      atFirst={
        isThere ? { found: everybody, failure: '', retry: load } : { found: undefined, failure, retry: load }
      }
      emptyTabs={emptyTabs}
    />
  );
};

export default ShareSearch;

const emptyTabs = {
  data: <InviteHint title="No followers!" text="Lumoies you follow will start appearing here" />,
  clubs: <InviteHint title="No clubs to show!" text="Clubs you are a part of will show up here." />,
  users: <NoChats />,
};
