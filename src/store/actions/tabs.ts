import type { PushNotification } from '@/domain/records';
import { commonConstants } from '../actionTypes';
import { batch } from '../store';

/** The tab on screen by its route's name, "" under another screen. */
export const setTabState = (payload: string) => ({ type: commonConstants.SET_TAB_STATE, payload });

/** The chat on screen, "" for none: its messages raise no banner. */
export const setCurrentChannelId = (payload: string) => ({
  type: commonConstants.SET_CURRENT_CHANNEL_ID,
  payload,
});

export const setGameNotificationStatus = (payload: boolean) => ({
  type: commonConstants.SET_GAME_NOTIFICATION_STATUS,
  payload,
});

export const setMessageNotificationStatus = (payload: boolean) => ({
  type: commonConstants.SET_MESSAGE_NOTIFICATION_STATUS,
  payload,
});

export const setAlertNotificationStatus = (payload: boolean) => ({
  type: commonConstants.SET_ALERT_NOTIFICATION_STATUS,
  payload,
});

/** Shows the banner of a push that came while the app was open. */
export const notifcationBanner = (notification: PushNotification) =>
  batch(
    { type: commonConstants.NOTIFICATION_OBJECT, payload: notification },
    { type: commonConstants.NOTIFICATION_TOGGLE, payload: true },
  );

/** Takes the banner away. */
export const foregroundNotification = () =>
  batch(
    { type: commonConstants.NOTIFICATION_TOGGLE, payload: false },
    { type: commonConstants.NOTIFICATION_OBJECT, payload: {} },
  );
