import { addAmounts } from './money';
import type { AnyGame, Game, GamePlayer, PendingPlayerDue, SplitBillData } from './records';
import { isCancelled } from './status';
import { india, type Time } from './time';

/** Who somebody is to a game, what state it is in, and what leaving it costs. The app and its backend ask the same. */

type Person = { _id: string } | string;

export const idOf = (person: Person): string => (typeof person === 'string' ? person : person._id);

/** Lists of people hold records or bare ids; an absent one is empty. */
export const isAmong = (people: readonly Person[] | undefined, userId: string): boolean =>
  (people ?? []).some((person) => idOf(person) === userId);

interface Hosts {
  host: readonly Person[];
}

export const isHost = ({ host }: Hosts, userId: string): boolean => isAmong(host, userId);

export const isOriginalHost = ({ host }: Hosts, userId: string): boolean =>
  host.length > 0 && idOf(host[0]) === userId;

/** Who books and pays the slot, if it is one of the hosts. */
export const bookingHost = ({
  host,
  split_status,
  booked_by = 'NA',
  created_by,
}: Pick<AnyGame, 'host' | 'split_status' | 'booked_by' | 'created_by'>): GamePlayer | undefined =>
  split_status === 'booking_pending' || booked_by === 'NA'
    ? host.find(({ handle }) => handle === created_by)
    : host.find(({ _id }) => _id === booked_by._id);

export const isNoShow = ({ no_shows }: Pick<AnyGame, 'no_shows'>, userId: string): boolean =>
  (no_shows ?? []).some(({ user }) => user === userId);

/** With whom a player has played: the others who came, and nobody for who stayed away. */
export const playedWith = <Player extends Person>(
  { users, no_shows }: Pick<AnyGame, 'no_shows'> & { users: readonly Player[] },
  userId: string,
): Player[] => {
  const came = users.filter((player) => !isNoShow({ no_shows }, idOf(player)));
  return isAmong(came, userId) ? came.filter((player) => idOf(player) !== userId) : [];
};

/** The players and guests who share the bill, as far as the game knows them: by their ids. */
export const sharersOf = ({
  users,
  offline_users = [],
  no_shows,
}: Pick<AnyGame, 'offline_users' | 'no_shows'> & { users: readonly Person[] }): string[] => [
  ...users.map(idOf).filter((userId) => !isNoShow({ no_shows }, userId)),
  ...offline_users.map(({ _id = '' }) => _id),
];

/** Names for so many more guests, each of which no other has. */
export const newGuestNames = (guests: readonly { name: string }[], count: number): string[] => {
  const names = guests.map(({ name }) => name);
  for (let number = guests.length + 1; names.length < guests.length + count; number += 1) {
    const name = `Guest ${number}`;
    if (!names.includes(name)) names.push(name);
  }
  return names.slice(guests.length);
};

export const isReported = ({ reported_user }: Pick<AnyGame, 'reported_user'>, userId: string): boolean =>
  (reported_user ?? []).some(({ user_id }) => user_id === userId);

type Status = Pick<AnyGame, 'booking_status' | 'split_status'>;

/** Games of the older kind have another page, another split and other receipts. */
export const isOfOlderKind = ({ split_status }: Pick<Status, 'split_status'>): boolean => !split_status;

/** Cancelled by either of its states. */
export const isCalledOff = ({ booking_status, split_status }: Status): boolean =>
  isCancelled(booking_status) || isCancelled(split_status || '');

/** The slot went to somebody else, or was never booked in time. */
export const isBookedOut = ({ booking_status }: Pick<Status, 'booking_status'>): boolean =>
  /^(booked[ _]out|timed ?out)$/.test(booking_status);

/** The bill has been split among the players. */
export const isSplit = ({ split_status }: Pick<Status, 'split_status'>): boolean =>
  /^(after_split|completed)$/i.test(split_status || '');

/** The same, in either of the two ways to do it. Of the older one a closed bill is split, too, and nobody owes any more. */
export const hasSplitBill = (game: Pick<Game, 'split_up' | 'split_status'>): boolean =>
  Boolean(game.split_up) || isSplit(game);

/** What was read before the bill was split says of nobody that they have paid. */
export const isSplitKnown = (
  { split_status }: Pick<Status, 'split_status'>,
  split?: Pick<SplitBillData, 'final_number_of_players_splitting'>,
): boolean => split_status !== 'after_split' || Boolean(split?.final_number_of_players_splitting);

export const hasStarted = ({ start_time }: Pick<AnyGame, 'start_time'>, now: Date): boolean =>
  now.getTime() > Date.parse(start_time);

