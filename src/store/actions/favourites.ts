import { pathId } from '@/domain/ids';
import type { FavouriteVenue } from '@/domain/records';
import { askInTurn } from '@/server/askInTurn';
import { list } from '@/server/needs';
import { userConstants } from '../actionTypes';
import type { Asking } from '../store';

export const userFavouriteVenus = () => loadFavourites('v2/user/fetch_favourite_venues');

/** Adds the venue to the player's favourites, or takes it out when it is one. */
export const favouriteVenue = (venueId: string) =>
  loadFavourites(`v2/user/set_favourite_venue/${pathId(venueId)}`);

/** Both answer with the whole list. */
const loadFavourites =
  (path: string): Asking<FavouriteVenue[]> =>
  async (dispatch) => {
    const answer = await askInTurn('favourites', 'post', path, {}, { needs: list<FavouriteVenue>() });
    if (answer.ok) dispatch({ type: userConstants.USER_FAV_VENUS, payload: answer.data });
    return answer;
  };
