import type { LatLong, UserRecord } from '@/domain/records';
import { currentPosition, locationPermission } from '@/platform/location';
import { thisScreen } from '@/platform/navigation';
import type { NoPosition, Position } from '@/platform/services';
import { type PlaceNames, saveLocationGetData1 } from '@/store/actions/places';
import { locationConstants } from '@/store/actionTypes';
import type { AskingLatest, Deferred } from '@/store/store';

/** Finds out where the device is. A known position may be `maximumAge` milliseconds old. */
export const locateDevice =
  (maximumAge: number): Deferred<Promise<Position>> =>
  async (dispatch) => {
    const position = await currentPosition({ timeout: 15_000, maximumAge });
    if (position.ok) dispatch({ type: locationConstants.DEVICE_LOCATED, payload: position.at });
    return position;
  };

/**
 * Makes the device's position the player's place. Whoever leaves before it is found has changed their mind. `near`: the
 * kilometres within which nothing needs to load anew.
 */
export const pickCurrentPlace =
  (nameOf: (at: LatLong) => Promise<PlaceNames | undefined>, near?: number): AskingLatest<UserRecord> =>
  async (dispatch) => {
    const isStillHere = thisScreen();
    if ((await locationPermission()) !== 'granted') return nowhere('refused');
    const position = await dispatch(locateDevice(10_000));
    const names = position.ok ? await nameOf(position.at) : undefined;
    if (!isStillHere()) return;
    return position.ok ? dispatch(saveLocationGetData1(position.at, names, near)) : nowhere(position.reason);
  };

const nowhere = (reason: NoPosition) => ({ ok: false, message: reasons[reason], offline: false }) as const;

const refused = 'Please give location access from settings to continue';
const notFound = 'We could not find out where you are. Pick a place from the list.';

const reasons: Record<NoPosition, string> = {
  refused,
  off: refused,
  unavailable: notFound,
  timeout: notFound,
};
