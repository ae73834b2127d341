/*
 * Gives the explanations that open from the rows of a receipt, each under the key a row names. The
 * common set combines fixed texts with lists the split bill already holds. The set for a player
 * starts from it and puts that player's part of the sums in place of the whole.
 */
import { indianRupeeComma1, inRs } from '@/domain/money';
import type { SplitBill } from '@/features/splitBills/bill';
import type { BillTotal, LineItem } from '@/ui/ReceiptModal';
import { partsPerHead, type Seen, slotOf } from './account';
import type { Explained } from './blocks';

interface Sheet {
  title: string;
  subtitle?: string;
  list: LineItem[];
  total?: BillTotal;
}

/**
 * Partial, so a lookup can come back empty, and whoever opens a sheet has to allow for that.
 */
export type Sheets = Partial<Record<Explained, Sheet>>;

/** What explains the rows of a receipt, whichever kind its game is of. */
export const sheetsOf = ({ sheets }: SplitBill): Sheets => ({
  service_fee: {
    title: 'Service fee',
    subtitle: 'This helps us run our platform and offer services like 24/7 support.',
    list: [],
  },
  no_show: sheets['No-Shows'],
  player_cancel: sheets.Player_cancellations,
  added_expense: { ...sheets.addedExpense, title: 'Added Expense' },
  excess_refund: {
    title: 'Refund of excess amount',
    subtitle:
      'Once everyone in the game pays their share and the venue marks the booking as complete, the refund for your excess amount will be processed.',
    list: [],
  },
});

/** Who doesn't host the game reads what is their part of a sum. */
export const sheetsForPlayer = (seen: Seen, bill: SplitBill): Sheets => {
  // Worked out from the receipt and not from the bill, whose sheet gives the expenses of the whole
  // game.
  const { players, slot, expenses } = partsPerHead(seen);
  const { list, total } = bill.sheets.addedExpense;
  const count = { label: 'No of players', value: indianRupeeComma1(players) };
  // The common sheets are spread first, so that the player's own added expense replaces the common
  // one. In it the old total becomes an ordinary row above the number of players, and the total
  // below is the player's share.
  return {
    ...sheetsOf(bill),
    share_per_head: {
      title: 'Share per head',
      list: [{ label: 'Slot Cost', value: inRs(slotOf(seen.receipt)) }, count],
      total: { label: 'Total', value: inRs(slot) },
    },
    added_expense: {
      title: 'Added Expense',
      list: [...list, { ...total, bold: true, lineTop: true }, count],
      total: { label: 'Your share', value: inRs(expenses) },
    },
  };
};
