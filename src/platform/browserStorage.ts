import type { KeyValueStorage } from './services';

/** Entries of the page's own storage. Where a browser refuses it, they last as long as the page. */
export const browserStorage = (prefix: string): KeyValueStorage => {
  const entries = pageStorage() ?? inMemory();
  return {
    getItem: async (key) => entries.getItem(prefix + key),
    setItem: async (key, text) => entries.setItem(prefix + key, text),
    removeItem: async (key) => entries.removeItem(prefix + key),
  };
};

type Entries = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

const pageStorage = (): Entries | undefined => {
  try {
    return window.localStorage;
  } catch {
    return undefined;
  }
};

const inMemory = (): Entries => {
  const texts = new Map<string, string>();
  return {
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => texts.set(key, text),
    removeItem: (key) => texts.delete(key),
  };
};
