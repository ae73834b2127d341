import { useState } from 'react';
import type { Venue } from '@/domain/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { openReviewForm, openReviews } from '../reviewActions';
import { averageRating } from '../reviewRules';
import { ReviewItem } from './ReviewItem';
import { VenueSection } from './VenueSection';

const most = 2;

/** The section "Reviews": the latest ones, the way to all of them, and the player's own. */
export const ReviewsList = ({ venue }: { venue: Venue }) => {
  const dispatch = useAppDispatch();
  const { reviews, allow_to_review, edit_review } = useReviewsOf(venue);
  const { total_ratings } = venue.ratings_and_reviews ?? {};
  if (reviews.length === 0 && !allow_to_review) return null;

  return (
    <VenueSection heading="Reviews">
      {reviews.length > 0 && (
        <View row ai="center" mb={24} style={{ gap: 6 }}>
          <Text style={styles.average}>{averageRating(venue)}</Text>
          <Picture name="green-star" width={16} />
          <View w={4} h={4} br={2} mh={4} bg={Colors.WHITE_WHITE_3} />
          <Text style={styles.count}>
            {`${total_ratings ?? ''} ${total_ratings === 1 ? 'rating' : 'ratings'}`.trim()}
          </Text>
        </View>
      )}
      <View style={{ gap: 28 }}>
        {reviews.slice(0, most).map((review) => (
          <ReviewItem key={review._id} review={review} />
        ))}
      </View>
      {reviews.length > most && (
        <Button
          text="See all reviews"
          actionActive
          w="100%"
          h={48}
          mt={28}
          onPress={() => dispatch(openReviews(venue))}
        />
      )}
      {allow_to_review && (
        <Button
          text={edit_review ? 'Edit your review' : 'Rate this venue'}
          icon="star-white1"
          w="100%"
          h={48}
          mt={reviews.length > 0 && 16}
          onPress={() => dispatch(openReviewForm(venue))}
          testID={edit_review ? 'editRate' : 'rateVenue'}
        />
      )}
    </VenueSection>
  );
};

/** What the store last held for this venue: while another venue's page lies on top, it holds that one's. */
const useReviewsOf = ({ _id }: Venue) => {
  const held = useAppSelector(({ venueReducer }) =>
    venueReducer.venue._id === _id ? venueReducer : undefined,
  );
  const [last, setLast] = useState(held);
  if (held && held !== last) setLast(held);
  return held ?? last ?? { reviews: [], allow_to_review: false, edit_review: false };
};

const styles = {
  average: { fontFamily: 'Nexa-TextBold', fontSize: 17, lineHeight: 24, color: '#7DB36B' },
  count: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 22, color: Colors.WHITE_2_5 },
} as const;
