import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PlayerCountPicker } from './PlayerCountPicker';

test('the chosen number keeps the middle, also in a window that was made narrower', async () => {
  await page.viewport(480, 640);
  await render(
    <div style={{ margin: '0 16px' }}>
      <PlayerCountPicker players={12} setLimit={() => {}} share={100} />
    </div>,
  );
  const fromMiddle = () => {
    const { left, right } = page.getByTestId('players_12').element().getBoundingClientRect();
    return Math.abs((left + right - window.innerWidth) / 2);
  };
  await expect.poll(fromMiddle).toBeLessThan(4);
  await page.viewport(340, 640);
  await expect.poll(fromMiddle).toBeLessThan(4);
});

test('an arrow key chooses the next number, but nothing where the scale itself has the focus', async () => {
  const setLimit = vi.fn();
  await render(<PlayerCountPicker players={12} setLimit={setLimit} share={100} />);
  const scale = page.getByRole('radiogroup').element() as HTMLElement;
  // As Firefox does by itself.
  scale.tabIndex = 0;
  for (const place of [scale, page.getByTestId('players_12').element() as HTMLElement]) {
    place.focus();
    await userEvent.keyboard('{ArrowRight}');
  }
  expect(setLimit.mock.calls).toEqual([[13]]);
});
