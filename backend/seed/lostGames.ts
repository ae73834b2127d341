import { addAmounts } from '@/domain/money';
import type { WalletReason } from '@/domain/records';
import { billOf, enterPayment, paidInto, paidToJoin } from '../gameMoney';
import { giveBack } from '../payouts';
import type { State, StoredGame } from '../state';
import { addOwnGames, id, olderKind, type Plan, payToJoin, split, unbooked } from './ownGames';

type Money = (state: State, game: StoredGame) => void;

const [asha, vikram] = [id('asha'), id('vikram')];

/** So many hours after a game should have begun. */
const happening = (state: State, game: StoredGame, hours: number) => ({
  state,
  now: new Date(Date.parse(game.start_time) + hours * 3_600_000),
  emit: () => {},
});

/** Everybody has paid, and everybody has it back but for the fee of the booking. */
const calledOff =
  (reason: WalletReason): Money =>
  (state, game) => {
    payToJoin(state, game);
    for (const userId of game.users) {
      const isHosts = userId === game.booked_by;
      const why = isHosts ? 'host_refund_host_cancellation' : reason;
      const paid = addAmounts(paidInto(state, game, userId), isHosts ? -billOf(state, game).fee : 0);
      giveBack(happening(state, game, -6), game, userId, paid, why);
    }
  };

const leave = (game: StoredGame, userId: string) => {
  game.users = game.users.filter((other) => other !== userId);
  game.players_left = [...game.players_left, userId];
};

/** The first player had time to leave. Too late for the second, who got half back if somebody took the spot. */
const left =
  (isReplaced: boolean): Money =>
  (state, game) => {
    payToJoin(state, game);
    const paid = paidToJoin(state, game, vikram);
    const inTime = happening(state, game, -30);
    giveBack(inTime, game, asha, paidToJoin(state, game, asha), 'player_refund_player_leaving');
    enterPayment(happening(state, game, -1), game, {
      by: vikram,
      for: vikram,
      amount: -paid,
      reason: 'player_reserve_player_leaving',
    });
    if (isReplaced)
      giveBack(happening(state, game, 1), game, vikram, paid / 2, 'player_refund_left_spot_replaced');
    leave(game, asha);
    leave(game, vikram);
  };

/** How the first two players' games, or their parts in them, came to nothing. */
const stories: Pick<Plan, 'name' | 'of' | 'change' | 'money'>[] = [
  {
    name: 'Thunder all evening',
    of: ['vikram', 'asha'],
    change: { booking_status: 'cancelled', split_status: 'CancledByHost' },
    money: calledOff('player_refund_host_kick'),
  },
  {
    name: 'Paid, but never booked',
    of: ['vikram', 'asha'],
    change: { ...unbooked, booking_status: 'timedout', split_status: 'timedout' },
    money: calledOff('player_refund_venue_cancellation'),
  },
  {
    name: 'One click too late',
    of: ['asha', 'vikram'],
    change: { ...unbooked, booking_status: 'booked_out', split_status: 'booked_out' },
    money: calledOff('player_refund_venue_cancellation'),
  },
  { name: 'Without the two of us', of: ['divya', 'asha', 'vikram'], money: left(false) },
  { name: 'Others took our spots', of: ['karthik', 'asha', 'vikram'], money: left(true) },
  {
    name: 'Stuck in traffic',
    of: ['vikram', 'asha', 'divya'],
    change: { no_shows: [{ user: asha }] },
    money: (state, game) => {
      payToJoin(state, game);
      split()(state, game);
    },
  },
];

/** Each story has happened in a game of either kind. */
export const seedLostGames = (state: State, now: Date) => {
  const plans = stories.flatMap(({ name, change, ...story }, at): Plan[] => {
    const plan = { ...story, venue: 'riverside_turf_football', others: 4, hour: 19 };
    const past = { voting: 'no_mvp' as const, pay_to_join: true, ...change };
    return [
      { ...plan, name, daysLater: -16 - at, change: past },
      { ...plan, name: `${name}, a month ago`, daysLater: -30 - at, change: { ...past, ...olderKind } },
    ];
  });
  const toCome: Plan = {
    name: 'As soon as Vikram books',
    venue: 'smash_station_badminton',
    daysLater: 5,
    hour: 11,
    of: ['vikram', 'asha', 'divya'],
    change: { ...unbooked, pay_to_join: true },
    money: payToJoin,
  };
  addOwnGames(state, now, [...plans, toCome]);
};
