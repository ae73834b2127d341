import { useState } from 'react';
import { memberCount } from '@/domain/clubs';
import { isAmong } from '@/domain/games';
import { GroupChat } from '@/features/chat/widgets/GroupChat';
import { GameInfoHeader } from '@/features/games/widgets/GameInfoHeader';
import { back, useParams } from '@/platform/navigation';
import { useUserId } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { ToastBanner } from '@/ui/ToastBanner';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useTask } from '@/ui/useTask';
import { useClubInfo } from './clubInfo';
import { ClubInfo } from './widgets/ClubInfo';
import { ClubShimmer } from './widgets/ClubShimmer';

/** A club: what it is, and for its members their chat. */
const ClubTab = () => {
  const { club: known, clubId = known?._id ?? '', channelId, from, tab = 1 } = useParams('ClubTab');
  const myId = useUserId();
  const { club: loaded, toast, actions } = useClubInfo();
  // Opened for another club, the page starts anew.
  const club = loaded?._id === clubId ? loaded : undefined;
  const { failure, load } = useLoad(() => actions.getClubDetails(clubId), [clubId]);
  const [shown, setShown] = useState<number>(tab);
  const { isBusy, failure: refusal, run } = useTask();

  // Whoever opens a club may hold its record already.
  const isMember = isAmong((club ?? known)?.members, myId);
  const channel = channelId ?? (club ?? known)?.channel ?? '';

  const info = club ? (
    <ClubInfo club={club} run={run} />
  ) : failure ? (
    <LoadFailed message={failure} onRetry={load} />
  ) : (
    <ClubShimmer />
  );
  const hasName = isMember || from === 'users';
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <GameInfoHeader
        header={hasName ? ((club ?? known)?.name ?? '') : 'Club info'}
        subHeader={hasName && club ? memberCount(club) : ''}
        image={(club ?? known)?.display_picture}
        isMember={hasName}
        loading={!club && !known && !failure}
        bg={isBusy}
        handleBackAction={() => back()}
      />
      {isMember ? (
        <SwipeTabs
          wide
          animated
          page={tab}
          onChange={setShown}
          tabs={[
            { title: 'Club info', content: info },
            {
              title: 'Messages',
              content: (
                <GroupChat
                  channelId={channel}
                  isShown={shown === 1}
                  isClosed={(club ?? known)?.is_deleted}
                  // Until the club has loaded, the record may be older than the player's leaving.
                  onRemoved={() => club && actions.closeClub()}
                />
              ),
            },
          ]}
        />
      ) : (
        info
      )}
      {toast && <ToastBanner key={toast.subtext} {...toast} />}
      {refusal ? <ErrorBanner key={refusal} text={refusal} /> : null}
      {isBusy && <LoadingCover />}
    </View>
  );
};

export default ClubTab;
