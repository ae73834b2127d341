/*
 * Places orders for slots, spots and split-bill shares, and tells the app how each of them ended.
 * Two routes create orders in different formats, and both pass through order, which leaves out
 * fields that do not belong to the kind of purchase. An order's state is worked out by endOf
 * whenever it is asked for, and messages turns it into the words the app expects. Customers, cards
 * and preferred methods are read from the player's entry in state.payers.
 */
import type {
  JuspayCustomer,
  PaymentStatusMessage,
  PaymentTransactionType,
  PreferredPaymentMethod,
  RazorpayOrderNotes,
  SavedCard,
  UnknownJuspayCustomer,
} from '@/domain/records';
import { count, found, isRecord, text, texts } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { gameRecord } from '../gameRecords';
import { newId, newToken } from '../ids';
import { endOf, failOrder, gameOfOrder, placeOrder } from '../orders';
import { keepMethod, payerOf } from '../payers';
import type { StoredOrder } from '../state';

/** What players pay for with money, and by which way. */
export const payments: Endpoints = {
  'POST v2/juspay/get_customer': ({ state, me }) => customerRecord(state.payers[me._id]?.customer),
  'POST v2/juspay/create_customer': ({ state, me }) => {
    const payer = payerOf(state, me._id);
    // The id is made once and then kept, while each answer carries a new token.
    payer.customer ??= newId('customer');
    return customerRecord(payer.customer);
  },
  // Sent as it was typed: what the app lets through may hold other words, too.
  'POST v2/juspay/verify_vpa': ({ body }) => ({
    status: /^[\w.-]{2,}@[a-z]{2,}$/i.test(`${body.vpa}`) ? 'VALID' : 'INVALID',
  }),
  'POST v2/juspay/list_of_cards': ({ state, me }): { cards: SavedCard[] } => ({
    cards: state.payers[me._id]?.cards ?? [],
  }),
  'POST v2/user/user_payment_methods': ({ state, me }): PreferredPaymentMethod[] =>
    state.payers[me._id]?.methods ?? [],
  'POST v2/user/add_new_payment_method': ({ state, me, body }): PreferredPaymentMethod[] => {
    keepMethod(state, me._id, body);
    return payerOf(state, me._id).methods;
  },

  'POST v2/juspay/create_order': (call) => {
    const { body } = call;
    const kind = text(body.order_creation_type) as PaymentTransactionType;
    // Anything but a list counts as no guests, and entries that are not records are dropped before
    // their ids are read.
    const guests = Array.isArray(body.offline_users) ? body.offline_users.filter(isRecord) : [];
    const { _id } = order(call, kind, body, {
      amount: amountOf(body.amount),
      format: text(body.type),
      shares: [...texts(body.online_users), ...guests.map((guest) => text(guest._id))],
      isSaved: body.save_details === true,
    });
    return { order_id: _id };
  },
  'POST v2/user/create_payment_order': (call) => {
    const { body } = call;
    // This route carries the details in notes, so they take the place that the body has in the
    // route above.
    const notes = isRecord(body.notes) ? body.notes : {};
    // The amount comes in hundredths here, so 23600 becomes 236, and the shares come as one text
    // with commas between the ids. A type missing from gatewayKinds gives no kind, which order
    // refuses.
    const { _id } = order(call, gatewayKinds[text(notes.type) as RazorpayOrderNotes['type']], notes, {
      amount: amountOf(body.amount) / 100,
      format: text(notes.format),
      shares: text(notes.users).split(','),
      isSaved: false,
    });
    return { id: _id };
  },

  'GET v2/juspay/order_status/:order_id': (call) => orderRecord(call, ownOrder(call, call.params.order_id)),
  'POST v2/juspay/cancel_order': (call) => {
    const order = ownOrder(call, text(call.body.order_id));
    // Only a finished order is protected. The record is built after failOrder, so the answer shows
    // the new state.
    if (endOf(call, order) === 'done') throw new Refusal('This order is paid.');
    failOrder(call, order, 'cancelled');
    return orderRecord(call, order);
  },
  // What bought nothing went back by itself: asking for it changes nothing.
  'POST v2/juspay/refund_order': (call) => {
    const order = ownOrder(call, text(call.body.order_id));
    const end = endOf(call, order);
    if (end === 'done') throw new Refusal('This payment has bought what it was for.');
    if (end !== 'refunded') throw new Refusal('Nothing was paid for this order.');
    return orderRecord(call, order);
  },

  'POST v2/bookings/check_booking_status': (call) => statusOf(call, 'booking_a_slot'),
  'POST v2/game/check_game_joining_status/:game_id': (call) => statusOf(call, 'pay_and_join_game'),
  'POST v2/game/splitbill_payment_status/:game_id': (call) => statusOf(call, 'split_bill_payment'),
  // Of a payment that the gateway has taken: true when somebody else was faster, and it goes back. Whether the shares are
  // paid tells nothing of it.
  'POST v2/game/split_payment_status': (call) => {
    // An order of another kind is refused before its state is looked at.
    const end = endOf(call, orderOf(call, 'split_bill_payment'));
    return new Success(end === 'refunded', { message: messages.split_bill_payment[end] });
  },
};

