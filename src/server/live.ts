import type { DeviceEvents, LiveEvents } from '@/domain/records';
import { settings } from '@/domain/settings';
import { wait } from '@/platform/wait';
import { loadSocketClient } from './socketClient';

type EventName = keyof LiveEvents;
type Listener<Name extends EventName> = (payload: LiveEvents[Name]) => void;
type Receive = <Name extends EventName>(name: Name, payload: LiveEvents[Name]) => void;

/** What carries the events: a socket, or a backend in the same process. */
export interface Line {
  /** Asks for a device's pushes, and asks again whenever the line had broken. */
  register: (device: DeviceEvents['register_device']) => void;
  close: () => void;
}

export type OpenLine = (receive: Receive) => Line;

/**
 * Stands in for the cloud's pushes, and for its documents that steer the app, until their SDKs are built in: both come
 * over a socket of the backend. The first listener opens it, and a later one first hears of the documents as they are.
 * The result ends the listening.
 */
export const onLive = <Name extends EventName>(name: Name, listener: Listener<Name>): (() => void) => {
  const ears: Set<Listener<Name>> = listeners[name];
  if (name === 'documents' && documents) (listener as Listener<'documents'>)(documents);
  ears.add(listener);
  line ??= openLine(receive);
  return () => {
    ears.delete(listener);
  };
};

/** From now on the pushes for this device arrive. */
export const registerDevice = (token: string) => {
  line ??= openLine(receive);
  line.register(token);
};

/** Changes to another kind of line. */
export const changeLine = (other: OpenLine) => {
  line?.close();
  line = undefined;
  documents = undefined;
  openLine = other;
};

const listeners: { [Name in EventName]: Set<Listener<Name>> } = { documents: new Set(), push: new Set() };

const receive: Receive = (name, payload) => {
  if (name === 'documents') documents = payload as LiveEvents['documents'];
  for (const listener of [...listeners[name]]) listener(payload);
};

const openSocket: OpenLine = (receive) => {
  let device = '';
  const connecting = loadClient().then(({ io }) => {
    const socket = io(settings.socketOrigin, { transports: ['websocket'] });
    socket.on('connect', () => device && socket.emit('register_device', device));
    socket.on('documents', (documents) => receive('documents', documents));
    socket.on('push', (push) => receive('push', push));
    return socket;
  });
  return {
    register: async (token) => {
      device = token;
      const socket = await connecting;
      if (socket.connected) socket.emit('register_device', token);
    },
    close: async () => (await connecting).close(),
  };
};

/** The first screen goes first. */
const loadClient = async () => {
  await wait(1_000);
  return loadSocketClient();
};

let openLine = openSocket;
let line: Line | undefined;
let documents: LiveEvents['documents'] | undefined;
