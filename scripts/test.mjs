import { execFile } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { bin, install, root, run, setUp } from './setup.mjs';

const files = process.argv.slice(2);
process.env.EXPO_OFFLINE = '1';
process.env.EXPO_NO_TELEMETRY = '1';

await install();
// Not before its packages are there.
const { provideBrowser } = await import('./browser.mjs');

const checkTypes = async () => {
  await run(bin('tsc'), ['--noEmit']);
  await run(bin('tsc'), ['--noEmit', '-p', 'tsconfig.phone.json']);
};

/** Builds the app for Android and iOS, and starts both. */
const startOnPhones = async () => {
  const out = mkdtempSync(join(tmpdir(), 'zendaro-phones-'));
  try {
    const readable = ['--no-bytecode', '--no-minify', '--source-maps'];
    const platforms = ['--platform', 'android', '--platform', 'ios'];
    await promisify(execFile)(bin('expo'), ['export', ...platforms, ...readable, '--output-dir', out], {
      cwd: root,
    });
    const { fileMetadata } = JSON.parse(readFileSync(join(out, 'metadata.json'), 'utf8'));
    for (const { bundle } of Object.values(fileMetadata))
      await run(process.execPath, ['scripts/startPhone.mjs', join(out, bundle)]);
  } finally {
    rmSync(out, { recursive: true, force: true });
  }
};

const tests = (project) => [
  `Tests: ${project}`,
  () => run(bin('vitest'), ['run', '--project', project, '--reporter=dot']),
];
const browser = ['Browser', provideBrowser];

/** What doesn't say all of a file's path may mean tests of any kind. */
const areAll = (kind) => files.every((file) => kind.test(file));
const chosen = [
  [
    ...(areAll(/^(src|backend)\//) ? [] : [['Builds', setUp]]),
    ...(areAll(/^(src|backend)\/.*\.ts$/) ? [] : [browser]),
  ],
  [['Tests', () => run(bin('vitest'), ['run', ...files])]],
];

/** The steps of a group run at the same time: they leave each other enough of the machine. None follows after a failure. */
const groups = files.length
  ? chosen
  : [
      [
        ['Types', checkTypes],
        ['Linter', () => run(bin('biome'), ['check', '.'])],
        ['Builds', setUp],
      ],
      [tests('rules'), ['Phones', startOnPhones], browser],
      [tests('screens')],
      [tests('journeys')],
    ];

let passed = 0;
const failed = [];
const take = async ([name, step]) => {
  const start = Date.now();
  const time = () => `${((Date.now() - start) / 1000).toFixed(1)} s`;
  try {
    await step();
    passed += 1;
    console.log(`— ${name}: done in ${time()}`);
  } catch (error) {
    failed.push(name);
    console.error(`— ${name} failed after ${time()}: ${error.message}`);
  }
};
for (const group of groups) {
  await Promise.all(group.map(take));
  if (failed.length > 0) break;
}
if (failed.length > 0) console.error(`\nFailed: ${failed.join(', ')}`);
console.log(`\n${passed} passed, ${failed.length} failed`);
process.exit(failed.length > 0 ? 1 : 0);
