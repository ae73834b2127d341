import { answerInTime } from './answerInTime';
import type { Permission, SystemNotification } from './services';

/** On Android a page can't show any by itself, though the browser would ask for them. */
const canShow = 'Notification' in globalThis && !navigator.userAgent.includes('Android');

export const notificationPermission = async (): Promise<Permission> =>
  canShow ? permissionOf(Notification.permission) : 'denied';

export const askForNotifications = async (): Promise<Permission> =>
  canShow ? answerInTime(answer()) : 'denied';

const answer = async () => {
  // Some browsers show the question only right after a press.
  if (Notification.permission === 'default' && navigator.userActivation?.isActive === false)
    await new Promise((resolve) => addEventListener('click', resolve, { once: true, capture: true }));
  return permissionOf(await Notification.requestPermission());
};

const permissionOf = (answer: NotificationPermission): Permission =>
  answer === 'default' ? 'undetermined' : answer;

const taps = new Set<(data: Record<string, unknown>) => void>();
const shown = new Set<Notification>();

/** Shows a notification of the browser's own, for the time when the page isn't on screen. */
export const showNotification = async ({ title, body, data }: SystemNotification) => {
  if (!canShow || Notification.permission !== 'granted') return;
  const notification = new Notification(title, { body });
  shown.add(notification);
  notification.onclose = () => shown.delete(notification);
  notification.onclick = () => {
    window.focus();
    notification.close();
    for (const listener of taps) listener(data);
  };
};

/** Takes away all that the browser still shows. */
export const clearNotifications = async () => {
  for (const notification of shown) notification.close();
};

export const onNotificationTap = (listener: (data: Record<string, unknown>) => void) => {
  taps.add(listener);
  return () => {
    taps.delete(listener);
  };
};
