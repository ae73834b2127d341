import { addAmounts, compareAmounts, inRupees } from '@/domain/money';
import type { RefundPayout, RefundTimelineEntry, WalletReason } from '@/domain/records';
import { india } from '@/domain/time';
import { moveCoins } from './coins';
import type { Happening } from './endpoint';
import { addedExpense, enterPayment, paymentsFor, sumsOf } from './gameMoney';
import { gameVenue } from './gameRecords';
import type { Moment } from './heldSpots';
import { newId } from './ids';
import { send } from './outbox';
import type { State, StoredCharge, StoredGame, StoredGamePayment, StoredOrder, StoredPayout } from './state';

const minute = 60_000;
const day = 24 * 60 * minute;
/** Money arrives at a UPI id so much later, and where it came from. */
const upiTakes = minute;
const sourceTakes = day;
/** After so many tries the money comes as coins. */
const tries = 4;

/**
 * Gives a player money back out of a game, of what they have `paid`, and the fee for joining, too, where it was others'
 * doing. The one way for money to leave a game for a player.
 */
export const giveBack = (
  happening: Happening,
  game: StoredGame,
  userId: string,
  amount: number,
  reason: WalletReason,
  paid = paymentsFor(happening.state, game, userId),
) => {
  if (compareAmounts(amount, 0) <= 0) return;
  const { state } = happening;
  const joined = paid.findLast((payment) => payment.reason === 'joining_advance');
  const fee = othersDoing.includes(reason) ? joined?.fee : 0;
  const ofHost = hostsRefunds.includes(reason) ? coinsOfHost(state, game) : Number.POSITIVE_INFINITY;
  const coins = Math.min(coinsIn(state, game, userId, paid), ofHost);
  enterPayment(happening, game, { by: userId, for: userId, amount: -amount, reason });
  payOut(happening, game, userId, addAmounts(amount, fee), reason, coins);
};

const othersDoing: WalletReason[] = ['player_refund_host_kick', 'player_refund_venue_cancellation'];
const hostsRefunds: WalletReason[] = ['host_refund_after_split_auto', 'host_refund_after_split_manual'];
/** They give a part back, and more may follow. */
const withSplit: WalletReason[] = [...hostsRefunds, 'player_refund_after_split'];

/** The expenses were never paid in coins: only what is left of the booking's advance comes back in them. */
const coinsOfHost = (state: State, game: StoredGame) => {
  const { refund, sent } = sumsOf(state, game);
  return Math.max(0, addAmounts(refund, -addedExpense(game), -sent));
};

/**
 * What was paid in coins comes back as coins, the rest in the way that the player has chosen. What the source can't
 * take, since less was paid from it, comes as coins, too.
 */
const payOut = (
  happening: Happening,
  game: StoredGame,
  user: string,
  amount: number,
  reason: WalletReason,
  coinsAtMost: number,
) => {
  const { state, now } = happening;
  const paidInCoins = Math.min(coinsAtMost, amount);
  const rest = addAmounts(amount, -paidInCoins);
  const method = compareAmounts(rest, 0) > 0 ? methodOf(state, user, game) : 'Coins';
  const charges = method === 'source' ? takenBack(state, game, user, rest) : [];
  const cash = method === 'source' ? total(charges) : method === 'Coins' ? 0 : rest;
  const coins = addAmounts(amount, -cash);
  keep(happening, {
    user,
    game: game._id,
    reason,
    coins,
    cash,
    method: cash > 0 ? method : 'Coins',
    charges,
    created_at: now.toISOString(),
  });
  moveCoins(happening, user, { type: coinKind(reason), amount: coins, booking_id: game.booking_id });
};

const coinKind = (reason: WalletReason) => (withSplit.includes(reason) ? 'split_payment' : 'booking');

/** A payment that bought nothing goes back to where it came from, all of it. */
export const sendBack = (happening: Happening, { _id, order, amount }: StoredCharge) => {
  const { state, now } = happening;
  const { user, thing } = state.orders[order];
  keep(happening, {
    user,
    game: gameAt(state, thing)?._id,
    order,
    coins: 0,
    cash: amount,
    method: 'source',
    charges: [{ _id, amount }],
    created_at: now.toISOString(),
  });
};

