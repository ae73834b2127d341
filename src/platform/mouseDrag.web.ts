/** A mouse drags what scrolls sideways as a finger does; the browser leaves it only the wheel. */
export const dragByMouse = () => {
  window.addEventListener('pointerdown', begin);
  return () => window.removeEventListener('pointerdown', begin);
};

/** Gives the scroller of the last drag its snapping back. */
let snapAgain = () => {};

const begin = (press: PointerEvent) => {
  const scroller = press.pointerType === 'mouse' && press.button === 0 && scrollerAround(press.target);
  if (!scroller) return;
  snapAgain();
  const { scrollLeft: start, clientWidth: width } = scroller;
  const { scrollSnapType: snapping } = scroller.style;
  const isPager = getComputedStyle(scroller).scrollSnapType !== 'none';
  let isDragging = false;

  const drag = (move: PointerEvent) => {
    const way = press.clientX - move.clientX;
    if (!isDragging && Math.abs(way) < farEnough) return;
    isDragging = true;
    scroller.style.scrollSnapType = 'none';
    scroller.scrollLeft = start + way;
  };

  const end = ({ clientX }: PointerEvent) => {
    listeners.abort();
    if (!isDragging) return;
    ignoreClick();
    snapAgain = () => {
      scroller.style.scrollSnapType = snapping;
    };
    if (!isPager) return snapAgain();
    const way = press.clientX - clientX;
    const page = Math.round(start / width) + (Math.abs(way) > width / 10 ? Math.sign(way) : 0);
    // `scrollTo` is the list's own here.
    scroller.scroll({ left: page * width, behavior: 'smooth' });
    setTimeout(snapAgain, 500);
  };

  const listeners = new AbortController();
  const { signal } = listeners;
  window.addEventListener('pointermove', drag, { signal });
  window.addEventListener('pointerup', end, { signal });
  window.addEventListener('pointercancel', end, { signal });
  // The browser would drag a copy of the picture, or select the texts on the way.
  for (const other of ['dragstart', 'selectstart'])
    window.addEventListener(other, (event) => event.preventDefault(), { signal });
};

const farEnough = 6;

const scrollerAround = (target: EventTarget | null) => {
  let element = target instanceof Element ? target : null;
  while (element) {
    const { touchAction, overflowX } = getComputedStyle(element);
    // The knob of a switch is dragged itself.
    if (touchAction === 'pan-y') return;
    const isWider = element.scrollWidth > element.clientWidth;
    if (isWider && /auto|scroll/.test(overflowX)) return element as HTMLElement;
    element = element.parentElement;
  }
};

/** Whoever dragged does not mean to press what lies under the pointer. */
const ignoreClick = () => {
  const listener = new AbortController();
  const ignore = (click: Event) => click.stopPropagation();
  window.addEventListener('click', ignore, { capture: true, signal: listener.signal });
  setTimeout(() => listener.abort());
};
