import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import {
  measureFirstGame,
  measureGames,
  measureMessages,
  measurePlain,
  measureReceipt,
  measureRefunds,
  measureVenues,
  measureWallet,
} from './bench/scroll.mjs';
import { root, setUp, vite } from './setup.mjs';

const runs = 9;
const slowdown = 4;

const main = async () => {
  await setUp();
  // Not before their packages are there.
  const { chromium } = await import('playwright');
  const { provideBrowser } = await import('./browser.mjs');
  await vite(['--config', join(root, 'scripts/bench/vite.config.ts')]);
  const browser = await chromium.launch({ executablePath: await provideBrowser() });
  const folder = mkdtempSync(join(tmpdir(), 'zendaro-bench-'));
  const servers = [
    serve(8191, '.build/web', folder),
    serve(8192, '.build/empty', folder),
    serve(8193, '.build/web', folder, { VENUES: '500' }),
    serve(8194, '.build/web', folder, { MESSAGES: '10000' }),
    serve(8195, '.build/web', folder, { GAMES: '500' }),
    serve(8196, '.build/web', folder, { PLAYERS: '38', REFUNDS: '100' }),
  ];
  try {
    await Promise.all(servers.map((server) => server.ready));
    const ratios = [];
    let size = 0;
    // Turn by turn, so that whatever else the machine does slows both.
    for (let at = 0; at < runs; at += 1) {
      const app = await measureStart(browser, 'http://localhost:8191');
      const empty = await measureStart(browser, 'http://localhost:8192');
      ratios.push(app.time / empty.time);
      size = app.size;
    }
    const start = median(ratios);
    tell(start <= 1.5, `Start to first control: ${start.toFixed(2)} times an empty app (at most 1.5)`);
    const scripts = Math.round(size / 1000);
    tell(scripts <= 260, `Scripts of the first load: ${scripts} kB compressed (at most 260)`);

    const few = [];
    const many = [];
    for (let at = 0; at < 3; at += 1) {
      few.push(...(await measureFirstGame(browser, 'http://localhost:8191', 3)));
      many.push(...(await measureFirstGame(browser, 'http://localhost:8195', 3)));
    }
    const later = median(many) / median(few);
    tell(later <= 1.3, `First game of 500: ${later.toFixed(2)} times as late as of a few (at most 1.3)`);

    for (const [what, address, look] of [
      ['venues', 'http://localhost:8193', measureVenues],
      ['messages', 'http://localhost:8194', (...where) => measureMessages(...where, 2000)],
      ['days of games', 'http://localhost:8195', measureGames],
      ['refunds', 'http://localhost:8196', measureRefunds],
      ['the wallet of a game with 38 players', 'http://localhost:8196', measureWallet],
      ['the receipt of a game with 38 players', 'http://localhost:8196', measureReceipt],
    ]) {
      const { seen, late, most, rowsAtStart, rowsAtEnd } = await calmest(browser, () =>
        look(browser, address),
      );
      const list = `${seen ? `${seen} ` : ''}${what}`;
      tell(late < most, `Late frames over ${list}: ${percent(late)} % (under ${percent(most)})`);
      if (seen)
        tell(
          rowsAtEnd <= rowsAtStart,
          `Rows held at their end: ${rowsAtEnd} (at most ${rowsAtStart}, as after the first screens)`,
        );
    }
  } finally {
    await browser.close();
    for (const server of servers) server.stop();
    rmSync(folder, { recursive: true, force: true });
  }
};

/** Says what was measured. A bar that is missed makes the whole fail. */
const tell = (isMet, text) => {
  console.log(isMet ? text : `${text}: missed`);
  if (!isMet) process.exitCode = 1;
};

const percent = (share) => (100 * share).toFixed(1);

/**
 * On a slow machine any list has late frames: one with more than 2 % may have twice as many as a plain list of the same
 * length, and those. Whatever else the machine does can only add some, so there are two more tries.
 */
const calmest = async (browser, measure) => {
  let best;
  for (let tries = 0; tries < 3 && !(best?.late < best?.most); tries += 1) {
    const next = { ...(await measure()), most: 0.02 };
    if (next.late >= next.most)
      next.most += 2 * (await measurePlain(browser, 'http://localhost:8192', next.points)).late;
    if (!best || next.late / next.most < best.late / best.most) best = next;
  }
  return best;
};

const median = (values) => values.sort((one, other) => one - other)[Math.floor(values.length / 2)];

const serve = (port, web, folder, settings = {}) => {
  const child = spawn(process.execPath, [join(root, '.build/backend/main.js')], {
    cwd: root,
    env: {
      ...process.env,
      ...settings,
      PORT: `${port}`,
      WEB: join(root, web),
      STATE: join(folder, `${port}.json`),
    },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const ready = (async () => {
    while (
      !(await fetch(`http://localhost:${port}/outbox`).then(
        (reply) => reply.ok,
        () => false,
      ))
    )
      await new Promise((resolve) => setTimeout(resolve, 50));
  })();
  return { ready, stop: () => child.kill() };
};

/** The time until something can be pressed, at a fraction of the processor's speed. */
const measureStart = async (browser, address) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await session.send('Network.enable');
  const scripts = new Set();
  let size = 0;
  session.on(
    'Network.responseReceived',
    ({ requestId, type }) => type === 'Script' && scripts.add(requestId),
  );
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) size += encodedDataLength;
  });
  await page.addInitScript(() => {
    const look = () => {
      const control = document.querySelector('[role="button"], button');
      if (control?.getBoundingClientRect().width) console.info(`First control: ${performance.now()}`);
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  // The page reports by itself: whoever asks it brings scripts of their own, and slows down what isn't ready by then.
  const report = page.waitForEvent('console', (message) => message.text().startsWith('First control'));
  await page.goto(address);
  const time = Number((await report).text().split(': ')[1]);
  await context.close();
  return { time, size };
};

await main();
