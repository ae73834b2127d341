import { startTransition, useEffect, useState, useSyncExternalStore } from 'react';
import { pickSlot } from './rules';

/** The picked half hours of a screen, by `sId`. Each cell hears of itself alone, so that a press shows at once. */
export interface Picked {
  has: (sId: number) => boolean;
  press: (sId: number) => void;
  set: (picked: number[]) => void;
  subscribe: (listener: () => void) => () => void;
  /** Those of this moment: the list on screen may be a press behind. */
  current: () => number[];
}

/** The picked half hours, and a list of them that follows once the pressed cell has changed its look. */
export const usePicked = (): [number[], Picked] => {
  const [picked] = useState(createPicked);
  const [ids, setIds] = useState<number[]>([]);
  useEffect(() => picked.subscribe(() => startTransition(() => setIds(picked.current()))), []);
  return [ids, picked];
};

export const useIsPicked = ({ subscribe, has }: Picked, sId: number) =>
  useSyncExternalStore(subscribe, () => has(sId));

const createPicked = (): Picked => {
  let ids: number[] = [];
  const listeners = new Set<() => void>();
  const set = (next: number[]) => {
    ids = next;
    for (const listener of listeners) listener();
  };
  return {
    has: (sId) => ids.includes(sId),
    press: (sId) => set(pickSlot(ids, sId)),
    set,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    current: () => ids,
  };
};
