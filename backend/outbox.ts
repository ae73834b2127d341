import type { LiveEvents } from '@/domain/records';
import type { Call, Happening } from './endpoint';
import type { OutboxEntry, StoredGame } from './state';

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

/** What happens to a game also reaches players who have put the app away; the push opens the game. */
export const pushGame = (call: Call, userId: string, game: StoredGame, message: string) => {
  const { _id, name, channel, image } = game;
  push(call, userId, {
    title: name,
    message,
    data: {
      notif_type: 'game_chat',
      route: 'game_info',
      game: _id,
      channel,
      profile_picture: image ?? '',
    },
  });
};

export const deviceRoom = (token: string) => `device:${token}`;
