import { type Answer, type Ask, type AskOptions, type Method, send } from './ask';
import { requestConfig } from './client';

/**
 * Asks as `ask` does, but one request after the other for the same thing. For changes that are answered with a whole
 * list: sent together, an older list could arrive last.
 */
export const askInTurn: Ask<[thing: string]> = <T>(
  thing: string,
  method: Method,
  path: string,
  body?: unknown,
  options?: AskOptions<T>,
): Promise<Answer<T>> =>
  inTurn(thing, (config) => send<T>(method, path, body, { ...options, config: options?.config ?? config }));

/** Milliseconds for each request: the others stand behind it. */
const patience = 10_000;

/**
 * The same for work of several requests. They go out with `config`: as the player who asks, not as whoever is signed
 * in once it is their turn.
 */
export const inTurn = <Result>(
  thing: string,
  work: (config: typeof requestConfig) => Promise<Result>,
): Promise<Result> => {
  const config = { ...requestConfig, timeout: patience };
  const token = config.headers['x-access-token'];
  // Nobody waits for what another player has asked.
  if (token !== asker) turns.clear();
  asker = token;
  const result = (turns.get(thing) ?? Promise.resolve()).then(() => work(config));
  turns.set(
    thing,
    result.catch(() => {}),
  );
  return result;
};

let asker = '';

/** What was asked last, by thing. */
const turns = new Map<string, Promise<unknown>>();
