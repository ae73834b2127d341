import { createHash } from 'node:crypto';
import { rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

/**
 * Makes a state file this backend's own: two would overwrite each other's changes. The claim ends with the process,
 * however that ends. The result gives it up before.
 */
export const claimFile = async (path: string): Promise<() => void> => {
  const address = addressFor(path);
  const claim = (await listenAt(address)) ?? ((await isAlive(address)) ? undefined : await takeOver(address));
  if (claim) return claim;
  throw new Error(`Zendaro runs already with ${path}. End it, or set PORT and STATE for a second one.`);
};

/** A socket tells a running process from one that was killed, which a file can't. */
const addressFor = (path: string) => {
  const name = `zendaro-${createHash('sha256').update(resolve(path)).digest('hex').slice(0, 16)}`;
  return process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), `${name}.sock`);
};

const takeOver = (address: string) => {
  rmSync(address, { force: true });
  return listenAt(address);
};

/** Nothing when somebody has it. Where no socket can be had, nobody is kept from starting. */
const listenAt = (address: string) =>
  new Promise<(() => void) | undefined>((done) => {
    const server = createServer((visitor) => visitor.destroy());
    server.on('error', (error: NodeJS.ErrnoException) =>
      done(error.code === 'EADDRINUSE' ? undefined : () => {}),
    );
    server.listen(address, () => done(() => server.close())).unref();
  });

const isAlive = (address: string) =>
  new Promise<boolean>((done) => {
    const visit = connect(address);
    visit.on('connect', () => {
      visit.destroy();
      done(true);
    });
    visit.on('error', () => done(false));
  });
