import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findSeen, followFinger, hearMessages } from '@tests/seen';
import { type Browser, type BrowserContextOptions, chromium } from 'playwright';
import { afterAll, beforeAll } from 'vitest';
import { findBrowser } from '../scripts/browser.mjs';

interface Sent {
  to: string;
  text: string;
  code?: string;
}

/** What is sent into each page. */
interface Eyes {
  findSeen: typeof findSeen;
  messages: ReturnType<typeof hearMessages>;
}

/** A backend of its own for the file that calls it, and phones to open the app on. */
export const startZendaro = () => {
  let stop: () => Promise<void>;
  let origin: string;
  let browser: Browser;

  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: findBrowser() });
    const folder = await mkdtemp(join(tmpdir(), 'zendaro-'));
    // Port 0 is any free one.
    const backend = spawn(process.execPath, ['.build/backend/main.js'], {
      env: { ...process.env, PORT: '0', STATE: join(folder, 'state.json') },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    const ended = once(backend, 'exit');
    stop = async () => {
      await browser.close();
      backend.kill();
      await ended;
      await rm(folder, { recursive: true });
    };
    origin = await addressOf(backend);
  });

  afterAll(() => stop?.());

  /** The newest one-time code sent to this number or address. */
  const codeFor = async (to: string): Promise<string> => {
    const sent: Sent[] = await (await fetch(`${origin}/outbox`)).json();
    const code = sent.find((message) => message.to.includes(to) && message.code)?.code;
    if (!code) throw new Error(`No code was sent to ${to}`);
    return code;
  };

  /** One more person with a phone. Permissions are those of the browser: 'geolocation', 'notifications'. */
  const openPhone = async (path = '/', options: BrowserContextOptions = {}) => {
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      ...options,
    });
    const page = await context.newPage();
    page.setDefaultTimeout(30_000);
    await page.addInitScript(`
      globalThis.findSeen = ${findSeen};
      globalThis.messages = (${hearMessages})(findSeen);
    `);
    await page.goto(origin + path);

    const find = (words: string, exactly: boolean) =>
      page.waitForFunction(
        ([text, exact]) => {
          const { findSeen, messages } = globalThis as unknown as Eyes;
          if (!exact) return messages.find(text) ?? findSeen(text, false);
          messages.forget();
          return findSeen(text, true);
        },
        [words, exactly] as const,
      );
    const press = async (words: string): Promise<void> => {
      const control = (await find(words, true)).asElement();
      const finger = await control?.evaluateHandle(followFinger);
      try {
        await control?.click();
      } catch (error) {
        if (await control?.evaluate(({ isConnected }) => isConnected)) throw error;
        // It was drawn anew right before.
        return press(words);
      }
      // Whoever presses what leads to another page has hit it.
      if (await finger?.evaluate(({ isLost }) => isLost).catch(() => false)) await press(words);
    };
    const type = async (field: string, text: string) => (await find(field, true)).asElement()?.fill(text);
    /** From the field for the mobile number on. */
    const signIn = async (number: string) => {
      await type('phone-number-input', number);
      await press('submit');
      await find('otp-input', true);
      await type('otp-input', await codeFor(number));
      await press('submit');
    };
    /** From the app's first page to Home. */
    const enter = async (number: string) => {
      await press('start-playing-button');
      await signIn(number);
      await find('Book a nearby venue', false);
    };
    return {
      page,
      context,
      press,
      type,
      signIn,
      enter,
      sees: (words: string) => find(words, false),
      seesNo: (words: string) =>
        page.waitForFunction((text) => !(globalThis as unknown as Eyes).findSeen(text, false), words),
    };
  };

  return { openPhone, codeFor, origin: () => origin };
};

/** The backend tells it once it listens. */
const addressOf = (backend: ChildProcess) =>
  new Promise<string>((resolve, reject) => {
    backend.stdout?.on('data', (words) => {
      const [address] = /http:\S+/.exec(`${words}`) ?? [];
      if (address) resolve(address);
    });
    backend.on('exit', () => reject(new Error('The backend did not start')));
  });
