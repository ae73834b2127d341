import { StyleSheet } from 'react-native';
import type { Coupon } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Text, View } from '@/ui/UiKit';

interface CouponRowProps {
  coupon: Coupon;
  /** Otherwise it is shown, but can't be applied. */
  isUsable: boolean;
  onApply: () => void;
}

export const CouponRow = ({ coupon, isUsable, onApply }: CouponRowProps) => {
  const { code, title, description } = coupon;
  const name = `Apply ${code}`;
  return (
    <View pv={24}>
      <View row ai="center" style={{ gap: 12 }}>
        <View row ai="center" style={[styles.chip, isUsable && styles.usable]}>
          <Picture name={isUsable ? 'Offer1' : 'offer_grey'} width={20} />
          <Text numberOfLines={1} style={[styles.code, !isUsable && { color: Colors.WHITE_WHITE_3 }]}>
            {code}
          </Text>
        </View>
        <View f={1} />
        <View
          testID={name}
          aria-label={name}
          disabled={!isUsable}
          aria-disabled={!isUsable}
          onPress={onApply}
          hitSlop={14}
        >
          <Text style={[styles.apply, !isUsable && { color: Colors.WHITE_WHITE_3 }]}>Apply</Text>
        </View>
      </View>
      <Text mt={16} style={styles.title}>
        {title}
      </Text>
      <Text mt={6} style={styles.text}>
        {description}
      </Text>
      {!isUsable && (
        <Text mt={10} style={[styles.text, styles.reason]}>
          Sorry this coupon is not applicable.
        </Text>
      )}
    </View>
  );
};

export const CouponShimmer = () => (
  <View animate ph={16} pt={24} style={{ gap: 48 }}>
    {[1, 2].map((row) => (
      <View key={row} style={{ gap: 12 }}>
        <ShimmerBlock w={150} h={38} br={10} />
        <ShimmerBlock w="60%" h={16} mt={8} />
        <ShimmerBlock w="90%" h={14} />
        <ShimmerBlock w="40%" h={14} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    height: 40,
    paddingHorizontal: 14,
    gap: 8,
    borderRadius: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#34383D',
    backgroundColor: '#151719',
  },
  usable: { borderColor: '#2B4F8F', backgroundColor: '#111B2E' },
  code: {
    flexShrink: 1,
    fontFamily: 'Nexa-TextExtraBold',
    fontSize: 17,
    lineHeight: 24,
    color: Colors.WHITE_WHITE_1,
  },
  apply: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.BLUE_BLUE_1 },
  title: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_3 },
  reason: { color: '#E5606B' },
});
