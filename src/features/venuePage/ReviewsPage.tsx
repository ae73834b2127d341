import type { Venue } from '@/domain/records';
import { back } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, List, Text, Typo, View } from '@/ui/UiKit';
import { loadReviews } from './reviewActions';
import { listedReviews } from './reviewRules';
import { RatingBreakdown } from './widgets/RatingBreakdown';
import { RatingLine } from './widgets/RatingLine';
import { ReviewItem } from './widgets/ReviewItem';
import { ReviewsShimmer } from './widgets/ReviewsShimmer';

/** All reviews of the open venue, which whoever opens this screen loads. */
const ReviewsPage = () => {
  const dispatch = useAppDispatch();
  const { venue, reviews_all, reviewLoading, failures } = useAppSelector((state) => state.venueReducer);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Reviews" onPress={() => back()} />
      {reviewLoading && <ReviewsShimmer />}
      {!reviewLoading && venue._id && !!failures.reviews && (
        <LoadFailed message={failures.reviews} onRetry={() => dispatch(loadReviews(venue))} />
      )}
      {!reviewLoading && venue._id && !failures.reviews && (
        <List
          data={listedReviews(reviews_all)}
          initialNumToRender={11}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <ReviewItem review={item} />}
          headerComponent={<Summary venue={venue} />}
          ccStyle={{ gap: 28, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 100 }}
        />
      )}
    </View>
  );
};

export default ReviewsPage;

const Summary = ({ venue }: { venue: Venue }) => {
  const reviews = useAppSelector((state) => state.venueReducer.reviews_all);
  return (
    <View>
      <Text c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
        {venue.venue.name}
      </Text>
      <Text mt={4} mb={16} fs={16} lh={22} c={Colors.WHITE_WHITE_3}>
        {venue.venue.area}
      </Text>
      <RatingLine venue={venue} />
      {reviews.length > 0 && <RatingBreakdown venue={venue} reviews={reviews} />}
    </View>
  );
};
