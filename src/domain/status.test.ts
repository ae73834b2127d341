/*
 * Runs status words through the lookups of text, icon and colour, with odd spellings and unknown
 * words among them.
 */
import { expect, test } from 'vitest';
import { gameCardStatusText, statusColor, statusIcons, statusText } from './status';

const green = '#69A359';
const amber = '#B58157';
const red = '#A65656';
const blue = '#376DC8';
const grey = '#888E9C';

// 'booked_out' and the unknown 'paused' share the icon 'invalid'; only the colour tells them
// apart.
test.each([
  ['booked', 'booked', 'Booked', green],
  ['after_split', 'booked', 'Booked', green],
  ['hosted', 'pending', 'Pending', amber],
  ['Hosted', 'pending', 'Pending', amber],
  ['booking_pending', 'pending', 'Pending', amber],
  ['completed', 'completed', 'completed', blue],
  ['booked_out', 'booked out', 'invalid', red],
  ['timedout', 'timed out', 'invalid', grey],
  ['Left', 'Left', 'left', red],
  ['CancledByVenue', 'cancelled', 'cancelled', red],
  ['cancledByHost', 'cancelled', 'cancelled', red],
  ['Closed', 'cancelled', 'cancelled', red],
  ['cancelled', 'cancelled', 'cancelled', red],
  ['paused', 'paused', 'invalid', undefined],
  [undefined, '', 'invalid', undefined],
])('the status "%s"', (status, text, icon, color) => {
  expect(statusText(status)).toBe(text);
  expect(statusIcons(status)).toBe(icon);
  expect(statusColor(status)).toBe(color);
  // The shown word is fed back in, so a new text needs a look under that word too, as 'timed out'
  // has beside 'timedout'.
  expect(statusColor(text), 'the shown word has the colour too').toBe(color);
});

test('the status on a game card', () => {
  // The venue's word starts in lower case here, which the match ignores.
  const words = ['booked', 'hosted', 'timedout', 'cancledByVenue', 'completed'];
  expect(words.map(gameCardStatusText)).toEqual([
    'Slot booked',
    'Booking pending',
    'timed out',
    'cancelled',
    'completed',
  ]);
});
