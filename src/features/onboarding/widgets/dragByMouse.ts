/** A mouse drags the pages as a finger does; the browser leaves it only the wheel. */
export const dragByMouse = (scroller?: HTMLElement) => {
  if (!scroller) return;
  const snapping = scroller.style.scrollSnapType;
  let stopDragging = () => {};

  const begin = (press: PointerEvent) => {
    if (press.pointerType !== 'mouse' || press.button !== 0) return;
    press.preventDefault();
    stopDragging();
    const from = Math.round(scroller.scrollLeft / scroller.clientWidth);
    const left = scroller.scrollLeft;
    scroller.style.scrollSnapType = 'none';

    const drag = (move: PointerEvent) => {
      scroller.scrollLeft = left + press.clientX - move.clientX;
    };
    const release = (end: PointerEvent) => {
      stopDragging();
      const way = press.clientX - end.clientX;
      const page = from + (Math.abs(way) > farEnough ? Math.sign(way) : 0);
      // `scrollTo` is the list's own here.
      scroller.scroll({ left: page * scroller.clientWidth, behavior: 'smooth' });
      scroller.addEventListener('scrollend', snapAgain, { once: true });
    };
    window.addEventListener('pointermove', drag);
    window.addEventListener('pointerup', release);
    stopDragging = () => {
      window.removeEventListener('pointermove', drag);
      window.removeEventListener('pointerup', release);
      scroller.removeEventListener('scrollend', snapAgain);
    };
  };
  const snapAgain = () => {
    scroller.style.scrollSnapType = snapping;
  };

  scroller.addEventListener('pointerdown', begin);
  return () => {
    stopDragging();
    scroller.removeEventListener('pointerdown', begin);
  };
};

const farEnough = 40;
