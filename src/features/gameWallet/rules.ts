import { bookingHost, dueOf, isCalledOff, isSplit } from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import type { Game, GameReceipt, IncomingPayment, PendingPlayerDue, SplitBillData } from '@/domain/records';

type Split = SplitBillData;

/** A game whose bill is split, with all that was loaded for it. */
export interface SettledGame {
  game: Game;
  split: Split;
  receipt: GameReceipt;
}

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

/** The amounts that have left the wallet for the host or the venue. */
const paidOut = ({ wallet_history }: Split, transaction_type: string): number[] =>
  wallet_history
    .filter(({ gwt_id }) => gwt_id.transaction_type === transaction_type)
    .filter(({ gwt_id }) => gwt_id.transaction_reference !== 'Faux')
    .map(({ amount }) => Math.abs(amount));

export const sentToHost = (split: Split): number => addAmounts(...paidOut(split, 'wallet_to_host'));

/** What the host gets back, and how it came to them. */
export const hostRefund = (split: Split) => {
  const total = split.to_refund_host_at_bill_split;
  const collected = collectedOffline(split);
  const sent = sentToHost(split);
  const rest = addAmounts(total, -collected, -sent);
  const isOver = Boolean(split.game_completed_by);
  return {
    total,
    collected,
    sent,
    /** Settled outside the app, which completed the game; below 0 the host has paid what they held too much. */
    outside: isOver ? rest : 0,
    /** Below 0 they still hold it. */
    left: isOver ? 0 : rest,
  };
};

/** What the venue gets, and how it came there. */
export const venueBill = (split: Split) => {
  const { orignal_venue_bill, balance_to_pay_venue } = split;
  const transfers = paidOut(split, 'wallet_to_venue');
  const transferred = addAmounts(...transfers);
  return {
    total: orignal_venue_bill,
    transfers,
    transferred,
    /** Paid outside the app, which completed the game. */
    outside: addAmounts(orignal_venue_bill, -balance_to_pay_venue, -transferred),
    left: balance_to_pay_venue,
  };
};

/** Whoever gets the refund, as the host reads of them. */
export interface Payee {
  isOwn: boolean;
  /** "you", or a name. */
  who: string;
  whose: string;
}

/** The refund goes to the host who booked the slot. */
export const payeeOf = (game: Game, userId: string): Payee => {
  const host = bookingHost(game);
  if (host?._id === userId) return { isOwn: true, who: 'you', whose: 'your' };
  const who = host?.handle ?? 'the host';
  return { isOwn: false, who, whose: `${who}’s` };
};

type Status = Pick<Game, 'booking_status' | 'split_status'>;

const isSomething = (amount: number) => compareAmounts(amount, 0) !== 0;

/** The bill was split, maybe before the game was closed. */
export const wasSplit = (game: Status, split?: Split): boolean =>
  isSplit(game) ||
  (/^closed$/i.test(game.split_status || '') && (split?.final_number_of_players_splitting ?? 0) > 0);

/** Where the split isn't known yet, its status tells whether all is settled. */
const isUnsettled = ({ split_status }: Status) => /^after_split$/i.test(split_status || '');

/** What is pending after the split. Less than a rupee from players is no more than rounding has left. */
export const pendingOf = (split: Split) => ({
  toVenue: split.balance_to_pay_venue,
  fromPlayers:
    split.total_balance_to_collect_from_players < 1 ? 0 : split.total_balance_to_collect_from_players,
  toHost: pendingRefund(split),
});

/** Whether the game's page sums up what is pending. */
export const showsSummary = (game: Status, split?: Split): boolean => {
  if (!split) return isUnsettled(game);
  if (!wasSplit(game, split) || split.final_number_of_players_splitting === 0) return false;
  const { toVenue, fromPlayers } = pendingOf(split);
  const isOwed = fromPlayers > 0 && split.game_completed_by !== 'venue';
  return isSomething(toVenue) || isSomething(split.to_refund_host) || isOwed;
};

