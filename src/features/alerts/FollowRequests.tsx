import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, View } from '@/ui/UiKit';
import { useAlerts } from './alertInfo';
import { FollowRequestList } from './widgets/FollowRequestList';

/** Opened from the alerts, which have loaded the requests. */
const FollowRequests = () => {
  const { page, actions } = useAlerts();
  const answer = async (playerId: string, isYes: boolean) => {
    const answer = await actions.answerRequest(playerId, isYes);
    if (answer.ok && !isYes) actions.load();
    return answer;
  };
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Follow Requests" onPress={() => back()} />
      <FollowRequestList requests={page?.followRequests ?? []} onAnswer={answer} />
    </View>
  );
};

export default FollowRequests;
