import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { findSeen } from '@tests/seen';
import { cutOff, delayReply } from '@tests/session';
import { expect, test, vi } from 'vitest';
import { sentAnalytics } from '@/platform/analytics';
import { back, push } from '@/platform/navigation';
import { modifyUser1 } from '@/store/actions/account';

/** Scrolls the Venues tab down to what has these words as its text or label, and again from the top if it came late. */
const scrollTo = (words: string) =>
  expect
    .poll(
      () => {
        const target = findSeen(words, true);
        const tab = document.querySelector('[data-testid="venues"]');
        if (target || !tab) return target;
        const before = tab.scrollTop;
        tab.scrollBy(0, 500);
        if (tab.scrollTop === before) tab.scrollTop = 0;
        return null;
      },
      { interval: 100 },
    )
    .not.toBeNull();

test('the venues around load again after a failure, page by page up to the last one', async () => {
  const app = await openApp({ as: 'asha', at: 'Chat' });
  const reconnect = cutOff('v2/venue/venues_around_you');
  await app.press('Venues');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees('Loved by players');

  const reconnectAgain = cutOff('v2/venue/venues_around_you');
  await scrollTo('The next venues could not be loaded.');
  reconnectAgain();
  await app.press('Retry');
  await app.seesNo('The next venues could not be loaded.');
  await expect
    .poll(() => {
      document.querySelector('[data-testid="venues"]')?.scrollBy(0, 1500);
      return app.store.getState().venueReducer.venues_around.length;
    })
    .toBe(
      Object.values(app.backend.state.venues).filter(({ venue_city }) => venue_city === 'Chennai').length,
    );
  // Only those near the end are held.
  expect(document.querySelectorAll('[data-testid^="venuesaroundyou"]').length).toBeLessThan(10);
});

test('the place, which each start saves anew, has the venues around load once', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  const savePlace = delayReply('v2/venue/user_loc_out_of_boudnds');
  await app.sees('Second Avenue Arena');
  const asked = vi.spyOn(app.backend, 'handle');
  const times = (path: string) => asked.mock.calls.filter(([request]) => request.path === path).length;
  const arrive = delayReply('v2/venue/venues_around_you');
  await app.press('Venues');
  await expect.poll(() => times('v2/venue/venues_around_you')).toBe(1);
  savePlace();
  await expect.poll(() => times('v2/user/save_last_location')).toBe(1);
  await expect.poll(() => app.store.getState().userReducer.location_loading).toBe(false);
  arrive();
  await app.sees('Loved by players');
  expect(times('v2/venue/venues_around_you')).toBe(1);
});

test('other favourite sports bring their nearest venues to both tabs', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  const first = (list: 'home_venues' | 'venues_around') => app.store.getState().venueReducer[list][0]?.type;
  await expect.poll(() => first('home_venues')).toBe('football');
  await app.press('Venues');
  await expect.poll(() => first('venues_around')).toBe('football');
  await app.store.dispatch(modifyUser1('user_asha', { fav_sports: ['squash'] }));
  await expect.poll(() => first('venues_around')).toBe('squash');
  await app.press('Home');
  await expect.poll(() => first('home_venues')).toBe('squash');
});

test('a heart fills at once, and empties again when it is refused', async () => {
  const app = await openApp({ as: 'asha', at: 'Details' });
  await app.sees('Loved by players');
  // Its heart comes only once the list stands still.
  await scrollTo('venuesaroundyou - second avenue arena-anna nagar');
  const heart = () => findSeen('favourite Second Avenue Arena', true)?.getAttribute('aria-pressed');
  await expect.poll(heart).toBe('false');
  const arrive = delayReply('v2/user/set_favourite_venue/second_avenue_arena_football');
  await app.press('favourite Second Avenue Arena');
  expect(heart()).toBe('true');
  arrive();
  await expect
    .poll(() => app.store.getState().userReducer.user_fav_venues?.map(({ venue }) => venue._id))
    .toContain('second_avenue_arena_football');
  expect(heart()).toBe('true');

  cutOff('v2/user/set_favourite_venue');
  await app.press('favourite Second Avenue Arena');
  await app.sees('No connection');
  expect(heart()).toBe('true');
});

