import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { inRupees } from '@/domain/money';
import type { GamePaymentDetails } from '@/domain/records';
import { BillLine } from '@/features/booking/widgets/BillLine';
import { CartTitle } from '@/features/booking/widgets/CartTitle';
import { BottomSheet } from '@/ui/BottomSheet';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { Divider } from '@/ui/Divider';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface JoinBillProps {
  bill: GamePaymentDetails;
  /** Players who share what the host has added. */
  limit: number;
  setServiceFeeToggle: () => void;
}

/** What a place in a game costs. */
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
    <BottomSheet visible={show} onBack={onClose} label="Expense added by host">
      <View ph={16} pt={28} pb={28} style={{ gap: 14, flexShrink: 1 }}>
        <Text role="heading" mb={8} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
          Expense added by host
        </Text>
        <View scroll style={{ flexGrow: 0 }} cStyle={{ gap: 14 }}>
          {aaded_exp_details.map(({ type, amount }, at) => (
            <BillLine key={at} label={type} amount={`Rs. ${amount.toFixed(2)}`} />
          ))}
        </View>
        <Divider />
        <BillLine label="Total" amount={`Rs. ${added_exp.toFixed(2)}`} color={Colors.WHITE_WHITE_1} />
        <BillLine label="No. of players" amount={`${limit}`} />
        <Divider />
        <BillLine
          label="Your share of expense"
          amount={`Rs. ${added_exp_share.toFixed(2)}`}
          color={Colors.WHITE_WHITE_1}
        />
        <View mt={20}>
          <CapsuleButton text="Close" height={52} textstyles={styles.button} onPress={onClose} />
        </View>
      </View>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  button: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
