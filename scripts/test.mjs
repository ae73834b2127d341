import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { provideBrowser } from './browser.mjs';
import { bin, install, run, setUp } from './setup.mjs';

const files = process.argv.slice(2);

await install();
const browser = provideBrowser();
if (!browser) {
  console.error(
    'The tests need Chromium, and it could not be installed here. Install it, or name one in CHROME_PATH.',
  );
  process.exit(1);
}
process.env.CHROME_PATH = browser;
process.env.EXPO_OFFLINE = '1';
process.env.EXPO_NO_TELEMETRY = '1';

const phoneBundle = async () => {
  const out = mkdtempSync(join(tmpdir(), 'zendaro-android-'));
  try {
    await run(bin('expo'), ['export', '--platform', 'android', '--output-dir', out], {
      stdio: ['ignore', 'ignore', 'inherit'],
    });
  } finally {
    rmSync(out, { recursive: true, force: true });
  }
};

/** Only the journeys walk through the built app. */
const needsBuild = !files.every((file) => /^(src|backend)\//.test(file));

const steps = files.length
  ? [
      ...(needsBuild ? [['Browser build', setUp]] : []),
      ['Tests', () => run(bin('vitest'), ['run', ...files])],
    ]
  : [
      ['Types', () => run(bin('tsc'), ['--noEmit'])],
      ["The phone's types", () => run(bin('tsc'), ['--noEmit', '-p', 'tsconfig.phone.json'])],
      ['Linter', () => run(bin('biome'), ['check', '.'])],
      ['Browser build', setUp],
      // One after the other: together they take each other's time, and the screens' patience ends.
      ...['rules', 'screens', 'journeys'].map((project) => [
        `Tests: ${project}`,
        () => run(bin('vitest'), ['run', '--project', project]),
      ]),
      ["The phone's bundle", phoneBundle],
    ];

let failed = 0;
for (const [name, step] of steps) {
  const start = Date.now();
  console.log(`\n— ${name}`);
  try {
    await step();
    console.log(`  done in ${((Date.now() - start) / 1000).toFixed(1)} s`);
  } catch (error) {
    failed += 1;
    console.error(`  ${name} failed: ${error.message}`);
  }
}
console.log(`\n${steps.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