/** Whether something is pending between the game and this host. */
export const isPendingFor = (userId: string, game: Status, split?: Split): boolean => {
  if (!split) return isUnsettled(game);
  const owes = dueOf(split, userId)?.status === 'pending';
  return wasSplit(game, split) && (owes || isSomething(pendingRefund(split)));
};

/** What can be withdrawn, else what lies in the wallet. */
export const balanceOf = ({
  host_amt_available,
  wallet_balace,
}: Pick<Game, 'host_amt_available' | 'wallet_balace'>) =>
  host_amt_available > 0 ? host_amt_available : Math.max(0, wallet_balace);

/** The game was called off so late that whoever booked the slot gets nothing back. */
export const isCharged = (split?: Split): boolean =>
  (split?.wallet_history ?? []).some(({ gwt_id }) => gwt_id.reason === 'payment to venue2');

/** What becomes of the money in the wallet. */
export const walletNote = (
  game: Status,
  balance: number,
  { who, whose }: Pick<Payee, 'who' | 'whose'>,
  split?: Split,
): string => {
  if (wasSplit(game, split)) {
    if (balance > 0) return `This amount will be sent to ${who} once all players have paid.`;
    return split?.balance_to_pay_venue === 0
      ? `Payments from players will be collected here and then transferred to ${who}.`
      : `Player payments will first cover the venue costs before being transferred to ${who}.`;
  }
  if (isCalledOff(game))
    return isCharged(split)
      ? `Game has been cancelled late: ${whose} payment has been charged as a cancellation fee, and all others have been refunded`
      : 'Game has been cancelled and all payments have been refunded';
  switch (game.split_status?.toLowerCase()) {
    case 'timedout':
    case 'timed out':
      return 'Game timed out and all payments have been refunded';
    case 'booked_out':
      return balance > 0
        ? 'Game has been booked out. Payments are refunded when it times out.'
        : 'Game has been booked out and all payments have been refunded';
    case 'booking_pending':
      return 'Amounts paid by players will accumulate here. This can used when you need to settle the bill';
    default:
      return 'Use this to settle the bill at the end of the game.';
  }
};

/** A player's part of a split bill, and what was paid for it. What they owe is their due, as the cart charges it. */
export const accountOf = ({ game, split, receipt }: SettledGame, userId: string) => {
  const due = dueOf(split, userId);
  const payments = receipt.incoming_payments.filter(({ user_details }) => user_details._id === userId);
  // Whoever booked the slot has laid out the expenses, too. The fee for joining buys no part of it.
  const hasBooked = bookingHost(game)?._id === userId;
  const expenses = hasBooked ? receipt.added_expense : 0;
  const joining = payments.filter(isForJoining);
  const feeIn = (some: IncomingPayment[]) => addAmounts(...some.map(({ service_fee }) => service_fee));
  const fee = feeIn(hasBooked ? joining : payments);
  const paid = addAmounts(sumOf(payments), -fee);
  const amount = Number(due?.amount ?? 0);
  const share = due?.status === 'paid' ? amount : addAmounts(amount, paid, expenses);
  /** Part of what they have paid. */
  const joined = addAmounts(sumOf(joining), -feeIn(joining));
  return { due, payments, fee, expenses, paid, joined, share };
};

export const isForJoining = ({ reason }: IncomingPayment): boolean => reason === 'joining_advance';

/**
 * What the refund of whoever booked the slot is made of. Their share has what rounding leaves of the bill, and they may
 * have paid to join before they took the game over.
 */
export const refundParts = (game: Game, split: Split, expenses: number) => {
  const { booking_advance: advance, to_refund_host_at_bill_split: total } = split;
  const borne = addAmounts(advance, expenses, -total);
  const share = Number(dueOf(split, bookingHost(game)?._id ?? '')?.amount ?? borne);
  return { advance, joined: addAmounts(share, -borne), expenses, share, total };
};
