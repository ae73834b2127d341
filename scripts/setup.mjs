import { execFileSync, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));
const stamps = join(root, 'node_modules', '.stamps');

/** Runs a piece of the set-up only when what it is made from has changed since it last succeeded. */
const unlessDone = async (name, sources, made, work) => {
  const stamp = join(stamps, name);
  const now = fingerprint(sources);
  if (existsSync(made) && existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return;
  await work();
  mkdirSync(stamps, { recursive: true });
  writeFileSync(stamp, now);
};

const fingerprint = (paths) => {
  const hash = createHash('sha256');
  const add = (path) => {
    hash.update(relative(root, path));
    hash.update(readFileSync(path));
  };
  for (const path of paths.map((name) => join(root, name))) {
    if (/\.\w+$/.test(path)) add(path);
    else
      for (const entry of readdirSync(path, { recursive: true, withFileTypes: true }))
        if (entry.isFile() && !/\.test\.tsx?$/.test(entry.name)) add(join(entry.parentPath, entry.name));
  }
  return hash.digest('hex');
};

export const run = (command, args, options = {}) =>
  new Promise((resolve, reject) => {
    const child = spawn(command, args, { cwd: root, stdio: ['ignore', 'inherit', 'inherit'], ...options });
    child.on('error', reject);
    child.on('exit', (code) =>
      code === 0 ? resolve() : reject(new Error(`${command} ${args.join(' ')} ended with ${code}`)),
    );
  });

export const bin = (name) => join(root, 'node_modules', '.bin', name);

export const install = () =>
  unlessDone('install', ['package-lock.json'], join(root, 'node_modules', 'vite'), () => {
    console.log('Installing packages …');
    execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
      cwd: root,
      stdio: 'inherit',
    });
  });

/** Quiet about what some packages do that a browser doesn't mind. */
export const vite = (options) =>
  run(bin('vite'), ['build', ...options, '--logLevel', 'error', '--bypass-lock']);

const shared = ['src', 'package-lock.json', 'vite.config.ts', 'tsconfig.json'];

export const buildWeb = () =>
  unlessDone(
    'web',
    [...shared, 'index.html', 'index.web.ts'],
    join(root, '.build', 'web', 'index.html'),
    async () => {
      console.log('Building the browser version …');
      await vite([]);
    },
  );

export const buildBackend = () =>
  unlessDone('backend', [...shared, 'backend'], join(root, '.build', 'backend', 'main.js'), async () => {
    console.log('Building the local backend …');
    await vite(['--ssr', 'backend/main.ts', '--outDir', '.build/backend']);
  });

/** Everything that a start needs, on a fresh clone too. */
export const setUp = async () => {
  await install();
  await Promise.all([buildWeb(), buildBackend()]);
};
