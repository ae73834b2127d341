import type { PopupName } from '@/domain/popups';
import { purple } from '@/ui/moneyText';

/** What a button of a popup does. */
export type PopupAction =
  | 'close'
  | 'retry'
  | 'check'
  | 'leaveBooking'
  | 'toCart'
  | 'payAgain'
  | 'joinWaitlist'
  | 'reloadShares'
  | 'giveUpShares';

interface Popup {
  icon?: string;
  heading: string;
  body: string;
  /** Money may have been taken: what became of it follows the first paragraph. */
  tellsRefund?: true;
  body_2?: string;
  cancel?: string;
  button: string;
  action: PopupAction;
  /** The button's. */
  colors?: typeof purple;
  /** By any back, too. */
  back?: PopupAction;
  /** Only its button closes it. */
  isFirm?: true;
}

const deducted = 'Any amount deducted will be refunded in 4-7 business days.';

/** Follows the first paragraph. A refund is announced once the backend has it. */
export const refundWords = (isRefunded: boolean) =>
  isRefunded ? 'A refund has been initiated for the debited amount.' : deducted;

const held: Omit<Popup, 'icon'> = {
  heading: 'Slot blocked for you',
  body: 'Make your payment before the timer runs down to confirm your booking.',
  button: 'Ok',
  action: 'close',
};

const notThrough = { icon: 'payment-failed', heading: 'Oops! Your payment did not go through.', body: '' };

const timeOut: Popup = {
  icon: 'hold-over',
  heading: 'Sorry, you ran out of time!',
  body: 'Your booking didn’t go through as the session timed out.',
  body_2: 'Try again to book your slot.',
  button: 'Retry',
  action: 'leaveBooking',
};

const spotTaken: Popup = {
  icon: 'hold-over',
  heading: 'Oops! Game full',
  body: "Look's like the spot is not available anymore.",
  button: 'Close',
  action: 'close',
};

const confirming: Popup = {
  icon: 'hold-timer',
  heading: 'Your payment is being confirmed',
  body: 'We could not reach Zendaro to confirm it. It gets you what you have paid for, or it comes back to you.',
  button: 'Check again',
  action: 'check',
};

/** Every popup about payments, by its name. */
export const popups: Record<PopupName, Popup> = {
  'Red Timer': { icon: 'hold-over', ...held },
  timer: { icon: 'hold-timer', ...held },
  toolTip: {
    icon: 'blueClock',
    heading: 'This slot is being held for you',
    body: 'You have 4m:59s to make a payment and confirm the booking.',
    button: 'Close',
    action: 'close',
  },
  toggle: {
    heading: 'Service fee',
    body: 'This helps us run our platform and offer services like 24/7 support.',
    button: 'Close',
    action: 'close',
  },

  retry: { ...notThrough, tellsRefund: true, cancel: 'Cancel', button: 'Retry', action: 'retry' },
  slotRefunded: { ...notThrough, tellsRefund: true, button: 'Ok', action: 'close' },
  fullTimeout: timeOut,
  timeOut: { ...timeOut, tellsRefund: true },
  sessiontimeOut: { ...timeOut, tellsRefund: true },
  otherPaymentFullTimeout: {
    ...timeOut,
    body: 'Your payment didn’t go through as the session timed out.',
    tellsRefund: true,
    action: 'toCart',
  },

  gameFull: {
    icon: 'slot_blocked',
    heading: 'Oops! Game full',
    body: 'Another player is making a payment to join this game. Try again in a few minutes.',
    button: 'Ok',
    action: 'close',
  },
  gameTaken: spotTaken,
  spotUnavailable: { ...spotTaken, tellsRefund: true },
  joinWaitlist: {
    heading: 'Join the Waitlist?',
    body: "We'll notify you if a spot opens up. \n\nAfter being notified, you’ll still have to join the game to confirm your spot.",
    cancel: 'Cancel',
    button: 'Join Waitlist',
    action: 'joinWaitlist',
  },
  ClearPending: {
    heading: 'Clear pending payments!',
    body: 'Payments from your previous games are still pending.',
    body_2: 'Please clear the dues to continue hosting and joining on Zendaro.',
    button: 'Ok',
    action: 'close',
  },
  transactionFailed: {
    icon: 'payment-failed',
    heading: 'Transaction failed!',
    body: "Your payment didn't go through. Try again to confirm your spot.",
    cancel: 'Cancel',
    button: 'Retry',
    action: 'payAgain',
  },
  payjoinTimeout: { ...timeOut, tellsRefund: true, action: 'payAgain' },

  // Closed, it is asked about before the same thing is paid for again.
  confirming: { ...confirming, cancel: 'Close' },
  // Only this popup knows of a payment that a cart has collected itself.
  unclear: { ...confirming, isFirm: true },

  SplitPaymentBlocked: {
    heading: 'Payment blocked',
    body: 'Someone from your game is trying to pay for another player. Please try again in a few minutes.',
    button: 'Ok',
    colors: purple,
    action: 'reloadShares',
    back: 'reloadShares',
  },
  SplitPaymentFailed: {
    icon: 'hold-over',
    heading: 'Payment Refunded',
    body: 'Your payment didn’t go through as someone else from your game is trying to make the same payment.',
    tellsRefund: true,
    button: 'Ok',
    colors: purple,
    action: 'reloadShares',
    back: 'reloadShares',
  },
  SplitPaymentRetry: {
    icon: 'payment-failed',
    heading: 'Transaction failed!',
    body: 'Your payment did not go through. Try again to pay your share.',
    cancel: 'Cancel',
    button: 'Retry',
    colors: purple,
    action: 'payAgain',
    back: 'giveUpShares',
  },
};
