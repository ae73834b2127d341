import { clearReviewToast } from '@/store/actions/reviews';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ToastBanner } from '@/ui/ToastBanner';
import { useLapse } from '@/ui/useLapse';

const stays = 2500;

/** Tells on the venue's page what became of the player's review. */
export const ReviewToast = ({ venueId }: { venueId: string }) => {
  const dispatch = useAppDispatch();
  const { review_text, review_venue, review_raised_at } = useAppSelector(
    ({ commonReducer }) => commonReducer,
  );
  const raisedAt = review_venue === venueId ? review_raised_at : undefined;
  const isDue = useLapse(raisedAt, stays, () => dispatch(clearReviewToast()));

  const icon = review_text === 'Your review has been edited' ? 'green-star' : 'delete-icon';
  return isDue && <ToastBanner icon={icon} subtext={review_text} />;
};
