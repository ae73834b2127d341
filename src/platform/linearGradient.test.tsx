import { LinearGradient } from 'expo-linear-gradient';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';

test.each([
  [undefined, undefined, undefined, 'rgb(255, 0, 0) 0%, rgb(0, 0, 255) 100%'],
  // Colours may begin before the box, and run upwards.
  [{ x: 0, y: -0.5 }, { x: 0, y: 1.5 }, [0, 0.5], 'rgb(255, 0, 0) -50%, rgb(0, 0, 255) 50%'],
  [{ x: 0, y: 1 }, { x: 0, y: 0 }, [0.2, 1], 'to top, rgb(255, 0, 0) 20%, rgb(0, 0, 255) 100%'],
  [{ x: 0.4, y: 0 }, { x: 1, y: 0 }, undefined, 'to right, rgb(255, 0, 0) 40%, rgb(0, 0, 255) 100%'],
  [{ x: 1, y: 0 }, { x: 0, y: 1 }, undefined, 'to left bottom, rgb(255, 0, 0) 0%, rgb(0, 0, 255) 100%'],
] as const)('a gradient from %o to %o with stops at %o', async (start, end, locations, drawn) => {
  const { container } = await render(
    <LinearGradient colors={['#f00', '#00f']} start={start} end={end} locations={locations} />,
  );
  const box = container.firstElementChild as HTMLElement;
  expect(getComputedStyle(box).backgroundImage).toBe(`linear-gradient(${drawn})`);
});
