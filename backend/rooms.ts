import type { JoinRoomPayload, OutgoingChatMessage } from '@/domain/records';
import type { Backend } from './backend';
import { isRecord, text } from './checks';
import { membersOf } from './members';
import { playerOf } from './players';

type SendText = (name: 'join_room' | 'join_error' | 'send_message', text: string) => void;

interface ConnectionOptions {
  origin?: string;
  /** Called when the session with which the player came in has ended. */
  hangUp?: () => void;
}

/**
 * One connection to a chat's room, or to a player's own, which hears all of their chats. Only members get in; whoever
 * is no member any more hears nothing after the notice that told of it.
 */
export const openRoomConnection = (
  backend: Backend,
  send: SendText,
  { origin, hangUp }: ConnectionOptions = {},
) => {
  const { state } = backend;
  let joined = '';
  let userId = '';
  let session = '';

  const stop = backend.listen(({ name, room, to, payload }) => {
    if (joined && playerOf(state, session)?._id !== userId) {
      joined = '';
      return hangUp?.();
    }
    if (name !== 'send_message' || !joined || room !== joined || !to?.includes(userId)) return;
    send('send_message', JSON.stringify(backend.copy(payload, origin)));
  });

  return {
    joinRoom: (payload: unknown) => {
      const { ROOM: room, TOKEN: token } = readJson<JoinRoomPayload>(payload);
      const player = playerOf(state, text(token));
      const channel = state.channels[text(room)];
      const mayEnter =
        player && (room === player._id || (channel && membersOf(state, channel).includes(player._id)));
      if (!mayEnter) return send('join_error', 'This chat is not open to you.');
      joined = text(room);
      userId = player._id;
      session = text(token);
      send('join_room', joined);
    },
    /** Only the echo in the room tells that it was taken. */
    sendMessage: async (payload: unknown) => {
      const { room, token, ...message } = readJson<OutgoingChatMessage>(payload);
      const request = {
        method: 'POST',
        path: 'v3/dm/failed',
        headers: { 'x-access-token': text(token) },
        body: { messages: [{ ...message, channel: room }] },
      };
      // Nobody waits for it: what failed here would end the whole backend.
      await backend.handle(request).catch(console.error);
    },
    close: stop,
  };
};

/** The fields of a payload that travels as JSON text; none when it is anything else. */
const readJson = <T>(payload: unknown): Partial<Record<keyof T, unknown>> => {
  try {
    const value: unknown = JSON.parse(text(payload));
    return isRecord(value) ? (value as Partial<Record<keyof T, unknown>>) : {};
  } catch {
    return {};
  }
};
