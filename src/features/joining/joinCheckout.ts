/*
 * Takes a player from the press of "Pay" to a spot in the game. `checkOut` looks at dues and at
 * the fresh state of the game, then joins with coins alone or hands over to the `collect` of the
 * chosen way. One way holds a spot and opens the Payment screen; the other holds it while the
 * gateway collects the money. A `CheckoutEnd` tells the caller which popup to show, if any, while
 * other messages go out directly through `say` and `setModalStatus`. Since the player may leave
 * during a wait, `isStillOpen` is asked before the flow goes on.
 */
import { isAmong } from '@/domain/games';
import { spotHold } from '@/domain/holdCountdown';
import { uuid } from '@/domain/ids';
import { compareAmounts } from '@/domain/money';
import type { AnyGame } from '@/domain/records';
import { isFull } from '@/domain/spots';
import { openGamePage } from '@/doors/game';
import { cartLoading, isCartBusy } from '@/features/checkout/actions';
import { leaveCheckout } from '@/features/checkout/checkoutScreens';
import {
  askAgain,
  type CheckoutEnd,
  type GatewayEnd,
  inPaise,
  noPopup,
  payByGateway,
} from '@/features/checkout/gateway';
import { showPaidGame } from '@/features/checkout/paidGame';
import { setModalStatus, setOrderDetails, unclear } from '@/features/checkout/sessionState';
import { go, push, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { type Answer, inTime, isRefused } from '@/server/ask';
import { fetchUserPaidState } from '@/store/actions/refunds';
import type { Deferred } from '@/store/store';
import { type JoinCart, spotRequest } from './joinCart';
import {
  joinCheckoutBegun,
  joinOrdered,
  joinPaymentBegun,
  joinSold,
  joinSoldByGateway,
  joinStep,
} from './joinEvents';
import {
  blockSpotNewAPI,
  checkAndJoinTheGame,
  deleteBlockedSpot,
  fetchGame,
  fetchGameDetails,
  payToJoinTheGame,
  updateGame,
} from './requests';

/**
 * `checkOut` chooses between the two by price: above 0 it runs `collect`, otherwise
 * `joinWithCoins`, which calls `report` once the player is in.
 */
export interface WayToPaySpot {
  /** Collects what coins don't cover. */
  collect: (cart: JoinCart, payAgain?: () => void) => Deferred<Promise<CheckoutEnd>>;
  /** Reports a spot that coins alone have paid. */
  report: (cart: JoinCart) => Deferred;
}

/** From the press of "Pay" on. Whoever tries again is not asked for their dues again. */
export const checkOut =
  (
    cart: JoinCart,
    way: WayToPaySpot,
    { isAgain = false, payAgain }: { isAgain?: boolean; payAgain?: () => void } = {},
  ): Deferred<Promise<CheckoutEnd>> =>
  async (dispatch) => {
    // Taken before the first wait, so that it stands for the screen on which the checkout began.
    // Answers that arrive after the player has left it are dropped.
    const isStillOpen = thisScreen();
    const { game, user, price } = cart;
    const tell = ({ message }: { message: string }) => {
      say(message);
      return noPopup;
    };
    if (!isAgain) {
      const paidUp = await dispatch(fetchUserPaidState());
      if (!isStillOpen()) return noPopup;
      // Two different failures: without `ok` the dues are unknown and the message is shown,
      // whereas an `ok` answer with false data means that something is still owed.
      if (!paidUp.ok) return tell(paidUp);
      if (!paidUp.data) {
        setModalStatus('ClearPending');
        return noPopup;
      }
    }
    // Sent on every run that gets past the dues, so a second try is reported as another checkout.
    dispatch(joinCheckoutBegun(cart));
    const now = await fetchGameDetails(game._id);
    if (!isStillOpen()) return noPopup;
    if (!now.ok) return tell(now);
    // Must come before the test for a full game: a player who got the last spot, perhaps through
    // an earlier try, belongs on their game's page and shouldn't be told that it is full.
    if (isAmong(now.data.users, user._id)) {
      showOwnGame(game);
    } else if (now.data.users.length === 0) go('GameDetails', { gameId: game._id, game_full: false });
    else if (now.data.game_full)
      // Only a spot that somebody is paying for may come free in a moment.
      setModalStatus(isFull({ ...game, users: now.data.users }) ? 'gameTaken' : 'gameFull');
    else
      return dispatch(
        compareAmounts(price, 0) > 0 ? way.collect(cart, payAgain) : joinWithCoins(cart, way.report),
      );
    return noPopup;
  };

/** The player is in it, and has nothing to pay here any more. Nobody needs to find out how their payment has ended. */
export const showOwnGame = (game: AnyGame) => {
  unclear.delete(game._id);
  openGamePage(game, { from: 'pay_to_join' });
  leaveCheckout(game._id);
};

/**
 * Nothing is held beforehand: one request marks the spot as paid. An `ok` answer with null data
 * means that no spot was left.
 */
const joinWithCoins =
  (cart: JoinCart, report: WayToPaySpot['report']): Deferred<Promise<CheckoutEnd>> =>
  async (dispatch) => {
    const coins = {
      payment_status: 'paid',
      payment_id: 'vesk_coin',
      razorpay_amount: 0,
      order_id: '',
    } as const;
    dispatch(cartLoading(true));
    const answer = await payToJoinTheGame(spotRequest(cart, coins));
    // A failure that isn't a refusal leaves open whether the join went through, so the game is
    // read again. If the answer got lost but the player is among the users, this counts as joined
    // and no error is shown. The cart stays busy until that is settled.
    const isIn = answer.ok ? answer.data !== null : !isRefused(answer) && (await hasJoined(cart));
    dispatch(cartLoading(false));
    if (isIn) {
      dispatch(report(cart));
      showPaidGame(cart.game);
    } else if (answer.ok) setModalStatus('gameFull');
    else say(answer.message);
    return noPopup;
  };

/** The game once the player is in it. */
const findJoinedGame = async ({ game, user }: JoinCart): Promise<Answer<AnyGame | null>> => {
  // Three results to tell apart: a failed answer means unknown, null means not in the game, and a
  // game means in it. The record handed back is the cart's own, not the one just fetched.
  const answer = await fetchGame(game._id);
  return answer.ok ? { ...answer, data: isAmong(answer.data.users, user._id) ? game : null } : answer;
};

/**
 * Counts a failed lookup as not joined, so `joinWithCoins` then shows the message of its first
 * failure.
 */
const hasJoined = async (cart: JoinCart) => {
  const found = await findJoinedGame(cart);
  return found.ok && found.data !== null;
};

/** Keeps a spot and hands the order over: the player chooses how to pay for it. */
const orderSpot: WayToPaySpot['collect'] = (cart, payAgain) => async (dispatch) => {
  const isStillOpen = thisScreen();
  const { game, price, coins, joining_service_fee, total } = cart;
  // The same id goes into the hold and into the order details, which ties the Payment screen to
  // this hold.
  const createdOrderId = uuid();
  const held = await blockSpotNewAPI(
    spotRequest(cart, { payment_status: 'blocked', order_id: createdOrderId }),
  );
  if (!isStillOpen()) {
    // The hold may succeed after the player has left. It is given back then, as nobody would pay
    // for it.
    if (held.ok && held.data) deleteBlockedSpot(game._id, held.data.data.game_payment._id);
  } else if (!held.ok) say(held.message);
  else if (!held.data) setModalStatus('gameFull');
  else {
    const { game_payment } = held.data.data;
    // The countdown runs by this phone's clock.
    const modified_at = new Date().toISOString();
    // Stored before the Payment screen is pushed, so the order is there when that screen opens.
    // `price` is what is left to collect after coins, `total_share` the amount before them.
    setOrderDetails(
      {
        transactionType: 'pay_and_join_game',
        price,
        game,
        game_data: { ...held.data, data: { game_payment: { ...game_payment, modified_at } } },
        createdOrderId,
        final_amount: price,
        coins,
        joining_service_fee,
        total_share: total,
        slot_time: spotHold,
      },
      payAgain,
    );
    push('Payment');
    dispatch(joinOrdered(cart));
  }
  return noPopup;
};

/** Keeps a spot and has the gateway's checkout collect the money for it. */
const payForSpot: WayToPaySpot['collect'] = (cart) => async (dispatch, getState) => {
  const isStillOpen = thisScreen();
  const { game, user, price } = cart;
  // Shared by the callbacks below: `prepare` sets the spot and the time, `claim` and `end` use
  // them. An empty `spot` means that nothing is held, and `release` then sends no request.
  let spot = '';
  let heldAt = 0;
  const release = () => spot && inTime(deleteBlockedSpot(game._id, spot));
  // The block time is in seconds: with 300, the hold counts as over from 300,000 ms after
  // `heldAt`.
  const isOver = () => Date.now() - heldAt >= getState().bookingReducer.pay_to_join_block_time * 1000;

  const end = async (ended: GatewayEnd<AnyGame>): Promise<CheckoutEnd> => {
    // `end` passes itself along, so whatever a later look finds runs through the same steps. The
    // busy flag isn't touched here while the outcome is open.
    if (ended.end === 'unclear') return askAgain(ended, end);
    dispatch(cartLoading(false));
    if (ended.end === 'refused') say(ended.message);
    if (ended.end === 'done') {
      dispatch(joinSoldByGateway(cart, ended.order_id));
      showPaidGame(game);
    }
    // Past this point the player has no spot and the hold is of no use. The release is awaited
    // before the popup is returned, so a new try from there doesn't overtake it.
    if (ended.end !== 'unpaid' && ended.end !== 'refunded') return noPopup;
    await release();
    const failed = { order_id: ended.order_id, isRefunded: ended.end === 'refunded' };
    if (!failed.isRefunded) {
      dispatch(joinStep('Razorpay Cancelled', game, ended.order_id));
      return { popup: 'transactionFailed', failed };
    }
    // The money went back, so the popup gives the reason: the hold ran out, or the spot couldn't
    // be had although there was time left.
    return { popup: isOver() ? 'payjoinTimeout' : 'spotUnavailable', failed };
  };

  dispatch(cartLoading(true));
  dispatch(joinPaymentBegun(cart));
  return end(
    await payByGateway<AnyGame>({
      request: {
        amount: inPaise(price),
        currency: 'INR',
        notes: {
          game_id: game._id,
          booking_id: game.booking_id,
          type: 'pay_to_join_game',
          user_id: user._id,
          coins: cart.coins,
        },
      },
      description: 'pay to join',
      user,
      // Gives true only if a spot is held and the screen is still open.
      prepare: async (order_id) => {
        dispatch(joinStep('Razorpay Order ID Created', game, order_id));
        const holding = updateGame(spotRequest(cart, { payment_status: 'blocked', order_id }));
        const held = await inTime(holding);
        // `inTime` can give up while the request itself runs on. Its late answer may still bring a
        // held spot, which `letGoLate` then looks after.
        if (!held.ok) holding.then((late) => dispatch(letGoLate(game._id, late)));
        // Has to be set before the screen is checked below, because `release` needs the id to give
        // the spot back.
        if (held.ok && held.data) spot = held.data.data.game_payment._id;
        heldAt = Date.now();
        if (!isStillOpen()) release();
        else if (!held.ok) say(held.message);
        else if (!held.data) setModalStatus('gameFull');
        else return true;
        return false;
      },
      find: () => findJoinedGame(cart),
      claim: async (payment) => {
        const { razorpay_payment_id: payment_id } = payment;
        // `_id` names the payment record that `prepare` blocked, so the paid request refers to
        // that hold.
        const paid = {
          payment_status: 'paid',
          payment_id,
          _id: spot,
          razorpay_amount: inPaise(price),
        } as const;
        // Within the hold the spot is reserved and can be paid for directly. After it, somebody
        // else may have taken it, hence the other request. Null data is passed on as null, and
        // otherwise the cart's game takes its place.
        const join = isOver() ? checkAndJoinTheGame : payToJoinTheGame;
        const answer = await join(spotRequest(cart, paid));
        return answer.ok ? { ...answer, data: answer.data && game } : answer;
      },
    }),
  );
};

/** Nobody waits for this spot any more, unless the player is paying by now: it may be kept for that, too. */
const letGoLate =
  (gameId: string, held: Awaited<ReturnType<typeof updateGame>>): Deferred =>
  (dispatch) => {
    if (held.ok && held.data && !dispatch(isCartBusy()))
      deleteBlockedSpot(gameId, held.data.data.game_payment._id);
  };

export const byPaymentSession: WayToPaySpot = { collect: orderSpot, report: joinSold };

export const byGateway: WayToPaySpot = { collect: payForSpot, report: joinSoldByGateway };
