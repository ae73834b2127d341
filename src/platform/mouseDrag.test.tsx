import { afterEach, expect, test } from 'vitest';
import { dragByMouse } from './mouseDrag';

let stop: ReturnType<typeof dragByMouse>;
afterEach(() => stop?.());

test.each([
  ['pages, one at a time', 'x mandatory', 300],
  ['a strip, as far as it was drawn', 'none', 200],
])('a mouse drags %s, and presses only when it stays where it is', async (_, snapping, end) => {
  stop = dragByMouse();
  document.body.innerHTML = `
    <div style="width: 300px; overflow-x: auto; display: flex; scroll-snap-type: ${snapping}">
      ${'<button style="flex: 0 0 300px; height: 50px; scroll-snap-align: start">Picture</button>'.repeat(3)}
    </div>`;
  const [scroller, button] = ['div', 'button'].map((name) => document.querySelector(name) as HTMLElement);
  let presses = 0;
  button.onclick = () => presses++;

  const drag = async (way: number) => {
    const point = (type: string, clientX: number) =>
      new PointerEvent(type, { clientX, pointerType: 'mouse', bubbles: true });
    button.dispatchEvent(point('pointerdown', 250));
    window.dispatchEvent(point('pointermove', 250 - way));
    window.dispatchEvent(point('pointerup', 250 - way));
    button.click();
    await new Promise((resolve) => setTimeout(resolve));
  };
  await drag(200);
  await expect.poll(() => scroller.scrollLeft).toBe(end);
  expect(presses).toBe(0);
  await drag(2);
  expect(presses).toBe(1);
  expect(scroller.scrollLeft).toBe(end);
});
