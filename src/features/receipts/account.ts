import { dueOf, isAmong, isNoShow, isOriginalHost, isSplit } from '@/domain/games';
import { addAmounts } from '@/domain/money';
import type { GameReceipt, IncomingPayment, RefundPayout } from '@/domain/records';
import { isCancelled } from '@/domain/status';
import { collectedOffline, pendingRefund, type SettledGame } from '@/features/gameWallet/rules';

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

/** The first host has paid the slot. Of the others some have paid to join, or their share since. */
export type Viewer = 'host' | 'paid' | 'unpaid';

export const viewerOf = (seen: Seen): Viewer => {
  if (isOriginalHost(seen.game, seen.userId)) return 'host';
  return ownPayments(seen).length > 0 ? 'paid' : 'unpaid';
};

/** The payments for the player's share, whoever paid them. */
export const ownPayments = ({ receipt, userId }: Pick<Seen, 'receipt' | 'userId'>): IncomingPayment[] =>
  receipt.incoming_payments.filter(({ user_details }) => user_details._id === userId);

/** What the slot costs after all discounts. */
export const slotOf = ({ slot_cost, venue_offer, coupon_amount }: GameReceipt): number =>
  addAmounts(slot_cost, -(venue_offer ?? 0), -(coupon_amount ?? 0));

/** The whole bill, and what is taken off it once it is split. */
export const billOf = ({ game, receipt }: Pick<Seen, 'game' | 'receipt'>) => {
  const { service_fee, added_expense, no_show_amount = 0, cancellatinAmount = 0 } = receipt;
  const [noShows, leavers] = isSplit(game) ? [no_show_amount, cancellatinAmount] : [0, 0];
  const total = addAmounts(slotOf(receipt), service_fee, added_expense, -noShows, -leavers);
  return { noShows, leavers, total: Math.max(0, total) };
};

/** Before the split everybody's part is reckoned as if all spots were taken. */
export const perHead = ({ game, receipt }: Pick<Seen, 'game' | 'receipt'>) => {
  const { number_of_players_split, service_fee, added_expense } = receipt;
  const players = number_of_players_split === 'NA' ? game.limit : number_of_players_split;
  const part = (amount: number) => addAmounts(amount / players);
  return {
    players,
    slot: part(slotOf(receipt)),
    serviceFee: part(service_fee),
    expenses: part(added_expense),
  };
};

/** A player's part of the bill, and what was paid for it. */
export const accountOf = (seen: Seen) => {
  const { game, split, receipt, userId } = seen;
  const hosts = isOriginalHost(game, userId);
  const payments = ownPayments(seen);
  // What the fee for joining has bought is no part of the bill.
  const fee = hosts ? 0 : receipt.joining_service_fee;
  // The host has laid out the expenses, too.
  const expenses = hosts ? receipt.added_expense : 0;
  const paid = addAmounts(...payments.map(({ amount }) => amount), expenses, -fee);
  const due = dueOf(split, userId);
  const amount = Number(due?.amount ?? 0);
  return {
    payments,
    fee,
    expenses,
    due,
    share: !due ? expectedShare(seen) : due.status === 'paid' ? amount : addAmounts(amount, paid),
    paid,
  };
};

const expectedShare = (seen: Seen): number => {
  const { individual_split } = seen.receipt;
  if (individual_split !== 'NA') return individual_split;
  const { slot, serviceFee, expenses } = perHead(seen);
  return addAmounts(slot, serviceFee, expenses);
};

/** What the first host has got of their refund, and what is still open between them and the game. */
export const hostBalance = (seen: Seen) => {
  const { split, receipt, userId } = seen;
  const { due, share, paid } = accountOf(seen);
  const refunds = (receipt.refund_details ?? []).filter(
    ({ user_details, reason, transaction_reference }) =>
      user_details._id === userId &&
      reason.startsWith('host_refund_after_split') &&
      transaction_reference !== 'Faux',
  );
  const isOwing = due?.status === 'pending';
  return {
    refunds,
    isOwing,
    /** What players gave them counts once their own share is settled. */
    collected: isOwing
      ? 0
      : addAmounts(
          collectedOffline(split),
          due?.status === 'marked_by_host_as_paid' ? -Number(due.amount) : 0,
        ),
    /** Above 0 they have to pay it, below 0 they get it. */
    open: isOwing ? Number(due.amount) : -pendingRefund(split),
    /** Whoever completed the game has settled it outside the app: above 0 the host has paid it, below 0 got it. */
    outside: split.game_completed_by ? addAmounts(share, -paid, ...refunds.map(({ amount }) => amount)) : 0,
  };
};
