import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { deliver, isWaiting } from './actions';
import { restoreUnsent } from './unsent';
import { patience } from './untilAnswered';

/** Sends what did not arrive again and again, whichever screen is open, until the backend has it. */
export const useDelivery = () => {
  const dispatch = useAppDispatch();
  const hasWaiting = useAppSelector(({ chatRoomReducer }) =>
    Object.values(chatRoomReducer.unsent).flat().some(isWaiting),
  );

  useEffect(() => {
    dispatch(restoreUnsent()).then(() => dispatch(deliver()));
  }, []);
  useEffect(() => {
    if (!hasWaiting) return;
    const timer = setInterval(() => dispatch(deliver()), patience);
    return () => clearInterval(timer);
  }, [hasWaiting]);
};
