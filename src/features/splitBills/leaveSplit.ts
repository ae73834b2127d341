import { isOfOlderKind } from '@/domain/games';
import type { Game } from '@/domain/records';
import { close, type OpenScreen, push, screenInFront } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';

const screens = ['PlayerNoShow', 'InitiatePayment', 'SplitRefund', 'OldInitiatePayment', 'InitiatePlayer'];

const isAbout = (gameId: string) => (screen: OpenScreen) =>
  screens.includes(screen.name) && (screen.params as { gameId?: string } | undefined)?.gameId === gameId;

/** The bill is split. Whoever waits for that goes on, and nothing leads back to where it is done. */
export const leaveSplit = ({ _id: gameId, split_status }: Pick<Game, '_id' | 'split_status'>) => {
  const isOfThisSplit = isAbout(gameId);
  const front = screenInFront();
  if (front && isOfThisSplit(front) && !isOfOlderKind({ split_status })) push('SplitSuccess', { gameId });
  close((open) => open.filter(isOfThisSplit));
};

/** The bill has changed since the host has read of their refund: they say anew how many share it. */
export const backToCount = (gameId: string) => {
  say('The bill has changed. Please look at it again.');
  close((open) => open.filter((screen) => screen.name === 'SplitRefund' && isAbout(gameId)(screen)));
};
