/*
 * Loads the venues of one sport into the store: unfiltered, by format chips, or by a wanted time,
 * and then page by page. What is picked lives in `venueReducer`, and `getMoreVenues` reads it
 * there to ask for the next page in the same way. Loads that replace or extend the list share one
 * counter, `newList`, so an answer overtaken by a newer load is dropped. A page of more than
 * `shortPage` venues means that another may follow.
 */
import { followedBy } from '@/domain/pages';
import type { DateTimeFilter, SportFormatOption, Venue } from '@/domain/records';
import { wait } from '@/platform/wait';
import type { Answer } from '@/server/ask';
import { latest } from '@/store/actions/latest';
import { venueConstants } from '@/store/actionTypes';
import { batch, type Deferred } from '@/store/store';
import {
  getFreeVenues,
  getMoreSportVenues,
  getSportFormats,
  getSportVenues,
  type SportListRequest,
} from '../requests';
import { loadFailed } from './loadFailed';

type Filters = SportFormatOption['key'][];

/** Resolves with nothing when another load has taken its place. */
type Load = Deferred<Promise<Answer<unknown> | undefined>>;

/**
 * Each call makes the loads begun before it stale. One counter serves first pages, chips, time
 * filters and further pages, since they all write the same list.
 */
const newList = latest();

/** After a page of so few venues, the list has ended. */
const shortPage = 4;

/** Loads a sport's venues without any filter. */
export const sportsBasedVenues =
  (request: SportListRequest): Load =>
  async (dispatch, getState) => {
    const isLatest = newList();
    // Taken before the dispatch below, so that a failed reload can hand back the list and filter
    // as they were before this load cleared them.
    const held = getState().venueReducer;
    dispatch(
      batch(
        { type: venueConstants.VENUE_FETCHING, payload: true },
        { type: venueConstants.DATE_TIME_FILTER, payload: {} },
      ),
    );
    const page = { ...request, skip: 0, venue_type: [] };
    // Only the list decides whether the load succeeds. Formats that fail are recorded as a failure
    // of their own, and `fetchSportConfig` can ask for them again.
    const [list, formats] = await Promise.all([getSportVenues(page), getSportFormats(page)]);
    if (list.ok) await wait(270);
    // Asked after the wait as well as the request, because a newer load may start during either.
    if (!isLatest()) return;
    if (!list.ok) {
      // Old venues are worth keeping only if they belong to the same sport; otherwise the failure
      // would stand beside another sport's list.
      const isReload = held.sport_selected === request.sport && held.venues.length > 0;
      if (isReload) dispatch({ type: venueConstants.VENUE_LIST_KEPT, payload: held });
      dispatch(loadFailed('sport', list));
      return list;
    }
    const { venues, ads = [] } = list.data;
    dispatch(
      batch(
        { type: venueConstants.VENUE_FETCHED, payload: { venues, ads, sport: request.sport } },
        formatsAnswered(formats),
        moreFetched(venues, venues),
      ),
    );
    return list;
  };

/** Loads the filters of a sport's list once more, where only they had failed. */
export const fetchSportConfig =
  (request: SportListRequest): Load =>
  async (dispatch, getState) => {
    // Takes no turn from `newList`, which would discard a list that is still loading. The sport is
    // compared instead, so formats of a sport that was left are not stored.
    const formats = await getSportFormats({ ...request, skip: 0, venue_type: [] });
    if (getState().venueReducer.sport_selected !== request.sport) return;
    dispatch(formatsAnswered(formats));
    return formats;
  };

/** Loads the sport's venues anew for the chips that are picked now. */
export const formatChange =
  ({ venue_type, ...request }: SportListRequest & { venue_type: Filters }): Load =>
  async (dispatch) => {
    const isLatest = newList();
    dispatch({ type: venueConstants.FORMAT_CHANGE_FETCH, payload: venue_type });
    // For example, ['7s', 'price'] is asked for as the format '7s' with `price_filter` true, while
    // the store keeps both chips for the pages that follow.
    const page = await getMoreSportVenues({ ...request, ...asked(venue_type), skip: 0 });
    if (page.ok) await wait(100);
    if (!isLatest()) return;
    if (page.ok)
      dispatch({
        type: venueConstants.FILTERED_VENUE_FETCHED,
        payload: { venues: page.data, load_more_venues: page.data.length > shortPage },
      });
    else dispatch(loadFailed('sport', page));
    return page;
  };

