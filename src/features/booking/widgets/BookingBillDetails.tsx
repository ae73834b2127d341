import { StyleSheet } from 'react-native';
import { inRupees } from '@/domain/money';
import { CartTitle } from '@/features/checkout/widgets/CartTitle';
import { BillLine } from '@/ui/BillLine';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { billTotal } from '../cart';

interface BookingBillDetailsProps {
  price: number;
  /** What the venue's offers take off. */
  discount: number;
  service_fee: number;
  discountedPrice: number;
  coupon_applied: boolean;
  coupon_code: string;
  coupon_discount: number;
  handleServiceFee: () => void;
  navigateCoupon: () => void;
  clearCoupon: () => void;
}

/** A booking's bill, and the way to a coupon. */
export const BookingBillDetails = ({
  price,
  discount,
  service_fee,
  discountedPrice,
  coupon_applied,
  coupon_code,
  coupon_discount,
  handleServiceFee,
  navigateCoupon,
  clearCoupon,
}: BookingBillDetailsProps) => (
  <View>
    <CartTitle text="Bill Details" />
    <View style={styles.lines}>
      <BillLine label="Slot Cost" amount={inRupees(price)} testID="slotCostValue" />
      {discount > 0 && <BillLine label="Venue Offer" amount={`- ${inRupees(discount)}`} />}
      {coupon_discount > 0 && <BillLine label="Coupon" amount={`- ${inRupees(coupon_discount)}`} />}
      <BillLine
        label="Service Fee"
        amount={inRupees(service_fee)}
        onExplain={handleServiceFee}
        testID="serviceChargeValue"
      />
      <BillLine
        color={Colors.BLUE_BLUE_1}
        label="Total"
        amount={inRupees(billTotal({ discountedPrice, totals: { service_fee }, coupon_discount }))}
        testID="totalValue"
      />
    </View>
    {coupon_applied ? (
      <View row ai="center" mt={28} style={[styles.coupon, styles.applied]}>
        <Picture name="Offer1" width={24} />
        <View f={1}>
          <Text numberOfLines={1} style={styles.code}>
            {coupon_code}
          </Text>
          <Text style={styles.label}>Coupon applied on the bill</Text>
        </View>
        <View testID="appliedCouponButton" aria-label="Remove coupon" onPress={clearCoupon} hitSlop={12}>
          <Picture name="close-circle-small" width={24} />
        </View>
      </View>
    ) : (
      <View row ai="center" mt={28} testID="applyCouponButton" onPress={navigateCoupon} style={styles.coupon}>
        <Picture name="offer_grey" width={24} />
        <Text f={1} style={styles.apply}>
          Apply Coupon
        </Text>
        <Picture name="front-button-grey1" width={18} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  lines: { gap: 14 },
  label: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_3 },
  coupon: {
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 10,
    gap: 12,
    borderRadius: 14,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  applied: { backgroundColor: '#131E31' },
  apply: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  code: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
