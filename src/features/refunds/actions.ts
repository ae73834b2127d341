import type { CreditMethod, LegacyRefundStatus } from '@/domain/records';
import { type CreditMethodId, chosenMethod, defaultMethodOf, methodOfGame } from '@/domain/refunds';
import type { Routes } from '@/domain/routes';
import { orAsItStands, readUnlessOvertaken } from '@/server/asItStands';
import { type Failure, inTime } from '@/server/ask';
import { loadGame } from '@/store/actions/games';
import { keepGame } from '@/store/actions/ownGame';
import { refundMethodConstants } from '@/store/actionTypes';
import type { Asking } from '@/store/store';
import {
  createContact,
  createNewFundAccount,
  getCreditMethods,
  receiptRazorpayRefund,
  setRefundMethod,
  trackRazorpayRefund,
  updateCreditMethod,
} from './requests';

/** Loads where the player's refunds can go, the newest first. What failed leaves those that are held. */
export const setRefundMethods = (): Asking<CreditMethod[]> => async (dispatch, getState) => {
  const answer = await readUnlessOvertaken(
    () => getState().refundMethodReducer.refundMethods,
    () => getCreditMethods(getState().loginReducer.user._id),
  );
  if (!answer.ok) return answer;
  const methods = [...answer.data.credit_methods].reverse();
  dispatch({ type: refundMethodConstants.SET_REFUND_METHOD_DATA, payload: methods });
  return { ...answer, data: methods };
};

const addNewMethod = (payload: CreditMethod) => ({
  type: refundMethodConstants.ADD_NEW_METHOD,
  payload,
});

const setTempUpi = (payload: string) => ({ type: refundMethodConstants.SET_TEMP_UPI, payload });

export const alreadyAdded = 'UPI already exists';

/** Adds a UPI id to where the player's refunds can go. */
export const addUpi =
  (address: string): Asking<CreditMethod> =>
  async (dispatch, getState) => {
    const { _id: user_id, handle: name, email = '', phone } = getState().loginReducer.user;
    const contact = await createContact({
      name,
      email,
      contact: phone,
      type: 'customer',
      reference_id: `player_${phone}`,
    });
    if (!contact.ok) return contact;
    const added = await createNewFundAccount({
      user_id,
      account_type: 'vpa',
      contact_id: contact.data.id,
      vpa: { address },
      type: 'user',
    });
    if (added.ok) dispatch(addNewMethod(added.data));
    const answer = await orAsItStands(added, async () => {
      const methods = await dispatch(setRefundMethods());
      const method = methods.ok && methods.data.find(({ vpa }) => vpa?.address === address);
      return method ? { ...methods, data: method } : undefined;
    });
    if (answer.ok) dispatch(setTempUpi(answer.data.vpa?.address ?? address));
    // An earlier try may have arrived late.
    else if (answer.message === alreadyAdded) await inTime(dispatch(setRefundMethods()));
    return answer;
  };

const unknown: Failure = { ok: false, message: 'This UPI ID is not among yours any more.', offline: false };

/** Makes a method the player's default for refunds. */
export const changeDefaultMethod =
  (method: CreditMethodId): Asking<unknown> =>
  async (dispatch, getState) => {
    const { loginReducer, refundMethodReducer } = getState();
    const chosen = chosenMethod(method, refundMethodReducer.refundMethods);
    if (!chosen) return unknown;
    const answer = await setRefundMethod(loginReducer.user._id, chosen);
    if (answer.ok) await inTime(dispatch(setRefundMethods()));
    return orAsItStands<unknown>(answer, async () => {
      const methods = await dispatch(setRefundMethods());
      return methods.ok && defaultMethodOf(methods.data) === method ? methods : undefined;
    });
  };

/** Chooses where the host's refund of a game goes; the game tells it from then on. */
export const changeGameMethod =
  (gameId: string, method: CreditMethodId, isDefault = false): Asking<unknown> =>
  async (dispatch, getState) => {
    const { loginReducer, refundMethodReducer } = getState();
    const { refundMethods } = refundMethodReducer;
    const chosen = chosenMethod(method, refundMethods);
    if (!chosen) return unknown;
    const update = { user_id: loginReducer.user._id, game_id: gameId, isDefault };
    // The app must not name another way than the money takes.
    const answer = await orAsItStands<unknown>(await updateCreditMethod(update, chosen), async () => {
      const game = await dispatch(loadGame({ gameId }));
      return game.ok && methodOfGame(game.data, refundMethods) === method ? game : undefined;
    });
    if (!answer.ok) return answer;
    const game = getState().gameReducer.games[gameId]?.game;
    if (game) dispatch(keepGame({ ...game, host_credit_method: chosen }));
    if (isDefault) await inTime(dispatch(setRefundMethods()));
    return answer;
  };

/** How far a refund is that goes back to where it was paid from: by its id, by the order, or out of a game. */
export const loadRefundStatus =
  (refund: Routes['RefundDetailsScreen'] | Routes['ReceiptRefund']): Asking<LegacyRefundStatus> =>
  async (_dispatch, getState) => {
    if (!('gameId' in refund)) {
      const { _id, order_id = '' } = refund;
      return trackRazorpayRefund(_id ? { _id } : { order_id });
    }
    const { loginReducer, gameReducer } = getState();
    const { gameId, payment_id } = refund;
    return receiptRazorpayRefund({
      booking_id: gameReducer.games[gameId]?.game?.booking_id,
      user: loginReducer.user._id,
      game: gameId,
      payment_id,
    });
  };
