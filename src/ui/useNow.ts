import { useEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const pace = 10_000;

/** The time, for what a screen draws from it: it moves on by itself, and at once when `check` is called. */
export const useNow = () => {
  const [now, setNow] = useState(() => new Date());
  const check = () => setNow(new Date());
  useEffect(() => onTick(check), []);
  return { now, check };
};

/**
 * What follows from the time, such as a day's name or an age. A component that asks for no more than it shows is drawn
 * anew only when that changes.
 */
export const useAsOfNow = <Shown extends string | number | boolean | undefined>(
  read: (now: Date) => Shown,
): Shown => useSyncExternalStore(onTick, () => read(new Date()));

const listeners = new Set<() => void>();
const tick = () => {
  for (const listener of listeners) listener();
};
let stop = () => {};

/** One clock for all, so that a list changes in one go. The timers of a sleeping phone stand still: its return counts, too. */
const onTick = (listener: () => void) => {
  if (listeners.size === 0) stop = startClock();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) stop();
  };
};

const startClock = () => {
  const timer = setInterval(tick, pace);
  const change = AppState.addEventListener('change', tick);
  return () => {
    clearInterval(timer);
    change.remove();
  };
};
