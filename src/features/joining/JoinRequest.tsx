/*
 * Lists who asks to join a game and who was nominated by others, and sends the host's decision on
 * each. The list isn't kept here: loading puts it into the store, useOwnGame reads it from there,
 * and decideRequest replaces it with what the server says is left. An answered entry therefore
 * vanishes without this page removing it.
 */
import type { GameInvite } from '@/domain/records';
import { back, useParams } from '@/platform/navigation';
import { gameRequests } from '@/store/actions/games';
import { useAppDispatch } from '@/store/hooks';
import { useGameNews } from '@/store/useGameNews';
import { useOwnGame } from '@/store/useOwnGame';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { decideRequest } from './actions';
import type { GameRequestAnswer } from './requests';
import { JoinRequestShimmer } from './widgets/JoinRequestShimmer';
import { type RequestDecision, type RequestEntry, RequestList } from './widgets/RequestList';

/** Who wants into a game, for its hosts to decide on. */
const JoinRequest = () => {
  const { gameId } = useParams('JoinRequest');
  const dispatch = useAppDispatch();
  const { requests } = useOwnGame(gameId);
  const news = useGameNews(gameId);
  // Only the failure and the retry are taken from the load; the requests themselves arrive through
  // the store.
  const { failure, load } = useLoad(() => dispatch(gameRequests(gameId)), [gameId], [news]);

  const entries = (status: GameInvite['invitee_status']) =>
    (requests ?? []).filter(({ invitee_status }) => invitee_status === status);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Join Requests" onPress={() => back()} />
      {requests && (
        <RequestList
          to="game"
          requests={entries('requested').map(({ _id, sender }) => ({ _id, player: sender }))}
          nominations={entries('nominated').flatMap(nomination)}
          onDecide={({ _id }, decision) => dispatch(decideRequest(gameId, _id, answers[decision]))}
        />
      )}
      {!requests && !failure && <JoinRequestShimmer />}
      {!requests && failure !== '' && <LoadFailed message={failure} onRetry={load} />}
    </View>
  );
};

export default JoinRequest;

/**
 * In a request the sender wants in, but in a nomination it is the receiver, and the sender put
 * them forward. One without a receiver has nobody to show, so the empty array lets flatMap drop
 * it.
 */
const nomination = ({ _id, sender, receiver }: GameInvite): RequestEntry[] =>
  receiver ? [{ _id, player: receiver, nominatedBy: sender }] : [];

/**
 * Each answer becomes part of the request's path: "decline" turns into reject/request, followed by
 * the invite's id.
 */
const answers: Record<RequestDecision, GameRequestAnswer> = {
  accept: 'accept/request',
  decline: 'reject/request',
  invite: 'accept/nomination',
  reject: 'reject/nomination',
};
