import { useEffect, useState, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

/**
 * Whether a modal may come up. iOS drops one that is shown while another is still there, as a question after a sheet
 * of options would be: there it waits until the earlier ones have gone.
 */
export const useTurn = (isWanted: boolean): boolean => {
  const [self] = useState(() => ({}));
  const isFirst = useSyncExternalStore(listen, () => line[0] === self);
  useEffect(() => {
    if (!isWanted) return;
    change([...line, self]);
    return () => {
      // The phone takes a moment to dismiss what is not drawn any more.
      setTimeout(() => change(line.filter((_, at) => at !== line.indexOf(self))), 50);
    };
  }, [isWanted, self]);
  return Platform.OS !== 'ios' || isFirst;
};

let line: object[] = [];
const listeners = new Set<() => void>();

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

const change = (next: object[]) => {
  line = next;
  for (const listener of listeners) listener();
};
