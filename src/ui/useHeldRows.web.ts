import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import type { useSteps } from './flight';

/** Not all browsers keep in place what the player looks at while rows above it come, go or grow: this does. */
export const useHeldRows = (
  keys: string[],
  tops: number[],
  { place, follow }: Pick<ReturnType<typeof useSteps>, 'place' | 'follow'>,
) => {
  const scroller = useRef<ScrollView>(null);
  const drawn = useRef({ keys, tops });

  const hold = useEffectEvent(() => {
    const box = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    // Under another screen it can't be moved: that waits until it is seen again.
    if (!box?.clientHeight) return;
    const before = drawn.current;
    drawn.current = { keys, tops };
    // A list that has become shorter may have been moved up by that, and the last event of a scroll comes late.
    const from = Math.max(place(), box.scrollTop);
    // Whoever stands at the start is shown what is new there.
    if (from <= 0 || before.tops === tops) return;
    const held = before.keys.findIndex(
      (key, at) =>
        before.tops[at + 1] > from && before.tops[at] < from + box.clientHeight && keys.includes(key),
    );
    const shift = held < 0 ? 0 : tops[keys.indexOf(before.keys[held])] - before.tops[held];
    if (shift === 0) return;
    box.scrollTop = from + shift;
    follow(box.scrollTop, true);
  });

  useLayoutEffect(hold, [tops]);
  useEffect(() => {
    const box = scroller.current?.getScrollableNode() as HTMLElement;
    box.style.overflowAnchor = 'none';
    const observer = new ResizeObserver(hold);
    observer.observe(box);
    return () => observer.disconnect();
  }, []);
  return scroller;
};
