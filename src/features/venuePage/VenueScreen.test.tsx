import type { Backend } from '@backend/backend';
import { addGame, addPostedGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { findSeen } from '@tests/seen';
import { cutOff } from '@tests/session';
import { expect, test } from 'vitest';
import { sentAnalytics } from '@/platform/analytics';
import { push } from '@/platform/navigation';
import { receiveLink } from '@/shell/links';

const venue_id = 'tower_park_turf_football';
const page = { at: 'VenueScreen', params: { venue_id, sport: 'football' } } as const;

/** Answers one path otherwise than the local backend would. */
const answering = (path: string, data: unknown): Backend => {
  const backend = newBackend();
  const handle: Backend['handle'] = async (request) =>
    request.path.endsWith(path)
      ? { status: 200, body: { status: 'success', message: '', data } }
      : backend.handle(request);
  return { ...backend, handle };
};

test('each open page shows and books its own venue, also after others lay on top of it', async () => {
  const app = await openApp({ ...page, as: 'asha' });
  const isOpen = async (name: string, id: string) => {
    await app.sees(name);
    expect(openRoute().params).toMatchObject({ venue_id: id });
  };
  await app.sees('Other venues closeby');
  await new Promise(requestAnimationFrame);
  // Pressed while the page still comes to rest.
  findSeen('second avenue arena-anna nagar', true)?.click();
  await isOpen('Second Avenue Arena', 'second_avenue_arena_football');
  const asha = { Name: 'Asha Raman', Handle: 'asha', user_id: '9000000001' };
  const opened = { 'Venue Name': 'Second Avenue Arena', Sport: 'football', Area: 'Anna Nagar' };
  const from = { From: 'Other Venues Closeby', 'From Venue': 'Tower Park Turf Anna Nagar' };
  expect(sentAnalytics).toContainEqual([
    'Mixpanel',
    'track',
    'Venue Open',
    { ...asha, ...opened, ...from, VenueId: 'second_avenue_arena_football' },
  ]);
  await app.press('the cage-kilpauk');
  await isOpen('The Cage', 'the_cage_football');

  // What was shown before needs no connection.
  cutOff('v2/venue/');
  await app.press('back');
  await isOpen('Second Avenue Arena', 'second_avenue_arena_football');
  await app.press('back');
  // Scrolled down as it was left, it has its name at the top.
  await isOpen('Tower Park Turf, Anna Nagar', venue_id);
  await app.press('hostagame-button');
  await expect.poll(openRoute).toMatchObject({ name: 'Bookings', params: { venue_id } });
});

test('players with dues pay first, and an unanswered question opens nothing', async () => {
  const app = await openApp({ ...page, as: 'asha', backend: answering('v2/user/user_paid_status', false) });
  await app.press('hostagame-button');
  await app.sees('Clear pending payments!');
  await app.press('Ok');
  await app.seesNo('Clear pending payments!');
  const reconnect = cutOff('v2/user/user_paid_status');
  await app.press('hostagame-button');
  await app.sees('No connection');
  reconnect();
  await app.press('hostagame-button');
  await app.sees('Clear pending payments!');
  expect(openRoute().name).toBe('VenueScreen');
});

test('a venue that could not be loaded is asked for again', async () => {
  const backend = newBackend();
  const { [venue_id]: venue, ...others } = backend.state.venues;
  backend.state.venues = others;
  const app = await openApp({ ...page, as: 'asha', backend });
  await app.sees('Retry');
  await app.seesNo('Book a game');
  backend.state.venues[venue_id] = venue;
  await app.press('Retry');
  await app.sees('Book a game');
  await app.seesNo('Retry');
});

test('what a page lacks is asked for again, and the rest is there', async () => {
  const backend = newBackend();
  backend.state.games = {};
  addGame(backend, ['vikram'], { venue: venue_id });
  backend.state.posts.p = {
    _id: 'p',
    game: 'game_one',
    shoutouts: [],
    created_at: '2026-01-01T10:00:00+05:30',
  };
  const app = await openApp({ at: 'Chat', as: 'asha', backend });
  await app.sees('Alerts');
  const reconnect = cutOff('v2/venue/near_by_venues', 'v2/venue/public_games');
  push('VenueScreen', page.params);
  await app.sees('Book a game');
  await app.sees('These games could not be loaded.');
  reconnect();
  await app.press('Retry');
  await app.seesNo('could not be loaded');
  await app.sees('Other venues closeby');
  await app.press('game Sunday five');
  await expect.poll(() => openRoute().name).toBe('GameDetails');
});

test('the screens of a venue keep it when a link opens another one on top', async () => {
  const backend = newBackend();
  const { shuttle_house_badminton: other } = backend.state.venues;
  const app = await openApp({ ...page, as: 'asha', backend });
  await app.press('picture 1');
  await app.press('picture 2');
  await app.sees('2/3');
  await receiveLink(`vesk://venue/badminton/${other._id}`);
  await app.sees('Shuttle House');
  window.history.back();
  await app.sees('Tower Park Turf, Anna Nagar');
  await app.sees('2/3');
  window.history.back();
  await app.sees('Tower Park Turf, Anna Nagar');
});

test('a readable link is looked up again after a failure', async () => {
  const app = await openApp({ at: 'Chat', as: 'asha' });
  const reconnect = cutOff('v2/venue/');
  await receiveLink('vesk://venue/football/tower-park-turf-football');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.press('Book a game');
  await expect.poll(openRoute).toMatchObject({ name: 'Bookings', params: { venue_id } });
});

test('a guest sees the whole page, and signs in to book, to keep the venue or to meet its players', async () => {
  const backend = newBackend();
  const review = { _id: 'one', venue_id, user_id: 'user_vikram', rating: 5, review: 'Good', status: true };
  backend.state.reviews = { one: { ...review, created_at: '2026-01-01T10:00:00+05:30' } };
  const app = await openApp({ ...page, backend });
  await app.press('picture 1');
  await app.press('picture 2');
  await app.sees('2/3');
  window.history.go(-2);
  for (const control of ['favouriteButton', 'review by vikram', 'hostagame-button']) {
    await app.press(control);
    await app.sees('Enter your phone number');
    window.history.back();
  }
  expect(app.store.getState().loginReducer.deeplink?.url).toContain(`/venue/football/${venue_id}`);
});

test('a heart is kept by the backend, an offer tells its terms, and a link can be copied', async () => {
  const backend = newBackend();
  backend.state.favourites = { user_asha: [{ venue: venue_id, modified_at: '2026-01-01T10:00:00Z' }] };
  const app = await openApp({ ...page, as: 'asha', backend });
  const isFilled = () => findSeen('favouriteButton', true)?.ariaPressed;
  await expect.poll(isFilled).toBe('true');
  await app.press('favouriteButton');
  await expect.poll(() => backend.state.favourites.user_asha).toEqual([]);
  await expect.poll(isFilled).toBe('false');
  await app.press('favouriteButton');
  await expect.poll(() => backend.state.favourites.user_asha).toMatchObject([{ venue: venue_id }]);
  await app.press('20% off');
  await app.sees('Terms & Conditions');
  await app.press('close');
  await app.seesNo('Terms & Conditions');
  await app.press('share');
  await app.sees('Copied');
});

test('six public games at most, with the way to the others', async () => {
  const backend = newBackend();
  backend.state.games = {};
  for (let at = 1; at <= 7; at++) {
    const _id = `game_${at}`;
    addPostedGame(backend, ['vikram'], { _id, channel: _id, name: `Game ${at}`, venue: venue_id });
  }
  const app = await openApp({ ...page, as: 'asha', backend });
  await app.press('game Game 1');
  await expect.poll(openRoute).toMatchObject({ name: 'GameDetails', params: { game: { _id: 'game_1' } } });
  window.history.back();
  await app.press('See All');
  await expect.poll(openRoute).toEqual({ name: 'SeeAllGames', params: { type: 'venue', venue_id } });
});
