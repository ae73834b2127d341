// What the phone's services take and answer. Their stand-ins in the browser (`*.web.ts`) do the same.

import type { PermissionResponse } from 'expo';
import type { LatLong } from '@/domain/records';

/** "blocked": refused for good, and the phone asks no more. */
export type Permission = 'granted' | 'denied' | 'blocked' | 'undetermined';

export type Position = { ok: true; at: LatLong } | { ok: false; reason: NoPosition };

/** "off": the phone's location services as a whole. */
export type NoPosition = 'refused' | 'off' | 'unavailable' | 'timeout';

export interface PositionOptions {
  /** In milliseconds. */
  timeout: number;
  /** How old a known position may be, in milliseconds. */
  maximumAge: number;
}

/** A club that there is already is named by its id. */
export type PhotoPurpose = 'profile' | 'new club' | `club ${string}`;

/** A square JPEG on the device. */
export type PickedPhoto = { ok: true; uri: string } | { ok: false; reason: NoPhoto };

type NoPhoto = 'cancelled' | 'refused' | 'unreadable';

/** The longer side of a picked photo, in pixels. */
export const largestPhoto = 1080;

/** Text under text keys; an absent key reads as null. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

export interface SystemNotification {
  title: string;
  body: string;
  /** Handed back when it is tapped. */
  data: Record<string, unknown>;
}

/** A permission that cannot be read counts as one that was never asked for. */
export const readPermission = async (read: () => Promise<PermissionResponse>): Promise<Permission> => {
  try {
    const { granted, status, canAskAgain } = await read();
    if (granted) return 'granted';
    if (status === 'undetermined') return 'undetermined';
    return canAskAgain ? 'denied' : 'blocked';
  } catch {
    return 'undetermined';
  }
};
