import type { CloseByVenues, Venue } from '@/domain/records';
import { useAppDispatch } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { PageSection } from '@/ui/PageSection';
import { View } from '@/ui/UiKit';
import { openReviewForm, openReviews } from '../reviewActions';
import { RatingLine } from './RatingLine';
import { ReviewItem } from './ReviewItem';

const most = 2;

/** The section "Reviews": the latest ones, the way to all of them, and the player's own. */
export const ReviewsList = ({ venue, near }: { venue: Venue; near: CloseByVenues }) => {
  const dispatch = useAppDispatch();
  const { reviews, allow_to_review, edit_review } = near;
  if (reviews.length === 0 && !allow_to_review) return null;

  return (
    <PageSection heading={reviews.length > 0 ? 'Reviews' : undefined}>
      {reviews.length > 0 && (
        <View mb={28} style={{ gap: 28 }}>
          <RatingLine venue={venue} />
          {reviews.slice(0, most).map((review) => (
            <ReviewItem key={review._id} review={review} />
          ))}
        </View>
      )}
      {reviews.length > most && (
        <Button
          text="See all reviews"
          actionActive
          w="100%"
          h={48}
          mb={allow_to_review && 16}
          onPress={() => dispatch(openReviews(venue))}
        />
      )}
      {allow_to_review && (
        <Button
          text={edit_review ? 'Edit your review' : 'Rate this venue'}
          icon="star-white1"
          w="100%"
          h={48}
          onPress={() => dispatch(openReviewForm(venue))}
          testID={edit_review ? 'editRate' : 'rateVenue'}
        />
      )}
    </PageSection>
  );
};
