import { isAmong } from '@/domain/games';
import { pathId } from '@/domain/ids';
import type { Game, GameInvite, GameReceipt, MvpVotes, SplitBillData } from '@/domain/records';
import { orAsItStands, readUnlessOvertaken } from '@/server/asItStands';
import { type Answer, ask, inTime } from '@/server/ask';
import { askAndReport } from '@/server/askAndReport';
import { bareRecord, beside, fillIn, listOrNone, wholeGame, withAbsent } from '@/server/needs';
import { gameConstants } from '../actionTypes';
import type { OwnGame } from '../slices/game';
import { type Asking, batch, type StoreAction } from '../store';
import { latestAbout } from './latest';
import { keepGame, keepOfGame } from './ownGame';

/** The game that a chat belongs to, if it was opened before. */
export const gameOfChannel = (games: Record<string, OwnGame>, channelId: string): OwnGame | undefined =>
  Object.values(games).find(({ game }) => game?.channel === channelId);

/** When each record was asked for, if it came by a read and not as the answer to a change. */
const reads = new WeakMap<Game, number>();
let asked = 0;

/**
 * Reads a game anew, by its id or by its chat's. An older state never replaces a newer one: what a later read has
 * overtaken is dropped, and what a change has overtaken is asked for again.
 */
export const loadGame =
  (id: { gameId: string } | { channelId: string }): Asking<Game> =>
  async (dispatch, getState) => {
    const held = () => {
      const { games } = getState().gameReducer;
      return 'gameId' in id ? games[id.gameId]?.game : gameOfChannel(games, id.channelId)?.game;
    };
    for (;;) {
      const before = held();
      const mine = ++asked;
      const answer = await ('gameId' in id ? getGameById(id.gameId) : getGameByChannel(id.channelId));
      if (!answer.ok) return answer;
      const now = held();
      const read = now && reads.get(now);
      if (now === before || (read && read < mine)) {
        const game = answer.data;
        reads.set(game, mine);
        const isShoutoutGiven = isAmong(game.feed_data?.shoutouts, getState().loginReducer.user._id);
        dispatch(batch(keepGame(game), keepOfGame(game._id, { isShoutoutGiven })));
        return answer;
      }
      if (now && read) return { ...answer, data: now };
    }
  };

/**
 * Saves something in a game, and keeps the game that it is answered with, unless a later one was read meanwhile. If only
 * the answer got lost, the game tells whether it is saved. `save` that reads something first calls `goOut` after it.
 */
export const saveInGame =
  (
    gameId: string,
    save: (goOut: () => void) => Promise<Answer<Game>>,
    isSaved: (now: Game) => boolean,
  ): Asking<Game> =>
  async (dispatch, getState) => {
    let mine = ++asked;
    const answer = await save(() => {
      mine = ++asked;
    });
    if (answer.ok) {
      const held = getState().gameReducer.games[gameId]?.game;
      // What was read after the change had gone out may know of more than its answer does.
      if (held && (reads.get(held) ?? 0) > mine) {
        const now = isSaved(held) ? { ...answer, data: held } : await inTime(dispatch(loadGame({ gameId })));
        if (now.ok) return now;
      }
      dispatch(keepGame(answer.data));
    }
    return orAsItStands(answer, async () => {
      const stands = await dispatch(loadGame({ gameId }));
      return stands.ok && isSaved(stands.data) ? stands : undefined;
    });
  };

/** Of what stands beside a game only the last question counts. */
const lastQuestion = latestAbout();

/** Loads how the players have voted for the best of them. */
export const loadVotes =
  (gameId: string): Asking<MvpVotes> =>
  async (dispatch) => {
    const isLatest = lastQuestion(`votes ${gameId}`);
    const answer = await getMvpVotes(gameId);
    if (isLatest())
      dispatch(
        keepOfGame(gameId, {
          ...(answer.ok && { votes: answer.data }),
          votesFailure: answer.ok ? undefined : answer.message,
        }),
      );
    return answer;
  };

/** Whatever asks for a game's receipt begins with this: an answer from before a save may still be on its way. */
const newReceipt = (gameId: string) => lastQuestion(`receipt ${gameId}`);

/** Loads what the player reads of a game's costs. */
export const loadReceipt =
  (gameId: string): Asking<GameReceipt> =>
  async (dispatch, getState) => {
    const isLatest = newReceipt(gameId);
    const answer = await getReceipt(gameId, getState().loginReducer.user._id);
    if (answer.ok && isLatest()) dispatch(keepOfGame(gameId, { receipt: answer.data }));
    return answer;
  };

/**
 * Loads what a game's page shows beside the game: the votes, the split of the bill, and what was added to it. The answer
 * is the split as it was read, though a later question may have overtaken it, and a failure if the receipt is missing.
 */
