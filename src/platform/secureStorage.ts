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
