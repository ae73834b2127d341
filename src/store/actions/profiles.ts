import { pathId } from '@/domain/ids';
import type {
  FollowListEntry,
  FollowLists,
  MvpWinEntry,
  PlayerProfile,
  PlayerSummary,
  SportKey,
  SportStatsSummary,
  UserRecord,
} from '@/domain/records';
import { readUnlessOvertaken } from '@/server/asItStands';
import { ask, type Needs } from '@/server/ask';
import { clubList, fields, filled, fillIn, listOrNone, wholeProfile, withAbsent } from '@/server/needs';
import { loginConstants, userConstants } from '../actionTypes';
import { type Asking, batch, type StoreAction } from '../store';
import { askCoins } from './coins';
import { readMe } from './ownAccount';

/** Loads the player's own profile and coins. */
export const myProfile = (): Asking<UserRecord> => async (dispatch) => {
  dispatch(profileLoading(true));
  const [profile, coins] = await Promise.all([dispatch(loadMe()), askCoins()]);
  const loaded: StoreAction[] = [profileLoading(false)];
  if (coins.ok) loaded.push({ type: userConstants.USER_COINS, payload: coins.data });
  dispatch(batch(...loaded));
  return profile;
};

/** Loads another player's profile, and the own one with it: its lists tell whom the player follows. */
export const otherUserProfile =
  (userId: string): Asking<PlayerProfile> =>
  (dispatch) => {
    dispatch(loadMe());
    const path = `v2/user/get_user_profile/${pathId(userId)}`;
    return ask(
      'post',
      path,
      {},
      {
        needs: (reply) => {
          const player = fields<PlayerProfile>('_id', 'handle')(reply);
          return player && wholeProfile(player);
        },
      },
    );
  };

/** Keeps the own record as soon as it is there: later it could undo what the player changes meanwhile. */
const loadMe = (): Asking<UserRecord> => async (dispatch, getState) => {
  const answer = await readUnlessOvertaken(() => getState().loginReducer.user, readMe);
  if (answer.ok) dispatch({ type: loginConstants.CREATE_USER_SUCCESS, payload: answer.data });
  return answer;
};

const profileLoading = (payload: boolean) => ({ type: userConstants.MY_PROFILE_LOADING, payload });

export const otherUserFollowFollowings = (userId: string) =>
  ask(
    'post',
    `v2/user/user_mutuals/${pathId(userId)}`,
    {},
    { needs: filled<FollowLists>({ mutuals: [], followers: [], followings: [] }) },
  );

/** Whom the player can write to. */
export const followFollowings = () =>
  ask('post', 'v2/user/follow_followings', {}, { needs: listOrNone<PlayerSummary>() });

/** Other players who hold the user name; none: it is free. */
export const checkUserHandle = (body: { handle: string; id: string }) =>
  ask('post', 'v2/user/check_user_name', body, { needs: listOrNone<PlayerSummary>() });

export const fetchSportStats = (skip: number, sport: SportKey) =>
  Promise.all([ask('post', 'v2/user/user_sport_stats', { sport }, { needs: figures }), MvpWins(skip, sport)]);

/** What isn't told has not happened yet. */
const figures: Needs<SportStatsSummary> = (reply) => {
  const summary = withAbsent(fields<SportStatsSummary>(), noFigures)(reply);
  return summary && { ...summary, user_stats: fillIn(summary.user_stats, noFigures.user_stats) };
};

const noFigures = { games_played: 0, hosted_games: 0, user_stats: { sport_stats: [] } };

/** The games that made the player MVP, in pages of ten. */
export const MvpWins = (skip: number, sport: SportKey) =>
  ask('post', 'v2/user/user_mvps', { sport, skip }, { needs: listOrNone<MvpWinEntry>() });

/** `skip` names the players that were suggested already. */
export const followSuggestions = (body: { skip: string[]; limit: number }) =>
  ask('post', 'v2/feed/follow/suggestions', body, { needs: listOrNone<FollowListEntry>() });

export const fetchClubsToJoin = (body: { skip: number; limit: number }) =>
  ask('post', 'v3/club/clubs_to_join', body, { needs: clubList });
