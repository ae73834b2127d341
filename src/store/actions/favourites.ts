import { pathId } from '@/domain/ids';
import type { FavouriteVenue, LatLong } from '@/domain/records';
import { orAsItStands } from '@/server/asItStands';
import { type Answer, ask } from '@/server/ask';
import { askInTurn, inTurn } from '@/server/askInTurn';
import { listOrNone } from '@/server/needs';
import { userConstants } from '../actionTypes';
import type { Asking } from '../store';

const path = 'v2/user/fetch_favourite_venues';

/** Loads the venues that the player has marked, with how far they are from a place. */
export const userFavouriteVenus = (from?: LatLong | []): Asking<FavouriteVenue[]> =>
  keepingFavourites(() =>
    askInTurn('favourites', 'post', path, from, { needs: listOrNone<FavouriteVenue>() }),
  );

/**
 * Puts a venue among the player's favourites, or takes it out. The backend only turns around how it stands, so that
 * is read first: another device may have pressed.
 */
export const favouriteVenue = (venueId: string, wanted: boolean): Asking<FavouriteVenue[]> =>
  keepingFavourites(() =>
    inTurn('favourites', async (config) => {
      const read = () => ask('post', path, {}, { needs: listOrNone<FavouriteVenue>(), config });
      const isWanted = (favourites: FavouriteVenue[]) =>
        favourites.some(({ venue }) => venue._id === venueId) === wanted;
      const held = await read();
      if (!held.ok || isWanted(held.data)) return held;
      const turned = await ask(
        'post',
        `v2/user/set_favourite_venue/${pathId(venueId)}`,
        {},
        { needs: listOrNone<FavouriteVenue>(), config },
      );
      return orAsItStands(turned, async () => {
        const now = await read();
        return now.ok && isWanted(now.data) ? now : undefined;
      });
    }),
  );

/** Both answer with the whole list. */
const keepingFavourites =
  (work: () => Promise<Answer<FavouriteVenue[]>>): Asking<FavouriteVenue[]> =>
  async (dispatch) => {
    const answer = await work();
    if (answer.ok) dispatch({ type: userConstants.USER_FAV_VENUS, payload: answer.data });
    return answer;
  };
