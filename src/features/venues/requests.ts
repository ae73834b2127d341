/*
 * Holds the backend requests for venues, their slots, offers and reviews, and for the record of an
 * opened venue. Nearly all follow one pattern: a function builds path and body, passes ids in the
 * path through `pathId`, and gives `ask` a `needs` function that takes from the reply what the
 * caller wants. The helpers behind `needs` differ with the shape of the reply: a bare list, an
 * object with defaults, or a single venue.
 */
import { pathId } from '@/domain/ids';
import type {
  ApiReply,
  CloseByVenues,
  DateTimeFilter,
  FilteredVenues,
  LatLong,
  ListedGame,
  Offer,
  Review,
  SlotAvailability,
  SlotList,
  SportFormatOption,
  SportKey,
  Venue,
  VenueCollection,
  VenueListPage,
  VenueType,
} from '@/domain/records';
import { type Answer, ask } from '@/server/ask';
import { filled, fillIn, listOrNone, record, withAbsent, withLists } from '@/server/needs';

/**
 * Shared by the requests for nearby venues, other venues and a city's sports, which add `skip` to
 * it.
 */
export interface NearbyRequest {
  /** Empty while the player's place is unknown. */
  latLong: LatLong | [];
  /** The player's favourite sports. */
  sport: SportKey[];
  limit: number;
  from?: 'explore' | 'home';
}

export interface SportListRequest {
  sport: SportKey;
  latLong: LatLong | [];
  limit: number;
  /** The tab that led to the list. */
  from?: string;
}

interface Page {
  skip: number;
}

/**
 * `venue_type` is required, so a caller without a chosen court still has to pass a list.
 */
interface Formats {
  venue_type: VenueType[];
  /** Cheapest first. */
  price_filter?: boolean;
}

/** Venues of the player's sports, nearest first. */
export const getVenuesAround = (request: NearbyRequest & Page & { unpreferred_body_skip?: number }) =>
  ask('post', 'v2/venue/venues_around_you', { ...request, new_build: true }, { needs: listOrNone<Venue>() });

/** Venues of the other sports. */
export const getOtherVenuesAround = async (request: NearbyRequest & Page): Promise<Answer<Venue[]>> =>
  // Without favourite sports there are no others.
  request.sport.length === 0
    ? { ok: true, data: [], reply: { status: 'success', message: '', data: [] } }
    : ask(
        'post',
        'v2/venue/venues_around_you_unpreferred',
        { ...request, new_build: true },
        { needs: listOrNone<Venue>() },
      );

/**
 * Takes the place alone: there is no limit or skip, so the collections are not asked for in pages.
 */
export const getCollections = (loc: LatLong | []) =>
  ask(
    'post',
    'v2/venue/fetch_collection_based_on_loc',
    { loc },
    {
      // `?.` passes an undefined list on instead of failing at `map`. The default for `venues`
      // matters to `exploreRows`, which reads its length for each collection.
      needs: (reply) =>
        listOrNone<VenueCollection>()(reply)?.map((collection) => fillIn(collection, { venues: [] })),
    },
  );

/**
 * The two flags come after the spread, so nothing in the request can override them.
 */
export const getCitySports = (request: NearbyRequest & Page) => {
  const body = { ...request, new_build: true, new_user: true };
  return ask('post', 'v2/venue/city_wise_sports', body, { needs: listOrNone<SportKey>() });
};

export const getCollectionVenues = (request: { id: string[]; latLong: LatLong | [] }) =>
  ask(
    'post',
    'v2/venue/collection_of_venues',
    { ...request, new_build: true },
    { needs: listOrNone<Venue>() },
  );

/**
 * The reply is an object with venues and ads, both with an empty list as default, whereas
 * `getMoreSportVenues` asks for a bare list of venues.
 */
export const getSportVenues = (request: SportListRequest & Page & Formats) =>
  ask('post', 'v2/venue/venue_list_with_ads', request, {
    needs: filled<VenueListPage>({ venues: [], ads: [] }),
  });

export const getSportFormats = (request: SportListRequest & Page & Formats) =>
  ask('post', 'v2/venue/venue_sport_format', request, { needs: listOrNone<SportFormatOption>() });

export const getMoreSportVenues = (request: SportListRequest & Page & Formats) =>
  ask(
    'post',
    'v2/venue/get_more_venue_list',
    { ...request, new_build: true },
    { needs: listOrNone<Venue>() },
  );

/** Venues that are free at the wanted time. */
export const getFreeVenues = (filter: DateTimeFilter) =>
  ask('post', 'v2/venue/filter_venues', filter, { needs: filled<FilteredVenues>({ venues: [], skip: 0 }) });

