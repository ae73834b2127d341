/*
 * Runs each listed action creator three times: against the test backend, against a success that
 * carries no data, and against the backend again. No spinner flag may stay raised after the empty
 * success, and the last run must not end in `ok: false`. The cases dispatch to the same imported
 * store, so flags are compared with those raised just before, not with a state where none is. A
 * creator is covered once it stands in `creators`.
 */
import { addGame } from '@tests/addGame';
import { startSession } from '@tests/session';
import { getAdapter } from 'axios';
import { beforeEach, expect, test } from 'vitest';
import type { LatLong } from '@/domain/records';
import { loadNewest } from '@/features/chat/actions';
import { feedAndInvites } from '@/features/feed/actions';
import { makeCohost } from '@/features/games/pageActions';
import { loadGameDetails } from '@/features/joining/actions';
import { getCities, popularAreas } from '@/features/places/areas';
import * as nearby from '@/features/venues/actions/nearby';
import { fetchSlotsAndOffer, loadSlotsWithDate } from '@/features/venues/actions/slots';
import * as sportList from '@/features/venues/actions/sportList';
import { getReviews, getVenueInfo } from '@/features/venues/actions/venuePage';
import { instance } from '@/server/client';
import * as account from './actions/account';
import { clubInivtes, sendClubInvite } from './actions/clubInvites';
import { userVeskCoinsAmount } from './actions/coins';
import { fetchCoupons } from './actions/coupons';
import { favouriteVenue, userFavouriteVenus } from './actions/favourites';
import * as feedPosts from './actions/feedPosts';
import { gameRequests, getGameInfoNew, loadGame } from './actions/games';
import { appUpdateDetails } from './actions/installation';
import * as people from './actions/people';
import * as places from './actions/places';
import { userAccountUpdate } from './actions/preferences';
import { myProfile, otherUserProfile } from './actions/profiles';
import * as recentPlaces from './actions/recentPlaces';
import { fetchUserPaidState } from './actions/refunds';
import * as reviews from './actions/reviews';
import * as search from './actions/search';
import * as session from './actions/session';
import * as sharing from './actions/sharing';
import { type Deferred, store } from './store';

const phone = '9000000001';
const me = 'user_asha';
const venue = 'tower_park_turf_football';
const at: LatLong = [13.085, 80.2101];
const around = { latLong: at, sport: [], limit: 5 };
const ofSport = { ...around, sport: 'football' as const };
const slots = { venueId: venue, date: '2030-03-10T12:00:00+05:30', base_type: '5s' as const };
const review = { venue_id: venue, user_id: me, rating: 4, review: 'Good', status: true as const };
const invite = { game: 'game_one', sender: me, receiver: 'user_meera' };
/**
 * Looked up at each call, because `backend` is replaced before each test and the id must come from
 * the current one.
 */
const club = () => Object.keys(backend.state.clubs)[0];

let { backend } = startSession();

// Each case gets its own backend, so that what one creator changes there does not reach the next.
beforeEach(() => {
  ({ backend } = startSession());
  addGame(backend, ['asha', 'vikram']);
});

