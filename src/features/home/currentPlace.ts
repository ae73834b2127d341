import type { LatLong, UserRecord } from '@/domain/records';
import { currentPosition, locationPermission } from '@/platform/location';
import { thisScreen } from '@/platform/navigation';
import type { NoPosition } from '@/platform/phoneAnswers';
import type { Answer } from '@/server/ask';
import { type PlaceNames, saveLocationGetData1 } from '@/store/actions/places';
import type { Deferred } from '@/store/store';

/** Makes the device's position the player's place. Whoever leaves before it is found has changed their mind. */
export const pickCurrentPlace =
  (
    nameOf: (at: LatLong) => Promise<PlaceNames | undefined>,
  ): Deferred<Promise<Answer<UserRecord> | undefined>> =>
  async (dispatch) => {
    const isStillHere = thisScreen();
    if ((await locationPermission()) !== 'granted') return nowhere('refused');
    const position = await currentPosition({ timeout: 15_000, maximumAge: 10_000 });
    if (!position.ok) return nowhere(position.reason);
    const names = await nameOf(position.at);
    if (isStillHere()) return dispatch(saveLocationGetData1(position.at, names));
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
