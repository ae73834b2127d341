import { pathId } from '@/domain/ids';
import type { CancelledLeavePayment, LegacyGamePayment, LegacyGameReceipt } from '@/domain/records';
import { ask } from '@/server/ask';
import { fillIn, listOrNone, nothing } from '@/server/needs';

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

/** What a game of the older kind has cost. It stands beside `data`. */
export const getOlderReceipt = (gameId: string) =>
  ask('get', `v2/game/user/receipt/${pathId(gameId)}`, undefined, {
    needs: (reply) => {
      const { response } = reply as { response?: LegacyGameReceipt | null };
      return response ? fillIn(response, { booking: { amount: 0, service_fee: 0 } }) : undefined;
    },
  });

/** What its players have paid for a game of the older kind. */
export const getOlderPayments = (gameId: string) =>
  ask('post', `v2/game/fetch_game_payment/${pathId(gameId)}`, {}, { needs: listOrNone<LegacyGamePayment>() });

/** What leaving such a game has cost, and what came back to those who left. */
export const getLeavePayments = (gameId: string) =>
  ask(
    'post',
    `v2/game/cancelled_leave_payments/${pathId(gameId)}`,
    {},
    { needs: listOrNone<CancelledLeavePayment>() },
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
