import { useEffect, useReducer, useRef, useState } from 'react';
import type { LatLong, UserLocation } from '@/domain/records';
import { updateCleverTapLocation } from '@/platform/analytics';
import { askForLocation, lateLocationAnswer } from '@/platform/location';
import { useIsOpen } from '@/platform/navigation';
import { askForNotifications } from '@/platform/notifications';
import { wait } from '@/platform/wait';
import { type PlaceNames, saveLocationGetData, showSavedPlace } from '@/store/actions/places';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { Deferred } from '@/store/store';
import { locateDevice } from './currentPlace';
import { reverseGeoCoding } from './requests';
import {
  begin,
  type Known,
  positionOf,
  type SavedPlace,
  type Settling,
  type SettlingEvent,
  settle,
} from './settling';

/** Those that show the player's place: a link may lead to any of them first. */
const placeScreens = ['Home', 'Lumo', 'Details', 'LumoGames', 'SportWiseHosting', 'GameDetails'];

interface PlaceOptions {
  /** Kilometres that the player must have moved; the live setting where it is not given. */
  distance?: number;
  nameOf?: (at: LatLong) => Promise<PlaceNames | undefined>;
}

/** Finds out where the player is, once in the life of the signed-in app. `settle` says how, this does it. */
export const usePlace = ({ distance, nameOf = reverseGeoCoding }: PlaceOptions = {}) => {
  const dispatch = useAppDispatch();
  const isShown = useIsOpen(placeScreens);
  const place = useAppSelector(({ locationReducer }) => locationReducer.user_lat_lng);
  const { user, deeplink } = useAppSelector(({ loginReducer }) => loginReducer);
  const { location_flow, location_loading, current_loc } = useAppSelector(({ userReducer }) => userReducer);
  // A pick or a link sets it at once, before the place is saved.
  const moved = movedTo(current_loc);
  const headedTo = moved.to;
  const [saved] = useState(() => savedPlace(user.location));
  const known = { saved, distance: distance ?? location_flow.distance };
  const [now, tell] = useReducer(
    (before: Settling, event: SettlingEvent) => settle(before, event, known),
    known,
    (): Settling => (headedTo ? { step: 'done' } : begin(location_loading, known)),
  );

  useEffect(() => {
    if (saved && !headedTo) dispatch(showSavedPlace(saved, positionOf(saved)));
  }, []);

  const isAtFront = isShown && !deeplink?.url;
  useEffect(() => {
    let isStill = isAtFront;
    // A link that started the app opens its screen first.
    wait(300).then(() => isStill && tell({ type: 'at the front' }));
    return () => {
      isStill = false;
    };
  }, [isAtFront]);

  /** Where the app was heading by the last move that `tell` knows of. */
  const told = useRef(current_loc);
  useEffect(() => {
    dispatch(take(now, known, nameOf, told.current)).then((event) => event && tell(event));
  }, [now]);
  useEffect(() => {
    told.current = current_loc;
    tell(moved);
  }, [current_loc]);

  return {
    isKnown: Boolean(place),
    /** Why there is no place at all. */
    failure: now.step === 'failed' && !place ? now.message : undefined,
    retry: () => tell({ type: 'retried' }),
  };
};

/** Takes a step, and tells how it ended. */
const take =
  (
    now: Settling,
    known: Known,
    nameOf: NonNullable<PlaceOptions['nameOf']>,
    told: LatLong | [],
  ): Deferred<Promise<SettlingEvent | undefined>> =>
  async (dispatch, getState) => {
    switch (now.step) {
      case 'ask': {
        const permission = await askForLocation();
        // One question after the other.
        if (!getState().userReducer.notif_denied) askForNotifications();
        return {
          type: 'answered',
          granted: permission === 'undetermined' ? undefined : permission === 'granted',
        };
      }
      case 'listen':
        return { type: 'answered', granted: (await lateLocationAnswer()) === 'granted' };
      case 'locate': {
        const position = await dispatch(locateDevice(1000));
        return { type: 'located', at: position.ok ? position.at : undefined };
      }
      case 'name':
        updateCleverTapLocation(...now.at);
        return { type: 'named', names: await nameOf(now.at) };
      case 'save': {
        // A pick or a link of this very moment, which isn't drawn yet, counts as well.
        const { current_loc } = getState().userReducer;
        const moved = movedTo(current_loc);
        if (current_loc !== told && settle(now, moved, known) !== now) return moved;
        const answer = await dispatch(saveLocationGetData(now.at, now.names));
        return answer?.ok === false ? { type: 'failed', message: answer.message } : { type: 'saved' };
      }
    }
  };

const movedTo = (place: LatLong | []) =>
  ({ type: 'moved', to: place.length === 2 ? place : undefined }) satisfies SettlingEvent;

const savedPlace = (location: Partial<UserLocation> = {}): SavedPlace | undefined => {
  const { lat, lng } = location;
  return lat !== undefined && lng !== undefined ? { ...location, lat, lng } : undefined;
};
