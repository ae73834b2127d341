import type { AddressInfo } from 'node:net';
import { createBackend } from './backend';
import { openServer } from './server/server';
import { openStateFile } from './stateFile';
import { claimFile } from './stateFileLock';

const {
  PORT = '8080',
  HOST = '127.0.0.1',
  STATE = '.state/backend.json',
  WEB = '.build/web',
  /** A new state has at least so many football venues. */
  VENUES = '0',
  /** And so many public games ahead. */
  GAMES = '0',
  /** And the first two players have written so many messages to each other. */
  MESSAGES = '0',
  /** And two games of the first player's, whose bill is split, have so many players. */
  PLAYERS = '0',
  /** And the first player has so many refunds. */
  REFUNDS = '0',
} = process.env;

/** Milliseconds. Players hear of what time has changed also while nobody asks for anything. */
const settledEvery = 5000;

try {
  process.on('exit', await claimFile(STATE));
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
  const file = openStateFile(STATE, {
    fresh: process.argv.includes('--fresh'),
    footballVenues: Number(VENUES),
    publicGames: Number(GAMES),
    messages: Number(MESSAGES),
    players: Number(PLAYERS),
    refunds: Number(REFUNDS),
  });
  const backend = createBackend(file);
  backend.listen(({ name, payload }) => {
    if (name === 'outbox') {
      const { kind, to, text } = payload as { kind: string; to: string; text: string };
      console.log(`[${kind}] ${to}  ${text}`);
    }
  });

  const server = openServer(backend, WEB);
  server.on('error', (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE' ? `Port ${PORT} is taken. Set PORT to another one.` : error.message,
    );
    process.exit(1);
  });
  server.listen(Number(PORT), HOST, async () => {
    // Not before: a start that fails on a taken port changes nothing.
    await file.save();
    setInterval(() => backend.settle().catch(console.error), settledEvery);
    const { port } = server.address() as AddressInfo;
    console.log(`Zendaro runs at http://localhost:${port}`);
    const cities = Object.values(file.state.cities).map(({ city }) => city);
    console.log(
      `The sample venues lie in ${cities.join(' and ')}. Far from there, "Pick another place" leads to them.`,
    );
    console.log(`Codes and messages that it sends stand here and at http://localhost:${port}/outbox`);
    if (!['127.0.0.1', 'localhost', '::1'].includes(HOST))
      console.log('Other machines can reach it. Whoever does can read all codes there, and settle payments.');
  });
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
}
