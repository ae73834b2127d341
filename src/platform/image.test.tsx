import { Image } from 'expo-image';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';

const picture = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="900" height="300"><path fill="${colour}" d="M0 0h900v300H0z"/></svg>`)}`;

test('a picture keeps to its box, and a broken one gives way to the next', async () => {
  const draw = (source: string) => <Image source={source} style={{ width: 40, height: 30 }} />;
  const screen = await render(draw('data:image/png;base64,broken'));
  const image = screen.container.querySelector('img') as HTMLImageElement;
  await expect.poll(() => [image.naturalWidth, image.src.startsWith('data:image/gif')]).toEqual([1, true]);

  await screen.rerender(draw(picture('red')));
  await expect.poll(() => image.naturalWidth).toBe(900);
  expect([image.offsetWidth, image.offsetHeight]).toEqual([40, 30]);
});
