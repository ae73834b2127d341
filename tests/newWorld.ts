import { type State, stateFrom } from '@backend/state';
import { firstWorld } from './firstWorld';
import { makeWorld, type World } from './makeWorld';

const halfHour = 30 * 60_000;

let last = firstWorld;

/**
 * The world of a first start. To make one takes its time, so tests get copies of the same, until the next half hour
 * begins: then there is another day in India, or at least another slot that can't be booked any more.
 */
export const newWorld = (now = new Date()): State => {
  const fits = ({ at }: World) =>
    at <= now.getTime() && Math.floor(at / halfHour) === Math.floor(now.getTime() / halfHour);
  if (!last || !fits(last)) last = makeWorld(now);
  return stateFrom(JSON.parse(last.text));
};
