import { readPermission } from './phoneAnswers';

export const notificationPermission = () =>
  readPermission(async () => (await import('expo-notifications')).getPermissionsAsync());

export const askForNotifications = () =>
  readPermission(async () =>
    (await import('expo-notifications')).requestPermissionsAsync({
      ios: { allowAlert: true, allowSound: true },
    }),
  );
