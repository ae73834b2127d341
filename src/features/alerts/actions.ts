import { idOf } from '@/domain/games';
import { orAsItStands } from '@/server/asItStands';
import type { Answer } from '@/server/ask';
import { myProfile } from '@/store/actions/profiles';
import { updateUser } from '@/store/actions/session';
import type { Asking } from '@/store/store';
import { answerRequest } from './requests';

/** Lets a player follow the signed-in one, or not. Another device may have said the same before. */
export const answerFollowRequest =
  (playerId: string, isYes: boolean): Asking<unknown> =>
  async (dispatch, getState) => {
    const look = async () => {
      const me = await dispatch(myProfile());
      if (!me.ok || me.data.requests?.some((asker) => idOf(asker) === playerId)) return;
      return me.data.followers.includes(playerId) === isYes ? me : undefined;
    };
    const asked: Answer<unknown> = await answerRequest(playerId, isYes ? 'accept' : 'decline');
    const answer = await orAsItStands(asked, look, 404, 409);
    if (answer.ok) {
      const { user } = getState().loginReducer;
      const requests = user.requests?.filter((asker) => idOf(asker) !== playerId);
      const followers = isYes ? [...new Set([...user.followers, playerId])] : user.followers;
      dispatch(updateUser({ ...user, requests, followers }));
    }
    return answer;
  };
