import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { bringToFront } from './actions';
import type { Cart } from './cart';
import { releaseHold } from './letGo';
import { useNoWayOut } from './useNoWayOut';

/**
 * The cart in front is the one whose hold the store has. However it is left, its hold is let go once, unless it was
 * booked; and it can't be left in the middle of a booking.
 */
export const useOwnHold = ({ rows, held_at, venue, from }: Cart) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) dispatch(bringToFront({ block: rows, held_venue: venue, held_at }));
  }, [isFocused]);
  useEffect(
    () => () => {
      dispatch(releaseHold(rows, from));
    },
    [],
  );
  useNoWayOut();
};
