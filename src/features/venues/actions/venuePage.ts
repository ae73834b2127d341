import type { CloseByVenues, Venue } from '@/domain/records';
import { go, push } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import type { Answer } from '@/server/ask';
import { latest } from '@/store/actions/latest';
import { venueConstants } from '@/store/actionTypes';
import { batch, type Deferred, type RootState, type StoreAction } from '@/store/store';
import {
  getCloseByVenues,
  getVenueDetails,
  getVenueDetailsByFriendlyId,
  getVenueReviews,
  hostonVenueGames,
} from '../requests';
import { loadFailed } from './loadFailed';
import { reportLinkOpened, reportVenueView } from './venueReports';

type VenueReference = Pick<Venue, '_id' | 'type'>;

/** Resolves with nothing when another venue has taken its place. */
type Load = Deferred<Promise<Answer<Venue> | undefined>>;

interface Opening {
  /** False fills the store alone. */
  open?: boolean;
}

const newVenue = latest();
const newReviews = latest();

/** Opens a venue's page at once and fills it when the backend has answered. */
export const getVenueInfo =
  (venue: VenueReference, { open = true }: Opening = {}): Load =>
  (dispatch) => {
    if (open) openPage(venue);
    return dispatch(loadVenue(venue));
  };

/** For links, which may name a venue by its readable id: the page opens when there is something to show. */
export const getVenueInfoDeepLink =
  (venue: VenueReference, { open = true }: Opening = {}): Load =>
  async (dispatch) => {
    const isLatest = newVenue();
    const isReadable = venue._id.includes('-');
    const found = isReadable ? await getVenueDetailsByFriendlyId(venue._id) : undefined;
    if (!isLatest()) return;
    const reference = found?.ok ? { ...venue, _id: found.data._id } : venue;
    const answer = await dispatch(loadVenue(reference));
    if (!answer) return;
    // A page that could not be filled offers to try again.
    if (open) openPage(reference);
    if (answer.ok) dispatch(reportLinkOpened(answer.data));
    return answer;
  };

/** Opens another venue on top of the open one. */
export const getVenueInfoInside =
  (venue: Venue): Load =>
  (dispatch, getState) => {
    push('VenueScreen', { venue_id: venue._id, sport: venue.type });
    return dispatch(showLast([...getState().venueReducer.all_the_venue, venue]));
  };

/** After the page on top was closed: the one below shows its own venue again. */
export const clearVenueStack = (): Load => async (dispatch, getState) => {
  const left = getState().venueReducer.all_the_venue.slice(0, -1);
  if (left.length > 0) return dispatch(showLast(left, { isHeld: true }));
  dispatch(clearVenueLoader());
};

/** For a page that comes to the front: loads its venue, unless whoever opened the page has asked for it. */
export const showVenue =
  (venue: VenueReference): Load =>
  async (dispatch, getState) => {
    if (getState().venueReducer.venue_id !== venue._id) return dispatch(loadVenue(venue));
  };

/** Tries again to fill the page on top. */
export const reloadVenue =
  (venue: VenueReference): Load =>
  (dispatch, getState) => {
    const { all_the_venue } = getState().venueReducer;
    return dispatch(all_the_venue.length > 1 ? showLast(all_the_venue) : loadVenue(venue));
  };

/** The last venue page was closed: the next one starts out loading. */
export const clearVenueLoader = (): Deferred => (dispatch) => {
  newVenue();
  dispatch({ type: venueConstants.LOADER, payload: '' });
};

/** Loads the reviews screen. */
export const getReviews =
  (venueId: string, limit = 0, skip = 0): Deferred<Promise<Answer<unknown> | undefined>> =>
  async (dispatch) => {
    const isLatest = newReviews();
    dispatch({ type: venueConstants.REVIEW_LOADING, payload: true });
    const reviews = await getVenueReviews(venueId, { limit: limit || 4, skip });
    if (reviews.ok) await wait(200);
    if (!isLatest()) return;
    if (!reviews.ok) dispatch(loadFailed('reviews', reviews));
    else if (reviews.data.length === 0) dispatch({ type: venueConstants.ALL_REVIEWS_LOADED });
    else dispatch({ type: venueConstants.REVIEW_SUCCESS, payload: reviews.data });
    return reviews;
  };

const openPage = ({ _id, type }: VenueReference) => go('VenueScreen', { venue_id: _id, sport: type });

const loadVenue =
  (reference: VenueReference): Load =>
  async (dispatch, getState) => {
    const isLatest = newVenue();
    dispatch({ type: venueConstants.LOADER, payload: reference._id });
    const { details, surroundings } = await askAbout(reference, getState());
    if (details.ok) await wait(300);
    if (!isLatest()) return;
    if (!details.ok) {
      dispatch(loadFailed('venue', details));
      return details;
    }
    const venue = details.data;
    dispatch(
      batch({ type: venueConstants.SUCCESS, payload: { venue, all_the_venue: [venue] } }, ...surroundings),
    );
    dispatch(reportVenueView(venue));
    return details;
  };

/**
 * All open venue pages share the store's one venue: it becomes the last of these, whose page is on top.
 * One that was shown before needs no new details.
 */
const showLast =
  (venues: Venue[], { isHeld = false } = {}): Load =>
  async (dispatch, getState) => {
    const isLatest = newVenue();
    const below = venues.slice(0, -1);
    const [last] = venues.slice(-1);
    dispatch({ type: venueConstants.OTHER_VENUE_FETCH, payload: venues });
    const { details, surroundings } = await askAbout(last, getState());
    if (details.ok) await wait(200);
    if (!isLatest()) return;
    if (!details.ok && !isHeld) {
      dispatch(loadFailed('venue', details));
      return details;
    }
    const venue = details.ok ? details.data : last;
    dispatch(
      batch(
        { type: venueConstants.OTHER_VENUE_FETCHED, payload: { venue, all_the_venue: [...below, venue] } },
        ...surroundings,
      ),
    );
    return details;
  };

const askAbout = async ({ _id, type }: VenueReference, { loginReducer }: RootState) => {
  const [details, closeBy, games] = await Promise.all([
    getVenueDetails(_id),
    getCloseByVenues(_id, { user_id: loginReducer.user._id, sport: type }),
    hostonVenueGames(_id),
  ]);
  const surroundings: StoreAction[] = [
    { type: venueConstants.CLOSE_BY_VENUES, payload: closeBy.ok ? closeBy.data : nothingNear },
    { type: venueConstants.VENUE_PUBLIC_GAMES, payload: games.ok ? games.data : [] },
  ];
  return { details, surroundings };
};

const nothingNear: CloseByVenues = {
  close_by_venue: [],
  reviews: [],
  allow_to_review: false,
  edit_review: false,
};