/** All that load or change something through the backend, by what they do. */
const creators: Record<string, () => Deferred<Promise<unknown>>> = {
  'asks for a code': () => session.sendOtp(phone),
  'asks for another code': () => session.resendOtp(phone),
  'asks for a code by mail': () => session.resendViaEmail(phone),
  'saves a step of the sign-up': () => account.modifyUser(me, { name: 'Asha' }, 'UserName'),
  'saves a change': () => account.modifyUser1(me, { name: 'Asha' }),
  'saves a setting': () => userAccountUpdate({ visibility: 'private' }),
  'loads refused words': account.fetchProfanityCheck,
  'looks for contacts': () => people.getContactSync([]),
  'loads followers': () => people.userFollower(me, 0),
  'loads the followed': () => people.userFollowing(me, 0),
  'loads who asks to follow': people.getRequests,
  'follows a player': () => people.sendFriendRequest('user_meera', true),
  'loads the own profile': myProfile,
  'loads a profile': () => otherUserProfile('user_meera'),
  'loads coins': userVeskCoinsAmount,
  'loads whether the player owes': fetchUserPaidState,
  'loads coupons': () => fetchCoupons(me, venue, slots.date),
  'loads the newest version': appUpdateDetails,
  'loads favourites': userFavouriteVenus,
  'marks a venue': () => favouriteVenue(venue, true),
  'posts a game': () =>
    feedPosts.createPostonLumo({
      game: 'game_one',
      posted_by: me,
      booking_date: slots.date,
      game_status: 'booked',
    }),
  'takes a game off the feed': () => feedPosts.removePostonLumo({ game: 'game_one', feed: false }),
  'loads whom to share with': () => sharing.fetchShareApi('game_one', me),
  'invites a player': () => sharing.sendGameInvite(invite),
  'loads the invites of a club': () => clubInivtes(club()),
  'invites into a club': () => sendClubInvite(club(), 'user_meera'),
  'moves to an area': () => places.saveLastLocation({ lat: at[0], lng: at[1] }, me, at),
  'moves to a position': () => places.saveLocationGetData1(at),
  'moves to where the device is': () => places.saveLocationGetData(at),
  'loads recent places': () => recentPlaces.recentSearches({ user_id: me }),
  'loads recent areas': () => recentPlaces.recentLocationSearch({ user_id: me }),
  'loads cities': getCities,
  'loads areas': popularAreas,
  'loads the own review': () => reviews.fetchYourReview({ user_id: me, venue_id: venue }),
  'writes a review': () => reviews.submitReview(review),
  // The keys fill `%s` in the test's title, so this one reads "whoever searches can do so again".
  searches: () => search.loadSearchResultsForVenuesAndEvents('tower'),
  'loads recent searches': () => search.getUserRecentSearches(me),
  'loads the Venues tab': () => nearby.exploreData(around),
  'loads more venues': () => nearby.getVenuesAroundYouExplore(around),
  'loads Home': () => nearby.fetchLocationBasedSports(around),
  'loads a collection': () => nearby.fetchCollectionVenues({ id: [venue], latLong: at }),
  "loads a sport's venues": () => sportList.sportsBasedVenues(ofSport),
  'filters them': () => sportList.formatChange({ ...ofSport, venue_type: [] }),
  'loads more of them': () => sportList.getMoreVenues(ofSport),
  'loads slots': () => fetchSlotsAndOffer(slots),
  'loads slots anew': () => loadSlotsWithDate(slots),
  'loads a venue': () => getVenueInfo({ _id: venue, type: 'football' }, { open: false }),
  'loads reviews': () => getReviews(venue),
  'loads the Games tab': feedAndInvites,
  'loads messages': () => loadNewest('channel_game_one'),
  "loads a game's page": () => getGameInfoNew('channel_game_one', 'game_one'),
  'makes a co-host': () =>
    makeCohost({ _id: 'game_one', channel: 'channel_game_one' }, { _id: 'user_vikram', handle: 'vikram' }),
  'loads a game': () => loadGame({ gameId: 'game_one' }),
  'loads how a player stands to a game': () => loadGameDetails('game_one'),
  'loads join requests': () => gameRequests('game_one'),
};

/** The flags behind spinners and placeholders, wherever they stand in the store. */
const raisedFlags = (part: unknown, path = ''): string[] => {
  // The whole path is matched, not just the last name, so a `true` below a part called `loading`
  // counts too. Only the boolean counts: `game_info_page_loading` matches by name but holds a
  // game's id as a string, and is passed over.
  if (part === true) return /loading|fetching|modify/i.test(path) ? [path] : [];
  // Strings have to end here: `Object.entries('a')` gives '0' and 'a' again, so the walk would
  // never stop. Null has to as well, since its `typeof` is 'object' and `Object.entries` throws on
  // it.
  if (typeof part !== 'object' || part === null) return [];
  return Object.entries(part).flatMap(([name, value]) => raisedFlags(value, `${path}.${name}`));
};

test.each(Object.entries(creators))(
  'whoever %s can do so again after a success that holds nothing',
  async (_, creator) => {
    // The creator is called anew for each run, so each dispatch gets a fresh thunk with arguments
    // read at that moment.
    const run = () => store.dispatch(creator());
    // The setting may be a function, a name or a list of names; `getAdapter` resolves it to the
    // function that is put back below.
    const usual = getAdapter(instance.defaults.adapter);
    // Some flags are up from the start, until the first load has ended.
    await run();
    // Flags that this creator has nothing to do with may be up, such as `coupon_fetching`, which
    // starts as true and falls only when coupons arrive. Noting them here keeps them from failing
    // the other cases.
    const before = raisedFlags(store.getState());
    // Answers in place of the backend, which sees nothing of the second run. The status of 200
    // makes axios resolve, so the creator takes its path for a success and finds no data there.
    instance.defaults.adapter = async (config) => ({
      data: { status: 'success', message: '' },
      status: 200,
      statusText: '',
      headers: {},
      config,
    });
    // Its result is not checked: a creator may well report a failure for such an answer, as long
    // as its flags come down.
    await run();
    // With `.commonReducer.coupon_fetching` up before and `.gameReducer.feed_loading` up as well
    // now, the list holds just the second, and the failure names its path.
    expect(raisedFlags(store.getState()).filter((flag) => !before.includes(flag))).toEqual([]);
    instance.defaults.adapter = usual;
    // The results are of unknown type, so this refuses only those with `ok: false`; a creator that
    // resolves to nothing passes.
    expect(await run()).not.toMatchObject({ ok: false });
  },
);
