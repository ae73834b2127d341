import type { AnyGame } from '@/domain/records';
import { fetchAppConfigWithUserCoins } from '@/features/checkout/actions';
import { loadGame } from '@/store/actions/games';
import { keepOfGame } from '@/store/actions/ownGame';
import { useAppDispatch } from '@/store/hooks';
import { useLoadInView } from '@/ui/useLoad';
import { getBookingRows, getJoinPrice } from './requests';

/** The whole bill of a spot in this very game, loaded anew whenever its cart comes to the front. */
export const useJoinBill = (game: AnyGame) => {
  const dispatch = useAppDispatch();
  const { data, failure, load } = useLoadInView(async () => {
    const [rows, price, settings] = await Promise.all([
      getBookingRows(game.booking_id),
      getJoinPrice(game._id),
      dispatch(fetchAppConfigWithUserCoins(game.venue._id)),
      dispatch(loadGame({ gameId: game._id })),
    ]);
    if (!rows.ok) return rows;
    if (!price.ok) return price;
    if (!settings.ok) return settings;
    dispatch(keepOfGame(game._id, { joinPrice: price.data }));
    // What is booked, as far as it is.
    return { ...rows, data: { rows: rows.data, price: price.data } };
  }, [game._id]);
  return { bill: data, failure, load };
};
