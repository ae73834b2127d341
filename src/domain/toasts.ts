/*
 * Builds the records for the short messages that follow an action, each an icon name with a line
 * of text. Every exported function makes a fresh record through one helper and shows nothing
 * itself, so the caller has to hand the result on.
 */
import type { ToastRecord } from './records';

const toast = (icon: ToastRecord['icon'], subtext: string): ToastRecord => ({ icon, subtext });

export const shoutoutGivenToast = () => toast('toastShoutout', 'Shoutout has been given!');
export const shoutoutRemovedToast = () => toast('toastNoShoutout', 'Shoutout has been removed!');
export const postedOnLumoToast = () => toast('toastLumo', 'Your game is now on Lumo!');
export const removedFromLumoToast = () => toast('toastLumo', 'Your game is removed from Lumo!');
export const sentInviteToastText = () => toast('SentInviteToastIcon', 'Invites have been updated.');

/**
 * The caller words this toast and the next two; the icon alone is settled here.
 */
export const kickplayerToast = (text: string) => toast('KickPlayer', text);
export const makeHostToast = (text: string) => toast('CoHostToast', text);
export const removeHostToast = (text: string) => toast('CoHostRemovalToast', text);
export const markNoShowToast = () => toast('NoShowToast', 'No show marked successfully!');
export const removeNoShowToast = () => toast('NoShowRemovalToast', 'Removed as a no show!');

/**
 * The icon field is filled even here: 'none' is a value of its own.
 */
export const markUserPaidToast = () => toast('none', 'Player marked as paid');
export const markUserUnPaidToast = () => toast('none', 'Player marked as unpaid');
export const playerReportedToast = () => toast('none', 'Player reported for not paying');

export const gameEditedToast = () => toast('ReschduledToastIcon', 'Game settings edited successfully.');
/**
 * Shares its icon with the toast for an edited game though it reports a refusal, so only the text
 * tells them apart.
 */
export const slotBlockedToast = () =>
  toast('ReschduledToastIcon', 'slot is been blocked by another user try again in few minutes.');
export const gameCancelledToast = () => toast('GameCancelledToast', 'Game cancelled successfully.');
export const withDrawToast = () => toast('PaymentInitiated', 'Withdraw initiated successfully!');
export const splitBillToast = () => toast('PaymentInitiated', 'Payment initiated successfully!');
