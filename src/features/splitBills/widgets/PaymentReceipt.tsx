import { addAmounts, inRupeesAndPaise } from '@/domain/money';
import { inPlayers } from '@/domain/text';
import { type BillRow, SheetCard } from '@/ui/SheetCard';
import type { BillSheet } from '../bill';

/** What a card calls the parts of a bill, and how it writes rupees. */
export interface BillWords {
  heading: string;
  bill: string;
  /** Explains it. */
  billSheet: BillSheet;
  expenses: string;
  /** Of what is left to share. */
  rest: string;
  players: string;
  share: string;
  write: (amount: number) => string;
}

export const usualWords: BillWords = {
  heading: 'Split up',
  bill: 'Bill amount',
  billSheet: 'Bill',
  expenses: 'Added expense',
  rest: 'Balance to be paid',
  players: 'No. of players to split',
  share: 'Split up per player',
  write: inRupeesAndPaise,
};

interface PaymentReceiptProps {
  words?: BillWords;
  total_amount?: number;
  /** Taken off the bill. */
  no_show_amount?: number;
  penalized_amount?: number;
  added_expense?: number;
  /** How many share the bill, and the part of each. */
  number_of_player?: number;
  splitup?: number;
  /** Its sums are being worked out. */
  isLoading?: boolean;
  /** Each explains its row. */
  handleBillAmount?: () => void;
  handleNoshow?: () => void;
  handlePenalized?: () => void;
  handleAddedExpense?: () => void;
}

/** How a game's bill was divided. */
export const PaymentReceipt = ({
  words = usualWords,
  total_amount = 0,
  no_show_amount = 0,
  penalized_amount = 0,
  added_expense = 0,
  number_of_player = 0,
  splitup = 0,
  isLoading,
  handleBillAmount,
  handleNoshow,
  handlePenalized,
  handleAddedExpense,
}: PaymentReceiptProps) => {
  const { write } = words;
  const balance = addAmounts(total_amount, added_expense, -penalized_amount, -no_show_amount);
  const when = (isShown: boolean, row: BillRow) => (isShown ? [row] : []);
  return (
    <SheetCard
      heading={words.heading}
      isLoading={isLoading}
      data={[
        { title: words.bill, value: write(total_amount), handleClick: handleBillAmount },
        ...when(no_show_amount > 0, {
          title: 'No-shows',
          value: `- ${write(no_show_amount)}`,
          handleClick: handleNoshow,
        }),
        ...when(penalized_amount > 0, {
          title: 'Player cancellations',
          value: `- ${write(penalized_amount)}`,
          handleClick: handlePenalized,
        }),
        ...when(added_expense > 0, {
          title: words.expenses,
          value: write(added_expense),
          handleClick: handleAddedExpense,
        }),
        ...when(no_show_amount > 0 || penalized_amount > 0, {
          title: words.rest,
          value: write(balance),
        }),
        {
          title: words.players,
          value: inPlayers(number_of_player),
        },
      ]}
      total={{ title: words.share, value: write(splitup) }}
    />
  );
};
