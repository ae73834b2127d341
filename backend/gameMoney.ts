import { perHead, splitShare } from '@/domain/bills';
import { bookingFee } from '@/domain/cart';
import { isBookedOut, isCalledOff, isOfOlderKind } from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import type { GamePaymentDetails, WalletReason } from '@/domain/records';
import { bookingConfig } from './bookingConfig';
import type { Call } from './endpoint';
import { newId } from './ids';
import type { BookingBill, State, StoredGame, StoredGamePayment } from './state';

type Entry = Pick<StoredGamePayment, 'by' | 'for' | 'amount' | 'reason' | 'fee' | 'coins'>;

/** Enters a movement of a game's money. Who has paid, owes or gets something follows from these. */
export const enterPayment = (
  { state, now }: Pick<Call, 'state' | 'now'>,
  game: StoredGame,
  entry: Entry,
): StoredGamePayment => {
  const payment = { _id: newId('payment'), ...entry, created_at: now.toISOString() };
  state.gamePayments[game._id] = [...paymentsOf(state, game), payment];
  return payment;
};

export const paymentsOf = (state: State, { _id }: StoredGame): StoredGamePayment[] =>
  state.gamePayments[_id] ?? [];

export const sum = (payments: { amount: number }[]) => addAmounts(...payments.map(({ amount }) => amount));

/** What a player has paid into a game, less what came back. */
export const paidInto = (
  state: State,
  game: StoredGame,
  userId: string,
  ...reasons: WalletReason[]
): number =>
  sum(
    paymentsOf(state, game).filter(
      ({ by, reason }) =>
        by === userId &&
        // Comes out of a fee that was the player's no more.
        (reasons.length > 0 ? reasons.includes(reason) : reason !== 'player_refund_left_spot_replaced'),
    ),
  );

/** What a player has paid for their spot, less what came back; the booking of the slot is no part of it. */
export const paidToJoin = (state: State, game: StoredGame, userId: string): number =>
  addAmounts(paidInto(state, game, userId), -paidInto(state, game, userId, 'booking_advance'));

/**
 * What a player gets back if the game is called off in time. The fee for booking its slot is kept, but in games of the
 * older kind.
 */
export const stakeOf = (state: State, game: StoredGame, userId: string): number => {
  const fee = game.booked_by === userId && !isOfOlderKind(game) ? billOf(state, game).fee : 0;
  return addAmounts(paidInto(state, game, userId), -fee);
};

/** Stand in a wallet's history, but are no movement of what lies in it. */
const noMovement: WalletReason[] = ['player_reserve_player_leaving', 'venue_completing_game'];

/**
 * What lies in the game's wallet. What a player leaves behind as a fee stays there, although it isn't theirs any more,
 * until the game is called off: what is left then is kept.
 */
export const walletBalance = (state: State, game: StoredGame): number =>
  isCalledOff(game) ? 0 : sum(paymentsOf(state, game).filter(({ reason }) => !noMovement.includes(reason)));

/** What the host has added to the bill, such as balls. */
export const addedExpense = ({ added_expenses }: StoredGame): number =>
  addAmounts(...added_expenses.map(({ amount }) => amount));

interface LeftBehind {
  _id: string;
  amount: number;
}

interface GameBill extends BookingBill {
  /** What the venue gets: the slot and the fee, less offer and coupon. */
  venue: number;
  expenses: number;
  /** What players have left in the game who didn't come, or who left it late. */
  noShows: LeftBehind[];
  leavers: LeftBehind[];
  /** What the others share. */
  total: number;
}

/** What a game costs, and who shares no part of it any more. Until the slot is booked its price may still change. */
export const billOf = (state: State, game: StoredGame): GameBill => {
  const { cost_per_head: slot = 0, no_shows, users } = game;
  const fee = bookingFee(slot, bookingConfig);
  const booking = game.bill ?? { slot, offer: 0, coupon: 0, fee, coins: 0 };
  const venue = addAmounts(booking.slot, -booking.offer, -booking.coupon, booking.fee);
  const expenses = addedExpense(game);
  const noShows = no_shows
    .filter(({ user }) => users.includes(user))
    .map(({ user }) => ({ _id: user, amount: paidToJoin(state, game, user) }))
    .filter(isSomething);
  const leavers = leftBehind(paymentsOf(state, game));
  const total = addAmounts(venue, expenses, -sum(noShows), -sum(leavers));
  return { ...booking, venue, expenses, noShows, leavers, total: Math.max(0, total) };
};

