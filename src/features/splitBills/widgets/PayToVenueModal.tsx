/*
 * Turns the data of a split into receipt rows: the bill first, then each transfer as a deduction,
 * with what is left as the total.
 */
import { inRs } from '@/domain/money';
import type { SplitBillData } from '@/domain/records';
import { venueBill } from '@/features/gameWallet/rules';
import { ReceiptModal } from '@/ui/ReceiptModal';

interface PayToVenueModalProps {
  show: boolean;
  split: SplitBillData;
  onClose: () => void;
}

/** Waits for a use. What the venue still gets of its bill. */
export const PayToVenueModal = ({ show, split, onClose }: PayToVenueModalProps) => {
  // Here total is the bill before any transfer, whereas the receipt's Total line shows left.
  // Without transfers, the bill is the sole row.
  const { total, transfers, left } = venueBill(split);
  return (
    <ReceiptModal
      show={show}
      title="To pay venue"
      list={[
        { label: 'Venue Bill', value: inRs(total), testID: 'slotCostValue' },
        ...transfers.map((amount, at) => ({
          label: `Payment ${at + 1}`,
          value: `- ${inRs(amount)}`,
          testID: 'serviceChargeValue',
        })),
      ]}
      total={{ label: 'Total', value: inRs(left), testID: 'totalValue' }}
      onClose={onClose}
    />
  );
};
