import type {
  CloseByVenues,
  Court,
  DateTimeFilter,
  LatLong,
  ListedGame,
  Offer,
  Review,
  SlotAvailability,
  SlotGroup,
  SportFormatOption,
  SportKey,
  Venue,
  VenueAd,
  VenueCollection,
} from '@/domain/records';
import { commonConstants, venueConstants } from '../actionTypes';
import { type Missing, sliceOf } from '../slice';

/** A venue with what its page and the screens that this opens show; what is absent was not loaded yet. */
export interface OwnVenue {
  venue?: Venue;
  /** Its latest reviews, and the venues around. */
  near?: CloseByVenues;
  /** The public ones that can be joined. */
  games?: ListedGame[];
  isLoading?: boolean;
  /** Why the last load failed, in words for the player; what was shown before may still stand. */
  failure?: string;

  allReviews?: Review[];
  reviewsFailure?: string;
}

/** What is loaded as one, and fails as one. */
export type VenueLoad = 'explore' | 'home' | 'collection' | 'sport' | 'formats' | 'slots';

/** What the Venues tab shows beside the venues, and how each part stands since the last load. */
export type ExploreParts = Record<'sports' | 'collections' | 'favourites', 'loading' | 'missing' | 'there'>;

export type ExplorePart = keyof ExploreParts;

interface VenueState {
  /** Why the last load failed, in words for the player; what was shown before may still stand. */
  failures: Partial<Record<VenueLoad, string>>;

  /** By id, also by the readable ones of links. */
  pages: Record<string, OwnVenue>;

  /** One sport's, as filtered. */
  venues: Venue[];
  venue_fetching: boolean;
  /** The next page of `venues` is on its way. */
  venue_list_loading: boolean;
  format_change_loading: boolean;
  /** `venues` can grow. */
  venue_list_more_venues: boolean;
  ads: VenueAd[];
  sport_selected: SportKey | '';
  /** The filters that the list offers, and those picked. */
  format: SportFormatOption[];
  venue_type: SportFormatOption['key'][];
  date_time_filter: Partial<DateTimeFilter>;
  venues_to_skip: number;

  collection: VenueCollection[];
  collection_loading: boolean;
  collection_venues: Venue[];
  collection_venue_loading: boolean;
  /** On Home. */
  home_venues: Venue[];
  /** On the Venues tab, for the place in `explored`. */
  venues_around: Venue[];
  explored: LatLong | [];
  /** The next page of `venues_around` is on its way. */
  venue_featured_loading: boolean;
  /** `venues_around` can grow. */
  load_more_venues: boolean;
  unpreferred_body_skip: number;
  city_wise_sports: SportKey[];
  explore_parts: ExploreParts;

  /** The slot screen, and what it was loaded for: venue, day and format. */
  slots_of: string;
  booking_page_loading: boolean;
  slots_list: SlotGroup[];
  slots_available: Partial<SlotAvailability>;
  selected_courts: Court[];
  offer: Offer[];
  offer_exists: boolean;

  // Waits for a use, as all below.
  your_review: Review | Missing;
  your_review_loading: boolean;
  /** A review is being written, changed or deleted. */
  review_loading: boolean;
  /** What filled the collections: the Venues tab, or a location. */
  from_page: 'explore' | 'location';
  slotpicker: SlotGroup[];
  slot_picker_loading: boolean;
  offer_loading: boolean;
}

const unexplored: ExploreParts = { sports: 'loading', collections: 'loading', favourites: 'loading' };

const initial: VenueState = {
  failures: {},

  pages: {},
  your_review: {},
  your_review_loading: true,
  review_loading: false,

  venues: [],
  venue_fetching: false,
  venue_list_loading: false,
  format_change_loading: false,
  venue_list_more_venues: true,
  ads: [],
  sport_selected: '',
  format: [],
  venue_type: [],
  date_time_filter: {},
  venues_to_skip: 0,

  collection: [],
  collection_loading: true,
  from_page: 'explore',
  collection_venues: [],
  collection_venue_loading: true,
  home_venues: [],
  venues_around: [],
  explored: [],
  venue_featured_loading: false,
  load_more_venues: true,
  unpreferred_body_skip: 0,
  city_wise_sports: [],
  explore_parts: unexplored,

  slots_of: '',
  booking_page_loading: false,
  slotpicker: [],
  slot_picker_loading: false,
  slots_list: [],
  slots_available: {},
  selected_courts: [],
  offer: [],
  offer_loading: false,
  offer_exists: false,
};

