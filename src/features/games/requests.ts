import { pathId } from '@/domain/ids';
import type {
  ApiReply,
  CancelledLeavePayment,
  GameInvite,
  GameReceipt,
  LegacyGamePayment,
  LegacyGameReceipt,
  MvpVotes,
  SplitBillData,
} from '@/domain/records';
import { ask } from '@/server/ask';
import { askAndReport } from '@/server/askAndReport';
import { beside, list, nothing, wholeGame } from '@/server/needs';

export const getGameById = (gameId: string) =>
  askAndReport('get', `v2/game/${pathId(gameId)}`, undefined, { needs: wholeGame });

/** By the id of the game's chat. */
export const getGameByChannel = (channelId: string) =>
  askAndReport('get', `v2/game/channel/${pathId(channelId)}`, undefined, { needs: wholeGame });

/** Those who ask to join, and whom players have nominated. */
export const getGameRequests = (gameId: string) =>
  askAndReport('post', `v2/game/game_requests/${pathId(gameId)}`, {}, { needs: list<GameInvite>() });

type Deed =
  | 'make_cohost'
  | 'remove_cohost'
  | 'kick_player'
  | 'cancel_game'
  | 'leave'
  | 'user/mark_no_show'
  | 'user/mark_no_shows'
  | 'user/remove_no_show';

/** Some deeds are answered with the changed game. */
export const changeGame = (deed: Deed, gameId: string, body = {}) =>
  ask('post', `v2/game/${deed}/${pathId(gameId)}`, body);

/** The votes for the best player. */
export const getMvpVotes = (gameId: string) =>
  ask('get', `v2/game/mvp/votes/${pathId(gameId)}`, undefined, {
    needs: beside<MvpVotes>('votes', 'mvp', 'voting'),
  });

/** The money endpoints answer with the bare record. */
const accepts = ({ status }: Partial<ApiReply>) => status === undefined || status === 'success';

/** How the bill was split, and who still owes. */
export const getWalletData = (gameId: string) =>
  ask('get', `v3/wallet/getWalletData/${pathId(gameId)}`, undefined, {
    accepts,
    needs: beside<SplitBillData>('pending_amount_due_from_players'),
  });

/** A player's receipt. */
export const getReceipt = (gameId: string, userId: string) =>
  ask(
    'post',
    'v3/wallet/viewRecipt',
    { game_id: gameId, user_id: userId },
    { accepts, needs: beside<GameReceipt>('added_expense') },
  );

/** What a game of the older kind has cost. It stands beside `data`. */
export const getOlderReceipt = (gameId: string) =>
  ask('get', `v2/game/user/receipt/${pathId(gameId)}`, undefined, {
    needs: (reply) => (reply as { response?: LegacyGameReceipt }).response ?? undefined,
  });

/** What its players have paid for a game of the older kind. */
export const getOlderPayments = (gameId: string) =>
  ask('post', `v2/game/fetch_game_payment/${pathId(gameId)}`, {}, { needs: list<LegacyGamePayment>() });

/** What leaving such a game has cost, and what came back to those who left. */
export const getLeavePayments = (gameId: string) =>
  ask(
    'post',
    `v2/game/cancelled_leave_payments/${pathId(gameId)}`,
    {},
    { needs: list<CancelledLeavePayment>() },
  );

export const markAsPaid = (body: {
  game_id: string;
  user_id: string;
  /** A guest, without an account. */
  offline: boolean;
  mark_as_unpaid?: true;
}) => ask('post', 'v3/wallet/hostMarkingPlayerAsPaid', body, { needs: nothing });

export const reportPlayer = (body: {
  all_users: { user: string; amount: number | string }[];
  game: string;
  report_by: string;
}) => ask('post', 'v2/user/report_a_player', body, { needs: nothing });

export const claimReward = (rewardId: string) =>
  ask('post', `v3/rewards/claim/${pathId(rewardId)}`, {}, { needs: nothing });
