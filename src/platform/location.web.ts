import { answerInTime } from './answerInTime';
import type { NoPosition, Permission, Position, PositionOptions } from './services';

export const locationPermission = async (): Promise<Permission> => {
  try {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    if (state !== 'prompt') return state;
    return isGiven ? 'granted' : 'undetermined';
  } catch {
    return 'undetermined';
  }
};

/** An iPhone's browser may say "prompt" even then. */
let isGiven = false;

/** The question that the browser still shows. */
let asked: Promise<Permission> | undefined;

/** Browsers ask when a position is wanted. */
export const askForLocation = async (): Promise<Permission> => {
  const known = await locationPermission();
  if (known !== 'undetermined') return known;
  asked ??= answer().finally(() => {
    asked = undefined;
  });
  return answerInTime(asked);
};

/** What is said to a question that was left open, however late. */
export const lateLocationAnswer = async (): Promise<Permission> => asked ?? locationPermission();

/**
 * That no position is at hand says nothing about the permission. A limit would end the wait while the browser still asks.
 */
const answer = async (): Promise<Permission> => {
  const position = currentPosition({
    timeout: Number.POSITIVE_INFINITY,
    maximumAge: Number.POSITIVE_INFINITY,
  }).then((found) => found.ok || found.reason !== 'refused');
  isGiven = await Promise.race([position, yes()]);
  return isGiven ? 'granted' : 'denied';
};

/** Is told before the position is found, which may take long. Not every browser tells it. */
const yes = () =>
  new Promise<true>((resolve) => {
    navigator.permissions?.query({ name: 'geolocation' }).then(
      (status) => {
        status.onchange = () => status.state === 'granted' && resolve(true);
      },
      () => {},
    );
  });

export const locationServicesOn = async () => 'geolocation' in navigator;

export const currentPosition = ({ timeout, maximumAge }: PositionOptions) =>
  new Promise<Position>((resolve) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ ok: true, at: [coords.latitude, coords.longitude] }),
      ({ code }) => resolve({ ok: false, reason: reasons[code] ?? 'unavailable' }),
      { timeout, maximumAge },
    );
  });

/** By the browser's error code. */
const reasons: Record<number, NoPosition | undefined> = { 1: 'refused', 2: 'unavailable', 3: 'timeout' };