/** The token lets the phone talk to the orchestrator for a while. Nobody here needs to know it again. */
const customerRecord = (id?: string): JuspayCustomer | UnknownJuspayCustomer =>
  id ? { id, juspay: { client_auth_token: newToken() } } : { customer: false };

/**
 * The gateway's notes use names of their own. Shares of guests and of players are told apart there
 * but are one kind of order here.
 */
const gatewayKinds: Record<RazorpayOrderNotes['type'], PaymentTransactionType> = {
  booking_a_slot: 'booking_a_slot',
  pay_to_join_game: 'pay_and_join_game',
  split_payment: 'split_bill_payment',
  guest_split_payment: 'split_bill_payment',
};

/**
 * Required makes both routes give all four values, even where order then drops some of them.
 */
type Paid = Required<Pick<StoredOrder, 'amount' | 'format' | 'shares' | 'isSaved'>>;

/**
 * Turns the input of either route into one shape for placeOrder. The details in about are
 * unchecked, so each is read through a helper that settles its type.
 */
const order = (
  call: Call,
  kind: PaymentTransactionType | undefined,
  about: Record<string, unknown>,
  { format, shares, ...paid }: Paid,
): StoredOrder => {
  // The kind was only cast from the request's text, so it is checked here. Looking at own keys
  // alone keeps out words such as toString, which every object answers to.
  if (!kind || !Object.hasOwn(messages, kind)) throw new Refusal('This cannot be paid for.');
  const isBooking = kind === 'booking_a_slot';
  // A booking is known by its booking id, the other kinds by their game. Coupon, format and limit
  // go with bookings only, and shares with split bills only.
  return placeOrder(call, {
    ...paid,
    kind,
    thing: text(isBooking ? about.booking_id : about.game_id),
    coins: amountOf(about.coins),
    coupon_code: isBooking ? text(about.coupon_code) : '',
    ...(isBooking && { format, limit: count(about.limit, 0) }),
    ...(kind === 'split_bill_payment' && { shares }),
  });
};

/**
 * Text, NaN, infinity and missing values count as 0, so sums further on stay numbers.
 */
const amountOf = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : 0);

/** What the app is told about an order, by how it ended. */
const messages: Record<PaymentTransactionType, Record<ReturnType<typeof endOf>, PaymentStatusMessage>> = {
  booking_a_slot: {
    done: 'slot is booked',
    open: 'waiting for juspay',
    timeout: 'slot got timeout',
    refunded: 'slot got refunded',
    cancelled: 'slot got cancelled',
  },
  pay_and_join_game: {
    done: 'joined',
    open: 'waiting for juspay',
    timeout: 'timeout',
    refunded: 'refunded',
    cancelled: 'cancelled',
  },
  split_bill_payment: {
    done: 'paid',
    open: 'waiting for juspay',
    timeout: 'timeout',
    refunded: 'refunded',
    cancelled: 'cancelled',
  },
};

/**
 * Every route that names an order gets it through here, so a player can neither read nor change
 * somebody else's.
 */
const ownOrder = ({ state, me }: Call, id: string): StoredOrder => {
  const asked = found(state.orders[id], 'order');
  if (asked.user !== me._id) throw new Refusal('This order is not yours.', 403);
  return asked;
};

/**
 * The kind has to match the route, because the wording of the answer is chosen by it.
 */
const orderOf = (call: Call, kind: PaymentTransactionType): StoredOrder => {
  const asked = ownOrder(call, text(call.body.order_id));
  if (asked.kind !== kind) throw new Refusal('This order is for something else.');
  return asked;
};

const orderRecord = (call: Call, order: StoredOrder) => ({
  order_id: order._id,
  amount: order.amount,
  status: endOf(call, order),
});

/**
 * The game is sent only once the order has bought something. In every other state the data is null
 * and the message alone tells the app what to show.
 */
const statusOf = (call: Call, kind: PaymentTransactionType) => {
  const asked = orderOf(call, kind);
  const end = endOf(call, asked);
  const game = end === 'done' ? gameOfOrder(call, asked) : undefined;
  return new Success(game ? gameRecord(call, game) : null, { message: messages[kind][end] });
};
