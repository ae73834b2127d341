import { StyleSheet } from 'react-native';
import type { Review, Venue } from '@/domain/records';
import { Colors, Device, Text, View } from '@/ui/UiKit';
import { ratingShares } from '../reviewRules';
import { badgeColor } from './ReviewItem';

interface RatingBreakdownProps {
  venue: Venue;
  reviews: Review[];
}

/** How many gave five stars, four, and so on. */
export const RatingBreakdown = ({ venue, reviews }: RatingBreakdownProps) => (
  <View mt={20} p={16} br={12} bg={Colors.BLACK_CARD_BLACK} style={{ gap: 12 }}>
    {ratingShares(venue, reviews).map(({ title, stars, count, share }) => (
      <View key={title} row ai="center">
        <Text style={styles.title}>{title}</Text>
        {share > 0 && (
          <>
            <View h={8} br={4} w={(Device.width / 2) * share} bg={badgeColor(stars)} />
            <Text style={styles.count}>{count}</Text>
          </>
        )}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  title: {
    width: 81,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_2,
  },
  count: {
    marginLeft: 8,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 14,
    lineHeight: 20,
    color: Colors.WHITE_2_5,
  },
});
