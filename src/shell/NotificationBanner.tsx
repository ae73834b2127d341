import { useEffect } from 'react';
import type { PushNotification } from '@/domain/records';
import { foregroundNotification } from '@/store/actions/tabs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { NotificationCard } from './NotificationCard';
import { navigateNotification } from './notificationRouter';

const stay = 5_000;

/** Shows a push that came while the app is open, over whatever is on screen. */
export const NotificationBanner = () => {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector(({ commonReducer }) => commonReducer.notifcation_foreground);
  const push = useAppSelector(({ commonReducer }) => commonReducer.notifcation_data);
  const hide = () => dispatch(foregroundNotification());

  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(hide, stay);
    return () => clearTimeout(timer);
  }, [isShown]);

  const open = () => {
    hide();
    dispatch(navigateNotification(push as PushNotification));
  };

  return isShown && <NotificationCard push={push} onSwipeUp={hide} onPress={open} />;
};
