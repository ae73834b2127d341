import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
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