const gameAt = (state: State, thing: string): StoredGame | undefined =>
  state.games[thing] ?? Object.values(state.games).find(({ booking_id }) => booking_id === thing);

const keep = (happening: Happening, payout: Omit<StoredPayout, '_id'>) => {
  const { state } = happening;
  const _id = newId('refund');
  state.payouts[_id] = { _id, ...payout };
  if (payout.cash <= 0) return;
  const { phone } = state.users[payout.user];
  const [charge] = payout.charges;
  const about = charge ? `Payment ${charge._id}` : `Refund ${_id}`;
  const text = `Zendaro: ${inRupees(payout.cash)} is on its way back to you. ${about}.`;
  send(happening, { to: phone, kind: 'sms', text });
};

/** The coins in a player's own payments, less those that have come back with the split. */
const coinsIn = (state: State, { _id }: StoredGame, userId: string, paid: StoredGamePayment[]): number => {
  const spent = paid.filter(({ by }) => by === userId);
  const back = Object.values(state.payouts).filter(
    ({ user, game, reason }) => user === userId && game === _id && reason && withSplit.includes(reason),
  );
  return Math.max(0, addAmounts(...spent.map(({ coins }) => coins), ...back.map(({ coins }) => -coins)));
};

/** "Coins", "source" or a UPI address. For whoever booked a game, what they chose for it comes first. */
export const methodOf = (state: State, userId: string, game?: StoredGame): string => {
  const held = state.creditMethods[userId];
  const ofGame = game?.booked_by === userId ? game.host_credit_method : undefined;
  const chosen = ofGame?.type === 'UPI' ? ofGame.rpx_fund_id : (ofGame?.type ?? held?.default);
  if (chosen === 'Coins') return chosen;
  return held?.upi.find(({ id }) => id === chosen)?.address ?? 'source';
};

const total = (parts: { amount: number }[]) => addAmounts(...parts.map(({ amount }) => amount));

/** What has gone back of a payment. */
export const refundedOf = (state: State, { _id }: Pick<StoredCharge, '_id'>): number =>
  total(
    Object.values(state.payouts)
      .flatMap(({ charges }) => charges)
      .filter((part) => part._id === _id),
  );

/** Whether a payment bought nothing, and went back. */
export const isSentBack = (state: State, { _id }: Pick<StoredCharge, '_id'>): boolean =>
  Object.values(state.payouts).some(
    ({ order, charges }) => order && charges.some((part) => part._id === _id),
  );

/** The player's payments for a game, as far as they cover an amount that goes back to them. */
const takenBack = (state: State, { _id, booking_id }: StoredGame, userId: string, amount: number) => {
  let left = amount;
  const isFor = ({ user, thing }: StoredOrder) => user === userId && (thing === _id || thing === booking_id);
  const charges = Object.values(state.charges).filter(({ order }) => isFor(state.orders[order]));
  return charges.flatMap((charge) => {
    const part = Math.min(left, addAmounts(charge.amount, -refundedOf(state, charge)));
    if (compareAmounts(part, 0) <= 0) return [];
    left = addAmounts(left, -part);
    return [{ _id: charge._id, amount: part }];
  });
};

type Progress = Required<
  Pick<RefundPayout, 'status' | 'failedCount' | 'statusTimeLine' | 'coins' | 'cash_amt' | 'method' | 'utr'>
>;

