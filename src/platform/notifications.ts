import * as Notifications from 'expo-notifications';
import type { SystemNotification } from './notifications.web';

/** Shows a notification of the phone's own, for the time when the app isn't on screen. */
export const showNotification = (content: SystemNotification) =>
  Notifications.scheduleNotificationAsync({ content, trigger: null });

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