/** Loads the venues that are free at the wanted time. */
export const filterBasedVenue =
  (filter: DateTimeFilter): Load =>
  async (dispatch) => {
    const isLatest = newList();
    dispatch(
      batch(
        { type: venueConstants.VENUE_FETCHING, payload: true },
        { type: venueConstants.DATE_TIME_FILTER, payload: filter },
      ),
    );
    const page = await getFreeVenues({ ...filter, skip: 0 });
    if (!isLatest()) return;
    if (!page.ok) {
      dispatch(loadFailed('sport', page));
      return page;
    }
    const { venues, skip } = page.data;
    // `skip` comes from the backend and is kept for the next page, which can't count from the
    // number of venues shown here.
    dispatch(
      batch(
        { type: venueConstants.VENUE_FETCHED, payload: { venues, ads: [], sport: filter.sport } },
        { type: venueConstants.VENUE_SKIPS, payload: skip },
        moreFetched(venues, venues),
      ),
    );
    return page;
  };

/** The next page of the list as it is filtered now. A failed one keeps what is shown. */
export const getMoreVenues =
  (request: SportListRequest): Load =>
  async (dispatch, getState) => {
    const held = getState().venueReducer;
    const isBusy = held.venue_fetching || held.format_change_loading || held.venue_list_loading;
    if (isBusy || !held.venue_list_more_venues) return;
    // Taken only after the checks above: a refused call must not make the load that is running
    // stale.
    const isLatest = newList();
    dispatch({ type: venueConstants.VENUE_LIST_LOADER, payload: true });
    const filter = held.date_time_filter;
    // The time filter goes on from the stored skip, the plain list from the number of venues held:
    // with 5 shown, it skips 5.
    const page = isPicked(filter)
      ? await getFreeVenues({ ...filter, ...request, skip: held.venues_to_skip })
      : await getMoreSportVenues({ ...request, ...asked(held.venue_type), skip: held.venues.length });
    if (!isLatest()) return;
    // Comes before the check for failure, so that the loader ends either way and a later call can
    // try again.
    dispatch({ type: venueConstants.VENUE_LIST_LOADER, payload: false });
    if (!page.ok) return page;
    const { venues, skip } = Array.isArray(page.data) ? { venues: page.data, skip: 0 } : page.data;
    dispatch(
      batch(
        { type: venueConstants.VENUE_SKIPS, payload: skip },
        moreFetched(followedBy(held.venues, venues), venues),
      ),
    );
    return page;
  };

/** Empties the list. One that lay below the closed one sees so, and loads its own venues again. */
export const clearVenues = (): Deferred => (dispatch) => {
  // The result isn't needed; the call alone makes running loads stale. They will then dispatch
  // nothing more, so the fetching flag is ended here.
  newList();
  dispatch(
    batch(
      { type: venueConstants.VENUE_FETCHING, payload: false },
      { type: venueConstants.DATE_TIME_FILTER, payload: {} },
    ),
  );
};

const formatsAnswered = (formats: Answer<SportFormatOption[]>) =>
  formats.ok ? { type: venueConstants.SPORTS_CONFIG, payload: formats.data } : loadFailed('formats', formats);

/**
 * Takes the page apart from the whole list, because only the page tells the end: 10 venues held
 * and a page of 3 give 13 to show, and no more to load.
 */
const moreFetched = (venues: Venue[], page: Venue[]) => ({
  type: venueConstants.MORE_VENUE_FETCHED,
  payload: { venues, load_more_venues: page.length > shortPage },
});

/**
 * An unset filter is stored as an empty object, which is truthy, so the sport inside it is what
 * tells.
 */
export const isPicked = (filter: Partial<DateTimeFilter>): filter is DateTimeFilter => Boolean(filter.sport);

/** The price is no format: it sorts the list. */
const asked = (filters: Filters) => ({
  venue_type: filters.filter((filter) => filter !== 'price' && filter !== 'courts'),
  price_filter: filters.includes('price'),
});
