/*
 * Keeps a spot in a paid game for one player while they pay, and turns it into a place among the
 * game's players. A hold is a record in state.heldSpots with an end time, and its id doubles as
 * the payment id the app gets back. Letting go needs that id; joining needs a payment id instead,
 * and the word for coins takes a path of its own that charges and joins in one request.
 */
import type { BookingConfig, GamePayment, HeldSpot } from '@/domain/records';
import { bookingConfig } from '../bookingConfig';
import { found, text } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { newId } from '../ids';
import {
  cancelOrders,
  joinPaid,
  joinPrice,
  refuseUnlessBought,
  refuseUnlessPayable,
  takeCoins,
} from '../orders';
import { isFullFor, noJoiningWords, tellWaiters } from '../spots';
import type { StoredGame } from '../state';

/** Spots of games that cost something to join: kept for whoever pays, then taken or let go. */
export const payToJoin: Endpoints = {
  'POST v2/game/block_spot_for_user': (call) => holdSpot(call),
  'POST v2/game/block_spot_for_game': (call) => holdSpot(call),
  'POST v2/game/create_game_payment': (call) => holdSpot(call),
  'POST v2/game/fetch_blockspot_config': (): BookingConfig => bookingConfig,
  'POST v2/game/cancel_block_spot_for_the_game': (call) => {
    const { state, me, body } = call;
    const held = state.heldSpots[text(body._id)];
    // Asked twice, or lapsed long ago.
    if (!held) return;
    if (held.user !== me._id) throw new Refusal('This spot is not kept for you.', 403);
    // The hold must be gone before the waiters are told, since a kept spot makes the game full for
    // everybody else.
    delete state.heldSpots[held._id];
    cancelOrders(call, me._id, held.game);
    tellWaiters(call, found(state.games[held.game], 'game'), me._id);
  },

  'POST v2/game/book_pay_to_join_spot': (call) => join(call),
  'POST v2/game/timeout_join_the_game': (call) => join(call),
};

/**
 * A full game is answered as a success with a message, not as a refusal, both when holding and
 * when joining with coins.
 */
const full = new Success({}, { message: noJoiningWords.full });

/** A player has one spot at most; asked again, it is kept anew. */
const holdSpot = (call: Call): Success | HeldSpot => {
  const { state, me, now, body } = call;
  const game = found(state.games[text(body.game)], 'game');
  // Players already in the game skip this check, as the place they have is their own.
  if (!game.users.includes(me._id) && isFullFor(call, game, me._id)) {
    cancelOrders(call, me._id, game._id);
    return full;
  }
  // Comes before the old hold is deleted, so that a refusal leaves that hold as it was.
  refuseUnlessPayable(call, game);
  for (const { _id, game: at, user } of Object.values(state.heldSpots))
    if (at === game._id && user === me._id) delete state.heldSpots[_id];
  const _id = newId('spot');
  const held_until = new Date(now.getTime() + bookingConfig.pay_to_join_block_time * 1000).toISOString();
  state.heldSpots[_id] = { _id, game: game._id, user: me._id, held_until };
  return { game_payment: paymentRecord(call, _id, text(body.order_id)) };
};

const paymentRecord = ({ now }: Call, _id: string, order_id: string): GamePayment => {
  const created_at = now.toISOString();
  return { _id, order_id, created_at, modified_at: created_at };
};

/** Coins join at once; money did so when it arrived. */
const join = (call: Call): Success | GamePayment => {
  const { state, body } = call;
  const game = found(state.games[text(body.game)], 'game');
  const paymentId = text(body.payment_id);
  if (paymentId === 'vesk_coin') return joinWithCoins(call, game);
  // The check hands back the id of the order that the payment belongs to, and the record needs it.
  return paymentRecord(call, paymentId, refuseUnlessBought(call, game, paymentId));
};

const joinWithCoins = (call: Call, game: StoredGame): Success | GamePayment => {
  const { me } = call;
  const joined = () => paymentRecord(call, newId('payment'), '');
  // A repeated request ends here, before any coins are taken: asking twice for a spot of 200 costs
  // 200.
  if (game.users.includes(me._id)) return joined();
  if (isFullFor(call, game, me._id)) return full;
  refuseUnlessPayable(call, game);
  const { total, service_fee } = joinPrice(call, game);
  // Taking coins may refuse, and then the player must not have joined yet.
  takeCoins(call, game, 'booking', total);
  joinPaid(call, game, { paid: total, coins: total, service_fee });
  return joined();
};
