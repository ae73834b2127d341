import { perHead } from '@/domain/bills';
import { bookingHost, isAmong, isNoShow, isOriginalHost } from '@/domain/games';
import { addAmounts } from '@/domain/money';
import type { Game, GameReceipt, RefundPayout } from '@/domain/records';
import { isCancelled } from '@/domain/status';
import {
  accountOf,
  collectedOffline,
  pendingRefund,
  type SettledGame,
  wasSplit,
} from '@/features/gameWallet/rules';

/** A game's money as one of its players sees it. */
export interface Seen extends SettledGame {
  userId: string;
  /** The player's own out of this game, the oldest first. */
  refunds: RefundPayout[];
  now: Date;
}

/** What a receipt depends on: how far the game is, or what became of the player's part in it. */
export type Stage =
  'pending' | 'booked' | 'split' | 'noShow' | 'completed' | 'timedOut' | 'bookedOut' | 'cancelled' | 'left';

const stages: Partial<Record<string, Stage>> = {
  booking_pending: 'pending',
  booked: 'booked',
  completed: 'completed',
  timedout: 'timedOut',
  'timed out': 'timedOut',
  booked_out: 'bookedOut',
};

export const stageOf = ({ game, split, userId }: Seen): Stage | undefined => {
  if (!isAmong(game.users, userId)) return 'left';
  const status = (game.split_status || '').toLowerCase();
  // A game may be closed after its bill was split.
  if (split.final_number_of_players_splitting > 0 && /^(booked|after_split|completed|closed)$/.test(status))
    return isNoShow(game, userId) ? 'noShow' : 'split';
  return isCancelled(status) ? 'cancelled' : stages[status];
};

/** The host who pays the slot reads the whole bill. Of the others some have paid to join, or their share since. */
export type Viewer = 'host' | 'paid' | 'unpaid';

/** Where whoever booked has left the game, that falls to its first host. */
export const paysSlot = (game: Game, userId: string): boolean => {
  const host = bookingHost(game);
  return host ? host._id === userId : isOriginalHost(game, userId);
};

export const viewerOf = (seen: Seen): Viewer => {
  if (paysSlot(seen.game, seen.userId)) return 'host';
  return ownPayments(seen).length > 0 ? 'paid' : 'unpaid';
};

/** The payments for the player's share, whoever paid them. */
export const ownPayments = (seen: Seen) => accountOf(seen, seen.userId).payments;

/** What the slot costs after all discounts. */
export const slotOf = ({ slot_cost, venue_offer, coupon_amount }: GameReceipt): number =>
  addAmounts(slot_cost, -(venue_offer ?? 0), -(coupon_amount ?? 0));

/** The whole bill, and what is taken off it once it is split. */
export const billOf = ({ game, split, receipt }: Seen) => {
  const { service_fee, added_expense, no_show_amount = 0, cancellatinAmount = 0 } = receipt;
  const [noShows, leavers] = wasSplit(game, split) ? [no_show_amount, cancellatinAmount] : [0, 0];
  const total = addAmounts(slotOf(receipt), service_fee, added_expense, -noShows, -leavers);
  return { noShows, leavers, total: Math.max(0, total) };
};

/** What a share is made of. Before the split everybody's is reckoned as if all spots were taken. */
export const partsPerHead = ({ game, receipt }: Pick<Seen, 'game' | 'receipt'>) => {
  const { number_of_players_split, service_fee, added_expense } = receipt;
  const players = number_of_players_split === 'NA' ? game.limit : number_of_players_split;
  const part = (...amounts: number[]) => perHead(addAmounts(...amounts), players);
  const [serviceFee, expenses] = [part(service_fee), part(added_expense)];
  const share = part(slotOf(receipt), service_fee, added_expense);
  return { players, share, slot: addAmounts(share, -serviceFee, -expenses), serviceFee, expenses };
};

/** Each one's part of the bill; before the split what it would be. */
export const shareOf = (seen: Seen): number => {
  const { due, share } = accountOf(seen, seen.userId);
  const { individual_split } = seen.receipt;
  if (due) return share;
  if (individual_split !== 'NA') return individual_split;
  return partsPerHead(seen).share;
};

/** What has come back to the host after the split, and what is still open between them and the game. */
export const hostBalance = (seen: Seen) => {
  const { split, receipt, userId } = seen;
  const { due, share, paid, expenses } = accountOf(seen, userId);
  const refunds = (receipt.refund_details ?? []).filter(
    ({ user_details, reason, transaction_reference }) =>
      user_details._id === userId &&
      reason.startsWith('host_refund_after_split') &&
      transaction_reference !== 'Faux',
  );
  const isOwing = due?.status === 'pending';
  const ownMark = due?.status === 'marked_by_host_as_paid' ? Number(due.amount) : 0;
  const open = isOwing ? Number(due.amount) : -pendingRefund(split);
  return {
    refunds,
    isOwing,
    /** What players gave them counts once their own share is settled. */
    collected: isOwing ? 0 : addAmounts(collectedOffline(split), -ownMark),
    /** Above 0 they have to pay it, below 0 they get it. Less than a rupee is no more than rounding has left. */
    open: Math.abs(open) < 1 ? 0 : open,
    /** Settled by whoever completed the game: above 0 the host has paid it, below 0 got it. */
    outside: split.game_completed_by
      ? addAmounts(share, -paid, -expenses, ...refunds.map(({ amount }) => amount))
      : 0,
  };
};
