import { pathId } from '@/domain/ids';
import type { FavouriteVenue } from '@/domain/records';
import { type Answer, ask, carriesList } from '@/server/ask';
import { userConstants } from '../actionTypes';
import type { Deferred } from '../store';

/** Adds the venue to the player's favourites, or takes it out when it is one. */
export const favouriteVenue =
  (venueId: string): Deferred<Promise<Answer<FavouriteVenue[]>>> =>
  async (dispatch) => {
    const path = `v2/user/set_favourite_venue/${pathId(venueId)}`;
    const answer = await ask<FavouriteVenue[]>('post', path, {}, { accepts: carriesList });
    if (answer.ok) dispatch({ type: userConstants.USER_FAV_VENUS, payload: answer.data });
    return answer;
  };