const isSomething = ({ amount }: { amount: number }) => compareAmounts(amount, 0) > 0;

/** By player: the fee for leaving late, less what came back of it. */
const leftBehind = (payments: StoredGamePayment[]): LeftBehind[] => {
  const left = new Map<string, number>();
  for (const { by, amount, reason } of payments) {
    const before = left.get(by) ?? 0;
    if (reason === 'player_reserve_player_leaving') left.set(by, addAmounts(before, -amount));
    else if (reason === 'player_refund_left_spot_replaced') left.set(by, addAmounts(before, amount));
  }
  return [...left].map(([_id, amount]) => ({ _id, amount })).filter(isSomething);
};

/** Who paid the slot and the expenses, and so bears what the others' rounded shares leave of the bill. */
const payingHost = ({ booked_by, host }: StoredGame, among: string[]): string | undefined =>
  [booked_by, ...host].find((userId) => userId && among.includes(userId)) ?? among[0];

/** The share of each when these players and guests share the bill. */
export const shareOf = (state: State, game: StoredGame, among: string[]): number => {
  const bearer = payingHost(game, among);
  const payments = paymentsOf(state, game);
  const paid = among.filter((id) => id !== bearer).map((id) => creditIn(payments, game, id));
  return splitShare(billOf(state, game).total, among.length, paid, isOfOlderKind(game));
};

export interface Due {
  /** A player's or a guest's id. */
  _id: string;
  /** Their part of the bill. */
  share: number;
  /** What they still have to pay, else their whole share. */
  amount: number;
  /** What was paid for it; whoever booked has paid the slot and the expenses. */
  paid: number;
  status: 'pending' | 'marked_by_host_as_paid' | 'paid';
}

/** The host's refunds after the split have their own sums. */
const afterSplit: WalletReason[] = ['host_refund_after_split_auto', 'host_refund_after_split_manual'];
/** Come out of what isn't the player's any more. */
const nobodys: WalletReason[] = ['player_refund_left_spot_replaced', 'venue_completing_game'];

/** What of a game's payments counts towards somebody's share. */
const creditIn = (payments: StoredGamePayment[], game: StoredGame, id: string): number => {
  const own = payments.filter(
    (payment) => payment.for === id && ![...afterSplit, ...nobodys].includes(payment.reason),
  );
  return addAmounts(sum(own), game.booked_by === id ? addedExpense(game) : 0);
};

/** The shares of a split bill; none before it is split. */
export const duesOf = (state: State, game: StoredGame): Due[] => {
  if (!game.split) return [];
  const { share, among, marked } = game.split;
  const host = payingHost(game, among);
  const total = billOf(state, game).total;
  const payments = paymentsOf(state, game);
  return among.map((_id) => {
    const own = _id === host ? addAmounts(total, -share * (among.length - 1)) : share;
    const paid = creditIn(payments, game, _id);
    const left = addAmounts(own, -paid);
    // Who completed the game has settled outside the app what was open.
    if (compareAmounts(left, 0) <= 0 || game.completed_by)
      return { _id, share: own, amount: own, paid, status: 'paid' };
    const status = marked.includes(_id) ? 'marked_by_host_as_paid' : 'pending';
    return { _id, share: own, amount: left, paid, status };
  });
};

/** Where a split game's money is. All cards and receipts name these sums. */
interface GameSums {
  bill: GameBill;
  dues: Due[];
  /** Shares that nobody has paid yet. */
  pending: number;
  /** Collected by hosts outside the app. */
  held: number;
  /** What the venue still gets. */
  toVenue: number;
  /** The host's refund as it was at the split, and what has been sent of it. */
  refund: number;
  sent: number;
  /** What lies in the wallet for the host. */
  available: number;
  /** What is still to come; below 0 the host holds more than their refund. */
  toCome: number;
  /** What players had paid too much. */
  refunded: number;
}

