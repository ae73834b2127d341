import type { ListedGame, Venue } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { navigationRef, push, thisScreen } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import type { Failure } from '@/server/ask';
import { latestAbout } from '@/store/actions/latest';
import { keepOfVenue } from '@/store/actions/ownVenue';
import type { OwnVenue } from '@/store/slices/venue';
import { type Asking, type AskingLatest, batch } from '@/store/store';
import {
  getCloseByVenues,
  getVenueDetails,
  getVenueDetailsByFriendlyId,
  getVenueReviews,
  hostonVenueGames,
} from '../requests';
import { reportLinkOpened, reportVenueView } from './venueEvents';

type VenueReference = Pick<Venue, '_id'> & Partial<Pick<Venue, 'type'>>;

interface Opening {
  /** False fills the store alone. */
  open?: boolean;
}

/** Opens a venue's page at once and fills it when the backend has answered. */
export const getVenueInfo =
  (venue: VenueReference, { open = true }: Opening = {}): Asking<Venue> =>
  async (dispatch) => {
    if (open) openPage(venue);
    const answer = await dispatch(loadVenue(venue));
    if (answer.ok) dispatch(reportVenueView(answer.data));
    return answer;
  };

/**
 * For links: the page opens when there is something to show, or to try again. Whoever has gone elsewhere meanwhile stays
 * there, which is answered by nothing.
 */
export const getVenueInfoDeepLink =
  (venue: VenueReference): AskingLatest<Venue> =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    const answer = await dispatch(getVenueInfo(venue, { open: false }));
    if (!isStillOpen()) return;
    if (answer.ok) {
      openPage(answer.data);
      dispatch(reportLinkOpened(answer.data));
    } else if (!isUnknown(answer)) openPage(venue);
    return answer;
  };

/** Any other failure says nothing about whether there is such a venue. */
export const isUnknown = ({ status }: Failure) => status === 404;

/** Opens another venue on top of the open one. */
export const getVenueInfoInside =
  (venue: VenueReference): Asking<Venue> =>
  (dispatch) => {
    openPage(venue);
    return dispatch(loadVenue(venue));
  };

/** As many as the reviews screen can show. */
const mostReviews = 120;

/** Loads all reviews of a venue. */
export const getReviews =
  (venueId: string): Asking<unknown> =>
  async (dispatch) => {
    dispatch(keepOfVenue(venueId, { allReviews: undefined, reviewsFailure: '' }));
    const reviews = await getVenueReviews(venueId, { limit: mostReviews, skip: 0 });
    dispatch(
      keepOfVenue(venueId, reviews.ok ? { allReviews: reviews.data } : { reviewsFailure: reviews.message }),
    );
    return reviews;
  };

const openPage = ({ _id, type }: VenueReference) => {
  const top = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const params: Partial<Routes['VenueScreen']> = top?.params ?? {};
  // A second tap before the page has appeared opens no second one.
  if (top?.name === 'VenueScreen' && params.venue_id === _id) return;
  push('VenueScreen', { venue_id: _id, sport: type });
};

/** The readable ids of links have a "-", where a venue's own has none. */
const isReadable = (id: string) => id.includes('-');

const findVenue = (id: string) => (isReadable(id) ? getVenueDetailsByFriendlyId : getVenueDetails)(id);

const newGames = latestAbout();

/** Loads the public games at a venue, whose page may be open by its readable id. */
export const loadGamesAt =
  (venueId: string, pageId = venueId): Asking<ListedGame[]> =>
  async (dispatch) => {
    const isLatest = newGames(venueId);
    const answer = await hostonVenueGames(venueId);
    if (answer.ok && isLatest()) dispatch(keepOfBoth(pageId, venueId, { games: answer.data }));
    return answer;
  };

/** The screens that a page opens know the venue by its own id. */
const keepOfBoth = (pageId: string, venueId: string, parts: OwnVenue) =>
  batch(keepOfVenue(pageId, parts), keepOfVenue(venueId, parts));

/**
 * The venue doesn't wait for what stands beside it: each part is kept as it comes, and `isLoading` ends with the last. A
 * failed load keeps what is shown, and so does each part of it.
 */
const loadVenue =
  ({ _id, type }: VenueReference): Asking<Venue> =>
  async (dispatch, getState) => {
    dispatch(keepOfVenue(_id, { isLoading: true, failure: '' }));
    const fail = (failure: Failure) => {
      dispatch(keepOfVenue(_id, { isLoading: false, failure: failure.message }));
      return failure;
    };
    const found = type && !isReadable(_id) ? undefined : await findVenue(_id);
    if (found?.ok === false) return fail(found);
    const venueId = found?.data._id ?? _id;
    const keep = (parts: OwnVenue) => dispatch(keepOfBoth(_id, venueId, parts));
    const user_id = getState().loginReducer.user._id;
    const beside = Promise.all([
      getCloseByVenues(venueId, { user_id, sport: type ?? found?.data.type }).then(
        (near) => near.ok && keep({ near: near.data }),
      ),
      dispatch(loadGamesAt(venueId, _id)),
    ]);
    const details = found ?? (await getVenueDetails(venueId));
    if (!details.ok) return fail(details);
    await wait(300);
    keep({ venue: details.data, isLoading: true });
    beside.then(() => keep({ isLoading: false }));
    return details;
  };
