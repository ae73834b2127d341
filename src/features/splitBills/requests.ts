import { pathId } from '@/domain/ids';
import type { PreSplitExtras, SplitBillData } from '@/domain/records';
import { ask } from '@/server/ask';
import { bareRecord, beside, fields } from '@/server/needs';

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
    needs: beside<SplitBillData>('final_share_per_head', 'to_refund_host_at_bill_split'),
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
