import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { root, setUp } from './setup.mjs';

await setUp();
process.chdir(root);
await import(pathToFileURL(join(root, '.build', 'backend', 'main.js')).href);
