import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findBrowser } from './scripts/browser.mjs';
import { browserBuild } from './vite.config';

const build = browserBuild(true);
const shared = { shimMissingExports: true, resolve: { extensions: build.resolve.extensions } };

export default defineConfig({
  test: {
    projects: [
      {
        resolve: build.resolve,
        define: build.define,
        test: {
          name: 'rules',
          include: ['{src,backend}/**/*.test.ts'],
          environment: 'node',
          // Far from India on purpose: whatever reads the machine's clock shows.
          env: { TZ: 'America/Los_Angeles' },
        },
      },
      {
        ...build,
        optimizeDeps: { rolldownOptions: shared },
        test: {
          name: 'screens',
          include: ['src/**/*.test.tsx'],
          setupFiles: ['tests/setup.ts'],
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
    ],
  },
});
