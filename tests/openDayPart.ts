import { expect } from 'vitest';

const parts = ['Twilight', 'Morning', 'Noon', 'Evening'];

/** Opens a part of the day on a slot grid. The pages glide there, and what is on them can't be pressed before. */
export const openDayPart = async (
  { press }: { press: (words: string) => Promise<void> },
  part: 'Twilight' | 'Evening',
) => {
  await press(part);
  const pages = [...document.querySelectorAll('[data-testid="bookings1"]')].at(-1);
  await expect.poll(() => pages && pages.scrollLeft / pages.clientWidth).toBe(parts.indexOf(part));
};
