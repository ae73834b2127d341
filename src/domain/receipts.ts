import { isOfOlderKind, isOriginalHost } from './games';
import type { AnyGame } from './records';
import type { Routes } from './routes';

type ReceiptRoute = Extract<
  keyof Routes,
  'Receipt' | 'UserViewReceipt' | 'OldReceipt' | 'OldUserViewReceipt'
>;

/** The screen with a game's receipt as this player may see it: who hosts it reads all that was paid. */
export const receiptRoute = (game: Pick<AnyGame, 'host' | 'split_status'>, userId: string): ReceiptRoute => {
  if (isOfOlderKind(game)) return isOriginalHost(game, userId) ? 'OldReceipt' : 'OldUserViewReceipt';
  return isOriginalHost(game, userId) ? 'Receipt' : 'UserViewReceipt';
};