/** A venue as its own pages show it. */
const wholeVenue = withAbsent(record<Venue>(), { offers: [], coupons: [] });

/**
 * Sends an empty body by post, where the friendly id goes by get without one. Both use
 * `wholeVenue`, so the two ways to a venue treat offers and coupons alike.
 */
export const getVenueDetails = (venueId: string) =>
  ask('post', `v2/venue/get_venue_details/${pathId(venueId)}`, {}, { needs: wholeVenue });

/** By the readable id of the website's links, which has a "-" where a venue's own id has none. */
export const getVenueDetailsByFriendlyId = (friendlyId: string) =>
  ask('get', `v2/venue/get_venue_details/${pathId(friendlyId)}`, undefined, { needs: wholeVenue });

export const getCloseByVenues = (venueId: string, body: { user_id: string; sport?: SportKey }) =>
  ask('post', `v2/venue/near_by_venues/${pathId(venueId)}`, body, { needs: filled(nothingNear) });

/**
 * Serves as the default for `getCloseByVenues` and is exported as well. It is one shared object,
 * so changing it in place would change the default too.
 */
export const nothingNear: CloseByVenues = {
  close_by_venue: [],
  reviews: [],
  allow_to_review: false,
  edit_review: false,
};

/** Public games at the venue that can still be joined. */
export const hostonVenueGames = (venueId: string, limit = 10, skip = 0) =>
  ask(
    'post',
    `v2/venue/public_games/${pathId(venueId)}`,
    { limit, skip },
    { needs: (reply) => listOrNone<ListedGame>()(reply)?.map(withLists) },
  );

/**
 * Has no default page, unlike the public games, which start with the first ten.
 */
export const getVenueReviews = (venueId: string, page: { limit: number; skip: number }) =>
  ask('post', `v2/venue/get_venue_reviews/${pathId(venueId)}`, page, { needs: listOrNone<Review>() });

/** Where a venue was opened from, for the backend's statistics. */
export interface VenueOpenRecord {
  /**
   * The id and the name are the only required fields; `venueOpened` fills them from the venue
   * before it lays the place's own fields on top.
   */
  venueId: string;
  venue_name: string;
  venue_city?: string;
  venue_area?: string;
  venue_zone?: string;
  venue_locality?: string;
  /**
   * `venueOpened` puts the venue's type both here and in `venue_type`.
   */
  sport?: SportKey;
  venue_type?: SportKey;
  From?: string;
  Type?: 'Listing' | 'Collection';
  page_type?: 'explore_page' | 'home_page' | 'hosting_page' | 'sport_list_page';
  'Listing Page'?: string;
  listing_page?: string;
  /**
   * 0 also stands for a listed venue whose position is unknown.
   */
  listing_spot?: number;
  ad?: boolean;
  adId?: string | null;
  /**
   * Null for a listed venue without a position.
   */
  ad_position?: number | string | null;
  /**
   * The venue's spot within its collection; the collection's own place is in
   * `collection_position`.
   */
  position?: number;
  collection_spot?: number;
  collection_name?: string;
  /**
   * Set for venues in the row of the collection at position 0, and left out for the other rows.
   */
  collection_type?: string;
  collection_position?: number;
  collectionId?: string;
  click_type?: string;
}

/**
 * Has no `needs`, as `venueOpened` does nothing with the answer.
 */
export const VenueOpenMixPanel = (record: VenueOpenRecord) => ask('post', 'v2/venue/venue_open', record);

/**
 * The body takes lists of users and venues, so the single ids are wrapped.
 */
export const getOffers = (userId: string, venueId: string) =>
  ask(
    'post',
    'v2/venue/fetch_venue_offer',
    { userId: [userId], venue: [venueId] },
    { needs: listOrNone<Offer>() },
  );

interface SlotsQuestion {
  /** "monday" … */
  day: string;
  venue_type: VenueType;
}

/**
 * A reply without `slots` gives an empty list, so callers can go through the result without a
 * check. The default covers undefined, not null.
 */
const askSlots = (path: string, question: SlotsQuestion) =>
  ask('post', path, question, { needs: ({ slots = [] }: ApiReply & Partial<SlotList>) => slots });

export const getSlots = (venueId: string, question: SlotsQuestion) =>
  askSlots(`user/slots_list1/${pathId(venueId)}`, question);

/** A day's slots, the same for every venue. */
export const getUsualSlots = (question: SlotsQuestion) => askSlots('user/slots_list', question);

/**
 * Without an entry for the free courts the answer holds an empty object, not undefined.
 */
export const getFreeCourts = (venueId: string, body: { booking_date: string; venue_type: VenueType }) =>
  ask('post', `user/slots_available/${pathId(venueId)}`, body, {
    needs: filled<SlotAvailability>({ slots_available: {} }),
  });
