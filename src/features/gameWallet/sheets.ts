/*
 * Turns the sums of a settled game into sheets of labelled lines with a total. Figures come from
 * the receipt and from the rules for the split. Totals are taken from there as well, not added up
 * from the lines, so a change to a list has to keep the two in step. Amounts stay signed numbers
 * until `line` makes text of them, and those that may be 0 or absent mostly go through `some`.
 */
import { addAmounts, compareAmounts, inRs } from '@/domain/money';
import type { BillTotal, LineItem } from '@/ui/ReceiptModal';
import { duesIn, hostRefund, refundParts, type SettledGame, venueBill } from './rules';

export type PendingSheet =
  'Venue Bill' | 'Amount Paid' | 'Total to be refunded' | 'Amount sent' | 'player_refunds';

/** Opens a sheet; nothing for one without lines. */
export type Explain = (sheet: PendingSheet) => (() => void) | undefined;

interface Sheet {
  title: string;
  list: LineItem[];
  total: BillTotal;
}

/** What explains the sums of a game's pending payments, line by line. */
export const sheetsOf = (settled: SettledGame): Record<PendingSheet, Sheet> => {
  const { game, split, receipt } = settled;
  const { refund_details = [] } = receipt;
  // The parts add up to the total: with an advance of 1200, no expenses, a refund of 800 and a
  // share of 412, the host bore 400, so 12 counts as joined, and 1200 + 12 - 412 = 800.
  const refund = refundParts(game, split, receipt.added_expense);
  const received = hostRefund(split);
  return {
    'Venue Bill': {
      title: 'Venue bill',
      list: [
        line('Slot Cost', receipt.slot_cost),
        ...some('Venue Offer', -(receipt.venue_offer ?? 0)),
        ...some('Coupon Discount', -(receipt.coupon_amount ?? 0)),
        line('Service Fee', receipt.booking_service_fee),
      ],
      total: line('Total', venueBill(split).total),
    },
    'Amount Paid': {
      title: 'Amount paid',
      list: transfersIn(settled),
      total: line('Total', venueBill(split).transferred),
    },
    'Total to be refunded': {
      title: 'Refund amount',
      list: [
        line('Advance paid', refund.advance),
        ...some('Joining advance', refund.joined),
        ...some('Added Expense', refund.expenses),
        line('Split up per head', -refund.share),
      ],
      total: line('To be refunded', refund.total),
    },
    'Amount sent': {
      title: 'Amount sent',
      list: receivedIn(settled),
      total: line('Amount refunded', addAmounts(received.sent, received.collected, offlineIn(received))),
    },
    player_refunds: {
      title: 'Player refund',
      list: refund_details
        .filter(({ reason }) => reason === 'player_refund_after_split')
        .map(({ user_details, amount }) => ({
          ...line(user_details.handle, -amount),
          imageUrl: user_details.profile_picture,
        })),
      total: line('Total', -split.refundAmt),
    },
  };
};

/**
 * The sign goes in front of the formatted amount: -412 reaches `inRs` as 412.
 */
const line = (label: string, amount: number) => ({
  label,
  value: amount < 0 ? `- ${inRs(-amount)}` : inRs(amount),
});

/**
 * Gives a list, so that callers can spread it and an amount of 0 leaves no line.
 */
const some = (label: string, amount = 0) => (compareAmounts(amount, 0) === 0 ? [] : [line(label, amount)]);

/** With the first transfer went what late leavers and no-shows had left in the wallet. */
const transfersIn = ({ split, receipt }: SettledGame): LineItem[] => {
  const [first = 0, ...others] = venueBill(split).transfers;
  const { cancellatinAmount = 0, no_show_amount = 0 } = receipt;
  // A first transfer of 1000 with 100 from cancellations and 50 from no-shows is listed as 850,
  // 100 and 50, which still makes 1000.
  const rest = addAmounts(first, -cancellatinAmount, -no_show_amount);
  // If the two come to more than the first transfer, the transfers are listed whole and the two
  // left out, so the lines still match the total. `at` counts before zeros are dropped: a second
  // transfer stays "Transfer 2" even when the first has no line.
  return rest < 0
    ? [first, ...others].map((amount, at) => line(`Transfer ${at + 1}`, amount))
    : [
        ...[rest, ...others].flatMap((amount, at) => some(`Transfer ${at + 1}`, amount)),
        ...some('Player Cancellation', cancellatinAmount),
        ...some('No Show', no_show_amount),
      ];
};

/** What has reached the host of their refund, in the app and outside. */
const receivedIn = ({ split, receipt }: SettledGame): LineItem[] => {
  // The prefix takes in automatic and manual refunds alike. `Faux` entries are left out as they
  // are from `sent`, which goes into this sheet's total.
  const refunds = (receipt.refund_details ?? []).filter(
    ({ reason, transaction_reference }) =>
      reason.startsWith('host_refund_after_split') && transaction_reference !== 'Faux',
  );
  return [
    ...refunds.map(({ amount }, at) => line(`Refund ${at + 1}`, amount)),
    ...duesIn(split, 'marked_by_host_as_paid').map(({ amount }, at) =>
      line(`Collected offline ${at + 1}`, Number(amount)),
    ),
    ...some('Refunded offline', offlineIn(hostRefund(split))),
  ];
};

/**
 * Below 0 the host has paid money back, which is no part of what reached them: -136 gives 0, 95
 * stays 95.
 */
const offlineIn = ({ outside }: ReturnType<typeof hostRefund>) => Math.max(0, outside);
