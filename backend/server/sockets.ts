import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';
import type { Backend } from '../backend';
import { deviceRoom } from '../outbox';
import { openRoomConnection } from '../rooms';
import { originOf } from './requests';

/** Carries pushes, live documents and whatever else happens in a room to the connected devices. */
export const openSockets = (server: HttpServer, backend: Backend) => {
  const io = new Server(server, { cors: { origin: '*' } });

  io.on('connection', (socket) => {
    const send = (name: string, payload: unknown) =>
      socket.emit(name, backend.copy(payload, originOf(socket.request)));
    socket.data.send = send;
    send('documents', backend.state.documents);

    socket.on('register_device', (token: unknown, done?: unknown) => {
      if (typeof token === 'string' && token) socket.join(deviceRoom(token));
      if (typeof done === 'function') done();
    });

    const room = openRoomConnection(backend, (name, text) => socket.emit(name, text), {
      origin: originOf(socket.request),
      hangUp: () => socket.disconnect(),
    });
    socket.on('join_room', room.joinRoom);
    socket.on('send_message', room.sendMessage);
    socket.on('disconnect', room.close);
  });

  backend.listen(({ name, room, payload }) => {
    // One-time codes stay on this machine, and messages travel by the rooms' own connections.
    if (name === 'outbox' || name === 'send_message') return;
    const ids = room ? io.of('/').adapter.rooms.get(room) : io.of('/').sockets.keys();
    for (const id of ids ?? []) io.of('/').sockets.get(id)?.data.send(name, payload);
  });
};
