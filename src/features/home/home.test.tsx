import { changeDocument } from '@backend/documents';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { cutOff, delayReply } from '@tests/session';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { settings } from '@/domain/settings';
import { reverseGeoCodeing } from '@/features/places/geocoder';
import { sentAnalytics } from '@/platform/analytics';
import { back } from '@/platform/navigation';
import { locationFlow } from '@/store/actions/places';
import { setDeeplink } from '@/store/actions/session';

const { defaultPlace } = settings;

/** What the browser answers when the app asks where the player is. */
const browserAnswers = (
  permission: PermissionState,
  position: readonly [number, number] | GeolocationError,
) => {
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: permission } as PermissionStatus);
  vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation((found, failed) => {
    if (typeof position === 'number') failed?.({ code: position } as GeolocationPositionError);
    else found({ coords: { latitude: position[0], longitude: position[1] } } as GeolocationPosition);
  });
};

/** The browser's error codes. */
type GeolocationError = 1 | 2 | 3;
const refused = 1;
const unavailable = 2;

/** Opens Home for somebody whose place the backend may know. */
const openHome = async (location?: object, at: 'Home' | 'Chat' = 'Home') => {
  const backend = newBackend();
  const me = backend.state.users.user_asha;
  me.location = location;
  const app = await openApp({ as: 'asha', at, backend });
  return { ...app, me };
};

const adyar = { city: 'Chennai', cityId: 'chennai', locality: 'Adyar', lat: 13.0067, lng: 80.257 };
const velachery = [12.9815, 80.218] as const;

afterEach(() => vi.restoreAllMocks());

test.each([
  ['allowed', 'granted', velachery, undefined, 'Velachery'],
  ['refused', 'denied', refused, undefined, defaultPlace.locality],
  ['switched off or unavailable', 'granted', unavailable, undefined, defaultPlace.locality],
  ['allowed far from the saved place', 'granted', velachery, adyar, 'Velachery'],
  ['refused with a saved place', 'denied', refused, adyar, 'Adyar'],
  ['unavailable with a saved place', 'granted', unavailable, adyar, 'Adyar'],
] as const)(
  'a position that is %s ends with a place and its venues',
  async (_, answer, position, saved, place) => {
    browserAnswers(answer, position);
    const app = await openHome(saved);
    await app.sees(`, ${place}`);
    await expect.poll(() => app.me.location).toMatchObject({ locality: place, cityId: 'chennai' });
    expect(app.store.getState().loginReducer.user.location).toMatchObject({ locality: place });
  },
);

test('without a connection there is no place, until "Retry" brings one', async () => {
  browserAnswers('denied', refused);
  const app = await openHome(undefined, 'Chat');
  const reconnect = cutOff('v2/venue/user_loc_out_of_boudnds');
  await app.press('Home');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees(`, ${defaultPlace.locality}`);
});

test('venues that could not be loaded are asked for again, and hide nothing else', async () => {
  browserAnswers('denied', refused);
  const app = await openHome(adyar, 'Chat');
  const reconnect = cutOff('v2/venue/venues_around_you');
  await app.press('Home');
  await app.sees('No connection');
  await app.sees('Find a group to play with');
  reconnect();
  await app.press('Retry');
  await app.sees(', Adyar');
});

test('a picked area changes every tab and is there after a restart', async () => {
  browserAnswers('granted', [adyar.lat, adyar.lng]);
  const app = await openHome(adyar);
  await app.sees(', Adyar');
  await app.press('your-location');
  await app.press('Porur');
  await app.sees(', Porur');
  const { userReducer, gameReducer } = app.store.getState();
  expect(userReducer).toMatchObject({ new_location_added: true, current_loc: [13.0382, 80.1565] });
  expect(gameReducer.feed_loading).toBe(true);

  const again = await openApp({ as: 'asha', at: 'Home', backend: app.backend });
  await again.sees(', Porur');
  // Once it is saved anew, without the area's own fields, the position has had its say.
  await expect.poll(() => app.me.location).not.toHaveProperty('locality_name');
  expect(app.me.location).toMatchObject({ locality: 'Porur' });
});

test('whoever allows the position late is found all the same', async () => {
  browserAnswers('prompt', velachery);
  const find = vi.mocked(navigator.geolocation.getCurrentPosition);
  const findAtOnce = find.getMockImplementation();
  let allow = () => {};
  find.mockImplementation((...asked) => {
    allow = () => findAtOnce?.(...asked);
  });
  const app = await openHome();
  await expect.poll(() => app.me.location).toMatchObject({ locality: defaultPlace.locality });
  browserAnswers('granted', velachery);
  allow();
  await app.sees(', Velachery');
});

test('a pick stands, though the position is found while it is being saved', async () => {
  let find = (_: GeolocationPosition) => {};
  browserAnswers('granted', velachery);
  vi.mocked(navigator.geolocation.getCurrentPosition).mockImplementation((found) => {
    find = found;
  });
  const app = await openHome(adyar);
  await app.press('your-location');
  await app.sees('Porur');
  const arrive = delayReply('v2/venue/out_of_boudnds');
  await app.press('Porur');
  find({ coords: { latitude: velachery[0], longitude: velachery[1] } } as GeolocationPosition);
  await new Promise(requestAnimationFrame);
  arrive();
  await app.sees(', Porur');
  expect(app.me.location).toMatchObject({ locality: 'Porur' });
});