const { set, slice } = sliceOf<VenueState>();

export const venueReducer = slice(initial, {
  [venueConstants.ERROR]: ({ load, message }: FailedLoad, { failures }) => ({
    ...afterFailed[load],
    failures: { ...failures, [load]: message },
  }),

  [venueConstants.OF_VENUE]: ({ venueId, ...parts }: { venueId: string } & OwnVenue, { pages }) => ({
    pages: { ...pages, [venueId]: { ...pages[venueId], ...parts } },
  }),
  [commonConstants.SUBMIT_REVIEW]: set('review_loading'),
  [commonConstants.COMBINE_VENUE_REVIEW]: ({ venueId, ...saved }: SavedReview, { pages }) => ({
    pages: Object.fromEntries(
      Object.entries(pages).map(([id, page]) => [
        id,
        page.near && page.venue?._id === venueId ? { ...page, near: { ...page.near, ...saved } } : page,
      ]),
    ),
    review_loading: false,
  }),
  [commonConstants.FETCH_YOUR_REVIEW]: (loading: boolean) => ({
    your_review_loading: loading,
    your_review: {},
  }),
  [commonConstants.FETCHED_YOUR_REVIEW]: (your_review: Review | Missing) => ({
    your_review,
    your_review_loading: false,
  }),

  [venueConstants.VENUE_FETCHING]: (loading: boolean, state) => ({
    venue_fetching: loading,
    venue_list_loading: false,
    format_change_loading: false,
    venue_type: [],
    ads: [],
    venues: [],
    sport_selected: '',
    venue_list_more_venues: true,
    ...begun('sport', state),
  }),
  [venueConstants.VENUE_LIST_KEPT]: (held: VenueState) => ({
    venues: held.venues,
    ads: held.ads,
    sport_selected: held.sport_selected,
    venue_type: held.venue_type,
    venue_list_more_venues: held.venue_list_more_venues,
    date_time_filter: held.date_time_filter,
    venues_to_skip: held.venues_to_skip,
  }),
  [venueConstants.VENUE_LIST_LOADER]: set('venue_list_loading'),
  [venueConstants.VENUE_FETCHED]: ({ venues, ads, sport }: SportVenues) => ({
    venues,
    ads,
    sport_selected: sport,
    venue_fetching: false,
  }),
  [venueConstants.MORE_VENUE_FETCHED]: ({ venues, load_more_venues }: GrownList) => ({
    venues,
    venue_list_more_venues: load_more_venues,
  }),
  [venueConstants.SPORTS_CONFIG]: (format: SportFormatOption[], state) => ({
    format,
    ...begun('formats', state),
  }),
  [venueConstants.FORMAT_CHANGE_FETCH]: (venue_type: SportFormatOption['key'][], state) => ({
    venue_type,
    venues: [],
    venue_list_more_venues: true,
    venue_list_loading: false,
    format_change_loading: true,
    ...begun('sport', state),
  }),
  [venueConstants.FILTERED_VENUE_FETCHED]: ({ venues, load_more_venues }: GrownList) => ({
    venues,
    venue_list_more_venues: load_more_venues,
    format_change_loading: false,
  }),
  [venueConstants.DATE_TIME_FILTER]: (date_time_filter: Partial<DateTimeFilter>) => ({
    date_time_filter,
    venues_to_skip: 0,
  }),
  [venueConstants.VENUE_SKIPS]: set('venues_to_skip'),

  // What another load of the same place had brought stays, in case this one fails.
  [venueConstants.LOAD_COLLECTION]: (loading: boolean, state) => ({
    // A part that is there keeps its place, also an empty one.
    ...(loading && { explore_parts: stillMissing(state.explore_parts) }),
    collection_loading: loading,
    venue_featured_loading: false,
    from_page: 'explore',
    ...begun('explore', state),
  }),
  [venueConstants.EXPLORED]: (explored: LatLong | []) => ({
    ...noCollections,
    explored,
    explore_parts: unexplored,
  }),
  [venueConstants.FETCH_COLLECTION]: (collection: VenueCollection[]) => ({
    collection,
    collection_loading: false,
  }),
  [venueConstants.FETCH_COLLECTION_VENUES_LOADING]: (loading: boolean, state) => ({
    collection_venue_loading: loading,
    collection_venues: [],
    ...begun('collection', state),
  }),
  [venueConstants.FETCH_COLLECTION_VENUES]: (collection_venues: Venue[]) => ({
    collection_venues,
    collection_venue_loading: false,
  }),
  [venueConstants.LOAD_HOME_PAGE]: (_: true, state) => begun('home', state),
  [venueConstants.HOME_VENUES]: set('home_venues'),
  [venueConstants.VENUES_AROUND_LOADING]: set('venue_featured_loading'),
  [venueConstants.VENUE_AROUND_FETCHED]: (venues_around: Venue[]) => ({
    venues_around,
    venue_featured_loading: false,
    load_more_venues: true,
  }),
  [venueConstants.VENUE_AROUND_FULL_FETCHED]: (venues_around: Venue[]) => ({
    venues_around,
    venue_featured_loading: false,
    load_more_venues: false,
  }),
  [venueConstants.VENUE_UNPREFERRED_SKIP]: set('unpreferred_body_skip'),
  [venueConstants.CITY_WISE_SPORTS]: set('city_wise_sports'),
  [venueConstants.EXPLORE_PARTS]: (parts: Partial<ExploreParts>, { explore_parts }) => ({
    explore_parts: { ...explore_parts, ...parts },
  }),

  [venueConstants.COMBINE_BOOKING_ACTION]: (slots_of: string, state) => ({
    slots_of,
    selected_courts: [],
    offer: [],
    slotpicker: [],
    booking_page_loading: true,
    ...begun('slots', state),
  }),
  [venueConstants.FETCH_SLOT]: (slots_of: string, state) => ({
    slots_of,
    slotpicker: [],
    booking_page_loading: true,
    ...begun('slots', state),
  }),
  [venueConstants.RESET_PAGE]: () => ({ slotpicker: [], offer: [] }),
  [venueConstants.SLOTS_LIST]: (slots_list: SlotGroup[]) => ({ slots_list, booking_page_loading: false }),
  [venueConstants.SLOTS_AVAIABLE_DATA]: set('slots_available'),
  [venueConstants.SELECTED_COURTS]: set('selected_courts'),
  [venueConstants.OFFER_FETCHED]: (offer: Offer[]) => ({ offer, offer_loading: false }),
  [venueConstants.OFFER_EXISTS]: set('offer_exists'),

  // Waits for a use, as all below.
  [venueConstants.VENUE_FETCHING_LOADER]: set('venue_fetching'),
  [venueConstants.LOAD_LOCATION_COLLECTION]: (loading: boolean) => ({
    ...noCollections,
    collection_loading: loading,
    from_page: 'location',
  }),
  [venueConstants.COMBINE_COLLECTION_AND_VENUES]: ({ collection, venue }: CollectionsAndVenues) => ({
    collection,
    venues_around: venue,
    collection_loading: false,
  }),
  [venueConstants.VENUE_AROUND_FULL_FETCHED1]: () => ({
    venue_featured_loading: false,
    load_more_venues: false,
  }),
  [venueConstants.SLOT_PICKER]: (slotpicker: SlotGroup[]) => ({
    slotpicker,
    slot_picker_loading: false,
    booking_page_loading: false,
  }),
  [venueConstants.OFFER_FETCHING]: (loading: boolean) => ({ offer_loading: loading, offer: [] }),
});

const stillMissing = (parts: ExploreParts) =>
  Object.fromEntries(
    Object.entries(parts).map(([part, state]) => [part, state === 'missing' ? 'loading' : state]),
  ) as ExploreParts;

const begun = (load: VenueLoad, { failures }: VenueState) => ({ failures: { ...failures, [load]: '' } });

/** Whatever a load raised is lowered. */
const afterFailed: Record<VenueLoad, Partial<VenueState>> = {
  explore: { collection_loading: false },
  home: {},
  collection: { collection_venue_loading: false },
  sport: { venue_fetching: false, format_change_loading: false },
  formats: { format: [] },
  slots: { booking_page_loading: false, slot_picker_loading: false },
};

interface FailedLoad {
  load: VenueLoad;
  message: string;
}

const noCollections = { collection: [], venues_around: [], load_more_venues: true, city_wise_sports: [] };

type SavedReview = Omit<CloseByVenues, 'close_by_venue'> & { venueId: string };
type SportVenues = Pick<VenueState, 'venues' | 'ads'> & { sport: SportKey };
type GrownList = Pick<VenueState, 'venues' | 'load_more_venues'>;
type CollectionsAndVenues = Pick<VenueState, 'collection'> & { venue: Venue[] };
