import { useAppSelector } from '@/store/hooks';
import { ToastBanner } from './ToastBanner';

/** The toast that an action has put into the store, also one that the screen above has left behind. */
export const Toasts = () => {
  const toast = useAppSelector(({ commonReducer }) => commonReducer.toasts);
  return toast.text || toast.subtext ? (
    <ToastBanner key={toast.text || toast.subtext} {...toast} textStyle={toastText} />
  ) : null;
};

const toastText = { color: '#E1E2E5' };
