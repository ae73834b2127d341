import { AppState } from 'react-native';
import type { LiveEvents, PushNotification, PushRegistration } from '@/domain/records';
import { settings } from '@/domain/settings';
import { deviceId, platformName } from '@/platform/device';
import { onNotificationTap, showNotification } from '@/platform/notifications';
import { onLive, registerDevice } from './live';

type Push = LiveEvents['push'];

/** Under which pushes reach this device. */
export const pushRegistration = async (): Promise<PushRegistration> => ({
  token: await deviceId(),
  os: platformName(),
  sender_id: settings.pushSenderId,
});

/** Has the pushes for this device delivered; the backend has to be told the registration, too. */
export const registerForPushes = async (): Promise<PushRegistration> => {
  const registration = await pushRegistration();
  registerDevice(registration.token);
  return registration;
};

/** Hears the pushes that come while the app is open, and those that the player taps. The result ends it. */
export const onPush = (listener: (push: PushNotification) => void) => {
  const stops = [
    onLive('push', (push) => {
      if (AppState.currentState === 'active') listener({ ...push, foreground: true, userInteraction: false });
      else show(push);
    }),
    onNotificationTap((push) =>
      listener({ ...(push as unknown as Push), foreground: false, userInteraction: true }),
    ),
  ];
  return () => {
    for (const stop of stops) stop();
  };
};

const show = (push: Push) =>
  showNotification({ title: push.title ?? 'Zendaro', body: push.message ?? '', data: { ...push } });
