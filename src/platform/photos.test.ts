import { expect, test, vi } from 'vitest';
import { keyValueStorage } from './keyValueStorage';
// The phone's module, not the browser's.
import { photoFromBefore, pickPhoto } from './photos.ts';

const phone = vi.hoisted(() => ({
  launchImageLibraryAsync: vi.fn(),
  getPendingResultAsync: vi.fn(),
  manipulateAsync: vi.fn(async (uri: string) => ({ uri: `square of ${uri}` })),
}));

vi.mock('expo-image-picker', () => phone);
vi.mock('expo-image-manipulator', () => ({ ...phone, SaveFormat: { JPEG: 'jpeg' } }));

const photo = { canceled: false, assets: [{ uri: 'photo', width: 3000, height: 4000 }] };

test('a photo is found again, once and for its own purpose, if the phone closed the app meanwhile', async () => {
  phone.launchImageLibraryAsync.mockReturnValue(new Promise(() => {}));
  phone.getPendingResultAsync.mockResolvedValue(photo);
  pickPhoto('new club');
  await expect.poll(() => phone.launchImageLibraryAsync.mock.calls.length).toBe(1);

  expect(await photoFromBefore('profile')).toBeUndefined();
  expect(await photoFromBefore('new club')).toBe('square of photo');
  expect(phone.manipulateAsync.mock.lastCall?.slice(0, 2)).toEqual([
    'photo',
    [{ crop: { originX: 0, originY: 500, width: 3000, height: 3000 } }, { resize: { width: 1080 } }],
  ]);
  expect(await photoFromBefore('new club')).toBeUndefined();

  phone.launchImageLibraryAsync.mockResolvedValue(photo);
  expect(await pickPhoto('new club')).toMatchObject({ ok: true });
  expect(await photoFromBefore('new club')).toBeUndefined();
});

test('a phone that has no room left to note what a photo is for still has the photo', async () => {
  vi.spyOn(keyValueStorage, 'setItem').mockRejectedValue(new Error('No room left'));
  vi.spyOn(console, 'error').mockReturnValue();
  phone.launchImageLibraryAsync.mockResolvedValue(photo);
  expect(await pickPhoto('profile')).toEqual({ ok: true, uri: 'square of photo' });
});
