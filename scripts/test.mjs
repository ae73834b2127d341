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

const quietly = { stdio: ['ignore', 'ignore', 'inherit'] };

const phoneBundle = async () => {
  const out = mkdtempSync(join(tmpdir(), 'zendaro-android-'));
  try {
    await run(bin('expo'), ['export', '--platform', 'android', '--output-dir', out], quietly);
  } finally {
    rmSync(out, { recursive: true, force: true });
  }
};

/** Only the journeys walk through the built app. */
const needsBuild = !files.every((file) => /^(src|backend)\//.test(file));
const tests = (project) => [
  `Tests: ${project}`,
  () => run(bin('vitest'), ['run', '--project', project, '--reporter=dot']),
];

/** The steps of a group run at the same time: they leave each other enough of the machine. */
const groups = files.length
  ? [...(needsBuild ? [[['Builds', setUp]]] : []), [['Tests', () => run(bin('vitest'), ['run', ...files])]]]
  : [
      [
        ['Types', () => run(bin('tsc'), ['--noEmit'])],
        ["The phone's types", () => run(bin('tsc'), ['--noEmit', '-p', 'tsconfig.phone.json'])],
        ['Linter', () => run(bin('biome'), ['check', '.'])],
        ['Builds', setUp],
      ],
      [tests('rules'), ["The phone's bundle", phoneBundle]],
      [tests('screens')],
      [tests('journeys')],
    ];

let passed = 0;
let failed = 0;
const take = async ([name, step]) => {
  const start = Date.now();
  const time = () => `${((Date.now() - start) / 1000).toFixed(1)} s`;
  try {
    await step();
    passed += 1;
    console.log(`— ${name}: done in ${time()}`);
  } catch (error) {
    failed += 1;
    console.error(`— ${name} failed after ${time()}: ${error.message}`);
  }
};
for (const group of groups) await Promise.all(group.map(take));
console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