test('a collection shows its venues once they can be loaded, and opens them', async () => {
  const app = await openApp({ as: 'asha', at: 'Details' });
  await app.sees('Loved by players');
  const reconnect = cutOff('v2/venue/collection_of_venues');
  await app.press('featured-collection-seell');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.press('Second Avenue Arena, Anna Nagar');
  await expect.poll(openRoute).toMatchObject({
    name: 'VenueScreen',
    params: { venue_id: 'second_avenue_arena_football' },
  });
});

test('only the results of the text in the box are shown', async () => {
  const app = await openApp({ as: 'asha', at: 'Search' });
  const arrive = delayReply('v2/search');
  await app.type('search-input', 'padel');
  await expect.poll(() => app.store.getState().userReducer.isSearchLoading).toBe(true);
  await app.type('search-input', 'squash');
  await app.sees('Sterling Squash Rooms');
  arrive();
  await new Promise((resolve) => setTimeout(resolve, 50));
  await app.seesNo('Seabreeze Padel');

  await app.type('search-input', 'nobody at all');
  await app.sees('No results for "nobody at all". Please try something else.');
  const reconnect = cutOff('v2/search');
  await app.type('search-input', 'vikram');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.press('player vikram');
  await expect.poll(openRoute).toMatchObject({ name: 'UserProfile', params: { user_id: 'user_vikram' } });
});

test('what was opened from a search is offered the next time, until it is cleared', async () => {
  const app = await openApp({ as: 'asha', at: 'Search' });
  app.backend.state.searches.user_asha = [];
  await app.type('search-input', 'hoop yard');
  await app.press('venue Hoop Yard');
  await expect
    .poll(openRoute)
    .toMatchObject({ name: 'VenueScreen', params: { venue_id: 'hoop_yard_basketball' } });
  await app.press('back');
  await app.press('clear-search');
  expect(document.activeElement).toBe(findSeen('search-input', true));
  await app.sees('Hoop Yard');

  // A list that cannot be loaded anew stays.
  const reload = cutOff('v2/user/user_venue_list');
  await app.type('search-input', 'hoop');
  await app.press('clear-search');
  await expect.poll(() => app.store.getState().userReducer.recent_search_loading).toBe(false);
  await app.sees('RECENT SEARCHES');
  reload();

  const reconnect = cutOff('v2/user/delete_all_search_history');
  await app.press('Clear All');
  await app.sees('No connection');
  await app.sees('Hoop Yard');
  reconnect();
  await app.press('Clear All');
  await app.sees('Search for Lumo-ies, venues and clubs');
});

test("a sport's venues are filtered by their courts, also when the first try fails", async () => {
  const app = await openApp({ as: 'asha', at: 'Chat' });
  await app.sees('Messages');
  const reload = cutOff('v2/venue/venue_sport_format');
  push('VenueList', { sport: 'cricket' });
  await app.sees('Cricket Venues');
  await app.sees('The filters could not be loaded.');
  reload();
  await app.press('Retry');
  const reconnect = cutOff('v2/venue/get_more_venue_list');
  await app.press('format Nets');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees('Market Road Nets');
  const { venues, venue_type } = app.store.getState().venueReducer;
  expect(venue_type).toEqual(['net']);
  expect(venues.every(({ configuration }) => configuration.types.includes('net'))).toBe(true);
  await app.press('format Nets');
  await app.sees('Tower Park Turf');
  // Keys and screen readers go on from there.
  expect(document.activeElement).toBe(findSeen('format Nets', true));

  sentAnalytics.length = 0;
  await app.press('venuesaroundyou - tower park turf-anna nagar');
  const opened = sentAnalytics.filter(([service, , name]) => service === 'Mixpanel' && name === 'Venue Open');
  expect(opened.map(([, , , properties]) => properties)).toMatchObject([
    { From: 'Sport Listing', Sport: 'cricket' },
    { From: 'Hosting Flow', 'Venue City': 'Chennai' },
  ]);
});

test('a list below another of the same sport has its venues again once that one closes', async () => {
  const app = await openApp({ as: 'asha', at: 'VenueList', params: { sport: 'cricket' } });
  await app.sees('Tower Park Turf');
  push('SportWiseHosting', { sport: 'cricket', type: 'Home' });
  await app.sees('Pick a Venue');
  await app.sees('Tower Park Turf');
  back();
  await app.sees('Cricket Venues');
  await app.sees('Tower Park Turf');
});
