import { addAmounts, compareAmounts, inRs } from '@/domain/money';
import type { BillTotal, LineItem } from '@/ui/ReceiptModal';
import { duesIn, hostRefund, type SettledGame, venueBill } from './rules';

export type PendingSheet =
  'Venue Bill' | 'Amount Paid' | 'Total to be refunded' | 'Amount sent' | 'player_refunds';

/** Opens a sheet; nothing for one without lines. */
export type Explain = (sheet: PendingSheet) => (() => void) | undefined;

interface Sheet {
  title: string;
  list: LineItem[];
  total: BillTotal;
}

type Loaded = Pick<SettledGame, 'split' | 'receipt'>;

/** What explains the sums of a game's pending payments, line by line. */
export const sheetsOf = (loaded: Loaded): Record<PendingSheet, Sheet> => {
  const { split, receipt } = loaded;
  const { booking_advance: advance, to_refund_host_at_bill_split: refund, refundAmt } = split;
  const { added_expense: expenses, refund_details = [] } = receipt;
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
      list: transfersIn(loaded),
      total: line('Total', venueBill(split).transferred),
    },
    'Total to be refunded': {
      title: 'Refund amount',
      list: [
        line('Advance paid', advance),
        ...some('Added Expense', expenses),
        // The host's own share: with it goes what rounding has left of the bill.
        line('Split up per head', -addAmounts(advance, expenses, -refund)),
      ],
      total: line('To be refunded', refund),
    },
    'Amount sent': {
      title: 'Amount sent',
      list: receivedIn(loaded),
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
      total: line('Total', -refundAmt),
    },
  };
};

const line = (label: string, amount: number) => ({
  label,
  value: amount < 0 ? `- ${inRs(-amount)}` : inRs(amount),
});

const some = (label: string, amount = 0) => (compareAmounts(amount, 0) === 0 ? [] : [line(label, amount)]);

/** With the first transfer went what late leavers and no-shows had left in the wallet. */
const transfersIn = ({ split, receipt }: Loaded): LineItem[] => {
  const [first = 0, ...others] = venueBill(split).transfers;
  const { cancellatinAmount = 0, no_show_amount = 0 } = receipt;
  const rest = addAmounts(first, -cancellatinAmount, -no_show_amount);
  return rest < 0
    ? [first, ...others].map((amount, at) => line(`Transfer ${at + 1}`, amount))
    : [
        ...[rest, ...others].flatMap((amount, at) => some(`Transfer ${at + 1}`, amount)),
        ...some('Player Cancellation', cancellatinAmount),
        ...some('No Show', no_show_amount),
      ];
};

/** What has reached the host of their refund, in the app and outside. */
const receivedIn = ({ split, receipt }: Loaded): LineItem[] => {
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

const offlineIn = ({ outside }: ReturnType<typeof hostRefund>) => Math.max(0, outside);
