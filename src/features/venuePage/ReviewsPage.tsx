import { useEffect } from 'react';
import type { Review, Venue } from '@/domain/records';
import { getReviews } from '@/features/venues/actions/venuePage';
import { useOwnVenue } from '@/features/venues/useOwnVenue';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, List, Text, Typo, View } from '@/ui/UiKit';
import { listedReviews } from './reviewRules';
import { RatingBreakdown } from './widgets/RatingBreakdown';
import { RatingLine } from './widgets/RatingLine';
import { ReviewItem } from './widgets/ReviewItem';
import { ReviewsPageShimmer } from './widgets/ReviewsPageShimmer';

/** All reviews of a venue. */
const ReviewsPage = () => {
  const route = useParams('ReviewsPage');
  const dispatch = useAppDispatch();
  const { venue, allReviews, reviewsFailure } = useOwnVenue(route);
  const load = () => {
    dispatch(getReviews(route.venue_id));
  };
  useEffect(load, []);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Reviews" onPress={() => back()} />
      {venue && allReviews ? (
        <List
          data={listedReviews(allReviews)}
          initialNumToRender={11}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <ReviewItem review={item} />}
          headerComponent={<Summary venue={venue} reviews={allReviews} />}
          ccStyle={{ gap: 28, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 100 }}
        />
      ) : reviewsFailure ? (
        <LoadFailed message={reviewsFailure} onRetry={load} />
      ) : (
        <ReviewsPageShimmer />
      )}
    </View>
  );
};

export default ReviewsPage;

const Summary = ({ venue, reviews }: { venue: Venue; reviews: Review[] }) => (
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
