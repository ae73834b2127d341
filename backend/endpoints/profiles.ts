import type { PlayerProfile, UserRecord } from '@/domain/records';
import { found } from '../checks';
import type { Call, Endpoints } from '../endpoint';
import type { Moment } from '../heldSpots';
import { habitsOf, playedGames } from '../playedGames';
import { friendsAmong, summariesOf, summary } from '../players';
import type { StoredUser } from '../state';
import { clubsOf } from './clubs';
import { reliabilityOf, sportsOf } from './stats';

export const profiles: Endpoints = {
  'POST v2/user/get_my_profile': (call) => userRecord(call, call.me),
  'POST v2/user/get_user_profile/:user_id': (call) =>
    profileRecord(call, found(call.state.users[call.params.user_id], 'player')),
  'GET v2/user/info/:user_id': ({ state, params }) => summary(found(state.users[params.user_id], 'player')),
};

/** The whole account with its profile: for nobody but the player. */
export const userRecord = (moment: Moment, user: StoredUser): UserRecord => ({
  ...user,
  ...figures(moment, user),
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
    ...figures(call, player),
    ...(isOpen ? activities(call, player) : noActivities),
    bio: player.bio,
    followers: player.followers,
    following: player.following,
    sent_requests: [],
    visibility: player.visibility,
    skill_rating: player.skill_rating,
    sports_interest: player.sports_interest,
    super_host: player.super_host,
    mutuals: summariesOf(state, friendsAmong(me, player.followers)),
    games_played_together: playedGames(call, me._id, player._id).length,
  };
};

/** What a player's games tell of them. */
const figures = (moment: Moment, { _id }: StoredUser) => ({
  reliability: reliabilityOf(moment, _id),
  sport_stats: sportsOf(moment, _id).map(({ sport, total_games, mvp_wins }) => ({
    sport,
    total_games,
    mvp_wins,
  })),
});

/** The clubs of a player, and with whom and where they play most. */
const activities = (moment: Moment, { _id }: StoredUser) => ({
  new_clubs: clubsOf(moment.state, _id),
  ...habitsOf(moment, _id),
});

const noActivities = { new_clubs: [], frequently_play_with: [], frequently_play_at: [] };
