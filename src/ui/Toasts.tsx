import { useEffect } from 'react';
import { clearALLToasts } from '@/store/actions/toasts';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ToastBanner } from './ToastBanner';

const stays = 2000;

/** The toast that an action has put into the store, also one that the screen above has left behind. */
export const Toasts = () => {
  const dispatch = useAppDispatch();
  const toast = useAppSelector(({ commonReducer }) => commonReducer.toasts);
  const isShown = Boolean(toast.text || toast.subtext);

  // Each toast is a record of its own: one that follows another has its full time, too.
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => dispatch(clearALLToasts()), stays);
    return () => clearTimeout(timer);
  }, [toast]);

  return (
    isShown && <ToastBanner key={toast.text || toast.subtext} {...toast} textStyle={{ color: '#E1E2E5' }} />
  );
};
