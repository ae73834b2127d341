import { useEffect } from 'react';
import { clearReviewToast } from '@/store/actions/reviews';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ToastBanner } from '@/ui/ToastBanner';

const stays = 2500;

/** Tells on the venue's page what became of the player's review. */
export const ReviewToast = () => {
  const dispatch = useAppDispatch();
  const { review_toast, review_text } = useAppSelector(({ commonReducer }) => commonReducer);

  useEffect(() => {
    if (!review_toast) return;
    const timer = setTimeout(() => dispatch(clearReviewToast()), stays);
    return () => clearTimeout(timer);
  }, [review_toast, review_text]);

  const icon = review_text === 'Your review has been edited' ? 'green-star' : 'delete-icon';
  return review_toast && <ToastBanner icon={icon} subtext={review_text} />;
};
