import type { MvpWinEntry, PlayerProfile, SportStatsSummary, UserRecord } from '@/domain/records';
import { found } from './checks';
import { clubsOf } from './clubs';
import type { Call, Endpoints } from './endpoint';
import { friendsAmong, playersOf, summariesOf, summary } from './players';
import type { State, StoredUser } from './state';

export const profiles: Endpoints = {
  'POST v2/user/get_my_profile': ({ state, me }) => userRecord(state, me),
  'POST v2/user/get_user_profile/:user_id': (call) =>
    profileRecord(call, found(call.state.users[call.params.user_id], 'player')),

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
};

/** The whole account with its profile: for nobody but the player. */
export const userRecord = (state: State, user: StoredUser): UserRecord => ({
  ...user,
  ...activities(state, user),
  fav_venues: (state.favourites[user._id] ?? []).map(({ venue }) => venue),
  mutuals: [],
  games_played_together: 0,
});

/** What others may see of a player: nothing of the phone number, the address, the devices or the open requests. */
const profileRecord = ({ state, me, now }: Call, player: StoredUser): PlayerProfile => {
  const together = Object.values(state.games).filter(
    ({ users, end_time }) =>
      users.includes(me._id) && users.includes(player._id) && Date.parse(end_time) < now.getTime(),
  ).length;
  const before = state.habits[me._id]?.with.find(({ user }) => user === player._id)?.count ?? 0;
  return {
    ...summary(player),
    ...activities(state, player),
    bio: player.bio,
    followers: player.followers,
    following: player.following,
    sent_requests: [],
    visibility: player.visibility,
    reliability: player.reliability,
    skill_rating: player.skill_rating,
    sports_interest: player.sports_interest,
    sport_stats: player.sport_stats,
    super_host: player.super_host,
    mutuals: summariesOf(state, friendsAmong(me, player.followers)),
    games_played_together: together + before,
  };
};

/** The clubs of a player, and with whom and where they play most. */
const activities = (state: State, { _id }: StoredUser) => {
  const habits = state.habits[_id] ?? { with: [], at: [] };
  return {
    new_clubs: clubsOf(state, _id),
    frequently_play_with: habits.with.flatMap(({ user, count }) =>
      playersOf(state, [user]).map((player) => ({ user: summary(player), count })),
    ),
    frequently_play_at: habits.at.flatMap(({ venue: id, count }) => {
      const venue = state.venues[id];
      return venue ? [{ venue, count }] : [];
    }),
  };
};
