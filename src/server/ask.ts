import { type AxiosRequestConfig, isAxiosError } from 'axios';
import type { ApiReply } from '@/domain/records';
import { instance, requestConfig } from './client';

export type Answer<T> =
  | { ok: true; data: T; reply: ApiReply<T> }
  | { ok: false; message: string; offline: boolean; status?: number; reply?: unknown };

export type Method = 'get' | 'post' | 'put' | 'delete';

interface Options {
  /** For the few endpoints that do not answer with the status "success". */
  accepts?: (reply: ApiReply) => boolean;
  /** Headers other than the session's, for the requests that go before a session exists. */
  config?: AxiosRequestConfig;
}

const failed = 'Something went wrong. Please try again.';
const unreachable = 'No connection. Check your internet and try again.';

const isAccepted = (reply: ApiReply) => reply.status === 'success';

/** The one way to ask the backend. It never rejects; only an accepted reply is `ok`. */
export const ask = async <T>(
  method: Method,
  path: string,
  body: unknown = {},
  { accepts = isAccepted, config = requestConfig }: Options = {},
): Promise<Answer<T>> => {
  try {
    const url = path.replace(/^\/+/, '');
    const hasBody = method === 'post' || method === 'put';
    const response = await instance.request<ApiReply<T>>({
      ...config,
      method,
      url,
      data: hasBody ? body : undefined,
    });
    const reply = response.data;
    if (reply && typeof reply === 'object' && accepts(reply)) return { ok: true, data: reply.data, reply };
    return { ok: false, message: messageOf(reply), offline: false, status: response.status, reply };
  } catch (error) {
    const response = isAxiosError(error) ? error.response : undefined;
    if (!response) return { ok: false, message: unreachable, offline: true };
    return {
      ok: false,
      message: messageOf(response.data),
      offline: false,
      status: response.status,
      reply: response.data,
    };
  }
};

const messageOf = (reply: unknown): string => {
  const message = (reply as ApiReply | null)?.message;
  return typeof message === 'string' && message ? message : failed;
};
