import type { Permission } from './phoneAnswers';

export const notificationPermission = async (): Promise<Permission> =>
  'Notification' in globalThis ? permissionOf(Notification.permission) : 'denied';

export const askForNotifications = async (): Promise<Permission> =>
  'Notification' in globalThis ? permissionOf(await Notification.requestPermission()) : 'denied';

const permissionOf = (answer: NotificationPermission): Permission =>
  answer === 'default' ? 'undetermined' : answer;
