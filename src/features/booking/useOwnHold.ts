import { useIsFocused, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { isCartBusy, keepHold, releaseHold } from './actions';
import type { Cart } from './cart';

/**
 * The cart in front is the one whose hold the store has. However it is left, its hold is let go once, unless it was
 * booked; and it can't be left in the middle of a booking.
 */
export const useOwnHold = ({ rows, held_at, venue, from }: Cart, isBusy: boolean) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) dispatch(keepHold({ block: rows, held_venue: venue, held_at }));
  }, [isFocused]);
  useEffect(
    () => () => {
      dispatch(releaseHold(rows, from));
    },
    [],
  );
  usePreventRemove(isBusy, ({ data }) => {
    // What closes the cart once it is booked may come before the next drawing, and signing out ends everything.
    const isSignOut = data.action.type === 'RESET' && !data.action.target;
    if (isSignOut || !dispatch(isCartBusy())) navigation.dispatch(data.action);
  });
};
