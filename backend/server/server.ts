/*
 * Answers everything that arrives on the port: calls to the backend, payments, the outbox and
 * documents, pictures, and the files of the built app. A request is tried against these by its
 * path, in that order, and the first match ends it. Whatever is thrown on the way ends up in one
 * place, which turns it into an error in JSON. Sockets share the same port.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { Backend } from '../backend';
import { hearOfPayment, orderToPay } from '../charges';
import { changeDocument } from '../documents';
import { Refusal } from '../endpoint';
import { drawPicture, pictureFolder, uploadFolder } from '../pictures';
import { originOf, readBody } from './requests';
import { openSockets } from './sockets';
import { openWebFiles } from './webFiles';

/** The backend on a port, with the built app beside it. */
export const openServer = (backend: Backend, webFolder: string) => {
  const findWebFile = openWebFiles(webFolder);

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    const { method = 'GET', url = '/' } = request;
    const [path] = url.split('?');

    if (path.startsWith('/api/')) {
      allowOtherOrigins(request, response);
      // A preflight has to end here, before a body is read or the backend is called.
      if (method === 'OPTIONS') return end(response, 204);
      // The path is cut from the whole url, so the backend gets the query as well.
      const reply = await backend.handle({
        method,
        path: url.slice('/api/'.length),
        headers: request.headers as Record<string, string>,
        body: await readBody(request),
        origin: originOf(request),
      });
      return endWithJson(response, reply.status, reply.body);
    }
    if (path.startsWith('/payments/')) {
      allowOtherOrigins(request, response);
      if (method === 'OPTIONS') return end(response, 204);
      const orderId = decodeURIComponent(path.slice('/payments/'.length));
      const answer =
        method === 'POST'
          ? await hearOfPayment(backend, orderId, await readBody(request))
          : orderToPay(backend, orderId);
      return endWithJson(response, 200, answer);
    }
    // Codes and switches are for this machine's user: no other page may read them, so no foreign origins here.
    if (path === '/outbox') return endWithJson(response, 200, backend.state.outbox.toReversed());
    if (path === '/documents' || path.startsWith('/documents/')) {
      const name = decodeURIComponent(path.slice('/documents/'.length));
      // The change is awaited, so the reply already shows it. Other methods just get the
      // documents, whatever name they give.
      if (method === 'PUT') await changeDocument(backend, name, await readBody(request));
      return endWithJson(response, 200, backend.state.documents);
    }

    if (method !== 'GET' && method !== 'HEAD') throw new Refusal(`There is no ${method} ${path}`, 404);
    if (path.startsWith(pictureFolder)) {
      response.setHeader('Access-Control-Allow-Origin', '*');
      return endWithPicture(response, backend, path);
    }
    const encodings = String(request.headers['accept-encoding'] ?? '');
    // Whatever address a person opens, the app starts and finds its own way.
    const isPage = request.headers.accept?.includes('text/html');
    // A real file wins over the app's page. A script or picture that is missing gets a 404,
    // because only requests that accept text/html fall back to the page.
    const file =
      (await findWebFile(decode(path), encodings)) ?? (isPage && (await findWebFile('/', encodings)));
    if (!file) throw new Refusal(`There is no ${path}`, 404);
    end(response, 200, file.headers, file.content);
  };

  const server = createServer((request, response) => {
    // Without this catch a failed answer would leave the request hanging and the rejection
    // unhandled.
    answer(request, response).catch((error) => {
      const refusal = error instanceof Refusal ? error : describe(error);
      // What was not read of the request would be taken for the next one.
      response.setHeader('Connection', 'close');
      endWithJson(response, refusal.status, { status: 'error', message: refusal.message, data: null });
    });
  });
  openSockets(server, backend);
  return server;
};

/** Addresses are typed and pasted, too, and may be cut off. */
const decode = (path: string) => {
  // For "/venue/tower%2" decoding throws. The path is then used as it came, so the app can still
  // start there.
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
};

const describe = (error: unknown) => {
  // Comes from decodeURIComponent on a broken escape, so it is the caller's mistake and not
  // logged. Any other error is logged here, and the caller learns only that something went wrong.
  if (error instanceof URIError) return new Refusal('The path is not well formed.');
  console.error(error);
  return new Refusal('Something went wrong.', 500);
};

const allowOtherOrigins = ({ headers }: IncomingMessage, response: ServerResponse) => {
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, DELETE');
  // Repeats the headers that the browser asks for, so a new one in the app needs no change here.
  response.setHeader('Access-Control-Allow-Headers', headers['access-control-request-headers'] ?? '*');
  response.setHeader('Access-Control-Max-Age', '86400');
};

const endWithPicture = (response: ServerResponse, { state }: Backend, path: string) => {
  const headers = { 'Cache-Control': 'public, max-age=86400', 'X-Content-Type-Options': 'nosniff' };
  // Pictures that nobody uploaded aren't stored: they are drawn from their path at each request.
  if (!path.startsWith(uploadFolder))
    return end(response, 200, { ...headers, 'Content-Type': 'image/svg+xml' }, drawPicture(path));
  // Uploads are kept as data URLs. "data:image/jpeg;base64,AQL/" gives the type image/jpeg and the
  // content AQL/, which are the bytes 1, 2 and 255. An unknown name gives neither.
  const [type, content] =
    state.uploads[path.slice(uploadFolder.length)]?.slice('data:'.length).split(';base64,') ?? [];
  if (!content) throw new Refusal('This picture is gone.', 404);
  end(response, 200, { ...headers, 'Content-Type': type }, Buffer.from(content, 'base64'));
};

const endWithJson = (response: ServerResponse, status: number, body: unknown) =>
  end(
    response,
    status,
    { 'Content-Type': 'application/json; charset=utf-8', 'Cache-Control': 'no-store' },
    JSON.stringify(body),
  );

const end = (response: ServerResponse, status: number, headers = {}, content: string | Buffer = '') => {
  // Counted in bytes, since a character like ₹ takes three and a length that is too short would
  // cut the reply off. Headers set earlier on the response, such as those for other origins, are
  // sent along.
  response.writeHead(status, { ...headers, 'Content-Length': Buffer.byteLength(content) });
  // HEAD gets the same headers as GET, with the length of the content, but not the content.
  response.end(response.req.method === 'HEAD' ? undefined : content);
};
