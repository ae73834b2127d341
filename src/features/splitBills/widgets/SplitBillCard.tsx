import { useState } from 'react';
import { addAmounts, inRupeesAndPaise } from '@/domain/money';
import { ReceiptModal } from '@/ui/ReceiptModal';
import { SheetCard } from '@/ui/SheetCard';
import type { BillSheet, SplitBill } from '../bill';
import { type BillWords, PaymentReceipt, usualWords } from './PaymentReceipt';

interface SplitBillCardProps {
  bill: SplitBill;
  /** Somebody who is paid for has found the game on the feed. */
  hasFee?: boolean;
  words?: BillWords;
  /** How many share the bill, and their part of it, is being worked out. */
  isLoading?: boolean;
}

/** What the shares of a bill come from, with a sheet for each sum that needs explaining. */
export const SplitBillCard = ({
  bill,
  hasFee = false,
  words = usualWords,
  isLoading,
}: SplitBillCardProps) => {
  const [open, setOpen] = useState<BillSheet>();
  const explain = (sheet: BillSheet) => () => setOpen(sheet);
  return (
    <>
      {hasFee ? (
        <PaymentUserSplitup
          total_amount={bill.share}
          service_fee={bill.fee}
          handleBillAmount={explain('Bill')}
        />
      ) : (
        <PaymentReceipt
          words={words}
          isLoading={isLoading}
          total_amount={bill.total}
          no_show_amount={bill.noShows}
          penalized_amount={bill.cancellations}
          added_expense={bill.expenses}
          number_of_player={bill.players}
          splitup={bill.share}
          handleBillAmount={explain(words.billSheet)}
          handleNoshow={explain('No-Shows')}
          handlePenalized={explain('Player_cancellations')}
          handleAddedExpense={explain('addedExpense')}
        />
      )}
      <ReceiptModal
        {...bill.sheets[open ?? 'Bill']}
        show={Boolean(open)}
        onClose={() => setOpen(undefined)}
      />
    </>
  );
};

interface PaymentUserSplitupProps {
  total_amount: number;
  service_fee: number;
  handleBillAmount: () => void;
}

/** What a share costs that carries the fee for joining. */
const PaymentUserSplitup = ({ total_amount, service_fee, handleBillAmount }: PaymentUserSplitupProps) => (
  <SheetCard
    heading="Bill details"
    data={[
      {
        title: 'Your share of the slot',
        value: inRupeesAndPaise(total_amount),
        handleClick: handleBillAmount,
      },
      { title: 'Service fee', value: inRupeesAndPaise(service_fee) },
    ]}
    total={{ title: 'Total', value: inRupeesAndPaise(addAmounts(total_amount, service_fee)) }}
  />
);
