import { Linking } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { dial } from './dialling';
import { openDirections } from './directions';
import { share } from './sharing';
import { onShortMessage } from './shortMessage';

const opened = vi.spyOn(Linking, 'openURL');

afterEach(() => opened.mockReset());

const maps = 'https://www.google.com/maps/dir/?api=1&';

test.each<[string, () => Promise<void>, string]>([
  ['a number', () => dial('+91 98765-43210'), 'tel:+919876543210'],
  [
    'the way between two places',
    () => openDirections([13.08, 80.21], ['12.98', '80.22']),
    `${maps}origin=13.08%2C80.21&destination=12.98%2C80.22&travelmode=driving`,
  ],
  [
    'the way from wherever the player is',
    () => openDirections([], [12.98, 80.22]),
    `${maps}destination=12.98%2C80.22&travelmode=driving`,
  ],
  [
    'a text for the messaging app',
    () => share('5 & 6 pm?\nCourt #2', 'WHATSAPP'),
    'https://wa.me/?text=5%20%26%206%20pm%3F%0ACourt%20%232',
  ],
  ['a text message', () => share('a+b', 'SMS'), 'sms:?body=a%2Bb'],
])('opens %s, with every character encoded', async (_, open, address) => {
  await open();
  expect(opened).toHaveBeenCalledExactlyOnceWith(address);
});

test('says so where the phone has no app for it', async () => {
  const said: string[] = [];
  const stop = onShortMessage((text) => said.push(text));
  opened.mockRejectedValue(new Error('No app'));
  await dial('100');
  stop();
  expect(said).toEqual(['There is no app for this on your phone']);
});
