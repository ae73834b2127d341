import type { Backend } from '@backend/backend';
import { deviceRoom } from '@backend/outbox';
import type { LiveEvents } from '@/domain/records';
import type { OpenLine } from '@/server/live';

/** Brings the app what a backend in this process sends by itself. */
export const backendLine =
  (backend: Backend): OpenLine =>
  (receive) => {
    const rooms = new Set<string>();
    receive('documents', backend.copy(backend.state.documents));
    const stop = backend.listen(({ name, room, ...event }) => {
      const payload = backend.copy(event.payload);
      if (name === 'documents') receive(name, payload as LiveEvents['documents']);
      if (name === 'push' && rooms.has(room)) receive(name, payload as LiveEvents['push']);
    });
    return { register: (device) => rooms.add(deviceRoom(device)), close: stop };
  };
