/*
 * Reports the sale of a spot from the bill on screen to the player being in the game. A `Sale`
 * carries the amounts through these steps, and small builders shape it for each service on top of
 * those in events.ts. `joinOrdered` already includes `joinPaymentBegun`, and both reports of a
 * sold spot end in `placeTaken`, so sending both of either pair for one sale would count it twice.
 */
import { compareAmounts } from '@/domain/money';
import type { AnyGame } from '@/domain/records';
import { takenSpots } from '@/domain/spots';
import { capitalizeFirstLetter } from '@/domain/text';
import {
  cleverTapCharged,
  customAppsFlyerEvent,
  customCleverTapEvent,
  facebookPurchase,
} from '@/platform/analytics';
import { commonFaceBookevent, storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';
import { day, forSale, gameProperties, hours, joining, spotForGoogle } from './events';

/** A spot in a game, as it is sold. */
export interface Sale {
  game: AnyGame;
  /** Rupees before coins. */
  total: number;
  /** To collect. */
  price: number;
  coins: number;
  /**
   * `joinCartOf` takes it from the bill for games on the feed and sets 0 for others, which
   * `payment` then reports as no fee paid.
   */
  joining_service_fee: number;
}

/** Of the slot, as if all spots were taken. */
export const shareOf = ({ cost_per_head = 0, limit }: AnyGame) => cost_per_head / limit;

/**
 * `value` must follow the spread to replace the '0.00' from `forSale`. It is text with two
 * decimals, so 250 becomes '250.00', and it counts the part covered by coins.
 */
const facebookSale = ({ game, total }: Sale) => ({
  ...forSale(game),
  'Game Date': day(game),
  value: total.toFixed(2),
});

/**
 * Amounts are numbers here, unlike the text that Facebook gets.
 */
const appsFlyerSale = ({ game, total }: Sale) => ({
  af_price: total,
  af_content_type: 'game_joining',
  af_currency: 'INR',
  af_content_id: game._id,
  af_content: game.name,
  af_revenue: total,
  ...gameProperties(game),
});

/**
 * 'Payment Amount' is this player's part before coins. 'Total Purchase Amount' is that of the
 * whole slot, since `cost_per_head` is divided by the limit only in `shareOf`: 1000 plus a fee of
 * 50 gives 1050, and a missing figure counts as 0.
 */
const payment = ({ game, total, coins, joining_service_fee }: Sale) => ({
  ...joining(game),
  'Coins Redeemed': coins,
  'Joining Service Fee Paid': joining_service_fee > 0,
  'Payment Type': 'New',
  'Payment Amount': total,
  'Total Purchase Amount': (game.cost_per_head ?? 0) + (game.service_fee ?? 0),
  'Booking ID': game.booking_id,
});

/** The bill is on screen. */
export const joinCartShown =
  (sale: Sale): Deferred =>
  (dispatch) => {
    // Facebook hears of the checkout as soon as the bill shows. CleverTap and AppsFlyer are told
    // of it in `joinCheckoutBegun`, after "Pay" is pressed.
    dispatch(commonFaceBookevent('InitiateCheckout', facebookSale(sale)));
    dispatch(spotForGoogle('begin_checkout', sale.game, sale.total));
    customAppsFlyerEvent('af_add_to_cart', appsFlyerSale(sale));
  };

/**
 * The number of coins comes as an argument, and the sale's own `coins` isn't read. This is a
 * direct call and not an action to dispatch.
 */
export const joinCoinsApplied = ({ game }: Sale, coins: number) =>
  customCleverTapEvent('Coins Redeemed', { ...joining(game), 'Coins Redeemed': coins });

export const joinCheckoutBegun =
  (sale: Sale & { service_fee: number }): Deferred =>
  (dispatch) => {
    const { game, total, price, coins, service_fee, joining_service_fee } = sale;
    // These three are taken out because `gameProperties` adds the same facts under lower-case
    // keys. Otherwise CleverTap would get each of them twice.
    const { Venue: _, Area: __, Sport: ___, ...checkout } = facebookSale(sale);
    customCleverTapEvent('InitiateCheckout', { ...checkout, ...gameProperties(game) });
    customAppsFlyerEvent('af_initiated_checkout', appsFlyerSale(sale));
    dispatch(
      storeMixPanelEvent('Game Joining - Pay', {
        'Vesk Coins Redeemed': coins,
        'Venue Name': game.venue.venue.name,
        'Venue Area': game.venue.venue.area,
        Sport: game.sport_name,
        'Game name': game.name,
        'Game ID': game._id,
        Share: shareOf(game),
        'Total Joining Price': total,
        'Service Fee': service_fee,
        'Amount sent to Razorpay to collect': price,
        'Joining Service Fee': joining_service_fee,
      }),
    );
  };

/** Money is about to be collected for it. */
export const joinPaymentBegun =
  (sale: Sale): Deferred =>
  (dispatch) => {
    dispatch(commonFaceBookevent('AddPaymentInfo', facebookSale(sale)));
    dispatch(spotForGoogle('add_payment_info', sale.game, sale.total));
  };

/** A spot is kept, and the player chooses how to pay for it. */
export const joinOrdered =
  (sale: Sale): Deferred =>
  (dispatch) => {
    dispatch(joinPaymentBegun(sale));
    customCleverTapEvent('Proceed to Payment Methods - Joining', {
      ...payment(sale),
      'Payment Method': 'Others',
    });
  };

/** The player is in the game. The shops only hear of games on the feed. */
export const joinSold =
  (sale: Sale, order_id = ''): Deferred =>
  (dispatch) => {
    const { game, total } = sale;
    // Facebook gets whole rupees here, so 249.6 is sent as 250. Google and AppsFlyer below still
    // get the exact total.
    const whole = Math.round(total);
    const sport = capitalizeFirstLetter(game.sport_name);
    if (game.feed) {
      const facebook = { ...facebookSale(sale), value: whole };
      dispatch(commonFaceBookevent(`Purchase - Joining - ${sport}`, facebook));
      facebookPurchase(whole, 'INR', { ...facebook, Sport: sport });
      dispatch(spotForGoogle('purchase', game, total, { transaction_id: order_id }));
      customAppsFlyerEvent('af_purchase', { ...appsFlyerSale(sale), af_order_id: game.booking_id });
    }
    // Stands outside the condition, so CleverTap also hears of games that aren't on the feed.
    placeTaken(sale);
  };

/** The same through the gateway's cart, which tells the shops of every game. */
export const joinSoldByGateway =
  (sale: Sale, order_id = ''): Deferred =>
  (dispatch) => {
    const { game, total, price } = sale;
    // Overrides the total with what is collected after coins. A spot paid by coins alone is thus
    // reported as '0.00'.
    dispatch(commonFaceBookevent('Purchase', { ...facebookSale(sale), value: price.toFixed(2) }));
    // As the `report` of a coin payment this is called without an order id, and Google gets the
    // price of 0. After a gateway payment the id is there, and the total before coins is sent.
    dispatch(spotForGoogle('purchase', game, order_id ? total : price, { transaction_id: order_id }));
    placeTaken(sale);
  };

const placeTaken = (sale: Sale) => {
  const { game, total, price } = sale;
  const { _id: game_id, booking_id, users, offline_users = [], limit } = game;
  cleverTapCharged({ totalValue: total, category: 'game_joining', purchase_date: new Date() }, [
    {
      ...gameProperties(game),
      game_id,
      game_time: hours(game).join(' - '),
      game_date: day(game),
      booking_id,
      game: game.name,
    },
  ]);
  // The sale still holds the game as it was before the join, so the new player is added by hand:
  // with a limit of 10 and 6 spots taken, 7 are reported as filled and 3 as left.
  const taken = takenSpots(game) + 1;
  // The counts must come after the spread, as `payment` brings those from before the join under
  // the same keys. The method is named only if nothing was left to collect.
  customCleverTapEvent('Game Joined', {
    ...payment(sale),
    'No of Slots Left': limit - taken,
    'No of Slots Filled': taken,
    'Fill %': Math.round((100 * (users.length + offline_users.length)) / limit),
    'Payment Method': compareAmounts(price, 0) === 0 ? 'Vesk Coins' : '',
  });
};

/** Steps of a payment for a spot in a game. */
export const joinStep = (step: string, { _id, name }: AnyGame, order_id = '') =>
  storeMixPanelEvent(`Game Joining - ${step}`, {
    'Game name': name,
    'Game ID': _id,
    [step === 'Juspay Order ID Created' ? 'Juspay Order ID' : 'Razorpay Order ID']: order_id,
  });
