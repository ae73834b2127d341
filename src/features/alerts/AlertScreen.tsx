import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { setAlertNotificationStatus } from '@/store/actions/tabs';
import { useAppDispatch } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { MovingRow } from '@/ui/MovingRow';
import { TabHeader } from '@/ui/TabHeader';
import { Colors, List, Loader, View } from '@/ui/UiKit';
import { useMovingRows } from '@/ui/useMovingRows';
import { useTask } from '@/ui/useTask';
import { useAlerts } from './alertInfo';
import { useAlertsInView } from './useAlertsInView';
import { AlertItem } from './widgets/AlertItem';
import { AlertsLoading } from './widgets/AlertsLoading';
import { FollowRequestsCard } from './widgets/FollowRequestsCard';
import { NoAlerts } from './widgets/NoAlerts';

/** The Alerts tab: what others did that concerns the player. */
const AlertScreen = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const barHeight = useBottomTabBarHeight();
  const { page, hasMore, actions } = useAlerts();
  const more = useTask();
  const rows = useMovingRows(page?.alerts ?? []);

  const { failure, load } = useAlertsInView(() => {
    more.forgetFailure();
    return actions.load();
  });
  const loadMore = () => more.run(actions.loadMore);

  useEffect(() => {
    if (isFocused) return;
    actions.markRead();
    dispatch(setAlertNotificationStatus(false));
  }, [isFocused]);

  const openProfile = () => {
    push('ProfilePage');
    dispatch(storeMixPanelEvent('My Vesk ID', { From: 'Alerts Tab' }));
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <TabHeader header="Alerts" onPress={openProfile} />
      {page ? (
        <List
          testID="alerts"
          keepsPlace
          data={rows}
          keyExtractor={({ row }) => row._id}
          renderItem={({ item: { row, motion } }) => (
            <MovingRow motion={motion}>
              <AlertItem alert={row} />
            </MovingRow>
          )}
          headerComponent={<FollowRequestsCard />}
          emptyComponent={<NoAlerts />}
          footerComponent={
            <View center minh={60}>
              {more.isBusy && <Loader />}
              {more.failure ? <LoadFailed message={more.failure} onRetry={loadMore} /> : null}
            </View>
          }
          onEndReached={() => hasMore && !more.failure && loadMore()}
          ccStyle={{ paddingTop: 40, paddingBottom: barHeight + 20 }}
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <AlertsLoading />
      )}
    </View>
  );
};

export default AlertScreen;
