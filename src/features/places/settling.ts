import { getDistanceFromLatLonInKm } from '@/domain/distance';
import type { LatLong, UserLocation } from '@/domain/records';
import { settings } from '@/domain/settings';
import type { PlaceNames } from '@/store/actions/places';

/** What Home does next to find out where the player is. */
export type Settling =
  /** Until the place is shown at the front: nobody is asked for a permission from behind another screen. */
  | { step: 'wait' }
  | { step: 'ask' }
  | { step: 'locate' }
  | { step: 'name'; at: LatLong }
  | ({ step: 'save' } & Save)
  | ({ step: 'failed'; message: string } & Save)
  /** The place is settled as if the player had refused, but they may still say yes. */
  | { step: 'listen'; at: LatLong }
  | { step: 'done' };

interface Save {
  at: LatLong;
  names?: PlaceNames;
  /** The player hasn't answered yet whether they tell where they are. */
  isAsked?: boolean;
}

export type SettlingEvent =
  | { type: 'at the front' }
  /** Not by now, where `granted` is missing. */
  | { type: 'answered'; granted?: boolean }
  /** Without a position none could be had. */
  | { type: 'located'; at?: LatLong }
  | { type: 'named'; names?: PlaceNames }
  | { type: 'saved' }
  | { type: 'failed'; message: string }
  | { type: 'retried' }
  /** The app moves to a position, whoever moves it: this, a link or the player's own pick. Without one it failed. */
  | { type: 'moved'; to?: LatLong };

export interface Known {
  /** The player's place when the app was last used. It shows meanwhile. */
  saved?: SavedPlace;
  /** Kilometres that the player must have moved for another place to replace it. */
  distance?: number;
}

export type SavedPlace = Partial<UserLocation> & Pick<UserLocation, 'lat' | 'lng'>;

/**
 * Where it begins. Who has just declined to tell where they are is not asked again, but their browser may still show the
 * question.
 */
export const begin = (mayAsk: boolean, known: Known): Settling =>
  mayAsk ? { step: 'wait' } : { ...keepPlace(known), isAsked: true };

/** One thing happens after the other; whatever comes once the place is settled changes nothing. */
export const settle = (now: Settling, event: SettlingEvent, known: Known): Settling => {
  if (now.step === 'done') return event.type === 'moved' && !event.to ? keepPlace(known) : now;
  switch (event.type) {
    case 'at the front':
      return now.step === 'wait' ? { step: 'ask' } : now;
    case 'answered':
      if (event.granted) return { step: 'locate' };
      if (now.step === 'listen') return { step: 'done' };
      return event.granted === undefined ? { ...keepPlace(known), isAsked: true } : keepPlace(known);
    case 'located':
      return event.at && isElsewhere(event.at, known)
        ? { step: 'name', at: event.at }
        : keepPlace(known, event.at);
    case 'named':
      return now.step === 'name' ? { step: 'save', at: now.at, names: event.names } : now;
    case 'saved':
      return now.step === 'save' && now.isAsked ? { step: 'listen', at: now.at } : { step: 'done' };
    case 'failed':
      return now.step === 'save' ? { ...now, step: 'failed', message: event.message } : now;
    case 'retried':
      return now.step === 'failed' ? { ...now, step: 'save' } : now;
    case 'moved':
      return !event.to || isOwnMove(event.to, now, known) ? now : { step: 'done' };
  }
};

/** To the saved place, which shows meanwhile, or to the one that is being saved. */
const isOwnMove = (to: LatLong, now: Settling, { saved }: Known) =>
  (saved && String(to) === String(positionOf(saved))) || ('at' in now && String(to) === String(now.at));

export const positionOf = ({ lat, lng }: Pick<UserLocation, 'lat' | 'lng'>): LatLong => [lat, lng];

/** The saved place, or the built-in one for somebody who has none. It is saved anew: what is served may have changed. */
const keepPlace = ({ saved }: Known, device?: LatLong): { step: 'save' } & Save => {
  const place: SavedPlace = saved ?? settings.defaultPlace;
  const isFirstPosition = place.picked_from === null && device;
  const names = isFirstPosition ? { ...place, picked_from: device } : place;
  return { step: 'save', at: positionOf(place), names };
};

/** A picked place may lie anywhere: it counts whether the player has left where they picked it. */
const isElsewhere = (at: LatLong, { saved, distance }: Known) => {
  if (!saved?.locality) return true;
  if (saved.picked_from === null) return false;
  const before = saved.picked_from ?? positionOf(saved);
  return distance !== undefined && getDistanceFromLatLonInKm(...at, ...before) >= distance;
};
