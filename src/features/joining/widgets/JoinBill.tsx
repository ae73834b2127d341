import { useState } from 'react';
import { inRs, inRupees } from '@/domain/money';
import type { GamePaymentDetails } from '@/domain/records';
import { CartTitle } from '@/features/checkout/widgets/CartTitle';
import { BillLine } from '@/ui/BillLine';
import { callToAction } from '@/ui/gradient';
import { ReceiptModal } from '@/ui/ReceiptModal';
import { Colors, View } from '@/ui/UiKit';

interface JoinBillProps {
  bill: GamePaymentDetails;
  /** Players who share what the host has added. */
  limit: number;
  setServiceFeeToggle: () => void;
}

/** What a spot in a game costs. */
export const JoinBill = ({ bill, limit, setServiceFeeToggle }: JoinBillProps) => {
  const [isExplained, setExplained] = useState(false);
  const { your_share, added_exp_share, service_fee, total } = bill;
  return (
    <View>
      <CartTitle text="Bill Details" />
      <View style={{ gap: 14 }}>
        <BillLine label="Your share of the slot" amount={inRupees(your_share)} />
        {added_exp_share > 0 && (
          <BillLine
            label="Expense added by host"
            amount={inRupees(added_exp_share)}
            onExplain={() => setExplained(true)}
          />
        )}
        <BillLine label="Service Fee" amount={inRupees(service_fee)} onExplain={setServiceFeeToggle} />
        <BillLine label="Total" amount={inRupees(total)} color={Colors.BLUE_BLUE_1} />
      </View>
      <ExpenseSheet bill={bill} limit={limit} show={isExplained} onClose={() => setExplained(false)} />
    </View>
  );
};

interface ExpenseSheetProps extends Pick<JoinBillProps, 'bill' | 'limit'> {
  show: boolean;
  onClose: () => void;
}

/** What the host has added, and each player's part of it. */
const ExpenseSheet = ({ bill, limit, show, onClose }: ExpenseSheetProps) => {
  const { aaded_exp_details, added_exp, added_exp_share } = bill;
  return (
    <ReceiptModal
      show={show}
      title="Expense added by host"
      list={[
        ...aaded_exp_details.map(({ type, amount }) => ({ label: type, value: inRs(amount) })),
        { label: 'Total', value: inRs(added_exp), lineTop: true, bold: true },
        { label: 'No. of players', value: `${limit}` },
      ]}
      total={{ label: 'Your share of expense', value: inRs(added_exp_share) }}
      colors={callToAction}
      onClose={onClose}
    />
  );
};
