import { cartTotals } from '@/domain/cart';
import { bookHold } from '../bookHold';
import { bookingConfig } from '../bookingConfig';
import { duesOf, enterPayment, paidInto } from '../gameMoney';
import { courtsOf, priceOf } from '../holds';
import { addGameNotice } from '../notices';
import { giveBack } from '../payouts';
import { chance } from '../random';
import { settleWallet } from '../splitting';
import type { State, StoredGame } from '../state';
import { ago, day, hour, later } from './ago';
import { join, pay } from './games';
import { did, inPast, settle } from './life';
import { type Happens, split } from './ownGames';
import { isFriend, userId } from './players';

const [asha, vikram] = ['asha', 'vikram'].map(userId);

/** The first host calls it off, so many hours before it. */
export const cancel =
  (hours: number): Happens =>
  (state, { _id, host: [host], start_time }) =>
    did(state, ago(start_time, hours * hour), host, `v2/game/cancel_game/${_id}`);

export const cancelAsVenue: Happens = (state, game) => {
  const call = inPast(state, ago(game.start_time, 3 * hour), game.host[0]);
  for (const user of game.users) {
    const reason =
      user === game.booked_by ? 'host_refund_venue_cancellation' : 'player_refund_venue_cancellation';
    giveBack(call, game, user, paidInto(state, game, user), reason);
  }
  delete state.bookings[game.booking_id];
  game.booking_status = 'cancelled';
  if (game.split_status) game.split_status = 'CancledByVenue';
  const message = 'The venue had to cancel: its floodlights are broken. Your money is on its way back.';
  addGameNotice(call, game, 'vm_cancellation', message);
};

const insteadOf = ({ _id }: StoredGame) => `booking_instead_of_${_id}`;

/** Others book all courts, a day before the game. */
export const loseSlot: Happens = (state, game) => {
  const { venue, venue_type, start_time } = game;
  const _id = insteadOf(game);
  const courts = state.venues[venue].configuration.sides[venue_type] ?? 1;
  state.bookings[_id] = { _id, ...courtsOf(game), courts };
  settle(state, game, ago(start_time, day));
};

/** They don't come after all, and the host books at last. */
export const regainSlot: Happens = (state, game) => {
  delete state.bookings[insteadOf(game)];
  settle(state, game, ago(game.start_time, 9 * hour));
  const [user] = game.host;
  const call = inPast(state, ago(game.start_time, 8 * hour), user);
  const held = { ...courtsOf(game), _id: game.booking_id, user, held_until: call.now.toISOString() };
  const prices = priceOf(state.venues[game.venue], held);
  const bill = cartTotals({ ...prices, config: bookingConfig, fullPayment: true, coinApplied: false });
  state.bookings[held._id] = held;
  bookHold(call, held, { amount: 0, coins: 0, bill });
  pay(state, game, user, bill.price, 'booking_advance', call.now);
};

/** The first player has time to leave. It is too late for the second, who has half back if others take the spots. */
export const leave: Happens = (state, { _id, start_time }) => {
  did(state, ago(start_time, day), asha, `v2/game/leave/${_id}`);
  did(state, ago(start_time, hour), vikram, `v2/game/leave/${_id}`);
};

export const fillUp = (state: State, game: StoredGame, hours: number) => {
  const { _id: id, sport_name, users, limit, start_time } = game;
  const others = Object.values(state.users).filter(
    ({ _id, fav_sports }) => fav_sports?.includes(sport_name) && !isFriend(_id) && !users.includes(_id),
  );
  for (const { _id } of chance(`${id} others`).some(others, limit - users.length))
    join(state, game, _id, ago(start_time, hours * hour));
};

/** Who has paid as one of eight has paid too much as one of ten. */
export const makeRoom: Happens = (state, game) => {
  const { _id, type, host, start_time } = game;
  did(state, ago(start_time, 8 * hour), host[0], 'v2/game/customise_game', { _id, type, limit: 10 });
  fillUp(state, game, 7);
};

/** The second player has paid the host in cash, and so many others still owe their shares. */
export const takeCash =
  (owing: number): Happens =>
  (state, game) => {
    const [host, player, ...others] = game.users;
    split(player, ...others.slice(others.length - owing))(state, game);
    const body = { game_id: game._id, user_id: player };
    did(state, later(game.end_time, 4 * hour), host, 'v3/wallet/hostMarkingPlayerAsPaid', body);
  };

/** The host doesn't wait for the last shares, which come on the day after. */
export const withdraw: Happens = (state, game) => {
  const { _id: game_id, users, host, end_time } = game;
  const late = users.slice(-3);
  split(...late)(state, game);
  did(state, later(end_time, 4 * hour), host[0], 'v3/wallet/process_host_payouts', { game_id });
  const nextDay = inPast(state, later(end_time, day), host[0]);
  for (const { _id, amount, status } of duesOf(state, game))
    if (status === 'pending')
      enterPayment(nextDay, game, { by: _id, for: _id, amount, reason: 'player_paying_after_split' });
  settleWallet(nextDay, game);
};
