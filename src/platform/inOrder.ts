import type { KeyValueStorage } from './services';

/** Lets each job wait for the one before. A phone works on several at once, and may end with an older text. */
export const inOrder = (entries: KeyValueStorage): KeyValueStorage => {
  let last: Promise<unknown> = Promise.resolve();
  const next = <Result>(job: () => Promise<Result>) => {
    const result = last.then(job, job);
    last = result;
    return result;
  };
  return {
    getItem: (key) => next(() => entries.getItem(key)),
    setItem: (key, text) => next(() => entries.setItem(key, text)),
    removeItem: (key) => next(() => entries.removeItem(key)),
  };
};
