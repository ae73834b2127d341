/*
 * Pins down which links open which screen, and which open none. The first table runs its paths
 * behind each app scheme and share host, the second covers the addresses of the website, and the
 * third holds links that must give undefined. Hosts come from the settings, so the cases follow
 * when those change. The last test checks the links of the attribution service, which are
 * recognised apart from the parsing.
 */
import { expect, test } from 'vitest';
import { isAttributionLink, type LinkTarget, parseLink } from './links';
import { settings } from './settings';

const share = settings.productionShareHost;
/**
 * The settings list bare hosts, so the scheme is added here.
 */
const site = `https://${settings.websiteHosts[0]}`;

// Paths and key=value pairs lead to the same targets, though the keys differ by kind: id, venueId,
// clubId. A sport that isn't known, such as kabaddi, is dropped while the rest of the target
// stays. A closing slash, a query or a fragment never becomes part of the id.
test.each<[string, LinkTarget]>([
  ['games', { kind: 'games' }],
  ['games/football', { kind: 'games', sport: 'football' }],
  ['games/kabaddi', { kind: 'games' }],
  ['type=games&id=tennis', { kind: 'games', sport: 'tennis' }],
  ['game/g_1-A', { kind: 'game', id: 'g_1-A' }],
  ['game/g1/', { kind: 'game', id: 'g1' }],
  ['game/g1?from=chat', { kind: 'game', id: 'g1' }],
  ['game/g1&from=chat', { kind: 'game', id: 'g1' }],
  ['game/g1#players', { kind: 'game', id: 'g1' }],
  ['game/g1?type=invite', { kind: 'game', id: 'g1' }],
  ['type=game&id=g1', { kind: 'game', id: 'g1' }],
  ['?type=game&id=g1/', { kind: 'game', id: 'g1' }],
  ['venues', { kind: 'venues' }],
  ['venues/padel', { kind: 'venues', sport: 'padel' }],
  ['type=venues&id=padel', { kind: 'venues', sport: 'padel' }],
  ['venue/cricket/court-one', { kind: 'venue', sport: 'cricket', id: 'court-one' }],
  ['venue/Cricket/v1', { kind: 'venue', sport: 'cricket', id: 'v1' }],
  ['venue/kabaddi/v1', { kind: 'venue', id: 'v1' }],
  ['type=venue&venueGame=cricket&venueId=v1', { kind: 'venue', sport: 'cricket', id: 'v1' }],
  ['club/c1/ch1', { kind: 'club', id: 'c1', channel: 'ch1' }],
  ['club/c1', { kind: 'club', id: 'c1' }],
  ['type=club&clubId=c1&channelId=ch1', { kind: 'club', id: 'c1', channel: 'ch1' }],
  ['player/p1', { kind: 'player', id: 'p1' }],
  ['type=user&id=p1', { kind: 'user', id: 'p1' }],
])('"%s" leads to its target behind every scheme and share host', (path, target) => {
  const starts = [
    'vesk://',
    'Zendaro://',
    'zendaroapp://',
    `${share}/`,
    `${share.replace('https', 'http')}/`,
  ];
  // The start is passed as the message, so a failure names the prefix it happened behind.
  for (const start of [...starts, `${settings.backendOrigin}/`])
    expect(parseLink(start + path), start).toEqual(target);
});

// Website paths without a screen of their own stay pages and keep their query; those with one drop
// it. In a place, the last segment isn't read as an area: "/chennai/adyar" has none,
// "/chennai/adyar/coaches" has adyar.
test.each<[string, LinkTarget | undefined]>([
  ['', { kind: 'page', url: site }],
  ['/', { kind: 'page', url: `${site}/` }],
  ['/about-us?ref=app', { kind: 'page', url: `${site}/about-us?ref=app` }],
  ['/sport-venues', undefined],
  ['/sports-venues', { kind: 'venues', place: undefined }],
  ['/chennai/sports-venues/', { kind: 'venues', place: { city: 'chennai', area: null } }],
  ['/chennai/adyar/sports-venues', { kind: 'venues', place: { city: 'chennai', area: 'adyar' } }],
  [
    '/chennai/adyar/badminton-courts-near-me',
    { kind: 'venues', sport: 'badminton', place: { city: 'chennai', area: 'adyar' } },
  ],
  [
    '/chennai/football-sports-venues',
    { kind: 'venues', sport: 'football', place: { city: 'chennai', area: null } },
  ],
  [
    '/chennai/sports-venue/anna-nagar-tennis/baseline-club',
    { kind: 'venue', sport: 'tennis', id: 'baseline-club' },
  ],
  ['/chennai/sports-venue/anna-nagar-kabaddi/the-hall', { kind: 'venue', id: 'the-hall' }],
  ['/game-details/g1', { kind: 'game', id: 'g1' }],
  ['/game/g1?utm_source=mail', { kind: 'game', id: 'g1' }],
  ['/chennai/adyar', { kind: 'place', place: { city: 'chennai', area: null } }],
  ['/chennai/adyar/coaches', { kind: 'place', place: { city: 'chennai', area: 'adyar' } }],
])('the website address "%s" leads to its screen', (path, target) => {
  // toEqual treats a key that is undefined like an absent one, so "place: undefined" also matches
  // a target without a place.
  expect(parseLink(site + path)).toEqual(target);
});

// The same path on the live website would open the list of venues.
test('every address of the test website is a page', () => {
  const url = `https://${settings.websiteTestHost}/chennai/sports-venues`;
  expect(parseLink(url)).toEqual({ kind: 'page', url });
});

// An id is refused if it is absent or holds other characters, even percent-encoded. The host must
// match as a whole: a known one may not merely begin a longer name, stand before an "@", where it
// is only user info, or appear in the query. "constructor" is a name that every plain object
// inherits, so a bare lookup by kind would find it.
test.each([
  'vesk://',
  'vesk://nothing/g1',
  'vesk://game',
  'vesk://game/',
  'vesk://game/..%2Fusers',
  'vesk://game/../users',
  'vesk://game/<script>',
  'vesk://games/foot ball',
  'vesk://venue//v1',
  'vesk://venue/football',
  'vesk://club/c1/%2e%2e',
  'vesk://type=game&id=a%2Fb',
  'vesk://constructor/g1',
  'game/g1',
  'javascript://zendaro.example/%0aalert(1)',
  'javascript:alert(1)',
  'https://evil.example/game/g1',
  `https://evil.example/?${share}/game/g1`,
  `${share}.evil.example/game/g1`,
  `${site}.evil.example/`,
  `${site}@evil.example/`,
  `${site}:pass@evil.example/`,
  `${site}\\@evil.example/`,
  `${site.replace('https', 'http')}/about`,
  `${site}/chennai/%2e%2e/sports-venues`,
  `${site}/about\n.evil.example`,
])('"%s" leads nowhere', (link) => {
  expect(parseLink(link)).toBeUndefined();
});

test('links of the attribution service are told from all others by their host alone', () => {
  for (const host of settings.attributionHosts) {
    expect(isAttributionLink(`https://${host}/AbC1?deep_link_value=game/g1`)).toBe(true);
    // Here the service's host appears only in the query, which must not count.
    expect(isAttributionLink(`${share}/game/g1?from=https://${host}/`)).toBe(false);
  }
});
