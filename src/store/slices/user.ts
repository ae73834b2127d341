/*
 * Keeps the player's coins, favourite venues, device details, chosen area and search results. Most
 * actions just store their payload in one field. Several that bring a result also lower the
 * matching loading flag in the same step, so a screen never sees the result with the flag still
 * up. Actions from both userConstants and locationConstants are handled here.
 */
import type {
  AppBuildDetails,
  FavouriteVenue,
  LatLong,
  LocationFlowConfig,
  PaymentGatewayFlags,
  PlayerSummary,
  PushRegistration,
  RecentPlace,
  SearchEntry,
  SearchedClub,
  SearchReply,
  UserLocation,
  Venue,
} from '@/domain/records';
import { locationConstants, userConstants } from '../actionTypes';
import { sliceOf } from '../slice';

interface UserState {
  /** Absent until they are loaded. */
  user_coins?: number;
  /** Absent until they are loaded: what is marked is not known then. */
  user_fav_venues?: FavouriteVenue[];
  app_details: Partial<AppBuildDetails>;
  /** The push registration sent to the backend since the start, "" for none. */
  device_token: PushRegistration | '';
  notif_denied: boolean;
  /** Which checkout serves each flow. */
  paymentGateway: PaymentGatewayFlags;

  /** Of the chosen area. */
  location: LatLong | [];
  /**
   * Raised or lowered by LOCATION_LOADING, and lowered by LOCATION_UPDATED together with the new
   * point.
   */
  location_loading: boolean;
  /** The area last saved for the player. */
  user_location: Partial<UserLocation>;
  /** Where the device last was. */
  current_loc: LatLong | [];
  location_flow: Partial<LocationFlowConfig>;
  /** Both tell screens to load anew for another area. */
  new_location_added: boolean;
  /**
   * Starts true, unlike new_location_added, so the two flags cannot stand in for each other.
   */
  locaiton_changed: boolean;
  recent_loc_search: RecentPlace[];
  search_loc_loading: boolean;

  recent_search: SearchEntry[];
  recent_search_loading: boolean;
  search_top_res: SearchEntry[];
  search_user_res: PlayerSummary[];
  search_venue_res: Venue[];
  search_club_res: SearchedClub[];

  // Waits for a use, as all below.
  userID: string;
  /** false: dues must be paid before the player joins another game. */
  paid_up: boolean;
  user_page_loading: boolean;
  isSearchLoading: boolean;
  no_search_result: boolean;
}

/**
 * Recent searches are among these, so whatever spreads this object empties them along with the
 * four result lists. The same arrays go into the state each time, so they must be replaced there
 * and never changed in place.
 */
const noResults = {
  recent_search: [],
  search_top_res: [],
  search_user_res: [],
  search_venue_res: [],
  search_club_res: [],
};

/**
 * The coins and favourite venues are left out on purpose: absent means not loaded, while 0 or an
 * empty list would be an answer. The loading flags start true, so a screen that opens before its
 * first request shows loading rather than an empty result.
 */
const initial: UserState = {
  userID: '',
  paid_up: true,
  user_page_loading: true,
  app_details: {},
  device_token: '',
  notif_denied: false,
  paymentGateway: {
    book_slot_juspay_new: false,
    pay_to_join_juspay_new: false,
    split_payment_juspay_new: false,
    juspay_new: false,
  },

  location: [],
  location_loading: true,
  user_location: {},
  current_loc: [],
  location_flow: { auto_switch: false, distance: 5, new_location_flow: true },
  new_location_added: false,
  locaiton_changed: true,
  recent_loc_search: [],
  search_loc_loading: true,

  ...noResults,
  recent_search_loading: true,
  isSearchLoading: true,
  no_search_result: false,
};

const { set, slice } = sliceOf<UserState>();

/**
 * NEWLOCATION_ADDED and NEW_LOCATION_ADDED differ by one underscore but do different things: the
 * first stores the saved area, the second only sets a flag.
 */
export const userReducer = slice(initial, {
  [userConstants.SET_USER_ID]: set('userID'),
  [userConstants.USER_COINS]: set('user_coins'),
  [userConstants.USER_PAID_UP_STATUS]: set('paid_up'),
  [userConstants.USER_FAV_VENUS]: set('user_fav_venues'),
  [userConstants.MY_PROFILE_LOADING]: set('user_page_loading'),
  [userConstants.APP_BUILD_DETAILS]: set('app_details'),
  [userConstants.USER_DEVICE_TOKEN]: set('device_token'),
  [userConstants.NOTIFICATION_DENIED]: set('notif_denied'),
  [userConstants.SET_PAYMENTGATEWAY]: set('paymentGateway'),

  // LOCATION_UPDATED1 below stores a point as well, but leaves the loading flag as it is.
  [userConstants.LOCATION_UPDATED]: (location: LatLong) => ({ location, location_loading: false }),
  [userConstants.NEWLOCATION_ADDED]: set('user_location'),
  [userConstants.LOCATION_FLOW]: set('location_flow'),
  [userConstants.NEW_LOCATION_ADDED]: set('new_location_added'),
  [userConstants.NEW_LOCATION]: set('locaiton_changed'),
  [locationConstants.LOCATION_LOADING]: set('location_loading'),
  [locationConstants.CURRENT_COORDINATES]: set('current_loc'),
  [locationConstants.LOCATION_RECENT_SEARCHES_LOADING]: set('search_loc_loading'),
  [locationConstants.LOCATION_RECENT_SEARCHES]: (recent_loc_search: RecentPlace[]) => ({
    recent_loc_search,
    search_loc_loading: false,
  }),

  // Whether the payload is true or false, the two search flags are reset, as the recent searches
  // take the place of a search.
  [userConstants.RECENT_SEARCHES_LOADING]: (loading: boolean) => ({
    recent_search_loading: loading,
    isSearchLoading: false,
    no_search_result: false,
  }),
  [userConstants.RECENT_SEARCHES]: (recent_search: SearchEntry[]) => ({
    recent_search,
    recent_search_loading: false,
    no_search_result: false,
  }),
  // The results of the previous search stay in the state until a reply or a clearing replaces
  // them.
  [userConstants.SEARCH_LOADING]: () => ({ isSearchLoading: true, no_search_result: false }),
  // All four lists are replaced at once, so hits of two different searches never mix. The recent
  // searches stay.
  [userConstants.SEARCH_RESULTS_SUCCESS]: (found: SearchReply) => ({
    search_top_res: found.data,
    search_user_res: found.users,
    search_venue_res: found.venues,
    search_club_res: found.clubs,
    isSearchLoading: false,
    no_search_result: false,
  }),
  // Differs from CLEAR_SEARCH_RESULT only in no_search_result, which tells a search that found
  // nothing from no search at all.
  [userConstants.NO_SEARCH_RESULTS]: () => ({
    ...noResults,
    isSearchLoading: false,
    no_search_result: true,
  }),
  [userConstants.CLEAR_SEARCH_RESULT]: () => ({
    ...noResults,
    isSearchLoading: false,
    no_search_result: false,
  }),

  // Waits for a use, as all below.
  [userConstants.LOCATION_UPDATED1]: set('location'),
  [locationConstants.SELECTED_LOCATION]: set('location'),
});
