import { addAmounts } from '@/domain/money';
import type { PendingPlayerDue, SplitBillData } from '@/domain/records';

type Split = SplitBillData;

/** The shares of a split bill, those of guests last. */
export const duesIn = (split?: Partial<Split>, status?: PendingPlayerDue['status']): PendingPlayerDue[] =>
  [
    ...(split?.pending_amount_due_from_players ?? []),
    ...(split?.pending_amount_due_from_players_offline ?? []),
  ].filter((due) => !status || due.status === status);

export const sumOf = (entries: { amount: number | string }[]): number =>
  addAmounts(...entries.map(({ amount }) => Number(amount)));

/** What hosts have collected outside the app. */
export const collectedOffline = (split: Split): number => sumOf(duesIn(split, 'marked_by_host_as_paid'));

/** What the host still gets of their refund; below 0 they hold more than is theirs. */
export const pendingRefund = ({ host_amt_available, to_refund_host }: Split): number =>
  addAmounts(host_amt_available, to_refund_host);

/** What has been sent to the host. Whoever completed a game has settled outside the app what was left of it. */
export const sentToHost = (split: Split): number =>
  addAmounts(split.to_refund_host_at_bill_split, -collectedOffline(split), -pendingRefund(split));

/** What the venue gets, and how it came there. */
export const venueBill = ({ orignal_venue_bill, balance_to_pay_venue, wallet_history }: Split) => {
  const transfers = wallet_history
    .filter(({ gwt_id }) => gwt_id.transaction_type === 'wallet_to_venue')
    .map(({ amount }) => ({ amount: Math.abs(amount) }));
  const transferred = sumOf(transfers);
  return {
    total: orignal_venue_bill,
    transfers,
    transferred,
    /** Paid outside the app, which completed the game. */
    outside: addAmounts(orignal_venue_bill, -balance_to_pay_venue, -transferred),
    left: balance_to_pay_venue,
  };
};