test('who goes back before they are found stays where they were', async () => {
  browserAnswers('granted', unavailable);
  const app = await openHome(adyar);
  await app.press('your-location');
  await app.sees('Porur');
  const arrive = delayReply('v2/venue/locate_me');
  browserAnswers('granted', velachery);
  await app.press('Use Current Location');
  back();
  await app.sees(', Adyar');
  arrive();
  await new Promise(requestAnimationFrame);
  expect(app.store.getState().userReducer.current_loc).toEqual([adyar.lat, adyar.lng]);
});

test('a pick that fails says so and leaves the player where they were', async () => {
  browserAnswers('denied', refused);
  const app = await openHome(adyar);
  await app.press('your-location');
  await app.sees('Porur');
  const reconnect = cutOff('v2/user/save_last_location');
  await app.press('Porur');
  await app.sees('No connection');
  const arrive = delayReply('v2/venue/out_of_boudnds');
  await app.press('Porur');
  back();
  await app.sees(', Adyar');
  arrive();
  await app.sees('Your location could not be changed.');
  expect(app.store.getState().userReducer).toMatchObject({
    location_loading: false,
    current_loc: [adyar.lat, adyar.lng],
  });
  reconnect();
});

test('outside the served area Home says so, and leads back into it', async () => {
  browserAnswers('granted', [28.6139, 77.209]);
  const app = await openHome(adyar);
  await app.sees('Out of bounds!');
  await app.sees('Delhi');
  await app.press('Pick another place');
  await app.seesNo('Popular areas');
  await app.press('Chennai');
  await app.sees(', Anna Nagar');
});

test('a place outside the served area whose name is unknown has some words in its place', async () => {
  browserAnswers('granted', [28.6139, 77.209]);
  const app = await openHome(undefined, 'Chat');
  cutOff('v2/venue/locate_me');
  await app.press('Home');
  await app.sees('Out of bounds!');
  await app.sees('Current location');
});

test('an area is found by its name, and is among the recent ones next time', async () => {
  browserAnswers('denied', refused);
  const app = await openHome(adyar);
  const openSearch = async () => {
    await app.press('your-location');
    await app.press('See more');
    await app.sees('Popular areas');
  };
  await openSearch();
  await app.seesNo('Recent searches');
  const arrive = delayReply('v2/venue/app_search_city_and_area');
  await app.type('search-place', 'nag');
  await app.type('search-place', 'tamb');
  await app.sees('Only showing areas from Chennai.');
  arrive();
  await new Promise(requestAnimationFrame);
  await app.sees('Tambaram');
  await app.type('search-place', 'tambx');
  await app.sees('Couldn’t find “tambx”');
  await app.type('search-place', 'tamb');
  await app.press('Tambaram');
  await app.sees('Find a group to play with');

  await openSearch();
  await app.sees('Recent searches');
  await app.press('Tambaram');
});

test('another city shows none of the areas of the one before, also when its own cannot be loaded', async () => {
  browserAnswers('denied', refused);
  const app = await openHome(adyar);
  await app.press('your-location');
  await app.press('See more');
  await app.sees('Anna Nagar');
  back();
  await app.press('Coimbatore');
  await app.press('your-location');
  await app.sees('Peelamedu');
  const reconnect = cutOff('v2/venue/city_popular_areas');
  await app.press('See more');
  await app.sees('No connection');
  await app.seesNo('Anna Nagar');
  reconnect();
  await app.press('Retry');
  await app.sees('Peelamedu');
});

test('the keyboard stays while the list below it gets shorter', async () => {
  browserAnswers('denied', refused);
  await page.viewport(360, 640);
  const app = await openHome(adyar);
  await app.press('your-location');
  await app.press('See more');
  // Scrolls to the end of the list.
  await app.sees('Porur');
  await app.press('search-place');
  await userEvent.keyboard('tamb');
  await app.sees('Only showing areas');
  await userEvent.keyboard('aram');
  expect(document.activeElement).toHaveProperty('value', 'tambaram');
  await page.viewport(390, 844);
});

test('the earlier picker finds any place by its name', async () => {
  browserAnswers('denied', refused);
  const app = await openHome(adyar);
  app.store.dispatch(locationFlow({ new_location_flow: false }));
  await app.press('Venues');
  await app.press('your-location');
  await app.press('Current Location');
  await app.sees('Please give location access from settings to continue');
  await app.type('search-place', 'koch');
  await app.press('Kochi');
  await app.sees('Out of bounds!');
  expect(app.me.location).toMatchObject({ locality: 'Kochi', cityId: null });
});

test('payments keep to the way that was switched on when the app started', async () => {
  browserAnswers('denied', refused);
  const app = await openHome(adyar);
  const flags = () => app.store.getState().userReducer.paymentGateway;
  await expect.poll(flags).toEqual(app.backend.state.documents.juspay);
  const before = flags();
  await changeDocument(app.backend, 'juspay', { juspay_new: false, book_slot_juspay_new: false });
  expect(flags()).toEqual(before);
});

test('a link that waited for the sign-in is told of', async () => {
  browserAnswers('denied', refused);
  const app = await openHome(adyar);
  app.store.dispatch(setDeeplink({ url: 'vesk://type=player&id=user_rohan' }));
  await expect
    .poll(() => sentAnalytics)
    .toContainEqual([
      'Mixpanel',
      'track',
      'Signup - Finished',
      expect.objectContaining({ 'Deferred Deep link': 'Yes', 'Deep Link Type': 'Player' }),
    ]);
});

test('without a place search nothing is found', () => {
  expect(reverseGeoCodeing(settings.productionBackendOrigin)).toBeUndefined();
});
