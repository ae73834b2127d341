import type { ClubRequest } from '@/domain/records';
import { JoinRequestShimmer } from '@/features/joining/widgets/JoinRequestShimmer';
import { type RequestEntry, RequestList } from '@/features/joining/widgets/RequestList';
import { back, useParams } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useClubInfo } from './clubInfo';

/** Who wants into a club, for its captains to decide on. Opened from an alert, it loads them itself. */
const ClubJoinRequest = () => {
  const { club, requests, actions } = useClubInfo();
  const clubId = useParams('ClubJoinRequest')?.clubId ?? club?._id ?? '';
  const { failure, load } = useLoad(async () => {
    const opened = club ? undefined : await actions.getClubDetails(clubId);
    if (opened?.ok === false) return opened;
    return requests ? undefined : actions.getClubRequests(clubId);
  });

  const entries = (type: ClubRequest['type']) =>
    (requests ?? []).filter((request) => request.type === type).map(entryOf);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Join Requests" onPress={() => back()} />
      {requests ? (
        <RequestList
          to="club"
          requests={entries('club_request')}
          nominations={entries('nomination')}
          onDecide={({ _id }, decision) => {
            const answer = decision === 'accept' || decision === 'invite' ? 'accept' : 'decline';
            return actions.answerRequest(requests.find((request) => request._id === _id)!, answer);
          }}
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <JoinRequestShimmer />
      )}
    </View>
  );
};

const entryOf = ({ _id, type, sender, receiver }: ClubRequest): RequestEntry =>
  type === 'nomination' && receiver
    ? { _id, player: receiver, nominatedBy: sender }
    : { _id, player: sender };

export default ClubJoinRequest;
