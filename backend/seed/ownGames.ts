import { sharersOf } from '@/domain/games';
import { india } from '@/domain/time';
import { duesOf, enterPayment, joinBill, sumsOf, walletBalance } from '../gameMoney';
import { settleWallet, splitBill } from '../splitting';
import type { State, StoredGame } from '../state';
import { ago, day } from './ago';
import { addSeededGame, pay, postGame } from './games';
import { chance } from './random';

export interface Plan {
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
  /** Who has voted for whom as the best player. */
  votes?: (users: string[]) => StoredGame['votes'];
  /** What was paid beside the booking. */
  money?: (state: State, game: StoredGame) => void;
}

export const id = (handle: string) => `user_${handle}`;

const guests = (...names: string[]) => ({
  offline_users: names.map((name, at) => ({
    _id: `guest_${at + 1}`,
    name,
    paid_status: false,
    index: at + 1,
  })),
});

/** An hour after the game its bill is split, and everybody pays their share but these players and guests. */
export const split =
  (...owing: string[]) =>
  (state: State, game: StoredGame) => {
    const now = new Date(Date.parse(game.end_time) + 3_600_000);
    const happening = { state, now, emit: () => {} };
    splitBill(happening, game, sharersOf(game).length);
    for (const { _id, amount, status } of duesOf(state, game))
      if (status === 'pending' && !owing.includes(_id))
        enterPayment(happening, game, {
          by: state.users[_id] ? _id : game.host[0],
          for: _id,
          amount,
          reason: 'player_paying_after_split',
        });
    settleWallet(happening, game);
  };

/** The third player owes a share, and so do the last one and the guests, for whom others can pay. */
const splitAndOwed = (state: State, game: StoredGame) => {
  const guests = game.offline_users.map(({ _id = '' }) => _id);
  split(game.users[2], game.users[game.users.length - 1], ...guests)(state, game);
};

/** The venue was paid at its counter, or after a while nobody asked any more. What was open is settled outside the app. */
const completed = (by: StoredGame['completed_by'], isSplit: boolean) => (state: State, game: StoredGame) => {
  if (isSplit) splitAndOwed(state, game);
  const happening = { state, now: new Date(Date.parse(game.end_time) + 2 * 3_600_000) };
  const enter = (amount: number, reason: 'payment_to_venue' | 'venue_completing_game') =>
    enterPayment(happening, game, { by: '', for: '', amount, reason });
  const balance = walletBalance(state, game);
  if (balance > 0) enter(-balance, 'payment_to_venue');
  if (by === 'venue') enter(sumsOf(state, game).toVenue, 'venue_completing_game');
  Object.assign(game, { booking_status: 'completed', split_status: 'completed', completed_by: by });
};

/** All have paid to join, before the host laid anything out. */
export const payToJoin = (state: State, game: StoredGame) => {
  const { total } = joinBill(state, { ...game, added_expenses: [] }, false);
  for (const user of game.users.slice(1)) pay(state, game, user, total, 'joining_advance');
};

export const olderKind = { split_status: '' } as const;
export const unbooked = {
  booking_status: 'hosted',
  split_status: 'booking_pending',
  booked_by: undefined,
} as const;

