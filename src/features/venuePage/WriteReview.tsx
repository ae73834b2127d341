import { useEffect, useState } from 'react';
import type { Review } from '@/domain/records';
import { back } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { fetchYourReview } from '@/store/actions/reviews';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { ReviewForm } from './widgets/ReviewForm';
import { ReviewFormShimmer } from './widgets/ReviewFormShimmer';

/** Rates the open venue, or changes or deletes the review that the player has given it. */
const WriteReview = () => {
  const { venue, edit_review } = useAppSelector((state) => state.venueReducer);
  // The page below may take another venue into the store; the review stays with this one.
  const [reviewed] = useState(venue);
  const [given, load] = useOwnReview(reviewed._id);
  const isEdit = given?.ok ? given.data.length > 0 : edit_review;

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={isEdit ? 'Edit review' : 'Write a review'} onPress={() => back()} />
      {!given && <ReviewFormShimmer />}
      {reviewed._id && given?.ok && <ReviewForm venue={reviewed} given={given.data[0]} />}
      {given?.ok === false && <LoadFailed message={given.message} onRetry={load} />}
    </View>
  );
};

export default WriteReview;

/** Nothing while it loads. Only an answer tells whether there is a review: a second, blank one would replace it. */
const useOwnReview = (venue_id = '') => {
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
