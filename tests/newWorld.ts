import { seed } from '@backend/seed';
import { type State, stateFrom } from '@backend/state';

const halfHour = 30 * 60_000;

let made: { at: number; text: string } | undefined;

/**
 * The world of a first start. To make one takes its time, so tests get copies of the same, until the next half hour
 * begins: then there is another day in India, or at least another slot that can't be booked any more.
 */
export const newWorld = (now = new Date()): State => {
  const at = now.getTime();
  const isOfNow = made && made.at <= at && Math.floor(made.at / halfHour) === Math.floor(at / halfHour);
  if (!made || !isOfNow) made = { at, text: JSON.stringify(seed(now)) };
  return stateFrom(JSON.parse(made.text));
};
