import { accounts } from './accounts';
import {
  type BackendEvent,
  type Call,
  type Endpoints,
  Refusal,
  type Reply,
  type Request,
  Success,
} from './endpoint';
import { type State, seed } from './state';

const areas: Endpoints[] = [accounts];

interface Options {
  state?: State;
  /** The backend's clock; tests stop it. */
  clock?: () => Date;
}

/** The whole backend without a network. What it answers is a copy: no caller reaches into its state. */
export const createBackend = ({ clock = () => new Date(), state = seed(clock()) }: Options = {}) => {
  const listeners = new Set<(event: BackendEvent) => void>();

  const handle = async (request: Request): Promise<Reply> => {
    try {
      const [path, query] = request.path.replace(/^\/+/, '').split('?');
      const match = findEndpoint(request.method, path);
      if (!match) throw new Refusal(`There is no ${request.method} ${path}`, 404);
      const token = request.headers?.['x-access-token'] ?? '';
      const call: Call = {
        state,
        now: clock(),
        params: match.params,
        query: new URLSearchParams(query),
        body: (request.body ?? {}) as Record<string, unknown>,
        token,
        get me() {
          const user = state.users[state.sessions[token]];
          if (!user) throw new Refusal('Please sign in again.', 401);
          return user;
        },
        emit: (event) => {
          for (const listener of listeners) listener(structuredClone(event));
        },
      };
      const result = await match.endpoint(call);
      const { data, beside } = result instanceof Success ? result : { data: result, beside: {} };
      return copy({ status: 200, body: { status: 'success', message: '', data: data ?? null, ...beside } });
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(`${request.method} ${request.path} failed`, error);
      const refusal = error instanceof Refusal ? error : new Refusal('Something went wrong.', 500);
      return copy({
        status: refusal.status,
        body: { status: 'error', message: refusal.message, data: refusal.data },
      });
    }
  };

  return {
    state,
    handle,
    /** Returns what ends the subscription. */
    listen: (listener: (event: BackendEvent) => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
};

export type Backend = ReturnType<typeof createBackend>;

const copy = (reply: Reply): Reply => JSON.parse(JSON.stringify(reply));

const routes = areas.flatMap((area) =>
  Object.entries(area).map(([key, endpoint]) => {
    const [method, path] = key.split(' ');
    return { method, parts: path.split('/'), endpoint };
  }),
);

const findEndpoint = (method: string, path: string) => {
  const parts = path.split('/').map(decodePart);
  for (const route of routes) {
    if (route.method !== method.toUpperCase() || route.parts.length !== parts.length) continue;
    if (!route.parts.every((part, at) => part.startsWith(':') || part === parts[at])) continue;
    const params = Object.fromEntries(
      route.parts.flatMap((part, at) => (part.startsWith(':') ? [[part.slice(1), parts[at]]] : [])),
    );
    return { endpoint: route.endpoint, params };
  }
};

const decodePart = (part: string) => {
  try {
    return decodeURIComponent(part);
  } catch {
    throw new Refusal('The path is not well formed.', 400);
  }
};
