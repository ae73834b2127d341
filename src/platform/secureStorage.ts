import * as SecureStore from 'expo-secure-store';
import { inPieces } from './inPieces';
import type { KeyValueStorage } from './services';

// A push may start the app while the phone is locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** The phone's storage for secrets: encrypted, and readable by this app alone. */
export const secureStorage: KeyValueStorage = inPieces({
  getItem: (key) => SecureStore.getItemAsync(key, options),
  setItem: (key, text) => SecureStore.setItemAsync(key, text, options),
  removeItem: (key) => SecureStore.deleteItemAsync(key, options),
});
