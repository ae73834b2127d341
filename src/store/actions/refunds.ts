import { ask } from '@/server/ask';
import { userConstants } from '../actionTypes';
import type { Asking } from '../store';

/** Whether the player may join games: false while shares of earlier ones are unpaid. */
export const fetchUserPaidState = (): Asking<boolean> => async (dispatch) => {
  const answer = await ask('post', 'v2/user/user_paid_status', {}, { needs: ({ data }) => Boolean(data) });
  if (answer.ok) dispatch({ type: userConstants.USER_PAID_UP_STATUS, payload: answer.data });
  return answer;
};
