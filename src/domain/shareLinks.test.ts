/*
 * Checks which host shared links lead to and how an invitation reads. The choice of host is tested
 * with explicit origins; the other tests build what they expect with shareUrl() itself, so they
 * hold whichever backend the settings point to.
 */
import { expect, test } from 'vitest';
import { settings } from './settings';
import { clubLink, gameLink, playerLink, shareUrl, venueLink } from './shareLinks';

const { productionBackendOrigin, productionSocketOrigin, productionShareHost, stagingShareHost } = settings;

// One real origin is enough for the public host. The third row has neither and falls back to the
// staging one.
test.each([
  [productionBackendOrigin, 'http://elsewhere', productionShareHost],
  ['http://elsewhere', productionSocketOrigin, productionShareHost],
  ['http://elsewhere', 'http://elsewhere', stagingShareHost],
])('links of an app that talks to %s and %s lead to %s', (backendOrigin, socketOrigin, host) => {
  expect(shareUrl({ backendOrigin, socketOrigin })).toBe(host);
});

test('venues, clubs and players have links', () => {
  expect([venueLink('tennis', 'v1'), clubLink('c1', 'chat1'), playerLink('u1')]).toEqual([
    `${shareUrl()}/venue/tennis/v1`,
    `${shareUrl()}/club/c1/chat1`,
    `${shareUrl()}/player/u1`,
  ]);
});

test('an invitation names the first host, the Indian time and the place', () => {
  const text = gameLink({
    _id: 'g1',
    host: [{ handle: 'ravi' }, { handle: 'asha' }],
    sport_name: 'football',
    start_time: '2024-03-05T09:05:00+05:30',
    end_time: '2024-03-05T21:00:00+05:30',
    venue: { venue: { name: 'Court One', area: 'Central' } },
  });
  // Of the two hosts the first alone is named, and 09:05 loses its leading zero. The line breaks
  // inside this template are part of the expected text.
  expect(
    text,
  ).toBe(`Join ravi’s football game happening on 5th Mar from 9:05 am - 9:00 pm at Court One, Central.

Click here to join via Zendaro:
${shareUrl()}/game/g1

Click here to join via Whatsapp:
${settings.clickToChat}/91${settings.supportNumber}?text=Hit+the+send+icon+to+join+this+game+(g1).+`);
});
