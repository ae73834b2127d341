import * as Notifications from 'expo-notifications';
import { readPermission, type SystemNotification } from './services';

export const notificationPermission = () => readPermission(Notifications.getPermissionsAsync);

export const askForNotifications = () =>
  readPermission(async () => {
    // Android asks nobody before there is something to switch on.
    await createChannel();
    return Notifications.requestPermissionsAsync({
      ios: { allowAlert: true, allowBadge: true, allowSound: true },
    });
  });

/** Shows a notification of the phone's own, for the time when the app isn't on screen. */
export const showNotification = async (content: SystemNotification) => {
  await createChannel();
  await Notifications.scheduleNotificationAsync({ content, trigger: { channelId } });
};

/** Takes away all that the phone still shows. */
export const clearNotifications = () => Notifications.dismissAllNotificationsAsync();

/** Hears which notification was tapped, the one that started the app included. The result ends it. */
export const onNotificationTap = (listener: (data: Record<string, unknown>) => void) => {
  const report = (response: Notifications.NotificationResponse | null) => {
    if (!response) return;
    Notifications.clearLastNotificationResponse();
    listener(response.notification.request.content.data ?? {});
  };
  report(Notifications.getLastNotificationResponse());
  const subscription = Notifications.addNotificationResponseReceivedListener(report);
  return () => subscription.remove();
};

const channelId = 'default';

/** What Android's settings list under the app. Creating it again changes nothing. */
const createChannel = () =>
  Notifications.setNotificationChannelAsync(channelId, {
    name: 'Games and messages',
    importance: Notifications.AndroidImportance.HIGH,
  });

// An iPhone still counts the app as open behind its control centre, and would show nothing there.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});
