import { isAmong, pricePerHead } from '@/domain/games';
import type { AnyGame, InviteStatus, ListedGame } from '@/domain/records';
import { isFull } from '@/domain/spots';

/** What a player who is not in a game can do about it. */
export type JoinStep =
  'join' | 'pay' | 'join_waitlist' | 'leave_waitlist' | 'request' | 'request_invite' | 'withdraw';

type Joinable = Pick<
  AnyGame,
  'limit' | 'users' | 'offline_users' | 'waitlist' | 'private_game' | 'pay_to_join'
>;

export const nextStep = (game: Joinable, userId: string, invite?: InviteStatus): JoinStep => {
  if (isFull(game)) return isAmong(game.waitlist, userId) ? 'leave_waitlist' : 'join_waitlist';
  // Whose request was accepted, but who isn't in yet, has to pay first.
  const isInvited = invite === 'invited' || invite === 'accepted';
  if (game.private_game && !isInvited) {
    // Who has declined can still ask.
    if (invite && invite !== 'declined') return 'withdraw';
    return game.pay_to_join ? 'request_invite' : 'request';
  }
  return game.pay_to_join ? 'pay' : 'join';
};

/** Among a player's own games: a host has let them in, but they have no spot yet. */
export const isYetToJoin = (
  { users, waitlist, players_left }: Pick<ListedGame, 'users' | 'waitlist' | 'players_left'>,
  userId: string,
): boolean => ![users, waitlist, players_left].some((people) => isAmong(people, userId));

interface StepButton {
  text: string;
  /** Outlined: what is there already can be taken back. */
  look?: 'inactive' | 'red';
}

export const stepButtons: Record<JoinStep, StepButton> = {
  join: { text: 'Join' },
  pay: { text: 'Pay & Join' },
  join_waitlist: { text: 'Join Waitlist' },
  leave_waitlist: { text: 'Leave Waitlist', look: 'red' },
  request: { text: 'Request to Join' },
  request_invite: { text: 'Request an Invite' },
  withdraw: { text: 'Requested', look: 'inactive' },
};

/** What a game without a price is taken to cost each player. */
const usualPrice = 200;

/** For each player, in rupees; `added` is what the host has put on the bill. */
export const shownPrice = (game: Parameters<typeof pricePerHead>[0], added?: number): number =>
  pricePerHead({ ...game, cost_per_head: game.cost_per_head || usualPrice * game.limit }, added);
