import { addAmounts, inRupeesAndPaise } from '@/domain/money';
import { type BillRow, SheetCard } from '@/ui/SheetCard';

interface PaymentReceiptProps {
  total_amount?: number;
  /** Taken off the bill. */
  no_show_amount?: number;
  penalized_amount?: number;
  added_expense?: number;
  /** How many share the bill, and the part of each. */
  number_of_player?: number;
  splitup?: number;
  /** Each explains its row. */
  handleBillAmount?: () => void;
  handleNoshow?: () => void;
  handlePenalized?: () => void;
  handleAddedExpense?: () => void;
}

/** How a game's bill was divided. */
export const PaymentReceipt = ({
  total_amount = 0,
  no_show_amount = 0,
  penalized_amount = 0,
  added_expense = 0,
  number_of_player = 0,
  splitup = 0,
  handleBillAmount,
  handleNoshow,
  handlePenalized,
  handleAddedExpense,
}: PaymentReceiptProps) => {
  const balance = addAmounts(total_amount, added_expense, -penalized_amount, -no_show_amount);
  const when = (isShown: boolean, row: BillRow) => (isShown ? [row] : []);
  return (
    <SheetCard
      heading="Split up"
      data={[
        { title: 'Bill amount', value: inRupeesAndPaise(total_amount), handleClick: handleBillAmount },
        ...when(no_show_amount > 0, {
          title: 'No-shows',
          value: `- ${inRupeesAndPaise(no_show_amount)}`,
          handleClick: handleNoshow,
        }),
        ...when(penalized_amount > 0, {
          title: 'Player cancellations',
          value: `- ${inRupeesAndPaise(penalized_amount)}`,
          handleClick: handlePenalized,
        }),
        ...when(added_expense > 0, {
          title: 'Added expense',
          value: inRupeesAndPaise(added_expense),
          handleClick: handleAddedExpense,
        }),
        ...when(no_show_amount > 0 || penalized_amount > 0, {
          title: 'Balance to be paid',
          value: inRupeesAndPaise(balance),
        }),
        {
          title: 'No. of players to split',
          value: `${number_of_player} ${number_of_player === 1 ? 'player' : 'players'}`,
        },
      ]}
      total={{ title: 'Split up per player', value: inRupeesAndPaise(splitup) }}
    />
  );
};
