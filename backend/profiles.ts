import type {
  AppBuildDetails,
  Club,
  FollowLists,
  MvpWinEntry,
  NotificationPreference,
  NotificationPreferences,
  PlayerProfile,
  SportStatsSummary,
} from '@/domain/records';
import { count, found, isRecord, text } from './checks';
import { type Endpoints, Refusal } from './endpoint';
import { dropRequest, follow, listEntry } from './follows';
import { clubRecord, playersOf, summary, userRecord } from './players';
import type { State, StoredUser } from './state';

const newestBuild = 1;
const switches: NotificationPreference[] = [
  'follows',
  'shoutout',
  'comments',
  'emailReceipts',
  'smsReceipts',
];

export const profiles: Endpoints = {
  'POST v2/user/get_my_profile': ({ state, me }) => userRecord(state, me),
  'POST v2/user/get_user_profile/:user_id': ({ state, me, params }) =>
    profileRecord(state, found(state.users[params.user_id], 'player'), me),

  'POST v2/user/user_mutuals/:user_id': ({ state, me, params }): FollowLists => {
    const player = found(state.users[params.user_id], 'player');
    const list = (ids: string[]) => playersOf(state, ids).map(listEntry);
    return {
      mutuals: list(player.followers.filter((id) => me.following.includes(id))),
      followers: list(player.followers),
      followings: list(player.following),
    };
  },
  'POST v2/user/follow_followings': ({ state, me }) =>
    playersOf(state, [...new Set([...me.following, ...me.followers])]).map(summary),

  // `skip` holds the players that are on screen already.
  'POST v2/feed/follow/suggestions': ({ state, me, body: { skip, limit } }) => {
    const known = new Set([
      me._id,
      ...me.following,
      ...me.sent_requests,
      ...(Array.isArray(skip) ? skip : []),
    ]);
    return Object.values(state.users)
      .filter(({ _id, handle }) => !known.has(_id) && handle !== 'new_user')
      .sort((one, other) => friendsAmong(me, other.followers) - friendsAmong(me, one.followers))
      .slice(0, count(limit, 10))
      .map(listEntry);
  },
  'POST v3/club/clubs_to_join': ({ state, me, body }): Club[] => {
    const skip = count(body.skip, 0);
    return Object.values(state.clubs)
      .filter((club) => !club.is_deleted && !club.members.includes(me._id))
      .sort((one, other) => friendsAmong(me, other.members) - friendsAmong(me, one.members))
      .slice(skip, skip + count(body.limit, 20))
      .map((club) => ({
        ...clubRecord(state, club),
        mutuals: playersOf(
          state,
          club.members.filter((id) => me.following.includes(id)),
        ).map(summary),
      }));
  },

  'POST v2/user/user_sport_stats': ({ state, me, body: { sport } }): SportStatsSummary => ({
    games_played: me.sport_stats.find((stats) => stats.sport === sport)?.total_games ?? 0,
    hosted_games: Object.values(state.games).filter(
      (game) => game.sport_name === sport && game.host.includes(me._id),
    ).length,
    user_stats: {
      sport_stats: me.sport_stats.map((stats) => ({
        sport: stats.sport,
        player_ratings: 0,
        mvp_wins: stats.mvp_wins,
        mvp_votes: stats.mvp_wins,
      })),
    },
  }),
  'POST v2/user/user_mvps': (): MvpWinEntry[] => [],

  'GET v2/preferences/': ({ state, me }) => preferences(state, me),
  'POST v2/preferences/': ({ state, me, body }) => {
    const changed = switches.filter((name) => typeof body[name] === 'boolean');
    if (changed.length === 0) throw new Refusal('There is no such preference.');
    const notifications = preferences(state, me).notifications;
    state.preferences[me._id] = {
      ...notifications,
      ...Object.fromEntries(changed.map((name) => [name, body[name]])),
    };
    return preferences(state, me);
  },
  'POST v2/user/user_account_update': ({ state, me, body: { visibility } }) => {
    if (visibility !== 'public' && visibility !== 'private')
      throw new Refusal('An account is public or private.');
    me.visibility = visibility;
    if (visibility === 'public') acceptAllRequests(state, me);
    return userRecord(state, me);
  },

  'POST v2/user/app_build_details': (): AppBuildDetails => ({ version_number: newestBuild }),

  // Nobody owes a share before bills can be split.
  'POST v2/user/user_paid_status': () => true,

  'POST v3/notifications/update_device_token': ({ state, me, body: { fcm_token } }) => {
    const token = isRecord(fcm_token) ? text(fcm_token.token) : '';
    if (!token) throw new Refusal('This device has no push token.');
    // A phone belongs to whoever signed in last.
    for (const user of Object.values(state.users))
      user.device_tokens = user.device_tokens?.filter((device) => device.token !== token);
    me.device_tokens = [...(me.device_tokens ?? []), { token }];
    return null;
  },
};

const friendsAmong = (me: StoredUser, ids: string[]) => ids.filter((id) => me.following.includes(id)).length;

/** What others may see of a player: nothing of the phone number, the address or the devices. */
const profileRecord = (state: State, player: StoredUser, me: StoredUser): PlayerProfile => {
  const whole = userRecord(state, player);
  const together = Object.values(state.games).filter(
    ({ users }) => users.includes(me._id) && users.includes(player._id),
  ).length;
  const before = state.habits[me._id]?.with.find(({ user }) => user === player._id)?.count ?? 0;
  return {
    _id: whole._id,
    name: whole.name,
    handle: whole.handle,
    profile_picture: whole.profile_picture,
    bio: whole.bio,
    followers: whole.followers,
    following: whole.following,
    sent_requests: whole.sent_requests,
    visibility: whole.visibility,
    reliability: whole.reliability,
    skill_rating: whole.skill_rating,
    sports_interest: whole.sports_interest,
    sport_stats: whole.sport_stats,
    new_clubs: whole.new_clubs,
    frequently_play_with: whole.frequently_play_with,
    frequently_play_at: whole.frequently_play_at,
    super_host: whole.super_host,
    mutuals: playersOf(
      state,
      player.followers.filter((id) => me.following.includes(id)),
    ).map(summary),
    games_played_together: together + before,
  };
};

const preferences = (state: State, { _id }: StoredUser): NotificationPreferences => ({
  notifications: { ...Object.fromEntries(switches.map((name) => [name, true])), ...state.preferences[_id] },
});

/** Whoever waited for a private player follows them once they are public. */
const acceptAllRequests = (state: State, me: StoredUser) => {
  for (const asker of playersOf(state, me.requests)) {
    dropRequest(state, asker, me, 'done');
    follow(asker, me);
  }
};
