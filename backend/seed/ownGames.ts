import { sharersOf, wasPlayed } from '@/domain/games';
import { india } from '@/domain/time';
import { split as splitAmong } from '../endpoints/splitBills';
import { duesOf, enterPayment, sumsOf, walletBalance } from '../gameMoney';
import { chance } from '../random';
import { settleWallet } from '../splitting';
import type { State, StoredGame } from '../state';
import { castVote } from '../votes';
import { hour, later } from './ago';
import { addSeededGame, postGame } from './games';
import { inPast, settle } from './life';
import { isFriend, userId } from './players';

export type Happens = (state: State, game: StoredGame, now: Date) => void;

export interface Plan {
  /** Its ids are made of it, whatever it is called. */
  key: string;
  name: string;
  venue: string;
  /** From today; whole hours of the Indian clock. */
  daysLater: number;
  hour: number;
  /** Who is in it, by user name; the first hosts it. */
  of: string[];
  /** And so many others. */
  others?: number;
  posted?: boolean;
  change?: Partial<StoredGame> & { advance?: number };
  /** What happens before it. */
  before?: Happens;
  /** Who has voted for whom as the best player. */
  votes?: (users: string[]) => StoredGame['votes'];
  /** What happens once it was played. */
  after?: Happens;
  /** As `addTalk` reads it. */
  talk?: string;
}

export const guests = (...names: string[]) => ({
  offline_users: names.map((name, at) => ({
    _id: `guest_${at + 1}`,
    name,
    paid_status: false,
    index: at + 1,
  })),
});

/** An hour after the game its bill is split, and soon everybody has paid their share but these players and guests. */
export const split =
  (...owing: string[]) =>
  (state: State, game: StoredGame) => {
    const host = game.booked_by ?? game.host[0];
    const after = (minutes: number) => inPast(state, later(game.end_time, hour + minutes), host);
    splitAmong(after(0), game, sharersOf(game).length);
    const paying = duesOf(state, game).filter(
      ({ _id, status }) => status === 'pending' && !owing.includes(_id),
    );
    paying.forEach(({ _id, amount }, at) => {
      enterPayment(after((hour * at) / paying.length), game, {
        by: state.users[_id] ? _id : host,
        for: _id,
        amount,
        reason: 'player_paying_after_split',
      });
    });
    settleWallet(after(hour), game);
  };

/** The third player owes a share, and so do the last one and the guests, for whom others can pay. */
export const splitAndOwed = (state: State, game: StoredGame) => {
  const guests = game.offline_users.map(({ _id = '' }) => _id);
  split(game.users[2], game.users[game.users.length - 1], ...guests)(state, game);
};

/** The venue was paid at its counter, or after a while nobody asked any more. What was open is settled outside the app. */
export const completed =
  (by: StoredGame['completed_by'], isSplit: boolean) => (state: State, game: StoredGame) => {
    if (isSplit) splitAndOwed(state, game);
    const enter = (amount: number, reason: 'payment_to_venue' | 'venue_completing_game') =>
      enterPayment(inPast(state, later(game.end_time, 3 * hour)), game, { by: '', for: '', amount, reason });
    const balance = walletBalance(state, game);
    if (balance > 0) enter(-balance, 'payment_to_venue');
    if (by === 'venue') enter(sumsOf(state, game).toVenue, 'venue_completing_game');
    Object.assign(game, { booking_status: 'completed', split_status: 'completed', completed_by: by });
  };

export const olderKind = { split_status: '' } as const;
export const unbooked = {
  booking_status: 'hosted',
  split_status: 'booking_pending',
  booked_by: undefined,
} as const;

/** Games of the first players, each with all that has happened to it by now. */
export const addOwnGames = (state: State, now: Date, added: Plan[]) => {
  for (const plan of added) {
    const { key, name, daysLater, hour, of, others = 0, posted, change, before } = plan;
    const luck = chance(key);
    const venue = state.venues[plan.venue];
    const fans = Object.values(state.users)
      .filter(({ _id, fav_sports }) => fav_sports?.includes(venue.type) && !isFriend(_id))
      .map(({ _id }) => _id);
    const start = india(now).startOf('day').add(daysLater, 'day').add(hour, 'hour');
    const users = [...of.map(userId), ...luck.some(fans, others)];
    const game = addSeededGame(state, key, venue, start, { name, users, ...change });
    if (posted) postGame(state, game, luck.some(fans, luck.whole(0, 4)));
    before?.(state, game, now);
    if (daysLater < 0) play(state, game, now, plan);
  }
};

/** A game goes by, with the vote that follows it. */
export const play = (
  state: State,
  game: StoredGame,
  now: Date,
  { votes, after }: Pick<Plan, 'votes' | 'after'>,
) => {
  const { start_time, end_time, voting_end_time = 0 } = game;
  settle(state, game, india(start_time).add(1, 'second'));
  settle(state, game, india(end_time).add(1, 'second'));
  if (!wasPlayed(game, now)) return;
  Object.entries((votes ?? someVotes)(game.users)).forEach(([voter, player], at) => {
    castVote(inPast(state, later(end_time, 2 + 4 * at), voter), game, player);
  });
  after?.(state, game, now);
  const end = india(end_time).add(voting_end_time, 'hour');
  if (end.isBefore(now)) settle(state, game, end);
};

/** Not everybody votes, and after some games nobody does. */
const someVotes = (users: string[]): StoredGame['votes'] => {
  const luck = chance(users.join());
  const [best, second, ...others] = luck.some(users, luck.pick([0, 3, 4, 5]));
  return Object.fromEntries(others.map((voter) => [voter, luck.happens(0.7) ? best : second]));
};
