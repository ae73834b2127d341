import { askForNotifications } from '@/platform/notifications';
import { modifyUser } from '@/store/actions/account';
import { NotifcationDenied } from '@/store/actions/installation';
import { type Access, notificationsAnswered } from './events';
import { sharesNotifications } from './rules';
import { useStep } from './useStep';
import { PermissionFrame } from './widgets/PermissionFrame';

const NotificationPermission = () => {
  const { dispatch, user, failure, run, goOnWith } = useStep();

  const finish = (access: Access) => {
    // Otherwise Home asks once more.
    if (access !== 'Shared') dispatch(NotifcationDenied(true));
    dispatch(notificationsAnswered(user.phone, access));
    return dispatch(modifyUser(user._id, { notif: access !== 'Skip' }, 'Home'));
  };

  return (
    <PermissionFrame
      icon="notifications"
      title="Never miss a game!"
      text="Get notified when friends send you game invites and stay in the loop."
      error={failure}
      allow={{
        text: 'Allow notifications',
        testID: 'AllowNotificationButton',
        onPress: () =>
          goOnWith(askForNotifications, (answer) =>
            finish(sharesNotifications(answer) ? 'Shared' : 'Denied'),
          ),
      }}
      later={{ text: 'Not now', testID: 'nmag_notNowButton', onPress: () => run(() => finish('Skip')) }}
    />
  );
};

export default NotificationPermission;
