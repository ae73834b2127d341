/*
 * Keeps shares of a game's split bill for one payer for a limited time, tells which of them others
 * keep, lets them go, and settles them. Holds live in state.heldShares with the moment they end.
 * The paying routes all run through pay, which either spends coins on the spot or only checks that
 * the named payment has bought something in this game.
 */
import type { SharePaymentStatus } from '@/domain/records';
import { bookingConfig } from '../bookingConfig';
import { found, text, texts } from '../checks';
import type { Call, Endpoints } from '../endpoint';
import { paymentsOf } from '../gameMoney';
import { letSharesGo, sharesOfOthers } from '../heldSpots';
import { newId } from '../ids';
import { cancelOrders, refuseUnlessBought, takeCoins } from '../orders';
import { payShares, sharesPrice } from '../splitting';
import type { StoredGame } from '../state';

/** Shares of split bills: kept for whoever pays them, then paid or let go. Each is known by its player or guest. */
export const sharePayments: Endpoints = {
  'POST v2/game/payment/status': (call): SharePaymentStatus => {
    const { game, shares } = asked(call);
    const taken = sharesOfOthers(call, game, call.me._id);
    return Object.fromEntries(shares.map((id) => [id, taken.includes(id)]));
  },
  // All or none. Asked again, they are kept anew.
  'POST v2/game/payment/block': (call) => {
    const { state, me, now } = call;
    const { game, shares } = asked(call);
    // Called for its refusal, not its price: shares that another player keeps are turned down
    // here. It has to come before the loop, or a refused request would cost the player the earlier
    // hold.
    sharesPrice(call, game, shares);
    for (const held of Object.values(state.heldShares))
      if (held.game === game._id && held.user === me._id) delete state.heldShares[held._id];
    const _id = newId('shares');
    const held_until = new Date(now.getTime() + bookingConfig.pay_to_join_block_time * 1000).toISOString();
    state.heldShares[_id] = { _id, game: game._id, user: me._id, shares, held_until };
  },
  'POST v2/game/payment/unblock': (call) => {
    const { game, shares } = asked(call);
    letSharesGo(call, game, call.me._id, shares);
    // An order still open for these shares is called off along with the hold.
    cancelOrders(call, call.me._id, game._id, shares);
  },

  'POST v2/game/payment/pay_splitbill': (call) => pay(call, texts(call.body.users)),
  'POST v2/game/offline_user_payment': (call) => payAll(call),
  'POST v2/game/combine_offline_user_payment': (call) => payAll(call),
};

const asked = ({ state, body }: Call) => ({
  game: found(state.games[text(body.game)], 'game'),
  shares: texts(body.users),
});

/** Guests' shares, and players' beside them. */
const payAll = (call: Call) => pay(call, [...texts(call.body.users), ...texts(call.body.online_users)]);

/** Coins pay at once; money did so when it arrived. */
const pay = (call: Call, shares: string[]) => {
  const { game } = asked(call);
  const paymentId = text(call.body.payment_id);
  if (paymentId === 'vesk_coin') payWithCoins(call, game, shares);
  else refuseUnlessBought(call, game, paymentId);
};

const payWithCoins = (call: Call, game: StoredGame, shares: string[]) => {
  const { state, me } = call;
  // Asked twice, they are paid once.
  const isMine = (id: string) =>
    paymentsOf(state, game).some(
      (payment) =>
        payment.for === id && payment.by === me._id && payment.reason === 'player_paying_after_split',
    );
  // every() is true for an empty list, so without the length check a request naming no shares
  // would count as paid already.
  if (shares.length > 0 && shares.every(isMine)) return;
  const total = sharesPrice(call, game, shares);
  // Coins go first: if they are refused, no share is written down as paid.
  takeCoins(call, game, 'split_payment', total);
  payShares(call, game, shares, total);
};
