import type { Backend } from '@backend/backend';
import { openRoomConnection } from '@backend/rooms';
import type { OpenRoomLine } from '@/server/rooms';

/** Lets the app into the chats of a backend in this process. */
export const backendRooms =
  (backend: Backend): OpenRoomLine =>
  (hear) => {
    const connection = openRoomConnection(backend, (name, text) => hear[name](text));
    // A socket connects later, too.
    queueMicrotask(hear.connect);
    return {
      emit: (name, text) => {
        if (name === 'join_room') connection.joinRoom(text);
        else connection.sendMessage(text);
      },
      close: connection.close,
    };
  };
