import type { MvpWinEntry, PlayerProfile, SportStatsSummary, UserRecord } from '@/domain/records';
import { found } from './checks';
import { clubsOf } from './clubs';
import type { Call, Endpoints } from './endpoint';
import type { Moment } from './heldSpots';
import { habitsOf, playedGames } from './playedGames';
import { friendsAmong, summariesOf, summary } from './players';
import type { StoredUser } from './state';

export const profiles: Endpoints = {
  'POST v2/user/get_my_profile': (call) => userRecord(call, call.me),
  'POST v2/user/get_user_profile/:user_id': (call) =>
    profileRecord(call, found(call.state.users[call.params.user_id], 'player')),
  'GET v2/user/info/:user_id': ({ state, params }) => summary(found(state.users[params.user_id], 'player')),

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
export const userRecord = (moment: Moment, user: StoredUser): UserRecord => ({
  ...user,
  ...activities(moment, user),
  fav_venues: (moment.state.favourites[user._id] ?? []).map(({ venue }) => venue),
  mutuals: [],
  games_played_together: 0,
});

/** What others may see of a player: nothing of the phone number, the address, the devices or the open requests. */
const profileRecord = (call: Call, player: StoredUser): PlayerProfile => {
  const { state, me } = call;
  const isOpen = player.visibility === 'public' || player === me || me.following.includes(player._id);
  return {
    ...summary(player),
    ...(isOpen ? activities(call, player) : noActivities),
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
    games_played_together: playedGames(call, me._id, player._id).length,
  };
};

/** The clubs of a player, and with whom and where they play most. */
const activities = (moment: Moment, { _id }: StoredUser) => ({
  new_clubs: clubsOf(moment.state, _id),
  ...habitsOf(moment, _id),
});

const noActivities = { new_clubs: [], frequently_play_with: [], frequently_play_at: [] };
