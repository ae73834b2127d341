import type { CreditMethod } from '@/domain/records';
import { type CreditMethodId, chosenMethod } from '@/domain/refunds';
import { readUnlessOvertaken } from '@/server/asItStands';
import type { Failure } from '@/server/ask';
import { keepGame } from '@/store/actions/ownGame';
import { refundMethodConstants } from '@/store/actionTypes';
import type { Asking } from '@/store/store';
import { getCreditMethods, setRefundMethod, updateCreditMethod } from './requests';

/** Loads where the player's refunds can go, the newest first. What failed leaves those that are held. */
export const setRefundMethods = (): Asking<CreditMethod[]> => async (dispatch, getState) => {
  const answer = await readUnlessOvertaken(
    () => getState().refundMethodReducer.refundMethods,
    () => getCreditMethods(getState().loginReducer.user._id),
  );
  if (!answer.ok) return answer;
  const methods = answer.data.credit_methods.toReversed();
  dispatch({ type: refundMethodConstants.SET_REFUND_METHOD_DATA, payload: methods });
  return { ...answer, data: methods };
};

export const addNewMethod = (payload: CreditMethod) => ({
  type: refundMethodConstants.ADD_NEW_METHOD,
  payload,
});

export const setTempUpi = (payload: string) => ({ type: refundMethodConstants.SET_TEMP_UPI, payload });

const unknown: Failure = { ok: false, message: 'This UPI ID is not among yours any more.', offline: false };

/** Makes a method the player's default for refunds. */
export const changeDefaultMethod =
  (method: CreditMethodId): Asking<unknown> =>
  async (dispatch, getState) => {
    const { loginReducer, refundMethodReducer } = getState();
    const chosen = chosenMethod(method, refundMethodReducer.refundMethods);
    if (!chosen) return unknown;
    const answer = await setRefundMethod(loginReducer.user._id, chosen);
    if (answer.ok) await dispatch(setRefundMethods());
    return answer;
  };

/** Chooses where the host's refund of a game goes; the game tells it from then on. */
export const changeGameMethod =
  (gameId: string, method: CreditMethodId, isDefault = false): Asking<unknown> =>
  async (dispatch, getState) => {
    const { loginReducer, refundMethodReducer } = getState();
    const chosen = chosenMethod(method, refundMethodReducer.refundMethods);
    if (!chosen) return unknown;
    const answer = await updateCreditMethod(
      { user_id: loginReducer.user._id, game_id: gameId, isDefault },
      chosen,
    );
    if (!answer.ok) return answer;
    const game = getState().gameReducer.games[gameId]?.game;
    if (game) dispatch(keepGame({ ...game, host_credit_method: chosen }));
    if (isDefault) await dispatch(setRefundMethods());
    return answer;
  };
