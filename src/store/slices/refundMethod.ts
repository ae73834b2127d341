import type { CreditMethod } from '@/domain/records';
import { refundMethodConstants } from '../actionTypes';
import { sliceOf } from '../slice';

interface RefundMethodState {
  /** The newest first; nothing until they are loaded. What is chosen for a game lies with the game. */
  refundMethods?: CreditMethod[];
  /** Just added, not chosen yet. */
  tempUpi: string;
}

const initial: RefundMethodState = { refundMethods: undefined, tempUpi: '' };

const { set, slice } = sliceOf<RefundMethodState>();

export const refundMethodReducer = slice(initial, {
  [refundMethodConstants.SET_REFUND_METHOD_DATA]: set('refundMethods'),
  [refundMethodConstants.ADD_NEW_METHOD]: (method: CreditMethod, { refundMethods = [] }) => ({
    refundMethods: [...refundMethods, method],
  }),
  [refundMethodConstants.SET_TEMP_UPI]: set('tempUpi'),
});
