import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { CartRoute } from '@/domain/routes';
import { useNoWayOut } from '@/features/checkout/useNoWayOut';
import { useAppDispatch } from '@/store/hooks';
import { bringToFront } from './actions';
import type { Hold } from './cart';
import { releaseHold } from './releaseHold';

/**
 * The cart in front is the one whose hold the store has. However it is left, its hold is let go once, unless it was
 * booked; and it can't be left in the middle of a booking. Tells whether its slots are being held anew.
 */
export const useOwnHold = (
  { rows, venue, held_at }: Hold,
  { from, gameId }: CartRoute,
  onHeldAnew: (hold: Hold) => void,
) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [isHolding, setHolding] = useState(false);
  const comeToFront = async () => {
    // A second look, while the slots are still being held anew, ends at once.
    let asks = false;
    const onAsk = () => {
      asks = true;
      setHolding(true);
    };
    const hold = await dispatch(bringToFront({ rows, venue, held_at }, gameId, onAsk));
    if (asks) setHolding(false);
    if (hold) onHeldAnew(hold);
  };
  useEffect(() => {
    if (isFocused) comeToFront();
  }, [isFocused]);
  useEffect(
    () => () => {
      dispatch(releaseHold(rows, from));
    },
    [],
  );
  useNoWayOut();
  return isHolding;
};
