import { StyleSheet } from 'react-native';
import type { Coupon, Offer } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { getMinhourImage } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';
import { isCoupon } from '../offerTerms';

interface OfferCardProps {
  entry: Offer | Coupon;
  lines: [title: string, subtitle: string];
  onPress: () => void;
  /** It holds for what is picked. */
  isApplied?: boolean;
  /** It is for another format. */
  isDim?: boolean;
  /** A special one, too, says how long a booking it asks for. */
  showsHours?: boolean;
}

/** An offer or a coupon in a strip. */
export const OfferCard = ({
  entry,
  lines: [title, subtitle],
  onPress,
  isApplied,
  isDim,
  showsHours,
}: OfferCardProps) => {
  const { badge, icon, ground } = lookOf(entry, showsHours);
  const applied = entry.special_offer ? '#F7B045' : '#2B69D6';
  return (
    <View
      row
      ai="center"
      onPress={onPress}
      testID={title}
      aria-pressed={isApplied}
      style={[styles.card, isApplied && { borderColor: applied }, isDim && styles.dim]}
    >
      {badge && <Picture name={badge} height={cardHeight - 2} />}
      <View center w={38} h={38} br={19} ml={14} bg={isDim ? '#1F1F20' : ground}>
        <Picture name={isDim && !entry.special_offer ? 'offer_grey' : icon} width={20} />
      </View>
      <View ml={12} mr={18}>
        <Text style={[styles.title, isDim && { color: Colors.WHITE_WHITE_3 }]}>{title}</Text>
        <Text style={[styles.subtitle, isDim && { color: '#6B717C' }]}>{subtitle}</Text>
      </View>
    </View>
  );
};

const lookOf = (entry: Offer | Coupon, showsHours = false) => {
  if (isCoupon(entry)) return { icon: 'coupon-discount-card', ground: 'rgba(17, 39, 35, 1)' };
  const hours = entry.minhours > 1 ? getMinhourImage(entry.minhours) : undefined;
  if (!entry.special_offer) return { badge: hours, icon: 'Offer', ground: '#131E31' };
  const badge = showsHours ? hours : 'for_you_offer';
  return { badge, icon: 'special-offer', ground: 'rgba(255, 190, 67, 0.16)' };
};

export const cardHeight = 68;

/** Of the strip that holds the cards. */
export const offerStrip = { paddingHorizontal: 16, gap: 12 };

const styles = StyleSheet.create({
  card: {
    height: cardHeight,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.SEPERATOR_SEPERATOR,
    backgroundColor: '#131416',
    overflow: 'hidden',
  },
  dim: { borderColor: '#212123' },
  title: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  subtitle: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
});
