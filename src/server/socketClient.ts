import { wait } from '@/platform/wait';

const pause = 1_000;

/** The sockets' code, which no first screen waits for. Without a network it is asked for again. */
export const loadSocketClient = (): Promise<typeof import('socket.io-client')> =>
  import('socket.io-client').catch(async () => {
    await wait(pause);
    return loadSocketClient();
  });
