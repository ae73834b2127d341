import { hasEnded, isNoShow, sharersOf } from '@/domain/games';
import { inRupees } from '@/domain/money';
import type { PreSplitExtras } from '@/domain/records';
import { count, hostedGame, isRecord, text, texts } from '../checks';
import { Bare, type Call, type Endpoints, Refusal } from '../endpoint';
import { addedExpense, duesOf, paidInto, sumsOf } from '../gameMoney';
import { addNotice } from '../notices';
import { pushGame } from '../outbox';
import { asSplit, mostSharers, splitBill } from '../splitting';
import type { StoredGame } from '../state';
import { splitRecord } from '../walletRecords';
import { chooseMethod } from './creditMethods';
import { splitsBill } from './feed';

/** The host splits the bill of a game, and its players pay their shares. */
export const splitBills: Endpoints = {
  'GET v3/wallet/preSplitBill/:game_id': (call) => {
    const game = hostedGame(call, call.params.game_id);
    const extras: PreSplitExtras = {
      bookingAdvance: paidInto(call.state, game, game.booked_by ?? '', 'booking_advance'),
      addedExpense: addedExpense(game),
    };
    return new Bare(extras);
  },
  /** Asked for again, a split is the one that stands. */
  'POST v3/wallet/splitBill': (call) => {
    const { state, body } = call;
    const game = hostedGame(call, text(body.game_id));
    if (game.split) return new Bare(splitRecord(state, game));
    const players = sharersIn(call, game, body.numOfUsers);
    const trial = asSplit(state, game, players);
    if (body.demo !== false) return new Bare(splitRecord(state, trial));
    const details = body.host_payment_details;
    // Where no refund is due, nobody was asked where it should go.
    if (isRecord(details) && sumsOf(state, trial).refund > 0)
      chooseMethod(call, game, {
        type: details.type,
        id: details.fund_id ?? details.id,
        isDefault: details.isDafault,
      });
    split(call, game, players);
    return new Bare(splitRecord(state, game));
  },
  /** The older kind. The app names the whole bill here, or a share: both are worked out anew. */
  'POST v2/game/splitbill/:game_id': (call) => {
    const game = hostedGame(call, call.params.game_id);
    if (!game.split) {
      const dropped = texts(call.body.players).filter(
        (userId) => game.users.includes(userId) && userId !== game.booked_by && !isNoShow(game, userId),
      );
      const players = sharersIn(call, game, call.body.split, dropped.length);
      game.no_shows = [...game.no_shows, ...dropped.map((user) => ({ user }))];
      split(call, game, players);
    }
    return { channel: game.channel };
  },
};

/** How many share the bill: nobody whom the game knows can be left out. */
const sharersIn = (call: Call, game: StoredGame, value: unknown, dropped = 0): number => {
  const { state, me, now } = call;
  if (!splitsBill(state, game, me._id))
    throw new Refusal('Only whoever booked this game splits its bill.', 403);
  if (!hasEnded(game, now)) throw new Refusal('The bill is split once the game is over.');
  const known = sharersOf(game).length - dropped;
  const players = count(value, 0);
  if (players < Math.max(1, known)) throw new Refusal(`There are ${known} players in the game.`);
  if (players > mostSharers) throw new Refusal(`At most ${mostSharers} players can share a bill.`);
  return players;
};

/** For good, and all who owe a share are told. */
export const split = (call: Call, game: StoredGame, players: number) => {
  const { state, me } = call;
  splitBill(call, game, players);
  addNotice(call, game.channel, {
    type: 'system_message',
    message_type: 'split_bill',
    message: `${me.handle} has split the bill`,
  });
  for (const { _id, status, amount, paid } of duesOf(state, game)) {
    if (status !== 'pending' || _id === me._id || !state.users[_id]) continue;
    const due = inRupees(amount);
    pushGame(
      call,
      _id,
      game,
      paid > 0 ? `You still owe ${due} of the bill.` : `Your share of the bill is ${due}.`,
    );
  }
};
