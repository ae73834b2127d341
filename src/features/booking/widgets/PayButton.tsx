import { StyleSheet } from 'react-native';
import { ReducedPrice } from '@/features/checkout/widgets/ReducedPrice';
import { ForwardButton } from '@/ui/ForwardButton';
import { Colors, Text, View } from '@/ui/UiKit';

interface PayButtonProps {
  fullPayment: boolean;
  /** The full amount and the advance, after coins. */
  actualSum: number;
  booking_amount: number;
  coinApplied: boolean;
  /** The same two before coins. */
  total_amount_to_show: number;
  booking_amount_to_show: number;
  checkout: () => void;
  loader?: boolean;
}

/** What is due now, and the way to pay it. */
export const PayButton = ({
  fullPayment,
  actualSum,
  booking_amount,
  coinApplied,
  total_amount_to_show,
  booking_amount_to_show,
  checkout,
  loader,
}: PayButtonProps) => (
  <View row ai="center" style={{ gap: 12 }}>
    <View f={1}>
      <Text style={styles.tag}>{fullPayment ? 'Full Amount' : 'Advance'}</Text>
      <View mt={6}>
        <ReducedPrice
          testID="toPayValue"
          price={fullPayment ? actualSum : booking_amount}
          before={coinApplied ? (fullPayment ? total_amount_to_show : booking_amount_to_show) : undefined}
        />
      </View>
    </View>
    <ForwardButton text="Pay" onPress={checkout} loader={loader} testID="booking-pay-button" />
  </View>
);

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#272A2E',
    fontFamily: 'Nexa-TextRegular',
    fontSize: 12,
    lineHeight: 16,
    color: Colors.WHITE_WHITE_2,
  },
});
