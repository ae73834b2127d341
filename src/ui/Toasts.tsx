import { clearALLToasts } from '@/store/actions/toasts';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ToastBanner } from './ToastBanner';
import { useLapse } from './useLapse';

const stays = 2000;

/** The toast that an action has put into the store, also one that the screen above has left behind. */
export const Toasts = () => {
  const dispatch = useAppDispatch();
  const { raised_at, ...toast } = useAppSelector(({ commonReducer }) => commonReducer.toasts);
  const isDue = useLapse(raised_at, stays, () => dispatch(clearALLToasts()));

  return (
    isDue && <ToastBanner key={toast.text || toast.subtext} {...toast} textStyle={{ color: '#E1E2E5' }} />
  );
};
