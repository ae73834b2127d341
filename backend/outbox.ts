import type { LiveEvents } from '@/domain/records';
import type { Call, Happening } from './endpoint';
import type { OutboxEntry } from './state';

const kept = 500;

/** "Sends" a text message, an e-mail or a push: it stands in the outbox for whoever tries the app. */
export const send = ({ state, now, emit }: Happening, entry: Omit<OutboxEntry, 'at'>) => {
  const sent = { at: now.toISOString(), ...entry };
  state.outbox = [...state.outbox, sent].slice(-kept);
  emit({ name: 'outbox', room: '', payload: sent });
};

/** Reaches every device on which the player is signed in. */
export const push = (call: Call, userId: string, notification: LiveEvents['push']) => {
  const user = call.state.users[userId];
  if (!user) return;
  const { title, message = '' } = notification;
  send(call, { to: user.handle, kind: 'push', text: title ? `${title}: ${message}` : message });
  for (const { token } of user.device_tokens ?? [])
    call.emit({ name: 'push', room: deviceRoom(token), payload: notification });
};

export const deviceRoom = (token: string) => `device:${token}`;
