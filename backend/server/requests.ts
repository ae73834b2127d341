/*
 * Reads what the server needs from a raw request: the origin under which the app reached it, and
 * the body, with a limit on its size.
 */
import type { IncomingMessage } from 'node:http';
import { Refusal } from '../endpoint';

/** Pictures come in forms. */
const largestForm = 12_000_000;
const largestJson = 1_000_000;

/** Where the asking app reaches this server. */
export const originOf = ({ headers }: IncomingMessage): string => {
  const scheme = headers['x-forwarded-proto'] === 'https' ? 'https' : 'http';
  // A missing host, or one with other characters than a name, an address and a port need, becomes
  // localhost.
  return `${scheme}://${/^[\w.:[\]-]+$/.test(headers.host ?? '') ? headers.host : 'localhost'}`;
};

/** The body as JSON or as a form, whichever it says it is. */
export const readBody = async (request: IncomingMessage): Promise<unknown> => {
  const type = request.headers['content-type'] ?? '';
  const isForm = type.startsWith('multipart/form-data');
  const bytes = await readBytes(request, isForm ? largestForm : largestJson);
  // No body at all is allowed and differs from a broken one.
  if (bytes.length === 0) return undefined;
  try {
    // The await keeps a failing form inside this try.
    if (isForm)
      return await new Response(new Uint8Array(bytes), { headers: { 'Content-Type': type } }).formData();
    return JSON.parse(bytes.toString('utf8'));
  } catch {
    throw new Refusal('The body of this request cannot be read.');
  }
};

const readBytes = async (request: IncomingMessage, largest: number): Promise<Buffer> => {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    // Checked before the part is kept, so memory stays within the limit.
    if (size > largest) throw new Refusal('This request is too large.', 413);
    parts.push(part);
  }
  return Buffer.concat(parts);
};
