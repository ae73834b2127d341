import { useEffect, useState } from 'react';
import type { Review } from '@/domain/records';
import { back, useParams } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { fetchYourReview } from '@/store/actions/reviews';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useOwnVenue } from './useOwnVenue';
import { ReviewForm } from './widgets/ReviewForm';
import { ReviewFormShimmer } from './widgets/ReviewFormShimmer';

/** Rates a venue, or changes or deletes the review that the player has given it. */
const WriteReview = () => {
  const route = useParams('WriteReview');
  const { venue, near } = useOwnVenue(route);
  const [given, load] = useOwnReview(route.venue_id);
  const isEdit = given?.ok ? given.data.length > 0 : near?.edit_review;

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={isEdit ? 'Edit review' : 'Write a review'} onPress={() => back()} />
      {!given && <ReviewFormShimmer />}
      {venue && given?.ok && <ReviewForm venue={venue} given={given.data[0]} />}
      {given?.ok === false && <LoadFailed message={given.message} onRetry={load} />}
    </View>
  );
};

export default WriteReview;

/** Nothing while it loads. Only an answer tells whether there is a review: a second, blank one would replace it. */
const useOwnReview = (venue_id: string) => {
  const dispatch = useAppDispatch();
  const user_id = useAppSelector((state) => state.loginReducer.user._id);
  const [answer, setAnswer] = useState<Answer<Review[]>>();

  const load = async () => {
    setAnswer(undefined);
    setAnswer(await dispatch(fetchYourReview({ user_id, venue_id })));
  };
  useEffect(() => {
    load();
  }, []);

  return [answer, load] as const;
};
