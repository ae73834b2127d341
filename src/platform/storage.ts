import { keyValueStorage } from './keyValueStorage';
import { secureStorage } from './secureStorage';

/** These carry the session token. */
const secureKeys = ['token', 'user'];

/** What belongs to the player who signs out. Unsent messages would else go out under the next one's name. */
const playersKeys = [
  'phone',
  'device_token',
  'unsentMessage',
  'latestMessage',
  'notificationStatus',
  'oneTimeClubModal',
  'PreferredMethods',
  'openPicker',
];

/** Stores the text as it is: callers encode it, since `retrieveItem` reads JSON. */
export const store = async (key: string, text: string) => {
  if (!secureKeys.includes(key)) return keyValueStorage.setItem(key, text);
  await secureStorage.setItem(key, text);
  await keyValueStorage.removeItem(key);
};

/** The entry as it is stored, null when there is none. */
export const retrieve = (key: string): Promise<string | null> =>
  secureKeys.includes(key) ? readSecure(key) : keyValueStorage.getItem(key);

/** Waits for a use. The same under the name that goes with `storeCredentials`. */
export const getKeyStore = retrieve;

/** Waits for a use. The session's token, as text, with what the player has allowed the app. */
export const storeCredentials = async (token: string, permissions: object) => {
  await store('token', token);
  await keyValueStorage.setItem('permissions', JSON.stringify(permissions));
};

/** Waits for a use. Forgets that a notification has brought the player here. */
export const clearNotif = () => keyValueStorage.removeItem('notif_triggered');

/** The decoded entry, null when there is none; nothing when it cannot be read. */
export const retrieveItem = async <Item>(key: string): Promise<Item | null | undefined> => {
  try {
    const text = await retrieve(key);
    return text === null ? null : JSON.parse(text);
  } catch {
    return undefined;
  }
};

/** The token of the stored session, null when there is none or half of it is missing. */
export const storedToken = async (): Promise<string | null> => {
  const hasUser = (await retrieveItem('user')) != null;
  return hasUser ? ((await retrieveItem<string>('token')) ?? null) : null;
};

/** Earlier versions of the app kept these entries in the open: the first read moves them. */
export const readSecure = async (key: string) => {
  const text = await secureStorage.getItem(key);
  if (text !== null) return text;
  const earlier = await keyValueStorage.getItem(key);
  if (earlier !== null) {
    await secureStorage.setItem(key, earlier);
    await keyValueStorage.removeItem(key);
  }
  return earlier;
};

/** Removes what the device keeps of this session, and leaves one that another tab has made since. */
export const clearCredentials = async (token: string) => {
  const stored = await storedToken();
  if (stored !== null && stored !== token) return;
  await Promise.all([
    ...secureKeys.map((key) => secureStorage.removeItem(key)),
    ...[...secureKeys, ...playersKeys].map((key) => keyValueStorage.removeItem(key)),
  ]);
};

export const storeData = async (key: string, value: unknown) => {
  try {
    await keyValueStorage.setItem(key, JSON.stringify(value));
  } catch (error) {
    console.error('storeData error', error);
  }
};

/** null when there is no such entry; nothing when it cannot be read. */
export const getData = async <Item>(key: string): Promise<Item | null | undefined> => {
  try {
    const text = await keyValueStorage.getItem(key);
    return text === null ? null : JSON.parse(text);
  } catch {
    // Without the error: it may quote the entry.
    console.error('getData error', key);
  }
};