export const loadBesideGame =
  (gameId: string): Asking<SplitBillData> =>
  async (dispatch, getState) => {
    const isLatest = lastQuestion(gameId);
    const isLatestReceipt = newReceipt(gameId);
    dispatch(loadVotes(gameId));
    const [split, receipt] = await Promise.all([
      getWalletData(gameId),
      getReceipt(gameId, getState().loginReducer.user._id),
    ]);
    const answer = receipt.ok ? split : receipt;
    if (isLatest())
      dispatch(
        keepOfGame(gameId, {
          ...(split.ok && { split: split.data }),
          splitFailure: answer.ok ? undefined : answer.message,
          ...(receipt.ok && isLatestReceipt() && { receipt: receipt.data }),
        }),
      );
    return answer;
  };

/** Loads a game's page, all of it at once where the caller knows which game the chat belongs to. */
export const getGameInfoNew =
  (channelId: string, gameId?: string): Asking<Game> =>
  async (dispatch) => {
    const beside = gameId && dispatch(loadBesideGame(gameId));
    const answer = await dispatch(loadGame({ channelId }));
    await (beside || (answer.ok && dispatch(loadBesideGame(answer.data._id))));
    return answer;
  };

/** Loads the join requests and nominations of a game; once more, if a host has answered one meanwhile. */
export const gameRequests =
  (gameId: string): Asking<GameInvite[]> =>
  async (dispatch, getState) => {
    const held = () => getState().gameReducer.games[gameId]?.requests;
    const answer = await readUnlessOvertaken(held, () => getGameRequests(gameId));
    if (answer.ok) dispatch(keepOfGame(gameId, { requests: answer.data }));
    return answer;
  };

/** The Games tab tells of an invite that came while the app was open. */
export const newInvitesBanner = (payload: boolean): StoreAction => ({
  type: gameConstants.NEW_GAME_ADDED,
  payload,
});

/** The Games tab loads anew when it next comes into view: a game that it lists has changed. */
export const FeedPageLoad = (payload: boolean): StoreAction => ({
  type: gameConstants.FEED_PAGE_LOAING,
  payload,
});

/** Reminds the host, on this game's page, that the venue waits for its money; "" ends it. */
export const setReminder = (payload: string): StoreAction => ({ type: gameConstants.SET_REMINDER, payload });

/** Opens the sheet to withdraw from a game's wallet again once its page is back in view; "" for none. */
export const setWithDrawModal = (payload: string): StoreAction => ({
  type: gameConstants.SHOW_WITHDRAW_POPUP,
  payload,
});

export const getGameById = (gameId: string) =>
  askAndReport('get', `v2/game/${pathId(gameId)}`, undefined, { needs: wholeGame });

/** By the id of the game's chat. */
export const getGameByChannel = (channelId: string) =>
  askAndReport('get', `v2/game/channel/${pathId(channelId)}`, undefined, { needs: wholeGame });

/** Those who ask to join, and whom players have nominated. */
export const getGameRequests = (gameId: string) =>
  askAndReport('post', `v2/game/game_requests/${pathId(gameId)}`, {}, { needs: listOrNone<GameInvite>() });

/** The votes for the best player. */
export const getMvpVotes = (gameId: string) =>
  ask('get', `v2/game/mvp/votes/${pathId(gameId)}`, undefined, {
    needs: withAbsent(beside<MvpVotes>('voting'), { votes: [], mvp: [] }),
  });

/** How the bill was split, and who still owes. */
export const getWalletData = (gameId: string) =>
  ask('get', `v3/wallet/getWalletData/${pathId(gameId)}`, undefined, {
    accepts: bareRecord,
    needs: (reply) => {
      const told = beside<SplitBillData>()(reply);
      if (!told) return;
      const split = fillIn(told, { orignal_venue_bill: told.venue_bill ?? undefined });
      const isSplit = (split.final_number_of_players_splitting ?? split.final_share_per_head) > 0;
      // Once there is a split, nobody may take these for nothing because they aren't told.
      if (isSplit && sumsOfSplit.some((name) => split[name] === undefined)) return;
      return fillIn(split, noSplit);
    },
  });

const sumsOfSplit = [
  'final_number_of_players_splitting',
  'final_share_per_head',
  'orignal_venue_bill',
  'balance_to_pay_venue',
] as const;

const noSplit: Partial<SplitBillData> = {
  final_number_of_players_splitting: 0,
  final_share_per_head: 0,
  orignal_venue_bill: 0,
  venue_bill: 0,
  pending_amount_due_from_players: [],
  pending_amount_due_from_players_offline: [],
  to_refund_host_at_bill_split: 0,
  to_refund_host: 0,
  host_amt_available: 0,
  balance_to_pay_venue: 0,
  total_balance_to_collect_from_players: 0,
  refundAmt: 0,
  booking_advance: 0,
  wallet_history: [],
};

/** A player's receipt. */
export const getReceipt = (gameId: string, userId: string) =>
  ask(
    'post',
    'v3/wallet/viewRecipt',
    { game_id: gameId, user_id: userId },
    {
      accepts: bareRecord,
      needs: withAbsent(beside<GameReceipt>('added_expense'), { incoming_payments: [] }),
    },
  );
