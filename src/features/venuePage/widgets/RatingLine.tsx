import { StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { averageRating } from '../reviewRules';

/** A venue's average, and how many have rated it. */
export const RatingLine = ({ venue }: { venue: Venue }) => {
  const { total_ratings } = venue.ratings_and_reviews ?? {};
  return (
    <View row ai="center" style={{ gap: 6 }}>
      <Text style={styles.average}>{averageRating(venue)}</Text>
      <Picture name="green-star" width={16} />
      <View w={4} h={4} br={2} mh={4} bg={Colors.WHITE_WHITE_3} />
      <Text style={styles.count}>
        {`${total_ratings || 'No'} ${total_ratings === 1 ? 'rating' : 'ratings'}`}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  average: { fontFamily: 'Nexa-TextBold', fontSize: 17, lineHeight: 24, color: '#7DB36B' },
  count: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 22, color: Colors.WHITE_2_5 },
});
