import { useOwnVenue } from '@/features/venues/useOwnVenue';
import { back, useParams } from '@/platform/navigation';
import { fetchYourReview } from '@/store/actions/reviews';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { ReviewForm } from './widgets/ReviewForm';
import { ReviewFormShimmer } from './widgets/ReviewFormShimmer';

/** Rates a venue, or changes or deletes the review that the player has given it. */
const WriteReview = () => {
  const route = useParams('WriteReview');
  const { venue, near } = useOwnVenue(route);
  const dispatch = useAppDispatch();
  const user_id = useUserId();
  // Only an answer tells whether there is a review: a second, blank one would replace it.
  const { data, failure, load } = useLoad(() =>
    dispatch(fetchYourReview({ user_id, venue_id: route.venue_id })),
  );
  const isEdit = data ? data.length > 0 : near?.edit_review;

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={isEdit ? 'Edit review' : 'Write a review'} onPress={() => back()} />
      {!data && !failure && <ReviewFormShimmer />}
      {venue && data && <ReviewForm venue={venue} given={data[0]} />}
      {failure !== '' && <LoadFailed message={failure} onRetry={load} />}
    </View>
  );
};

export default WriteReview;
