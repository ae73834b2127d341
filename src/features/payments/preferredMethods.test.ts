import { expect, test } from 'vitest';
import { getData } from '@/platform/storage';
import { updatePrefferedPayment } from './preferredMethods';

test('what was used again moves to the front, and other cards and apps stay', async () => {
  const [card, otherCard] = ['4111-XXXXXX-1111', '5555-XXXXXX-4444'].map((cardNumber) => ({
    type: 'SAVED CARD',
    data: { cardNumber },
  }));
  const app = { type: 'UPI DIRECT', data: { appName: 'Any Pay' } };
  for (const used of [card, app, otherCard, card]) await updatePrefferedPayment(used);
  expect(await getData('PreferredMethods')).toEqual([card, otherCard, app]);
});
