import { useEffect, useState } from 'react';
import { back } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, View } from '@/ui/UiKit';
import { useAlerts } from './alertInfo';
import { useAlertsInView } from './useAlertsInView';
import { FollowRequestList } from './widgets/FollowRequestList';
import { FollowRequestShimmer } from './widgets/FollowRequestShimmer';

/** Who asks to follow the player. The alerts, from which it opens, hold the requests. */
const FollowRequests = () => {
  const { page, actions } = useAlerts();
  useAlertsInView(actions.load);
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    // The screen slides in first.
    wait(300).then(() => setDrawn(true));
  }, []);

  const answer = async (playerId: string, isYes: boolean) => {
    const answer = await actions.answerRequest(playerId, isYes);
    if (answer.ok && !isYes) actions.load();
    return answer;
  };
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Follow Requests" onPress={() => back()} />
      {isDrawn ? (
        <FollowRequestList requests={page?.followRequests ?? []} onAnswer={answer} />
      ) : (
        <FollowRequestShimmer />
      )}
    </View>
  );
};

export default FollowRequests;
