import { readFile } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const packed = ['.ico', '.jpg', '.png', '.webp', '.woff2'];

interface WebFile {
  content: Buffer;
  headers: Record<string, string>;
}

/** The built app. Each file is compressed once; the folder does not change while the server runs. */
export const openWebFiles = (folder: string) => {
  const root = resolve(folder);
  const held = new Map<string, Promise<WebFile>>();

  return async (path: string, accepted: string): Promise<WebFile | undefined> => {
    // A path without a dot is a link into the app, which starts and finds its own way.
    const file = resolve(join(root, path.includes('.') ? path : 'index.html'));
    if (!file.startsWith(root + sep)) return;
    const type = extname(file);
    const encoding = packed.includes(type)
      ? undefined
      : ['br', 'gzip'].find((name) => accepted.includes(name));
    const key = `${encoding} ${file}`;
    const loading = held.get(key) ?? load(file, type, encoding);
    held.set(key, loading);
    try {
      return await loading;
    } catch {
      held.delete(key);
    }
  };
};

const compress = {
  br: (content: Buffer) =>
    promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 8 } }),
  gzip: (content: Buffer) => promisify(gzip)(content),
};

const load = async (file: string, type: string, encoding?: string): Promise<WebFile> => {
  const content = await readFile(file);
  const isHashed = /[-.][\w-]{8}\.\w+$/.test(file) && type !== '.html';
  return {
    content: encoding ? await compress[encoding as keyof typeof compress](content) : content,
    headers: {
      'Content-Type': types[type] ?? 'application/octet-stream',
      'Cache-Control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
      Vary: 'Accept-Encoding',
      ...(encoding && { 'Content-Encoding': encoding }),
    },
  };
};
