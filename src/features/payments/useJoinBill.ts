/*
 * Fetches booking rows and join price side by side on each focus, puts the price in the store too,
 * and returns the bill, a failure message and the loader for another try.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { AnyGame, BookingSlotRow, GamePaymentDetails } from '@/domain/records';
import { fetchAppConfigWithUserCoins } from '@/features/booking/actions';
import { getJoinPrice } from '@/features/joining/requests';
import { loadGame } from '@/store/actions/games';
import { keepOfGame } from '@/store/actions/ownGame';
import { useAppDispatch } from '@/store/hooks';
import { getBookingRows } from './requests';

interface Bill {
  /** What is booked, as far as it is. */
  rows: BookingSlotRow[];
  price: GamePaymentDetails;
}

/** The whole bill of a place in this very game, loaded anew whenever its cart comes to the front. */
export const useJoinBill = (game: AnyGame) => {
  const dispatch = useAppDispatch();
  const [bill, setBill] = useState<Bill>();
  const [failure, setFailure] = useState('');

  const load = async () => {
    setFailure('');
    const [rows, price, settings] = await Promise.all([
      getBookingRows(game.booking_id),
      getJoinPrice(game._id),
      dispatch(fetchAppConfigWithUserCoins(game.venue._id)),
      dispatch(loadGame({ gameId: game._id })),
    ]);
    // Only the first failure in this order is told, and a bill from an earlier load then stays.
    // The result of loadGame is not looked at.
    if (!rows.ok) setFailure(rows.message);
    else if (!price.ok) setFailure(price.message);
    else if (!settings.ok) setFailure(settings.message);
    else {
      dispatch(keepOfGame(game._id, { joinPrice: price.data }));
      setBill({ rows: rows.data, price: price.data });
    }
  };
  // Loading sets state, so a callback made anew on each render would load without end.
  useFocusEffect(
    useCallback(() => {
      // Not returned: a focus effect may return only a cleanup function, not a promise.
      load();
    }, [game._id]),
  );
  return { bill, failure, load };
};