/** The first two players have every part in a game, and meet it in every state. The third owes a share. */
const plans: Plan[] = [
  // Still to come.
  {
    name: 'Asha and friends',
    venue: 'tower_park_turf_football',
    daysLater: 1,
    hour: 15,
    of: ['asha', 'vikram'],
    others: 5,
    posted: true,
    change: guests('Guest 1', 'Guest 2'),
  },
  {
    name: 'Two captains',
    venue: 'the_cage_football',
    daysLater: 2,
    hour: 15,
    of: ['vikram', 'asha', 'karthik'],
    others: 3,
    change: { host: [id('vikram'), id('asha')] },
  },
  {
    name: 'Maybe on the weekend',
    venue: 'shuttle_house_badminton',
    daysLater: 4,
    hour: 11,
    of: ['asha', 'divya'],
    change: { ...unbooked, private_game: true },
  },
  {
    name: 'Everyone pays their share',
    venue: 'floodlight_five_football',
    daysLater: 3,
    hour: 14,
    of: ['vikram', 'asha'],
    others: 4,
    posted: true,
    change: { pay_to_join: true },
    money: payToJoin,
  },
  {
    name: 'The old way',
    venue: 'riverside_turf_football',
    daysLater: 3,
    hour: 12,
    of: ['vikram', 'asha'],
    others: 6,
    change: olderKind,
  },
  {
    name: 'One spot left',
    venue: 'tower_park_turf_football',
    daysLater: 2,
    hour: 13,
    of: ['karthik'],
    others: 8,
    posted: true,
  },
  {
    name: 'Not a spot left',
    venue: 'the_cage_football',
    daysLater: 1,
    hour: 13,
    of: ['divya'],
    others: 9,
    posted: true,
    change: { waitlist: [id('asha')] },
  },
  {
    name: 'Friends of friends only',
    venue: 'smash_station_badminton',
    daysLater: 2,
    hour: 10,
    of: ['arjun'],
    others: 1,
    change: { private_game: true },
  },
  {
    name: 'Looking for a court',
    venue: 'sixer_box_cricket',
    daysLater: 3,
    hour: 16,
    of: ['priya'],
    others: 5,
    posted: true,
    change: unbooked,
  },
  {
    name: 'Too far after all',
    venue: 'riverside_turf_football',
    daysLater: 4,
    hour: 10,
    of: ['arjun'],
    others: 4,
    posted: true,
    change: { players_left: [id('asha')] },
  },
  {
    name: 'Rained off',
    venue: 'tower_park_turf_football',
    daysLater: 1,
    hour: 10,
    of: ['asha', 'vikram'],
    others: 3,
    change: { booking_status: 'cancelled', split_status: 'CancledByHost', booked_by: undefined },
  },

  // Behind them.
  {
    name: 'Who was the best',
    venue: 'tower_park_turf_football',
    daysLater: -1,
    hour: 20,
    of: ['asha', 'vikram'],
    others: 8,
    change: {
      voting: 'open',
      voting_end_time: 72,
    },
    votes: ([, vikram, ...others]) => ({
      [others[0]]: vikram,
      [others[1]]: others[0],
      [others[2]]: vikram,
    }),
  },
  {
    name: 'Only the advance is paid',
    venue: 'floodlight_five_football',
    daysLater: -1,
    hour: 18,
    of: ['asha', 'meera', 'vikram'],
    others: 3,
    change: {
      advance: 0.2,
      added_expenses: [{ sno: 1, type: 'Bibs and balls', amount: 150 }],
      voting: 'no_mvp',
    },
  },
  {
    name: 'Split it the old way',
    venue: 'riverside_turf_football',
    daysLater: -2,
    hour: 7,
    of: ['asha', 'vikram'],
    others: 6,
    change: { ...olderKind, voting: 'no_mvp' },
  },
  {
    name: 'Somebody still owes',
    venue: 'floodlight_five_football',
    daysLater: -2,
    hour: 19,
    of: ['vikram', 'asha', 'meera'],
    others: 5,
    change: { ...guests('Kumar'), split_status: 'after_split', voting: 'no_mvp' },
    money: splitAndOwed,
  },
  {
    name: 'Paid at the counter',
    venue: 'floodlight_five_football',
    daysLater: -3,
    hour: 18,
    of: ['asha', 'vikram', 'arjun'],
    others: 4,
    change: { advance: 0.2, voting: 'no_mvp' },
    money: completed('venue', true),
  },
  {
    name: 'Nobody split it',
    venue: 'floodlight_five_football',
    daysLater: -4,
    hour: 20,
    of: ['vikram', 'asha', 'arjun'],
    others: 4,
    change: { advance: 0.2, voting: 'no_mvp' },
    money: completed('venue', false),
  },
  {
    name: 'Everybody has forgotten it',
    venue: 'floodlight_five_football',
    daysLater: -7,
    hour: 20,
    of: ['vikram', 'asha', 'arjun'],
    others: 4,
    change: { advance: 0.2, voting: 'no_mvp' },
    money: completed('auto_complete', true),
  },
  {
    name: 'Asha overslept',
    venue: 'shuttle_house_badminton',
    daysLater: -3,
    hour: 7,
    of: ['vikram', 'asha', 'divya'],
    change: {
      booking_status: 'completed',
      split_status: 'completed',
      voting: 'closed',
      mvp: [id('divya')],
      votes: { [id('vikram')]: id('divya') },
      no_shows: [{ user: id('asha') }],
    },
    money: split(),
  },
  {
    name: 'Nobody booked it',
    venue: 'sixer_box_cricket',
    daysLater: -4,
    hour: 18,
    of: ['asha'],
    others: 2,
    change: { ...unbooked, booking_status: 'timedout', split_status: 'timedout' },
  },
  {
    name: 'Somebody was faster',
    venue: 'the_cage_football',
    daysLater: -5,
    hour: 18,
    of: ['vikram', 'asha'],
    others: 2,
    change: { ...unbooked, booking_status: 'booked_out', split_status: 'booked_out' },
  },
  {
    name: 'The old bill',
    venue: 'riverside_turf_football',
    daysLater: -6,
    hour: 18,
    of: ['asha', 'vikram', 'meera'],
    others: 5,
    change: { ...olderKind, ...guests('Guest 1'), voting: 'no_mvp' },
    money: splitAndOwed,
  },
  {
    name: 'The old bill is closed',
    venue: 'riverside_turf_football',
    daysLater: -9,
    hour: 18,
    of: ['asha', 'vikram', 'divya'],
    others: 5,
    change: { ...olderKind, voting: 'no_mvp' },
    money: (state, game) => {
      splitAndOwed(state, game);
      if (game.split) game.split.isClosed = true;
      settleWallet(
        { state, now: new Date(Date.parse(game.end_time) + 48 * 3_600_000), emit: () => {} },
        game,
      );
    },
  },
  {
    name: 'The old times',
    venue: 'riverside_turf_football',
    daysLater: -13,
    hour: 18,
    of: ['vikram', 'asha'],
    others: 6,
    change: {
      ...olderKind,
      booking_status: 'completed',
      voting: 'closed',
      mvp: [id('asha')],
      votes: { [id('vikram')]: id('asha') },
    },
    money: split(),
  },
];