export const hasEnded = ({ end_time }: Pick<AnyGame, 'end_time'>, now: Date): boolean =>
  now.getTime() > Date.parse(end_time);

/** It has taken place, and is over. */
export const wasPlayed = (game: Pick<AnyGame, 'end_time'> & Status, now: Date): boolean =>
  hasEnded(game, now) && !isCalledOff(game) && !isBookedOut(game);

/** Nobody can join any more: it has begun, lost its slot, was called off, or everybody has left. */
export const isOver = (game: Pick<AnyGame, 'start_time' | 'users'> & Status, now: Date): boolean =>
  hasStarted(game, now) || isBookedOut(game) || isCalledOff(game) || game.users.length === 0;

type Split = Pick<
  SplitBillData,
  'pending_amount_due_from_players' | 'pending_amount_due_from_players_offline'
>;

/** What a player or a guest owes of the split bill; nothing owed has no entry. */
export const dueOf = (split: Partial<Split> | undefined, id: string): PendingPlayerDue | undefined =>
  [
    ...(split?.pending_amount_due_from_players ?? []),
    ...(split?.pending_amount_due_from_players_offline ?? []),
  ].find(({ _id, user_id }) => _id === id || user_id === id);

/**
 * Whether a player or guest has settled their share. Once the bill is split only the split tells, and until it is
 * there nobody counts as paid.
 */
export const hasPaid = (
  game: Pick<AnyGame, 'split_status' | 'paid_users' | 'offline_users'>,
  id: string,
  split?: Partial<Split>,
): boolean => {
  if (isSplit(game)) return split !== undefined && dueOf(split, id)?.status !== 'pending';
  return (
    (game.paid_users ?? []).includes(id) ||
    (game.offline_users ?? []).some((guest) => guest._id === id && guest.paid_status)
  );
};

type Leaving = Hosts &
  Pick<AnyGame, 'booking_status' | 'start_time' | 'safe_to_leave'> & {
    venue: { cancellation_time?: number };
  };

/** Hours before the start until which a player leaves, or the original host cancels, without a fee. */
export const safeHours = (
  { host, safe_to_leave, venue }: Pick<Leaving, 'host' | 'safe_to_leave' | 'venue'>,
  userId: string,
): number => (isOriginalHost({ host }, userId) ? (venue.cancellation_time ?? 0) : safe_to_leave || 4);

/** The last moment to leave or cancel without a fee. */
export const leaveBy = (game: Leaving, userId: string) =>
  india(game.start_time).subtract(safeHours(game, userId), 'hour');

/** Leaving costs a fee by now. For players that begins only with a booked slot. */
export const isSafePeriodOver = (game: Leaving, userId: string, now: Date): boolean =>
  (isOriginalHost(game, userId) || game.booking_status === 'booked') &&
  minutesUntil(game.start_time, now) < 60 * safeHours(game, userId);

/** Whole minutes, cut towards zero. */
export const minutesUntil = (time: Time, now: Date): number =>
  Math.trunc((india(time).valueOf() - now.getTime()) / 60_000);

/**
 * What becomes of the money that a player has paid in when they leave; for the original host of a booked game, when
 * they cancel it. "half_if_full": half comes back once the game has been played with all spots filled.
 */
type Settlement = 'nothing' | 'refund' | 'fee' | 'half_if_full';

export const onLeaving = (game: Leaving, userId: string, hasPaidIn: boolean, now: Date): Settlement => {
  if (!hasPaidIn) return 'nothing';
  if (!isSafePeriodOver(game, userId, now)) return 'refund';
  return isOriginalHost(game, userId) ? 'fee' : 'half_if_full';
};

/** What comes back then: the dialog has promised the same to the paisa. */
export const halfBack = (paid: number): number => addAmounts(paid / 2);

type Priced = Pick<AnyGame, 'cost_per_head' | 'service_fee' | 'added_expense' | 'limit'>;

/** In whole rupees: the slot, the fees, and `added`, which the host has put on the bill. */
export const pricePerHead = (
  { cost_per_head, service_fee, added_expense, limit }: Priced,
  added = added_expense,
): number => Math.round(addAmounts(cost_per_head, service_fee, added) / limit);

/** Enough players with an account for a reward. */
export const earnsReward = ({
  users,
  sport_name,
  rewards_player_count,
}: Pick<AnyGame, 'users' | 'sport_name' | 'rewards_player_count'>): boolean => {
  const least = Number(rewards_player_count?.min[sport_name] ?? Number.NaN);
  return users.length >= least;
};
