type Point = { x: number; y: number };

/** The banner at the top of the screen. The record without any field means no banner. */
export interface ToastRecord {
  /** "none" keeps the icon's room empty. */
  icon?: ToastIcon | 'none';
  /** The headline. */
  text?: string;
  /** The message. */
  subtext?: string;
  /** Two colours, and the points between which they blend. */
  colors?: [string, string];
  start?: Point;
  end?: Point;
  /** When it was put into the store, by the device's clock. */
  raised_at?: number;
}

/** Names of drawings. */
export type ToastIcon =
  | 'toastShoutout'
  | 'toastNoShoutout'
  | 'toastLumo'
  | 'SentInviteToastIcon'
  | 'KickPlayer'
  | 'CoHostToast'
  | 'CoHostRemovalToast'
  | 'NoShowToast'
  | 'NoShowRemovalToast'
  | 'ReschduledToastIcon'
  | 'GameCancelledToast'
  | 'PaymentInitiated'
  | 'green-star'
  | 'delete-icon';
