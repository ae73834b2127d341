/*
 * Carries out what a player or host does on a game's page, and reports how it ended. Most deeds
 * hand `change` a request, a test that recognises the deed in a freshly read game or split, and a
 * toast; `change` then shows the page as loading, asks, reads again and judges the outcome.
 * Leaving and claiming a reward follow the same idea with their own navigation, while the feed
 * deeds only pass on the answer and tell of a failure. The signed-in user's id is taken from the
 * store when an action runs, not when it is created.
 */
import { dueOf, isAmong, isCalledOff, isHost, isNoShow, isReported } from '@/domain/games';
import type { Game, GamePlayer, SplitBillData, ToastRecord } from '@/domain/records';
import {
  gameCancelledToast,
  kickplayerToast,
  makeHostToast,
  markNoShowToast,
  markUserPaidToast,
  markUserUnPaidToast,
  playerReportedToast,
  removeHostToast,
  removeNoShowToast,
} from '@/domain/toasts';
import { backToFirst, push, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { wait } from '@/platform/wait';
import { orAsItStands } from '@/server/asItStands';
import { type Answer, inTime } from '@/server/ask';
import { userVeskCoinsAmount } from '@/store/actions/coins';
import {
  createPostonLumo,
  removePostonLumo,
  removeshoutOutToInvite,
  shoutOutToInvite,
} from '@/store/actions/feedPosts';
import { FeedPageLoad, loadBesideGame, loadGame } from '@/store/actions/games';
import { keepGame, pageLoading } from '@/store/actions/ownGame';
import { showToast } from '@/store/actions/toasts';
import { gameConstants } from '@/store/actionTypes';
import { type Asking, batch } from '@/store/store';
import * as requests from './requests';

/**
 * `change` needs both ids: the chat's to read the game again, the game's own for the loading mark
 * and the split.
 */
type OpenGame = Pick<Game, '_id' | 'channel'>;
type Player = Pick<GamePlayer, '_id' | 'handle'>;

/**
 * The last function given to `change` looks at the game as read after the request, so a lost reply
 * still counts as success when the player is found among the hosts.
 */
export const makeCohost = (game: OpenGame, { _id, handle }: Player) =>
  change(
    game,
    () => requests.changeGame('make_cohost', game._id, { user: _id }),
    (now) => isHost(now, _id),
    makeHostToast(`${handle} has been made a co-host`),
  );

export const removeCohost = (game: OpenGame, { _id, handle }: Player) =>
  change(
    game,
    () => requests.changeGame('remove_cohost', game._id, { user: _id }),
    (now) => !isHost(now, _id),
    removeHostToast(`${handle} has been removed as a\nco-host`),
  );

export const kickPlayer = (game: OpenGame, { _id, handle }: Player) =>
  change(
    game,
    () => requests.changeGame('kick_player', game._id, { user: _id }),
    (now) => !isAmong(now.users, _id),
    kickplayerToast(`${handle} has been removed from the\ngame.`),
  );

export const cancelGameAPI = (game: OpenGame) =>
  change(
    game,
    async () => {
      // The wait sits inside the request, so `change` reads the game only after it. An offline
      // answer waits too, because the cancellation may have arrived and only its reply got lost; a
      // plain refusal goes on at once.
      const answer = await requests.changeGame('cancel_game', game._id);
      // The booking is taken back a moment later.
      if (answer.ok || answer.offline) await wait(1200);
      return answer;
    },
    isCalledOff,
    gameCancelledToast(),
  );

export const markNoShow = (game: OpenGame, { _id }: Player) => changeNoShow(game, _id, true);

export const removeNoShow = (game: OpenGame, { _id }: Player) => changeNoShow(game, _id, false);

/**
 * One comparison serves both directions: for marking, the player has to be found among the
 * no-shows, for unmarking they must be missing there.
 */
const changeNoShow =
  (game: OpenGame, user: string, isAway: boolean): Asking<unknown> =>
  (dispatch, getState) => {
    const body = { game: game._id, user, marked_by: getState().loginReducer.user._id };
    const deed = isAway ? 'user/mark_no_show' : 'user/remove_no_show';
    return dispatch(
      change(
        game,
        () => requests.changeGame(deed, game._id, body),
        (now) => isNoShow(now, user) === isAway,
        isAway ? markNoShowToast() : removeNoShowToast(),
      ),
    );
  };

/** Marks several at once. */
export const markNoShows =
  (game: OpenGame, users: string[]): Asking<unknown> =>
  (dispatch, getState) => {
    const marked_by = getState().loginReducer.user._id;
    // The body is a list with one mark per player. The deed counts as seen only when all of them
    // are marked in the game read afterwards; a part of them is not enough.
    const marks = users.map((user) => ({ user, marked_by, game: game._id }));
    return dispatch(
      change(
        game,
        () => requests.changeGame('user/mark_no_shows', game._id, marks),
        (now) => users.every((user) => isNoShow(now, user)),
        markNoShowToast(),
      ),
    );
  };

/** Who is marked has paid the host beside the app. `isGuest`: without an account. */
export const markUserAsPaid = (game: OpenGame, userId: string, isGuest: boolean) =>
  change(
    game,
    () => requests.markAsPaid({ game_id: game._id, offline: isGuest, user_id: userId }),
    (_, split) => dueOf(split, userId)?.status === 'marked_by_host_as_paid',
    markUserPaidToast(),
  );

/**
 * Judged by the split and not by the game: the due has to be back at 'pending'. Without a due for
 * this player the comparison is false, so a lost reply can't pass for success.
 */
export const markUserAsUnPaid = (game: OpenGame, userId: string, isGuest: boolean) =>
  change(
    game,
    () => requests.markAsPaid({ game_id: game._id, offline: isGuest, user_id: userId, mark_as_unpaid: true }),
    (_, split) => dueOf(split, userId)?.status === 'pending',
    markUserUnPaidToast(),
  );

/** For not paying: the player can join no other game until they have. */
const reportUser =
  (game: OpenGame, user: string, amount: number | string): Asking<unknown> =>
  (dispatch, getState) => {
    const report_by = getState().loginReducer.user._id;
    const report = { all_users: [{ user, amount }], game: game._id, report_by };
    return dispatch(
      change(
        game,
        () => requests.reportPlayer(report),
        (now) => isReported(now, user),
        playerReportedToast(),
      ),
    );
  };

/** What a host decides about one player, by the names of the player's sheet. */
export const changePlayer = (
  option: 'cohost' | 'markNoShow' | 'removeNoShow' | 'markPaid' | 'markUnpaid' | 'report',
  game: Game,
  player: GamePlayer,
  split?: SplitBillData,
): Asking<unknown> => {
  switch (option) {
    case 'cohost':
      // One option works as a switch, and the game handed in decides its direction. A stale game
      // would therefore send the opposite of what the host wants.
      return isHost(game, player._id) ? removeCohost(game, player) : makeCohost(game, player);
    case 'markNoShow':
      return markNoShow(game, player);
    case 'removeNoShow':
      return removeNoShow(game, player);
    case 'markPaid':
      return markUserAsPaid(game, player._id, false);
    case 'markUnpaid':
      return markUserAsUnPaid(game, player._id, false);
    case 'report':
      // The reported amount is the player's due in the split, or 0 when none is found there.
      return reportUser(game, player._id, dueOf(split, player._id)?.amount ?? 0);
  }
};

/** Puts the game on the feed, or takes it off. */
export const changePosting =
  ({ _id, booking_date, booking_status }: Game, isPosted: boolean): Asking<Game> =>
  async (dispatch, getState) => {
    const posted_by = getState().loginReducer.user._id;
    const answer = await dispatch(
      isPosted
        ? createPostonLumo({ game: _id, posted_by, booking_date, game_status: booking_status })
        : removePostonLumo({ feed: false, game: _id }),
    );
    if (!answer.ok) say(answer.message);
    return answer;
  };

/** Recommends a game on the feed, or no longer. */
export const giveShoutoutToGame =
  (game: Game, isGiven: boolean, postId = game.feed_data?._id ?? ''): Asking<Game> =>
  async (dispatch) => {
    // Hides the module's own `change` within this function: no loading mark, second read or toast
    // comes with this deed.
    const change = isGiven ? shoutOutToInvite : removeshoutOutToInvite;
    const answer = await dispatch(change(postId, game.channel, game._id));
    if (!answer.ok) say(answer.message);
    return answer;
  };

/**
 * Does something to a game while its page waits, and reads the game anew however that ended: others may have
 * changed it, too. `isDone` tells by the game whether only the answer got lost.
 */
const change =
  (
    { _id, channel }: OpenGame,
    ask: () => Promise<Answer<unknown>>,
    isDone: (now: Game, split?: SplitBillData) => boolean,
    thanks: ToastRecord,
  ): Asking<unknown> =>
  async (dispatch, getState) => {
    // Taken before the first wait, so that it stands for the screen on which the player tapped.
    const isStillOpen = thisScreen();
    dispatch(pageLoading(_id, true));
    // The reads below start only when this has ended. Begun alongside it, they could bring the
    // game as it was before and make a finished deed look undone.
    const given = await ask();
    const [read, beside] = await Promise.all([
      inTime(dispatch(loadGame({ channelId: channel }))),
      inTime(dispatch(loadBesideGame(_id))),
    ]);
    // When the split can't be read, the one in the store stands in. It is looked up after the
    // waiting, and may be missing as well, which is why `isDone` takes it as optional.
    const split = beside.ok ? beside.data : getState().gameReducer.games[_id]?.split;
    // A failed read proves nothing, so it gives undefined, just like a game in which the deed
    // can't be seen.
    const answer = await orAsItStands(given, async () =>
      read.ok && isDone(read.data, split) ? read : undefined,
    );
    if (!answer.ok) {
      dispatch(pageLoading(_id, false));
      say(answer.message);
      return answer;
    }
    const changed = isGame(answer.data) ? answer.data : undefined;
    // A successful read wins over the game in the deed's own reply. That reply is kept only when
    // the read failed, and if it holds no game either, the player is told that the page may be out
    // of date.
    if (!read.ok && changed) dispatch(keepGame(changed));
    if (!read.ok && !changed) say('Done, but the game could not be refreshed.');
    // The toast is left out for whoever has gone to another screen, but the loading mark has to go
    // in any case.
    dispatch(batch(pageLoading(_id, false), ...(isStillOpen() ? [showToast(thanks)] : [])));
    return answer;
  };

/**
 * Deeds are answered with a game or with something else, so three keys tell them apart. Only their
 * presence is checked, not what they hold; null is ruled out first because its typeof is 'object'
 * and `in` would throw on it.
 */
const isGame = (data: unknown): data is Game =>
  typeof data === 'object' && data !== null && '_id' in data && 'users' in data && 'host' in data;

/** The page closes once the player has left. `reloadFeed`: it was opened from a list that still shows them in. */
export const LeaveGameApi =
  (gameId: string, reloadFeed = false): Asking<unknown> =>
  async (dispatch, getState) => {
    // `getGame2` looks for this mark to close the page without words when the chat reports the
    // leaving first. So it is set before the request and cleared only once the outcome is known.
    const leaving = (isLoading: boolean) => ({
      type: gameConstants.LEAVE_GAME_LOADING,
      payload: { gameId, isLoading },
    });
    const isStillOpen = thisScreen();
    dispatch(leaving(true));
    const given = await requests.changeGame('leave', gameId);
    // Still being among the players doesn't always mean failure: a game that is called off counts
    // as left, too.
    const answer = await orAsItStands(given, async () => {
      const read = await dispatch(loadGame({ gameId }));
      const isIn = read.ok && isAmong(read.data.users, getState().loginReducer.user._id);
      // A host who leaves takes the booking along, and stays among the players.
      return read.ok && (!isIn || isCalledOff(read.data)) ? read : undefined;
    });
    dispatch(leaving(false));
    if (answer.ok) {
      if (reloadFeed) dispatch(FeedPageLoad(true));
      // The chat may have told it before, and closed the page.
      if (isStillOpen()) backToFirst();
    } else {
      say(answer.message);
    }
    return answer;
  };

/** Claims the viewer's reward, and shows it once it is theirs. However it ends, the game is read anew. */
export const claimOf =
  (game: Game): Asking<unknown> =>
  async (dispatch) => {
    const { reward } = game;
    // Without a reward nothing is sent, and the page never starts loading.
    if (!reward) return { ok: false, message: '', offline: false };
    dispatch(pageLoading(game._id, true));
    const isStillOpen = thisScreen();
    const given = await requests.claimReward(reward._id);
    // Read before the outcome is judged, since a claim whose reply got lost is recognised by the
    // status 'claimed' in this game.
    const read = await inTime(dispatch(loadGame({ gameId: game._id })));
    const answer = await orAsItStands(given, async () =>
      read.ok && read.data.reward?.status === 'claimed' ? read : undefined,
    );
    if (answer.ok) dispatch(userVeskCoinsAmount());
    dispatch(pageLoading(game._id, false));
    if (!answer.ok) say(answer.message);
    else if (isStillOpen()) push('Rewards', { gameId: game._id });
    return answer;
  };
