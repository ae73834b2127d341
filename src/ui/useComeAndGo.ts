import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** In milliseconds. */
export interface Timing {
  /** Of each way. */
  duration?: number;
  /** Before it comes. */
  delay?: number;
  /** Before it goes. */
  stay?: number;
}

/**
 * The browser's own motion: a box comes from where or how `away` says, and goes back there once it was taken off the
 * screen. The motion library is too heavy for that alone.
 */
export const useComeAndGo = (away: Keyframe, { duration = 300, delay = 0, stay = 0 }: Timing) => {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const box = ref.current as unknown as HTMLElement;
    box.animate([away, {}], { duration, delay, easing: 'ease-out', fill: 'backwards' });
    return () => {
      if (!box.offsetWidth) return;
      const { offsetLeft, offsetTop, offsetWidth, offsetHeight } = box;
      const copy = box.cloneNode(true) as HTMLElement;
      copy.inert = true;
      copy.style.cssText += `position: absolute; margin: 0; left: ${offsetLeft}px; top: ${offsetTop}px; width: ${offsetWidth}px; height: ${offsetHeight}px`;
      box.before(copy);
      const leaving = copy.animate([{}, away], {
        duration,
        delay: stay,
        easing: 'ease-in',
        fill: 'forwards',
      });
      leaving.onfinish = () => copy.remove();
    };
  }, []);
  return ref;
};
