import type { CreditMethod } from '@/domain/records';
import { refundMethodConstants } from '../actionTypes';
import { set, slice } from '../slice';

export interface RefundMethodState {
  refundMethods: CreditMethod[];
  /** "veskcoins", "source" or a UPI address, like `tempSelected`. */
  selected: string;
  /** The kind being made the default: "veskcoins", "upi", "source" or "". */
  defaultMethod: string;
  /** The default that the backend holds. */
  userDefaultMethod: string;
  /** Marked in a picker, not confirmed yet. */
  tempSelected: string;
  /** Just added, not chosen yet. */
  tempUpi: string;
}

const initial: RefundMethodState = {
  refundMethods: [],
  selected: 'source',
  defaultMethod: '',
  userDefaultMethod: '',
  tempSelected: 'source',
  tempUpi: '',
};

export const refundMethodReducer = slice<RefundMethodState>(initial, {
  [refundMethodConstants.SET_REFUND_METHOD_DATA]: set('refundMethods'),
  [refundMethodConstants.ADD_NEW_METHOD]: (method: CreditMethod, { refundMethods }) => ({
    refundMethods: [...refundMethods, method],
  }),
  [refundMethodConstants.SET_SELECTED_METHOD]: set('selected'),
  [refundMethodConstants.SET_DEFAULT_METHOD]: set('defaultMethod'),
  [refundMethodConstants.SET_USER_DEFAULT_METHOD]: set('userDefaultMethod'),
  [refundMethodConstants.SET_TEMP_SELECTED_METHOD]: set('tempSelected'),
  [refundMethodConstants.SET_TEMP_UPI]: set('tempUpi'),
});
