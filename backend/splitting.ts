import { isNoShow, isOfOlderKind, newGuestNames, sharersOf } from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import type { GuestPlayer } from '@/domain/records';
import { type Call, type Happening, Refusal } from './endpoint';
import {
  type Due,
  duesOf,
  enterPayment,
  feeOf,
  paymentsOf,
  shareOf,
  sumsOf,
  walletBalance,
} from './gameMoney';
import { postOf } from './gameRecords';
import { letSharesGo, sharesOfOthers } from './heldSpots';
import { newId } from './ids';
import { tellPages } from './notices';
import { giveBack } from './payouts';
import type { State, StoredGame } from './state';

/** A bill is shared by so many at most. */
export const mostSharers = 38;

/**
 * A game as it is once so many share its bill. Whom the game doesn't know yet becomes a guest, so that their share can be
 * paid, too. Nothing is changed: a trial run asks for the same.
 */
export const asSplit = (state: State, game: StoredGame, players: number): StoredGame => {
  const missing = players - sharersOf(game).length;
  const offline_users = [...game.offline_users, ...newGuests(game.offline_users, missing)];
  const whole = { ...game, offline_users };
  const among = sharersOf(whole);
  return {
    ...whole,
    split: { share: shareOf(state, game, among), among, marked: [], feed: feeBearers(state, game, among) },
  };
};

const newGuests = (held: GuestPlayer[], missing: number): GuestPlayer[] =>
  newGuestNames(held, missing).map((name, at) => ({
    _id: newId('guest'),
    name,
    paid_status: false,
    index: held.length + at + 1,
  }));

/** In games of the older kind the fee for having found the game on the feed comes with the share. */
const feeBearers = (state: State, game: StoredGame, among: string[]): string[] => {
  if (!isOfOlderKind(game) || !postOf(state, game._id)) return [];
  const hasPaidFee = paymentsOf(state, game)
    .filter(({ fee = 0 }) => fee > 0)
    .map(({ by }) => by);
  return among.filter((id) => game.users.includes(id) && !game.host.includes(id) && !hasPaidFee.includes(id));
};

/** Splits the bill for good. Who has paid more than a share gets the rest back, then the venue and the host are paid. */
export const splitBill = (happening: Happening, game: StoredGame, players: number) => {
  const { state } = happening;
  const { offline_users, split } = asSplit(state, game, players);
  Object.assign(game, { offline_users, split });
  for (const { _id, paid, share } of duesOf(state, game))
    if (_id !== game.booked_by)
      giveBack(happening, game, _id, addAmounts(paid, -share), 'player_refund_after_split');
  settleWallet(happening, game, { atSplit: true });
};

/**
 * Moves on what lies in the wallet of a split game: to the venue until its bill is paid, then to the host who booked. They
 * get theirs at the split, as far as the wallet reaches, when they ask for it, and by itself once nobody owes anything.
 */
export const settleWallet = (happening: Happening, game: StoredGame, { atSplit = false } = {}) => {
  const { state } = happening;
  const { booked_by = '', split, completed_by } = game;
  if (!split || completed_by) return;
  const toVenue = Math.min(walletBalance(state, game), sumsOf(state, game).toVenue);
  if (compareAmounts(toVenue, 0) > 0)
    enterPayment(happening, game, { by: '', for: '', amount: -toVenue, reason: 'payment_to_venue' });
  const { dues, toVenue: left, available } = sumsOf(state, game);
  // What is open after a split was closed, the host has collected outside the app.
  const isPaid = split.isClosed || dues.every(({ status }) => status !== 'pending');
  const isSettled = compareAmounts(left, 0) === 0 && isPaid;
  if (atSplit || isSettled) giveBack(happening, game, booked_by, available, 'host_refund_after_split_auto');
  if (!isOfOlderKind(game)) game.split_status = isSettled ? 'completed' : 'after_split';
};

/** All of these shares, as long as this player can pay each of them now. */
const openShares = (call: Call, game: StoredGame, shares: string[]): Due[] | undefined => {
  const { state, me } = call;
  if (isNoShow(game, me._id) || game.split?.isClosed) return;
  const taken = sharesOfOthers(call, game, me._id);
  const dues = duesOf(state, game).filter(
    ({ _id, status }) => shares.includes(_id) && status === 'pending' && !taken.includes(_id),
  );
  return dues.length > 0 && dues.length === new Set(shares).size ? dues : undefined;
};

/** Refuses shares that are paid, or that somebody else is paying. */
export const sharesPrice = (call: Call, game: StoredGame, shares: string[]): number => {
  const { state, me } = call;
  if (!game.users.includes(me._id)) throw new Refusal('Only its players can pay for a game.', 403);
  const dues = openShares(call, game, shares);
  if (!dues) throw new Refusal('One of these shares is not open any more.');
  return addAmounts(...dues.flatMap((due) => [due.amount, feeOf(state, game, due)]));
};

/**
 * Enters shares as paid by the player, all or none. The wallet moves on, and everybody who has the game open sees it.
 */
export const payShares = (call: Call, game: StoredGame, shares: string[], paidInCoins: number): boolean => {
  const { state, me } = call;
  const dues = openShares(call, game, shares);
  if (!dues) return false;
  let left = paidInCoins;
  for (const due of dues) {
    const { _id, amount } = due;
    const fee = feeOf(state, game, due);
    const coins = Math.min(left, addAmounts(amount, fee));
    left = addAmounts(left, -coins);
    enterPayment(call, game, {
      by: me._id,
      for: _id,
      amount,
      reason: 'player_paying_after_split',
      ...(coins > 0 && { coins }),
      ...(fee > 0 && { fee }),
    });
  }
  letSharesGo(call, game, me._id, shares);
  settleWallet(call, game);
  tellPages(call, game.channel);
  return true;
};
