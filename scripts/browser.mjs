import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright';
import { run } from './setup.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'chrome'];

const runs = (file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** The path of a Chromium: CHROME_PATH, or the first on PATH, or Playwright's own. */
export const findBrowser = () => {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [process.env.CHROME_PATH, ...onPath, chromium.executablePath()].find((file) => file && runs(file));
};

/** Finds a Chromium, and installs Debian's where this machine lets us. */
export const provideBrowser = async () => {
  if (!findBrowser() && process.platform === 'linux' && process.getuid() === 0) {
    console.log('Installing Chromium …');
    const quietly = { stdio: 'ignore' };
    await run('apt-get', ['update'], quietly)
      .then(() => run('apt-get', ['install', '-y', 'chromium'], quietly))
      // Said below: there is no browser.
      .catch(() => {});
  }
  const found = findBrowser();
  if (found) return found;
  throw new Error('There is no Chromium. Run `npx playwright install chromium`, or name one in CHROME_PATH.');
};
