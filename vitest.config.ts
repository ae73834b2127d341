import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findBrowser } from './scripts/browser.mjs';
import { browserBuild } from './vite.config.ts';

const build = browserBuild(true);
/** Node cannot load the part of the library that draws. */
const navigationWithoutScreens = { find: '@react-navigation/native', replacement: '@react-navigation/core' };

/** Makes the world that all tests begin with. Some files alone have theirs sooner without it. */
const globalSetup = process.argv.some((word) => /^(src|backend)\b/.test(word))
  ? []
  : ['tests/globalSetup.ts'];

/** What is said although all is well: by libraries, and where tests spoil replies. */
const known = [
  'could not be read',
  'Found screens with the same name nested',
  'ResizeObserver loop completed',
  '`useNativeDriver` is not supported',
  'You have a large list that is slow to update',
];

export default defineConfig({
  test: {
    onConsoleLog: (text) => !known.some((part) => text.includes(part)),
    // Counts only here. The browser's first page takes its time on a busy machine.
    browser: { connectTimeout: 180_000 },
    projects: [
      {
        resolve: { ...build.resolve, alias: [...build.resolve.alias, navigationWithoutScreens] },
        define: build.define,
        test: {
          name: 'rules',
          include: ['{src,backend}/**/*.test.ts'],
          environment: 'node',
          globalSetup,
          // Some walk a road many times, on a busy machine, too.
          testTimeout: 60_000,
          // Many make a backend first, as tests do.
          hookTimeout: 60_000,
          expect: { poll: { timeout: 40_000 } },
          // Far from India on purpose: whatever reads the machine's clock shows.
          env: { TZ: 'America/Los_Angeles' },
        },
      },
      {
        ...build,
        test: {
          name: 'screens',
          include: ['src/**/*.test.tsx'],
          globalSetup,
          setupFiles: ['tests/setup.ts'],
          // A screen's code is built when a test first opens it, which takes its time on a busy machine.
          testTimeout: 180_000,
          hookTimeout: 180_000,
          expect: { poll: { timeout: 40_000 } },
          browser: {
            enabled: true,
            headless: true,
            viewport: { width: 390, height: 844 },
            screenshotFailures: false,
            instances: [{ browser: 'chromium' }],
            provider: playwright({
              launchOptions: { executablePath: findBrowser() },
              contextOptions: { timezoneId: 'America/Los_Angeles' },
            }),
          },
        },
      },
      {
        resolve: build.resolve,
        test: {
          name: 'journeys',
          include: ['journeys/**/*.test.ts'],
          environment: 'node',
          maxWorkers: 4,
          // Without it they could not be named beside others.
          sequence: { groupOrder: 1 },
          // Ends what goes round in circles: each step has a limit of its own, and a busy machine takes its time.
          testTimeout: 300_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
