import { StyleSheet } from 'react-native';
import type { Review } from '@/domain/records';
import { indianClock } from '@/domain/time';
import { push } from '@/platform/navigation';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** One player's review. A tap on its author opens the profile, if there is a public one. */
export const ReviewItem = ({ review }: { review: Review }) => {
  const { user_id: author, rating, review: words, created_at } = review;
  if (!author) return null;
  const { _id, handle, name, profile_picture } = author;

  return (
    <View>
      <View
        accessible
        row
        ai="center"
        style={styles.author}
        onPress={handle ? () => push('UserProfile', { user_id: _id }) : undefined}
        testID={`review by ${handle || name}`}
      >
        <CircularImage url={profile_picture} size={44} defaultImage="empty_user_profile" />
        <View f={1}>
          <View row ai="center" style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {handle || name}
            </Text>
            <View w={4} h={4} br={2} bg={Colors.WHITE_WHITE_3} />
            <View
              row
              center
              role="img"
              aria-label={Number(rating) === 1 ? '1 star' : `${rating} stars`}
              style={styles.badge}
              bg={badgeColor(Number(rating))}
            >
              <Text style={styles.rating}>{rating}</Text>
              <Picture name="star-black" width={11} />
            </View>
          </View>
          <Text style={styles.date}>{writtenOn(created_at)}</Text>
        </View>
      </View>
      {words ? <Text style={styles.words}>{words.replace(/\n\s*\n/g, '\n\n')}</Text> : null}
    </View>
  );
};

/** The day on the clock that the record was written by: its digits count, not its offset. */
const writtenOn = (time: string) => indianClock(time).format('Do MMMM, YYYY');

export const badgeColor = (stars: number) =>
  ({ 1: '#A23A3B', 2: '#C16460', 3: '#B58E42', 4: '#5F9352' })[stars] ?? '#40803A';

const styles = StyleSheet.create({
  author: { gap: 12 },
  line: { gap: 8 },
  name: {
    flexShrink: 1,
    fontFamily: 'Nexa-TextBold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  badge: { gap: 3, height: 20, paddingHorizontal: 7, borderRadius: 10 },
  rating: { fontFamily: 'Nexa-TextBold', fontSize: 13, lineHeight: 18, color: '#0C0C0D' },
  date: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  words: {
    marginTop: 12,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 23,
    color: Colors.WHITE_WHITE_2,
  },
});