export const sumsOf = (state: State, game: StoredGame): GameSums => {
  const bill = billOf(state, game);
  const dues = duesOf(state, game);
  const payments = paymentsOf(state, game);
  const of = (...reasons: WalletReason[]) => sum(payments.filter(({ reason }) => reasons.includes(reason)));
  const open = (status: Due['status']) => sum(dues.filter((due) => due.status === status));
  const host = payingHost(game, game.split?.among ?? []);
  const own = dues.find(({ _id }) => _id === host);
  const booker = game.booked_by ?? '';
  const hasShare = own?._id === booker;
  const paidLater = sum(
    payments.filter(({ reason, for: whose }) => reason === 'player_paying_after_split' && whose === booker),
  );
  const credit = creditIn(payments, game, booker);
  const atLeast0 = (amount: number) => Math.max(0, amount);
  const refund = game.split ? atLeast0(addAmounts(credit, -paidLater, hasShare ? -own.share : 0)) : 0;
  const due = game.split ? atLeast0(addAmounts(credit, hasShare ? -own.share : 0)) : 0;
  const sent = addAmounts(-of(...afterSplit));
  const held = open('marked_by_host_as_paid');
  const isDone = Boolean(game.completed_by);
  const toVenue = isDone ? 0 : atLeast0(addAmounts(bill.venue, of('payment_to_venue')));
  const left = addAmounts(due, -sent, -held);
  const balance = walletBalance(state, game);
  const available =
    game.split && !isDone && compareAmounts(toVenue, 0) === 0 ? atLeast0(Math.min(balance, left)) : 0;
  return {
    bill,
    dues,
    pending: open('pending'),
    held,
    toVenue,
    refund,
    sent,
    available,
    toCome: isDone ? 0 : addAmounts(left, -available),
    refunded: addAmounts(-of('player_refund_after_split')),
  };
};

/** Whether a player has to pay a share of a game, and still can. */
export const owesIn = (state: State, game: StoredGame, userId: string): boolean =>
  !game.split?.isClosed &&
  duesOf(state, game).some(({ _id, status }) => _id === userId && status === 'pending');

/** Whoever does must pay before joining another game. */
export const owesShare = (state: State, userId: string): boolean =>
  Object.values(state.games).some(
    (game) => game.split?.among.includes(userId) && owesIn(state, game, userId),
  );

const leaving: WalletReason[] = [
  'player_reserve_player_leaving',
  'player_refund_player_leaving',
  'player_refund_host_kick',
  'player_refund_venue_cancellation',
];

/** The payments for somebody's share, without those from before they left the game and joined it again. */
export const paymentsFor = (
  state: State,
  game: StoredGame,
  id: string,
  payments = paymentsOf(state, game),
): StoredGamePayment[] => {
  let held: StoredGamePayment[] = [];
  let hasLeft = false;
  const forget = () => {
    held = held.filter(({ reason }) => reason === 'booking_advance');
    hasLeft = false;
  };
  for (const payment of payments.filter((entry) => entry.for === id)) {
    if (leaving.includes(payment.reason)) hasLeft = true;
    if (payment.amount <= 0 || nobodys.includes(payment.reason)) continue;
    if (hasLeft) forget();
    held.push(payment);
  }
  // Everybody had their money back from a game that doesn't take place, and yet nobody has left it.
  if (hasLeft && game.users.includes(id) && !isCalledOff(game) && !isBookedOut(game)) forget();
  return held;
};

/**
 * What joining a game costs each player: their share of the bill once all spots are taken. Who pays for it on the feed
 * also pays a fee for having found it there; in games of the older kind that comes with the split at the latest.
 */
export const joinBill = (state: State, game: StoredGame, feed: boolean): GamePaymentDetails => {
  const { limit, added_expenses, pay_to_join } = game;
  const { venue, expenses } = billOf(state, game);
  const part = (amount: number) => perHead(amount, limit, isOfOlderKind(game));
  const share = part(addAmounts(venue, expenses));
  const added_exp_share = part(expenses);
  const service_fee = feed && (pay_to_join || isOfOlderKind(game)) ? joiningFee(state, share) : 0;
  return {
    total: addAmounts(share, service_fee),
    your_share: addAmounts(share, -added_exp_share),
    service_fee,
    added_exp: expenses,
    added_exp_share,
    aaded_exp_details: added_expenses.map(({ type, amount }) => ({ type, amount })),
  };
};

const joiningFee = ({ documents }: State, share: number): number =>
  addAmounts((share * (documents['Service Fee'].joining_on_lumo_rate || 10)) / 100);

/** What comes with a share in a game of the older kind, for whoever found it on the feed. */
export const feeOf = (state: State, { split }: StoredGame, { _id, amount }: Pick<Due, '_id' | 'amount'>) =>
  split?.feed?.includes(_id) ? joiningFee(state, amount) : 0;
