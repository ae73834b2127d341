import type {
  FollowListEntry,
  FollowRequestEntry,
  LatLong,
  ParkedDeepLink,
  PlayerSummary,
  UserRecord,
} from '@/domain/records';
import { fillIn } from '@/server/needs';
import { loginConstants } from '../actionTypes';
import { sliceOf } from '../slice';

const loadingFlags = {
  otp_is_loading: false,
  otp_verify_loading: false,
  modify: false,

  // Waits for a use, as all below.
  user_follow_following_fetching: false,
  account_loading: false,
  /** A link is being opened. */
  isAppLoading: false,
};

interface LoginState extends Record<keyof typeof loadingFlags, boolean> {
  /** All blank while nobody is signed in. */
  user: UserRecord;
  /** The session's; "" while signed out. */
  token: string;
  /** Players found in the phone's address book. */
  contacts: PlayerSummary[];
  user_follower: FollowListEntry[];
  user_following: FollowListEntry[];
  /** The last page of either list has arrived. */
  everything_loaded: boolean;
  /** Words refused in names. */
  profanity: string[];
  /** A link that waits for the player to sign in. */
  deeplink: ParkedDeepLink | null;
  /** Players who ask to follow the signed-in one. */
  request_users?: FollowRequestEntry[];

  // Waits for a use, as all below.
  phone?: string;
  location?: LatLong;
}

const nobody: UserRecord = {
  _id: '',
  phone: '',
  handle: '',
  name: '',
  followers: [],
  following: [],
  sent_requests: [],
  reliability: { score: 0, totalGames: 0, noShows: 0 },
  skill_rating: {},
  sports_interest: [],
  sport_stats: [],
  new_clubs: [],
  frequently_play_with: [],
  frequently_play_at: [],
  super_host: false,
  mutuals: [],
  games_played_together: 0,
};

const initial: LoginState = {
  ...loadingFlags,
  user: nobody,
  token: '',
  contacts: [],
  user_follower: [],
  user_following: [],
  everything_loaded: false,
  profanity: [],
  deeplink: null,
};

/** Screens count on the lists of the user record, so a reply that leaves some out gets blank ones. */
const setUser = (user: Partial<UserRecord>) => ({ user: fillIn(user as UserRecord, nobody) });

const { set, slice } = sliceOf<LoginState>();

export const loginReducer = slice(initial, {
  SET_USER: (user: Partial<UserRecord>) => ({ ...setUser(user), phone: user.phone }),
  SET_TOKEN: set('token'),
  SET_PHONE_NUMBER: set('phone'),
  REQUEST_USER_FETCHED: set('request_users'),
  // The mobile-number screen starts anew, but the link that led there still waits for the sign-in.
  RESET1: (_, { deeplink }) => ({ ...initial, deeplink }),
  LOGIN_RESTORED: (stored: Partial<LoginState>, state) => restored(state, stored),

  [loginConstants.OTP_IS_LOADING]: set('otp_is_loading'),
  [loginConstants.OTP_SENT]: (user: Partial<UserRecord>) => ({ ...setUser(user), otp_is_loading: false }),
  [loginConstants.OTP_VERIFY_LOADING]: set('otp_verify_loading'),
  [loginConstants.CREATE_USER_SUCCESS]: setUser,
  [loginConstants.USER_FETCHED]: setUser,
  [loginConstants.PROFILE_LOADING]: set('modify'),
  [loginConstants.PROFILE_EDITED]: (user: UserRecord) => ({
    ...setUser(user),
    modify: false,
    otp_verify_loading: false,
  }),
  [loginConstants.LOADING_ACCOUNT_UPDATE]: set('account_loading'),
  [loginConstants.CONTACT_RESULT]: (contacts: PlayerSummary[]) => ({ contacts, modify: false }),
  [loginConstants.FETCH_PROFANITY]: set('profanity'),

  [loginConstants.LOAD_FOLLOWERS]: loadFollows,
  [loginConstants.LOAD_FOLLOWING]: loadFollows,
  [loginConstants.FOLLOWERS_LOADED]: (user_follower: FollowListEntry[]) => ({
    user_follower,
    user_follow_following_fetching: false,
  }),
  [loginConstants.FOLLOWING_LOADED]: (user_following: FollowListEntry[]) => ({
    user_following,
    user_follow_following_fetching: false,
  }),
  [loginConstants.FOLLWOER_EVERYTHING_LOADED]: (user_follower: FollowListEntry[]) => ({
    user_follower,
    user_follow_following_fetching: false,
    everything_loaded: true,
  }),
  [loginConstants.FOLLOWING_EVERYTHING_LOADED]: (user_following: FollowListEntry[]) => ({
    user_following,
    user_follow_following_fetching: false,
    everything_loaded: true,
  }),

  [loginConstants.SET_DEEPLINK]: set('deeplink'),
  [loginConstants.SET_DEEPLINK_LOADER]: set('isAppLoading'),
  [loginConstants.LAT_LONG]: (location: LatLong) => ({ location, modify: false }),
});

function loadFollows(loading: boolean) {
  return { user_follow_following_fetching: loading, everything_loaded: false };
}

/** What the device keeps of the slice: all but the loading flags, which would outlive their requests. */
export const lasting = (state: Partial<LoginState>): Partial<LoginState> =>
  Object.fromEntries(Object.entries(state).filter(([field]) => !(field in loadingFlags)));

/** Stored records are merged field by field, so that fields which are new since then keep a value. */
const restored = (state: LoginState, stored: Partial<LoginState>): LoginState => {
  const merged = { ...state } as Record<string, unknown>;
  const start = initial as unknown as Record<string, unknown>;
  for (const [field, value] of Object.entries(lasting(stored))) {
    const changedSinceStart = merged[field] !== start[field];
    if (changedSinceStart) continue;
    merged[field] = isRecord(value) && isRecord(merged[field]) ? { ...merged[field], ...value } : value;
  }
  return merged as unknown as LoginState;
};

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
