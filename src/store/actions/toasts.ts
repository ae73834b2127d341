import type { ToastRecord } from '@/domain/records';
import { sentInviteToastText } from '@/domain/toasts';
import { commonConstants, gameConstants } from '../actionTypes';
import { batch } from '../store';

/** The banner shows one toast at a time; the empty record ends it. */
export const showToast = (toast: ToastRecord) => ({
  type: commonConstants.SHOW_TOAST,
  payload: { ...toast, raised_at: Date.now() },
});

/** Sets the share screen's toast and ends all others; with false it ends every toast. */
export const loadToast = (due: boolean) =>
  batch(
    { type: commonConstants.LOADING_TOAST, payload: due },
    clearALLToasts(),
    { type: gameConstants.MARK_NO_SHOW_TOAST, payload: false },
    { type: gameConstants.MARK_NO_SHOW_TEXT, payload: '' },
    { type: commonConstants.SHOUTOUT_TOGGLE, payload: false },
  );

export const clearALLToasts = () => ({ type: commonConstants.SHOW_TOAST, payload: {} });

export const sentInviteToast = () => showToast(sentInviteToastText());

/** Waits for a use. */
export const clearShoutout = () =>
  batch(
    { type: commonConstants.SHOUT_OUT_TOAST, payload: '' },
    { type: commonConstants.SHOUTOUT_TOGGLE, payload: false },
  );
