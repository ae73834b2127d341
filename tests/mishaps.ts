import { AxiosError, getAdapter, type InternalAxiosRequestConfig } from 'axios';
import { instance } from '@/server/client';

/** What can happen to a request on its way. */
const mishaps = {
  'never arrives': async <Result>(send: Send<Result>): Promise<Result> => {
    void send;
    throw lost();
  },
  'is heard, but its answer is lost': async <Result>(send: Send<Result>): Promise<Result> => {
    await send();
    throw lost();
  },
  'arrives after the app has given up': async <Result>(send: Send<Result>, later: Later): Promise<Result> => {
    later(send);
    throw lost();
  },
  'arrives twice': async <Result>(send: Send<Result>): Promise<Result> => {
    const answer = await send();
    await send().catch(() => {});
    return answer;
  },
};

type Send<Result = unknown> = () => Promise<Result>;
type Later = (send: Send) => void;
/** Brings something to where it belongs, unless a mishap meets it. */
export type Carry = <Result>(what: string, send: Send<Result>) => Promise<Result>;

const lost = () => new AxiosError('Network Error', AxiosError.ERR_NETWORK);

interface Walk<Place> {
  /** A new session with a new backend, each time. */
  start: () => Place;
  /**
   * What the player does. Each request that it sends meets each mishap once; so does whatever else it has carried.
   */
  road: (place: Place, carry: Carry) => Promise<void>;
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
    const carry: Carry = (what, send) => {
      paths.push(what);
      return mishap && paths.length === at + 1 ? mishaps[mishap](send, (each) => late.push(each)) : send();
    };
    instance.defaults.adapter = (config: InternalAxiosRequestConfig) =>
      carry(config.url ?? '', () => usual(config));
    try {
      await road(place, carry);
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
