import { type AxiosRequestConfig, isAxiosError } from 'axios';
import type { ApiReply } from '@/domain/records';
import { crashReports } from '@/platform/crashReports';
import { instance, requestConfig } from './client';

export type Answer<T> =
  | { ok: true; data: T; reply: ApiReply }
  | { ok: false; message: string; offline: boolean; status?: number; reply?: unknown };

export type Failure = Extract<Answer<unknown>, { ok: false }>;

export type Method = 'get' | 'post' | 'put' | 'delete';

/** Reads what a call needs out of an accepted reply; undefined when the reply lacks it, which is a failure. */
export type Needs<T> = (reply: ApiReply) => T | undefined;

export interface AskOptions<T = unknown> {
  /** From `needs.ts`. */
  needs?: Needs<T>;
  /** For the few endpoints whose success shows otherwise than in the status "success". */
  accepts?: (reply: ApiReply) => boolean;
  /** Other headers than those of the session. */
  config?: AxiosRequestConfig;
  /** Milliseconds until an answer counts as lost, in place of a minute. */
  patience?: number;
  /** Asked twice it is done once: where no answer came, it is asked once more, as it may be done. */
  isRepeatable?: boolean;
}

const failed = 'Something went wrong. Please try again.';
const noAnswer: Failure = {
  ok: false,
  message: 'No connection. Check your internet and try again.',
  offline: true,
};

const isAccepted = (reply: ApiReply) => reply.status === 'success';

/**
 * How one asks; `askInTurn` names a thing first. Whoever gives no `needs` gets `data` of an unknown type: nobody may
 * rely on what nobody has looked at.
 */
export interface Ask<First extends unknown[] = []> {
  (
    ...question: [...First, method: Method, path: string, body?: unknown, options?: AskOptions<never>]
  ): Promise<Answer<unknown>>;
  <T>(
    ...question: [
      ...First,
      method: Method,
      path: string,
      body: unknown,
      options: AskOptions<T> & { needs: Needs<T> },
    ]
  ): Promise<Answer<T>>;
}

const asItComes = ({ data }: ApiReply) => data ?? null;

/** As `ask`, for what asks in its name. */
export const send = async <T>(
  method: Method,
  path: string,
  body?: unknown,
  options: AskOptions<T> = {},
): Promise<Answer<T>> => {
  // Both times as the player who asks.
  const { config = requestConfig, isRepeatable } = options;
  const sendOnce = () => sendAs(config, method, path, body, options);
  const answer = await sendOnce();
  return isRepeatable && mayBeDone(answer) ? inTime(sendOnce()) : answer;
};

/** Milliseconds. */
const patience = 10_000;

/**
 * For what follows by itself once a change has ended: whoever has waited for that waits no minute more. What arrives
 * later is kept all the same by who asked for it.
 */
export const inTime = <Read>(reading: Promise<Read>): Promise<Read | Failure> => {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<Failure>((resolve) => {
    timer = setTimeout(() => resolve(noAnswer), patience);
  });
  return Promise.race([reading, late]).finally(() => clearTimeout(timer));
};

/** No answer came, or something on its way back failed. */
export const mayBeDone = (answer: Answer<unknown>): boolean =>
  !answer.ok && (answer.offline || Number(answer.status) >= 500);

const sendAs = async <T>(
  config: AxiosRequestConfig,
  method: Method,
  path: string,
  body: unknown = {},
  { needs = asItComes as Needs<T>, accepts = isAccepted, patience }: AskOptions<T>,
): Promise<Answer<T>> => {
  const asker: string = config.headers?.['x-access-token'] ?? sessionToken();
  const hasLeft = () => sessionToken() !== asker;
  const unanswered: Failure = { ok: false, message: failed, offline: false };
  // Its turn came too late: nobody waits for it any more.
  if (hasLeft()) return unanswered;
  open += 1;
  try {
    const url = path.replace(/^\/+/, '');
    const hasBody = method === 'post' || method === 'put';
    const response = await instance.request<ApiReply>({
      ...config,
      method,
      url,
      data: hasBody ? body : undefined,
      ...(patience && { timeout: patience }),
    });
    const reply = response.data;
    // The player has signed out meanwhile, and nothing of theirs may come back to the device.
    if (hasLeft()) return unanswered;
    if (reply && typeof reply === 'object' && accepts(reply)) {
      const data = needs(reply);
      if (data !== undefined) return { ok: true, data, reply };
      reportReply(path, new Error('It lacks what is needed'));
    }
    return { ok: false, message: messageOf(reply), offline: false, status: response.status, reply };
  } catch (error) {
    if (!isAxiosError(error)) {
      reportReply(path, error);
      return unanswered;
    }
    if (!error.response) return noAnswer;
    const { data: reply, status } = error.response;
    if (status === 401 && !hasLeft()) for (const listener of refusalListeners) listener();
    return { ok: false, message: messageOf(reply), offline: false, status, reply };
  } finally {
    open -= 1;
  }
};

/** App and backend see it differently, which only its developers can mend. */
const reportReply = (path: string, error: unknown) => {
  // A player's phone neither logs nor reports the path: somebody's search may stand in it.
  if (__DEV__) console.error(`The reply to ${path} could not be read`, error);
  crashReports.report('ERROR - Reply could not be read', error);
};

/** Requests without an answer yet. */
let open = 0;

export const isAsking = () => open > 0;

/** The one way to ask the backend. It never rejects; only an accepted reply with all that was needed is `ok`. */
export const ask: Ask = send;

/** Nobody signed in, too slow, too many at once: the same question may be welcome later. */
const notNow = [401, 408, 429];

/**
 * The backend has looked at what it was asked, and doesn't want it. A lost connection, a backend in trouble and one that
 * has no time say nothing about it.
 */
export const isRefused = (answer: Answer<unknown>): boolean => {
  if (answer.ok || answer.offline) return false;
  const { status = 500 } = answer;
  return status < 500 && !notNow.includes(status);
};

/** Hears that the backend doesn't know the session any more. The result ends the listening. */
export const onRefusedSession = (listener: () => void) => {
  refusalListeners.add(listener);
  return () => {
    refusalListeners.delete(listener);
  };
};

const refusalListeners = new Set<() => void>();

const sessionToken = () => requestConfig.headers['x-access-token'];

/** The backend's own words, unless they tell of a success that the app doesn't see. */
const messageOf = (reply: unknown): string => {
  const { status, message } = (reply ?? {}) as Partial<ApiReply>;
  return status !== 'success' && typeof message === 'string' && message ? message : failed;
};
