import type { Club } from '@/domain/records';
import { orAsItStands } from '@/server/asItStands';
import { myProfile } from '@/store/actions/profiles';
import type { Asking } from '@/store/store';
import { type ClubFields, postClub } from './requests';
import { isSameName } from './rules';

/**
 * Creates a club, which then stands on the player's profile, too. `tries` holds what was sent so far, the newest last:
 * an earlier one may have arrived, although its answer has not, and have taken the name.
 */
export const createClub =
  (tries: ClubFields[]): Asking<Club> =>
  async (dispatch) => {
    const answer = await postClub(tries[tries.length - 1]);
    if (answer.ok) dispatch(myProfile());
    const findOwn = async () => {
      const me = await dispatch(myProfile());
      const club =
        me.ok && me.data.new_clubs.find((own) => own.created_by === me.data._id && isAmong(tries, own));
      return club ? { ...me, data: club } : undefined;
    };
    return orAsItStands(answer, findOwn, 409);
  };

const isAmong = (tries: ClubFields[], { name, description }: Club) =>
  tries.some((sent) => isSameName(sent.name, name) && sent.description.trim() === description.trim());
