import { expo } from '../../app.json';

export const appVersion = (): string => expo.version;

/** The browser always runs the newest build, so there is no number to compare. */
export const buildNumber = (): number | null => null;

export const platformName = (): string => 'web';

let id: string | undefined;

/** A random one, kept by the browser for as long as it lets us. */
export const deviceId = async (): Promise<string> => {
  id ??= storedId() ?? newId();
  return id;
};

const key = 'device_id';

const storedId = () => {
  try {
    return localStorage.getItem(key) ?? undefined;
  } catch {
    return undefined;
  }
};

const newId = () => {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  const fresh = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  try {
    localStorage.setItem(key, fresh);
  } catch {
    // A private window may refuse storage; the id then lasts as long as the page.
  }
  return fresh;
};
