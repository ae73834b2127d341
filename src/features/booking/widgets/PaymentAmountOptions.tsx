import { StyleSheet } from 'react-native';
import { inRupees } from '@/domain/money';
import { CartTitle } from '@/features/checkout/widgets/CartTitle';
import { Colors, Text, View } from '@/ui/UiKit';

interface PaymentAmountOptionsProps {
  /** The full amount is chosen. */
  selected: boolean;
  /** There is no advance. */
  venueFullPayment?: boolean;
  actualSum: number;
  booking_amount: number;
  payHalf: () => void;
  payFull: () => void;
}

/** An advance, or all of it now. */
export const PaymentAmountOptions = ({
  selected,
  venueFullPayment,
  actualSum,
  booking_amount,
  payHalf,
  payFull,
}: PaymentAmountOptionsProps) => (
  <View>
    <CartTitle text="Payment Options" />
    <View row role="radiogroup" aria-label="Payment Options" style={{ gap: 12 }}>
      {!venueFullPayment && (
        <Box
          label="Advance"
          amount={booking_amount}
          isChosen={!selected}
          onPress={payHalf}
          testID="advanceValue"
        />
      )}
      <Box
        label="Full Amount"
        amount={actualSum}
        isChosen={selected}
        onPress={payFull}
        testID="fullAmountValue"
      />
    </View>
  </View>
);

interface BoxProps {
  label: string;
  amount: number;
  isChosen: boolean;
  onPress: () => void;
  testID: string;
}

const Box = ({ label, amount, isChosen, onPress, testID }: BoxProps) => (
  <View
    f={1}
    role="radio"
    aria-checked={isChosen}
    testID={testID}
    onPress={onPress}
    style={[styles.box, isChosen && styles.chosen]}
  >
    <Text style={[styles.label, isChosen && { color: Colors.WHITE_WHITE_2 }]}>{label}</Text>
    <Text numberOfLines={1} style={[styles.amount, isChosen && { color: Colors.WHITE_WHITE_1 }]}>
      {inRupees(amount)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    padding: 16,
    gap: 8,
    borderWidth: 1.5,
    borderRadius: 14,
    borderColor: '#272A2E',
    backgroundColor: '#131416',
  },
  chosen: { borderColor: '#2B69D6', backgroundColor: '#101A2E' },
  label: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 18, color: Colors.WHITE_WHITE_3 },
  amount: { fontFamily: 'Nexa-TextExtraBold', fontSize: 20, lineHeight: 26, color: Colors.WHITE_WHITE_3 },
});