/** As many weeks back the first player and their friends have played. */
const weeksBack = 24;

export const seedOwnGames = (state: State, now: Date) => addOwnGames(state, now, [...plans, ...weekly()]);

/** Two games of the first player's with so many players. Of one everybody has paid their share, of the other nobody. */
export const addCrowds = (state: State, now: Date, players: number) => {
  if (players === 0) return;
  const users = Object.values(state.users).slice(0, players);
  // A browser takes far longer over a new drawing than over the photos that players have.
  for (const [at, user] of users.entries()) user.profile_picture = users[at % 5].profile_picture;
  const of = users.map(({ handle }) => handle);
  const crowd = { venue: 'floodlight_five_football', hour: 16, of };
  const change: Plan['change'] = {
    limit: players,
    split_status: 'after_split',
    voting: 'no_mvp',
    added_expenses: [{ sno: 1, type: 'Bibs for everyone', amount: 100 * players }],
  };
  const money = (owing: string[]) => (state: State, game: StoredGame) => {
    payToJoin(state, game);
    split(...owing)(state, game);
  };
  addOwnGames(state, now, [
    { ...crowd, name: 'Everybody has paid', daysLater: -1, change, money: money([]) },
    { ...crowd, name: 'Everybody owes', daysLater: -2, change, money: money(of.map(id)) },
  ]);
};

export const addOwnGames = (state: State, now: Date, added: Plan[]) => {
  for (const plan of added) {
    const { name, daysLater, hour, of, others = 0, posted, change, votes, money } = plan;
    const luck = chance(name);
    const venue = state.venues[plan.venue];
    const chosen = of.map(id);
    const fans = Object.values(state.users)
      .filter(({ _id, fav_sports }) => fav_sports?.includes(venue.type) && !isNamed(_id))
      .map(({ _id }) => _id);
    const start = india(now).startOf('day').add(daysLater, 'day').add(hour, 'hour');
    const users = [...chosen, ...luck.some(fans, others)];
    const game = addSeededGame(state, name, venue, start, { users, ...change });
    if (votes) game.votes = votes(users);
    money?.(state, game);
    if (posted) postGame(state, game, ago(now, luck.whole(1, 3) * day), luck.some(fans, luck.whole(0, 4)));
  }
};

/** Who is put into games by name is in no other. */
export const isNamed = (userId: string) => plans.some(({ of }) => of.map(id).includes(userId));

/** The first player was the best of most of these games. */
const weekly = (): Plan[] =>
  Array.from({ length: weeksBack }, (_, at) => {
    const of = at % 2 ? ['asha', 'karthik', 'divya'] : ['vikram', 'asha', 'arjun'];
    const best = id(at % 5 < 3 ? 'asha' : of[2]);
    return {
      name: `Weekly football ${weeksBack - at}`,
      venue: at % 3 ? 'tower_park_turf_football' : 'floodlight_five_football',
      daysLater: -8 - 7 * at,
      hour: 9,
      of,
      others: 5,
      change: { booking_status: 'completed', split_status: 'completed', voting: 'closed', mvp: [best] },
      votes: (users) => {
        const [second, third] = users.filter((user) => user !== best);
        const others = { [best]: second, [second]: third };
        return Object.fromEntries(users.map((voter) => [voter, others[voter] ?? best]));
      },
      money: split(),
    };
  });
