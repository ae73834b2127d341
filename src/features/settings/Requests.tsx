import { idOf } from '@/domain/games';
import { answerFollowRequest } from '@/features/alerts/actions';
import { FollowRequestList } from '@/features/alerts/widgets/FollowRequestList';
import { FollowRequestShimmer } from '@/features/alerts/widgets/FollowRequestShimmer';
import { back } from '@/platform/navigation';
import { getRequests } from '@/store/actions/people';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';

/** Who asks to follow the player, also without the alerts. Whoever was answered stays, to be followed back. */
const Requests = () => {
  const dispatch = useAppDispatch();
  const { request_users, user } = useAppSelector(({ loginReducer }) => loginReducer);
  const { failure, load } = useLoad(() => dispatch(getRequests()));

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Follow Requests" onPress={() => back()} />
      {request_users ? (
        <FollowRequestList
          requests={request_users}
          isOpen={(playerId) => Boolean(user.requests?.some((asker) => idOf(asker) === playerId))}
          onAnswer={(playerId, isYes) => dispatch(answerFollowRequest(playerId, isYes))}
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <FollowRequestShimmer />
      )}
    </View>
  );
};

export default Requests;
