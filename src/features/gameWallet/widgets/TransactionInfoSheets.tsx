import { addAmounts, inRs } from '@/domain/money';
import { ModalComponent } from '@/ui/ModalComponent';
import { purple } from '@/ui/moneyText';
import { ReceiptModal } from '@/ui/ReceiptModal';
import type { HistoryRow } from '../history';
import { sumOf } from '../rules';

/** Explains a line of a wallet's history. */
export const TransactionInfoSheets = ({ data, close }: { data?: HistoryRow; close: () => void }) => {
  const refunds = data?.refunds ?? [];
  return (
    <>
      <ReceiptModal
        show={refunds.length > 0}
        title="Player refund"
        list={refunds.map(({ amount, gwt_id: { userDetails } }) => ({
          label: userDetails.handle || userDetails.name,
          imageUrl: userDetails.profile_picture,
          value: inRs(Math.abs(amount)),
          testID: 'slotCostValue',
        }))}
        total={{ label: 'Total', value: inRs(addAmounts(-sumOf(refunds))), testID: 'totalValue' }}
        onClose={close}
      />
      <ModalComponent
        valid={data?.isTransfer}
        heading="Transferred at bill split"
        body_1="This amount was sent from the Game Wallet to the venue when the bill was split by you."
        colors={purple}
        button_text_2="Close"
        continue={close}
        onBackPress={close}
      />
    </>
  );
};
