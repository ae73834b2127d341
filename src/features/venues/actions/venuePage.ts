import type { Venue } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { navigation, push } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import type { Answer } from '@/server/ask';
import { latest } from '@/store/actions/latest';
import { venueConstants } from '@/store/actionTypes';
import type { OpenVenue } from '@/store/slices/venue';
import type { Deferred } from '@/store/store';
import {
  getCloseByVenues,
  getVenueDetails,
  getVenueDetailsByFriendlyId,
  getVenueReviews,
  hostonVenueGames,
  nothingNear,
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
  async (dispatch) => {
    if (open) openPage(venue);
    const answer = await dispatch(loadVenue(venue));
    if (answer?.ok) dispatch(reportVenueView(answer.data));
    return answer;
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
    const answer = await dispatch(getVenueInfo(reference, { open: false }));
    if (!answer) return;
    // A page that could not be filled offers to try again.
    if (open) openPage(reference);
    if (answer.ok) dispatch(reportLinkOpened(answer.data));
    return answer;
  };

/** Opens another venue on top of the open one. */
export const getVenueInfoInside =
  (venue: VenueReference): Load =>
  (dispatch) => {
    openPage(venue);
    return dispatch(loadVenue(venue));
  };

/**
 * For a page that comes to the front: the store holds its venue from then on. What the page has shown before
 * needs no loading, and neither does what its opener has asked for.
 */
export const showVenue =
  (reference: VenueReference, shown?: OpenVenue): Load =>
  async (dispatch, getState) => {
    const { venue, venue_id } = getState().venueReducer;
    const isAskedFor = venue_id === reference._id;
    if (shown && venue._id !== shown.venue._id) {
      // An answer for the page that was closed must not arrive here.
      if (!isAskedFor) newVenue();
      dispatch({ type: venueConstants.SUCCESS, payload: shown });
    } else if (!shown && !isAskedFor) return dispatch(getVenueInfo(reference, { open: false }));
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

const openPage = ({ _id, type }: VenueReference) => {
  const top = navigation.isReady() ? navigation.getCurrentRoute() : undefined;
  const params: Partial<Routes['VenueScreen']> = top?.params ?? {};
  // A second tap before the page has appeared opens no second one.
  if (top?.name === 'VenueScreen' && params.venue_id === _id) return;
  push('VenueScreen', { venue_id: _id, sport: type });
};

const loadVenue =
  ({ _id, type }: VenueReference): Load =>
  async (dispatch, getState) => {
    const isLatest = newVenue();
    dispatch({ type: venueConstants.LOADER, payload: _id });
    const [details, near, games] = await Promise.all([
      getVenueDetails(_id),
      getCloseByVenues(_id, { user_id: getState().loginReducer.user._id, sport: type }),
      hostonVenueGames(_id),
    ]);
    if (details.ok) await wait(300);
    if (!isLatest()) return;
    if (!details.ok) {
      dispatch(loadFailed('venue', details));
      return details;
    }
    const { close_by_venue, ...reviews } = near.ok ? near.data : nothingNear;
    const opened: OpenVenue = {
      venue: details.data,
      close_by_venues: close_by_venue,
      ...reviews,
      public_venue_games: games.ok ? games.data : [],
    };
    dispatch({ type: venueConstants.SUCCESS, payload: opened });
    return details;
  };
