import type { VersionDocument } from './records';

/** Whether the installed version is older than what the backend still serves on this platform. */
export const mustUpdate = (oldest: VersionDocument | undefined, platform: string, installed: string) => {
  const field = fields[platform];
  return field ? isNewer(oldest?.[field], installed) : false;
};

/** The browser always runs the newest version. */
const fields: Record<string, keyof VersionDocument | undefined> = { android: 'Android', ios: 'iOS' };

/** Whether a required version ("4.10.0") is newer than the installed one; a text that is no version never is. */
const isNewer = (required: string | undefined, installed: string): boolean => {
  const wanted = parts(required);
  const held = parts(installed);
  if (!wanted || !held) return false;
  for (let at = 0; at < Math.max(wanted.length, held.length); at += 1) {
    const difference = (wanted[at] ?? 0) - (held[at] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
};

const parts = (version = '') => (/^\d+(\.\d+)*$/.test(version) ? version.split('.').map(Number) : undefined);
