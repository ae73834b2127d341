import { createContext, startTransition, use, useEffect, useRef, useState } from 'react';

/** Follows a list in steps: how far it has moved, and whether too fast to be read. */
export const useSteps = () => {
  const [offset, setOffset] = useState(0);
  const [isFlying, setFlying] = useState(false);
  const last = useRef({ place: 0, movedAt: 0, reached: 0, reachedAt: 0 });
  const landing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(landing.current), []);

  const land = () => {
    const left = last.current.movedAt + rest - Date.now();
    landing.current = left > 0 ? setTimeout(land, left) : undefined;
    if (left <= 0) startTransition(() => setFlying(false));
  };

  /** After a movement of the list's own, what comes into view has to be drawn at once. */
  const follow = (place: number, isOwn = false) => {
    const { reached, reachedAt } = last.current;
    if (place === last.current.place) return;
    const now = Date.now();
    Object.assign(last.current, { place, movedAt: now });
    const next = Math.floor(place / step) * step;
    if (next === reached) return;
    const isFast = now - reachedAt < 1000 * (step / readable);
    Object.assign(last.current, { reached: next, reachedAt: now });
    if (isOwn) return setOffset(next);
    if (isFast) landing.current ??= setTimeout(land, rest);
    startTransition(() => {
      setOffset(next);
      setFlying(isFast);
    });
  };
  return { offset, isFlying, follow, place: () => last.current.place };
};

/** How far a list moves before it looks again which rows it needs. */
export const step = 400;

/** Points a second at which a player can still follow. */
const readable = 1200;

/** The milliseconds without a movement after which a list has come to rest. */
const rest = 150;

/** Around the rows of a list that flies past. */
export const Flying = createContext(false);

/** False for a row that has only flown past so far: what nobody can read or press then may wait. */
export const useWasReadable = () => {
  const isFlying = use(Flying);
  const [wasReadable, setReadable] = useState(!isFlying);
  if (!isFlying && !wasReadable) setReadable(true);
  return wasReadable;
};
