import { LinearGradient } from 'expo-linear-gradient';
import type { Venue } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { Colors, Text } from '@/ui/UiKit';
import { shownDiscount } from '../rules';

/** What the venue takes off its price, if anything. */
export const DiscountLine = ({ venue }: { venue: Venue }) => {
  const discount = shownDiscount(venue);
  if (!discount) return null;
  const { icon, color } = looks[discount.kind];
  return (
    <LinearGradient
      colors={[Colors.DARK_GREY, 'rgba(32, 34, 38, 0)']}
      start={{ x: 0.4, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.pill}
    >
      <Picture name={icon} width={16} />
      <Text numberOfLines={1} style={[styles.text, { color }]}>
        {discount.text}
      </Text>
    </LinearGradient>
  );
};

const height = 32;
const gap = 16;

/** With the room above it. */
export const discountLineHeight = ({ offers, coupons }: Venue) =>
  offers?.length || coupons?.length ? gap + height : 0;

const looks = {
  special: { icon: 'special-offer', color: 'rgba(223, 152, 44, 1)' },
  offer: { icon: 'Offer1', color: '#518CF0' },
  coupon: { icon: 'coupon-discount-card', color: 'rgba(43, 167, 141, 1)' },
};

const styles = {
  pill: {
    height,
    marginTop: gap,
    borderRadius: height / 2,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  text: { flex: 1, fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20 },
} as const;
