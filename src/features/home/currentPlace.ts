import type { LatLong, UserRecord } from '@/domain/records';
import { currentPosition } from '@/platform/location';
import type { NoPosition } from '@/platform/phoneAnswers';
import type { Answer } from '@/server/ask';
import { type PlaceNames, saveLocationGetData } from '@/store/actions/places';
import type { Deferred } from '@/store/store';

/** Makes the device's position the player's place. */
export const pickCurrentPlace =
  (
    nameOf: (at: LatLong) => Promise<PlaceNames | undefined>,
  ): Deferred<Promise<Answer<UserRecord> | undefined>> =>
  async (dispatch) => {
    const position = await currentPosition({ timeout: 15_000, maximumAge: 10_000 });
    if (!position.ok) return { ok: false, message: reasons[position.reason], offline: false };
    return dispatch(saveLocationGetData(position.at, await nameOf(position.at)));
  };

const refused = 'Please give location access from settings to continue';
const notFound = 'We could not find out where you are. Pick a place from the list.';

const reasons: Record<NoPosition, string> = {
  refused,
  off: refused,
  unavailable: notFound,
  timeout: notFound,
};
