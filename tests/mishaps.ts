import { AxiosError, type AxiosResponse, getAdapter, type InternalAxiosRequestConfig } from 'axios';
import { instance } from '@/server/client';

/** What can happen to a request on its way. */
const mishaps = {
  'never arrives': async (send: Send) => {
    void send;
    throw lost();
  },
  'is heard, but its answer is lost': async (send: Send) => {
    await send();
    throw lost();
  },
  'arrives after the app has given up': async (send: Send, later: Later) => {
    later(send);
    throw lost();
  },
  'arrives twice': async (send: Send) => {
    const answer = await send();
    await send().catch(() => {});
    return answer;
  },
};

type Send = () => Promise<AxiosResponse>;
type Later = (send: Send) => void;

const lost = () => new AxiosError('Network Error', AxiosError.ERR_NETWORK);

interface Walk<Place> {
  /** A new session with a new backend, each time. */
  start: () => Place;
  /** What the player does. Each request that it sends meets each mishap once. */
  road: (place: Place) => Promise<void>;
  /** What holds at the end, whatever has happened; the player may go on here, and nothing goes wrong any more. */
  end: (place: Place) => Promise<void> | void;
}

/** Walks a road again and again: each time something else goes wrong with one of its requests. */
export const walkWithMishaps = async <Place>({ start, road, end }: Walk<Place>) => {
  const walk = async (at: number, mishap?: keyof typeof mishaps) => {
    const place = start();
    const usual = getAdapter(instance.defaults.adapter);
    const late: Send[] = [];
    const paths: string[] = [];
    instance.defaults.adapter = (config: InternalAxiosRequestConfig) => {
      const send = () => usual(config);
      paths.push(config.url ?? '');
      return mishap && paths.length === at + 1 ? mishaps[mishap](send, (each) => late.push(each)) : send();
    };
    try {
      await road(place);
      instance.defaults.adapter = usual;
      for (const send of late) await send().catch(() => {});
      await end(place);
    } catch (error) {
      const what = mishap ? `When ${paths[at]} ${mishap}` : 'When all goes well';
      throw new Error(`${what}: ${error instanceof Error ? error.message : error}`, { cause: error });
    }
    return paths.length;
  };

  const requests = await walk(-1);
  for (let at = 0; at < requests; at++)
    for (const mishap of Object.keys(mishaps) as (keyof typeof mishaps)[]) await walk(at, mishap);
};
