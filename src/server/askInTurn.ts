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
): Promise<Answer<T>> => {
  // Of the player who asks, not of whoever is signed in once it is their turn.
  const config = requestConfig;
  const before = turns.get(thing) ?? Promise.resolve();
  const answer = before.then(() => send<T>(method, path, body, { config, ...options }));
  turns.set(thing, answer);
  return answer;
};

/** What was asked last, by thing. */
const turns = new Map<string, Promise<unknown>>();
