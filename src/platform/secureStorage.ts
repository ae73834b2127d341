import * as SecureStore from 'expo-secure-store';
import { inOrder } from './inOrder';
import { keyValueStorage } from './keyValueStorage';
import type { KeyValueStorage } from './services';

// A push may start the app while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/**
 * Goes when the app is deleted. An iPhone keeps the secret itself, for whoever installs the app next. Both move to a new
 * iPhone: see `RCTAsyncStorageExcludeFromBackup` in `app.json`.
 */
const markOf = (key: string) => `kept.${key}`;

/** The phone's storage for secrets: encrypted, and readable by this app alone. */
export const secureStorage: KeyValueStorage = inOrder({
  getItem: async (key) => {
    const text = await SecureStore.getItemAsync(key, options);
    const [, set, count] = text?.match(/^([ab]) (\d+)$/) ?? [];
    if (set) return join(key, set, Number(count));
    if (text === null || (await keyValueStorage.getItem(markOf(key)))) return text;
    await SecureStore.deleteItemAsync(key, options);
    return null;
  },
  setItem: async (key, text) => {
    await SecureStore.setItemAsync(key, text, options);
    // Not before: if the text could not be kept, a former player's may still be there.
    await keyValueStorage.setItem(markOf(key), 'yes');
  },
  removeItem: (key) => SecureStore.deleteItemAsync(key, options),
});

/**
 * Earlier versions of the app cut each text into pieces, without a mark, and kept under its key only which they are: the
 * first read puts them together.
 */
const join = async (key: string, set: string, count: number) => {
  const keys = Array.from({ length: count }, (_, at) => `${key}.${set}${at}`);
  const pieces = await Promise.all(keys.map((piece) => SecureStore.getItemAsync(piece, options)));
  if (pieces.includes(null)) return null;
  const text = pieces.join('');
  try {
    // The mark comes first: without it, the text would be lost if the app were closed in between.
    await keyValueStorage.setItem(markOf(key), 'yes');
    await SecureStore.setItemAsync(key, text, options);
    await Promise.all(keys.map((piece) => SecureStore.deleteItemAsync(piece, options)));
  } catch {
    console.error('An earlier session could not be kept anew');
  }
  return text;
};