/** How far a payout is. A UPI id that begins with "fail" is known to no bank. */
export const progressOf = (payout: StoredPayout, now: Date): Progress => {
  const { coins, cash, method, created_at } = payout;
  const start = Date.parse(created_at);
  const at = (time: number) => new Date(start + time).toISOString();
  const hasCome = (time: number) => now.getTime() >= start + time;
  const line: RefundTimelineEntry[] = [
    { status: 'queued', created_at },
    { status: 'initiated', created_at },
  ];
  const parts = { coins, cash_amt: cash, method, utr: '', statusTimeLine: line };
  if (cash === 0) {
    line.push({ status: 'completed', created_at });
    return { ...parts, status: 'completed', failedCount: 0 };
  }
  if (!isUnknown(method)) {
    line.push({ status: 'processing', created_at });
    const takes = method === 'source' ? sourceTakes : upiTakes;
    if (!hasCome(takes)) return { ...parts, status: 'processing', failedCount: 0 };
    line.push({ status: 'completed', created_at: at(takes) });
    return { ...parts, status: 'completed', failedCount: 0, utr: referenceOf(payout) };
  }
  let failedCount = 0;
  for (let next = 0; next < tries && hasCome(next * day); next += 1) {
    line.push({ status: 'processing', created_at: at(next * day) });
    if (!hasCome(next * day + upiTakes)) return { ...parts, status: 'processing', failedCount };
    failedCount += 1;
    const isLast = failedCount === tries;
    line.push({
      status: isLast ? 'failed' : 'reversed',
      created_at: at(next * day + upiTakes),
      status_details: { reason: 'The bank does not know this UPI ID.' },
      ...(!isLast && { retry_time: at((next + 1) * day) }),
    });
  }
  if (failedCount < tries) return { ...parts, status: 'failed', failedCount };
  line.push({ status: 'completed', created_at: at(asCoinsAfter) });
  return {
    ...parts,
    status: 'completed',
    failedCount,
    coins: addAmounts(coins, cash),
    cash_amt: 0,
    method: 'Coins',
  };
};

const isUnknown = (method: string) => method.startsWith('fail');

const asCoinsAfter = (tries - 1) * day + upiTakes;

/** Twelve digits, as banks write them. */
const referenceOf = ({ _id, created_at }: StoredPayout) =>
  `${Date.parse(created_at)}${[..._id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)}`.slice(-12);

/** When the money is there, or should be. */
export const arrivalOf = ({ cash, method, created_at }: StoredPayout): string => {
  const takes =
    cash === 0 ? 0 : method === 'source' ? sourceTakes : isUnknown(method) ? asCoinsAfter : upiTakes;
  return new Date(Date.parse(created_at) + takes).toISOString();
};

/** What no bank took has come as coins after the last try. */
export const settlePayouts = (happening: Happening) => {
  const { state, now } = happening;
  for (const payout of Object.values(state.payouts)) {
    const { user, game = '', cash, method, created_at, isCoins } = payout;
    const isOver = () => now.getTime() >= Date.parse(created_at) + asCoinsAfter;
    if (isCoins || cash === 0 || !isUnknown(method) || !isOver()) continue;
    payout.isCoins = true;
    moveCoins(happening, user, { type: 'booking', amount: cash, booking_id: state.games[game]?.booking_id });
  }
};

/** A player's payouts, the newest first. */
export const payoutsOf = (state: State, userId: string): StoredPayout[] =>
  Object.values(state.payouts)
    .filter(({ user }) => user === userId)
    .reverse()
    .sort((one, other) => other.created_at.localeCompare(one.created_at));

/** A payout as every list and page has it. A booking that came to nothing has no game, but a place and a time. */
export const payoutRecord = ({ state, now }: Moment, payout: StoredPayout): RefundPayout => {
  const { _id, coins, cash, reason, order = '', game: gameId = '' } = payout;
  const game = state.games[gameId];
  return {
    _id,
    total_amount: addAmounts(coins, cash),
    reason,
    coin: coins,
    ...progressOf(payout, now),
    ...(game ? { game_id: refundedGame(state, game) } : { game: lostBooking(state, state.orders[order]) }),
  };
};

const refundedGame = (state: State, game: StoredGame): RefundPayout['game_id'] => {
  const { _id, name, booking_date, start_time, end_time, venue } = game;
  return { _id, name, booking_date, start_time, end_time, venue: gameVenue(state.venues[venue]) };
};

const lostBooking = (state: State, order?: StoredOrder): RefundPayout['game'] =>
  order && {
    _id: '',
    name: `${state.users[order.user].handle}'s game`,
    booking_date: india(order.about.start_time).startOf('day').format(),
    start_time: india(order.about.start_time).format(),
    end_time: india(order.about.end_time).format(),
    venue: gameVenue(state.venues[order.about.venue]),
  };
