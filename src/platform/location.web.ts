import { answerInTime } from './answerInTime';
import type { NoPosition, Permission, Position, PositionOptions } from './services';

export const locationPermission = async (): Promise<Permission> => {
  try {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return state === 'prompt' ? 'undetermined' : state;
  } catch {
    return 'undetermined';
  }
};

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

/** That no position is at hand says nothing about the permission. */
const answer = async (): Promise<Permission> => {
  const position = await currentPosition({ timeout: 0, maximumAge: Number.POSITIVE_INFINITY });
  return position.ok || position.reason !== 'refused' ? 'granted' : 'denied';
};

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
