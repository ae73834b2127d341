import { updateUser } from '@/store/actions/session';
import type { Asking } from '@/store/store';
import { answerRequest } from './requests';

/** Lets a player follow the signed-in one, or not. */
export const answerFollowRequest =
  (playerId: string, isYes: boolean): Asking<null> =>
  async (dispatch, getState) => {
    const answer = await answerRequest(playerId, isYes ? 'accept' : 'decline');
    if (answer.ok) {
      const { user } = getState().loginReducer;
      const requests = user.requests?.filter((asker) => idOf(asker) !== playerId);
      const followers = isYes ? [...new Set([...user.followers, playerId])] : user.followers;
      dispatch(updateUser({ ...user, requests, followers }));
    }
    return answer;
  };

export const idOf = (asker: string | { _id: string }) => (typeof asker === 'string' ? asker : asker._id);
