import type { DotNotificationData } from '@/domain/records';
import type { Call, Endpoints } from './endpoint';
import { newId } from './ids';
import { push } from './outbox';
import type { State, StoredAlert } from './state';

const kept = 200;

export const alerts: Endpoints = {
  'POST v3/notifications/dot_notification_data': ({ state, me }): DotNotificationData => {
    const invite = Object.values(state.invites)
      .filter(({ receiver, invitee_status }) => receiver === me._id && invitee_status === 'invited')
      .sort((one, other) => other.created_at.localeCompare(one.created_at))[0];
    const [alert] = state.alerts[me._id] ?? [];
    return {
      invite: invite && { _id: invite._id, read: invite.read ? [me._id] : [] },
      alert: alert && { _id: alert._id, readStatus: alert.readStatus },
    };
  },
};

/** Tells a player what the signed-in one did: on the list of alerts, and by a push with these words. */
export const addAlert = (
  call: Call,
  userId: string,
  alert: Omit<StoredAlert, '_id' | 'users' | 'modified_at' | 'readStatus'>,
  words: string,
) => {
  const { state, me, now } = call;
  const added = {
    _id: newId('alert'),
    users: [me._id],
    ...alert,
    modified_at: now.toISOString(),
    readStatus: false,
  };
  state.alerts[userId] = [added, ...(state.alerts[userId] ?? [])].slice(0, kept);
  push(call, userId, { message: `${me.handle}: ${words}`, data: { notif_type: 'alert' } });
};

/** Ends the alerts that waited for an answer: they tell it, or go when there is none. */
export const closeAlert = (
  state: State,
  userId: string,
  isMeant: (alert: StoredAlert) => boolean,
  answer?: StoredAlert['action'],
) => {
  state.alerts[userId] = (state.alerts[userId] ?? []).flatMap((alert) => {
    if (alert.action !== 'pending' || !isMeant(alert)) return [alert];
    return answer ? [{ ...alert, action: answer }] : [];
  });
};
