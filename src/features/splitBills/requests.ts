import { pathId } from '@/domain/ids';
import type { PreSplitExtras, SharePaymentStatus, SplitBillData } from '@/domain/records';
import { ask } from '@/server/ask';
import { askInTurn, inTurn } from '@/server/askInTurn';
import { bareRecord, beside, fields, nothing } from '@/server/needs';

/** Where the host's refund goes. */
export interface HostPaymentDetails {
  type: string;
  id?: '';
  /** Of a UPI id, in place of `id`. */
  fund_id?: string;
  /** It is the host's usual way, too. */
  isDafault: boolean;
}

interface SplitBillRequest {
  game_id: string;
  numOfUsers: number;
  host_payment_details: HostPaymentDetails;
  /** Only tells what would come of it; otherwise the bill is split for good. */
  demo: boolean;
}

export const splitBill = (body: SplitBillRequest) =>
  ask('post', 'v3/wallet/splitBill', body, {
    accepts: bareRecord,
    needs: beside<SplitBillData>('final_share_per_head'),
  });

/** What the host has paid of a bill that isn't split yet. */
export const preSplitBill = (gameId: string) =>
  ask('get', `v3/wallet/preSplitBill/${pathId(gameId)}`, undefined, {
    accepts: bareRecord,
    needs: beside<PreSplitExtras>('bookingAdvance', 'addedExpense'),
  });

interface LegacySplitRequest {
  /** How many share the bill. */
  split: number;
  splitup_amount: number;
  /** Who shares no part of it. */
  players: string[];
}

/** Splits the bill of a game of the older kind for good. */
export const splitOlderBill = (gameId: string, body: LegacySplitRequest) =>
  ask('post', `v2/game/splitbill/${pathId(gameId)}`, body, { needs: fields<{ channel: string }>('channel') });

/** Shares of a split bill are known by their players' and guests' ids. */
interface Shares {
  users: string[];
  game: string;
}

/** Whether somebody else is paying one of these shares. */
export const checkUserPaymentisBlocked = (shares: Shares) =>
  ask('post', 'v2/game/payment/status', shares, {
    needs: ({ data }) => Object.values((data ?? {}) as SharePaymentStatus).includes(true),
  });

// What is let go late must not take the same shares from their next payment.
const heldShares = 'held shares';

/** Keeps shares for the player while they pay. */
export const blockTheSplitPayment = (shares: Shares) =>
  askInTurn(heldShares, 'post', 'v2/game/payment/block', shares, { needs: nothing });

/** Unless they are wanted again once their turn has come. */
export const unBlockTheSplitPayment = (shares: Shares, isWanted = () => false) =>
  inTurn(heldShares, async (config) => {
    if (!isWanted()) await ask('post', 'v2/game/payment/unblock', shares, { needs: nothing, config });
  });

/** Whether this very payment has paid its shares: somebody else may have been faster. */
export const hasPaidShares = (order_id: string, shares: Shares) =>
  ask(
    'post',
    'v2/game/split_payment_status',
    { ...shares, order_id },
    { needs: ({ message }) => message === 'paid', patience: 10_000 },
  );

interface PaidShares extends Shares {
  /** Rupees that the gateway has taken. */
  amount: number;
  order_id: string;
  payment_id: string;
  coins: number;
}

/** Pays shares with coins, or with a payment that has arrived. */
export const paySplitPayment = (paid: PaidShares) =>
  ask('post', 'v2/game/payment/pay_splitbill', { ...paid, selection_type: 'user' }, { needs: nothing });

type PaidByGuests = PaidShares & { user_paid_by: string; online_users: string[] };

const payWithGuests = (path: string) => (paid: PaidByGuests) =>
  ask(
    'post',
    path,
    { ...paid, gameId: paid.game, type: 'online', selection_type: 'guest' },
    { needs: nothing },
  );

/** The same where `users` are guests; players may be among them, too. */
export const payGuestUserSplitPayment = payWithGuests('v2/game/offline_user_payment');

/** Waits for a use. Pays both in one. */
export const payUserSplitPayment = payWithGuests('v2/game/combine_offline_user_payment');
