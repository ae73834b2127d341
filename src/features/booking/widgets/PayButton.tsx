import { StyleSheet } from 'react-native';
import { inRupees } from '@/domain/money';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { WideCapsuleButton } from '@/ui/WideCapsuleButton';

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
      <View row ai="center" mt={6} style={{ gap: 8 }}>
        <Text testID="toPayValue" style={styles.amount}>
          {inRupees(fullPayment ? actualSum : booking_amount)}
        </Text>
        {coinApplied && (
          <Text style={styles.before}>
            {inRupees(fullPayment ? total_amount_to_show : booking_amount_to_show)}
          </Text>
        )}
      </View>
    </View>
    <View w={124}>
      <WideCapsuleButton
        text="Pay"
        height={48}
        onPress={checkout}
        loader={loader}
        rightIcon={<Picture name="front-button-white" width={16} />}
        textstyles={styles.pay}
        testID="booking-pay-button"
      />
    </View>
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
  amount: { fontFamily: 'Nexa-TextExtraBold', fontSize: 22, lineHeight: 28, color: Colors.WHITE_WHITE_1 },
  before: {
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_3,
    textDecorationLine: 'line-through',
  },
  pay: { fontFamily: 'Nexa-Bold', fontSize: 17, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
