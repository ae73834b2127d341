import type { IncomingChatMessage, JoinRoomPayload, OutgoingChatMessage } from '@/domain/records';
import { settings } from '@/domain/settings';
import { requestConfig } from './client';
import { fillIn } from './needs';
import { loadSocketClient } from './socketClient';

export interface RoomListener {
  /** The server has let the player in: at first, and again after each break. What was missed meanwhile is not sent. */
  joined?: () => void;
  refused?: () => void;
  /** The connection broke. It is sought again by itself. */
  lost?: () => void;
  /** Messages and notices, one's own included. */
  message?: (message: IncomingChatMessage) => void;
}

export interface Room {
  /** Goes out at once, or not at all: only an echo tells that the message has arrived. */
  send: (message: Omit<OutgoingChatMessage, 'token' | 'room'>) => void;
  close: () => void;
}

/** What carries a room: a socket, or a backend in the same process. Payloads are JSON texts. */
interface RoomLine {
  emit: (name: 'join_room' | 'send_message', text: string) => void;
  close: () => void;
}

export type OpenRoomLine = (hear: {
  connect: () => void;
  disconnect: () => void;
  join_room: () => void;
  join_error: () => void;
  send_message: (text: string) => void;
}) => RoomLine;

/** Enters the room of a chat by its channel's id, or the player's own by theirs, which hears all of their chats. */
export const joinRoom = (room: string, listener: RoomListener): Room => {
  const token = requestConfig.headers['x-access-token'];
  let isOpen = true;
  let isIn = false;
  const whileOpen =
    <Arguments extends unknown[]>(work: (...given: Arguments) => void) =>
    (...given: Arguments) => {
      if (isOpen) work(...given);
    };
  const line = openLine({
    connect: whileOpen(() =>
      line.emit('join_room', JSON.stringify({ ROOM: room, TOKEN: token } satisfies JoinRoomPayload)),
    ),
    disconnect: whileOpen(() => {
      isIn = false;
      listener.lost?.();
    }),
    join_room: whileOpen(() => {
      isIn = true;
      listener.joined?.();
    }),
    join_error: whileOpen(() => listener.refused?.()),
    send_message: whileOpen((text) => {
      const message = readMessage(text);
      if (message) listener.message?.(message);
    }),
  });
  return {
    send: ({ message, type, messageId, ...more }) => {
      if (isIn)
        line.emit(
          'send_message',
          JSON.stringify({ message, type, room, token, messageId, ...more } satisfies OutgoingChatMessage),
        );
    },
    close: () => {
      isOpen = false;
      line.close();
    },
  };
};

/** Changes to another kind of line. */
export const changeRoomLines = (other: OpenRoomLine) => {
  openLine = other;
};

const readMessage = (text: string): IncomingChatMessage | undefined => {
  try {
    return fillIn<IncomingChatMessage>(JSON.parse(text), {
      message: '',
      name: '',
      handle: '',
      profile_picture: '',
    });
  } catch (error) {
    console.error('A message could not be read', error);
  }
};

/** Passes on together what comes at once. Drawn one by one, a burst after a stalled connection is too much for React. */
const together = (pass: (text: string) => void) => {
  let waiting: string[] = [];
  const passAll = () => {
    const texts = waiting;
    waiting = [];
    for (const text of texts) pass(text);
  };
  return (text: string) => {
    if (waiting.push(text) === 1) setTimeout(passAll, 16);
  };
};

const openSocket: OpenRoomLine = (hear) => {
  let isOpen = true;
  const listeners = { ...hear, send_message: together(hear.send_message) };
  const connecting = loadSocketClient().then(({ io }) => {
    const socket = io(settings.socketOrigin, { transports: ['websocket'], forceNew: true });
    for (const [name, listener] of Object.entries(listeners)) socket.on(name, listener);
    if (!isOpen) socket.close();
    return socket;
  });
  return {
    emit: async (name, text) => {
      const socket = await connecting;
      // What the client holds back until it is connected would overtake the joining.
      if (socket.connected) socket.emit(name, text);
    },
    close: async () => {
      isOpen = false;
      (await connecting).close();
    },
  };
};

let openLine = openSocket;
