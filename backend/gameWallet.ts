/*
 * Answers requests about the money of one game: what its bill comes to, who still owes a share,
 * and which payments were made. The two reads let in anyone who is or was a player, while marking
 * a share as paid and reporting players need a host. Shares come from `duesOf` in both the bill
 * and the host's commands, so an id has to have a share before a host can act on it. What hosts
 * mark is kept in the game's `split.marked`, and reports in its `reported_user`.
 */
import { addAmounts } from '@/domain/money';
import type { PendingPlayerDue, SplitBillData, WalletHistory } from '@/domain/records';
import { found, text } from './checks';
import { type Call, type Endpoints, Refusal, Success } from './endpoint';
import { type Due, duesOf, paidInto, paymentsOf, walletBalance } from './gameMoney';
import { hostedGame } from './games';
import { tellPages } from './notices';
import { summary } from './players';
import type { StoredGame } from './state';

/** A game's bill, and who has paid it. These records stand beside `data`. */
export const gameWallet: Endpoints = {
  'GET v3/wallet/getWalletData/:game_id': (call) => {
    const game = playedGame(call, call.params.game_id);
    return new Success(null, { ...splitOf(call, game) });
  },
  'GET v3/wallet/getWalletHistory/:game_id': (call) => {
    const game = playedGame(call, call.params.game_id);
    const history: WalletHistory = {
      wallet_history: movements(call, game),
      wallet_balance: walletBalance(call.state, game),
    };
    return new Success(null, { ...history });
  },
  'POST v3/wallet/hostMarkingPlayerAsPaid': (call) => {
    const { body } = call;
    const game = hostedGame(call, text(body.game_id));
    const due = dueIn(call, game, text(body.user_id));
    // Only a literal `true` takes a mark back; a request without the flag marks the share as paid.
    const isPaid = body.mark_as_unpaid !== true;
    // A share with status `paid` takes no mark: marking it again changes nothing, and unmarking it
    // is refused.
    if (due.status === 'paid') {
      if (isPaid) return;
      throw new Refusal('This share was paid in the app.');
    }
    // Ends requests that would change nothing, so pages are not told for them. A pending share
    // that is to be unmarked gives `true !== false` and stops here, and so does a share no longer
    // pending that is to be marked.
    if ((due.status === 'pending') !== isPaid) return;
    mark(game, due._id, isPaid);
    tellPages(call, game.channel);
  },
  'POST v2/user/report_a_player': (call) => {
    const { body } = call;
    const game = hostedGame(call, text(body.game));
    const entries = Array.isArray(body.all_users) ? body.all_users : [];
    const reported = entries.map((entry) => dueIn(call, game, text(entry?.user)));
    // Checked for the whole list before anything is stored, so one share that is not pending keeps
    // all the others from being reported too.
    if (reported.some(({ status }) => status !== 'pending'))
      throw new Refusal('This player has paid their share.');
    // The list is read anew for each entry, so a player named twice in one request is still added
    // once.
    for (const { _id } of reported)
      if (!game.reported_user.some(({ user_id }) => user_id === _id))
        game.reported_user = [...game.reported_user, { user_id: _id }];
  },
};

/** Money is shown to those who are, or were, in the game. */
const playedGame = ({ state, me }: Call, gameId: string): StoredGame => {
  const game = found(state.games[gameId], 'game');
  // Whoever left keeps access, but a place on the waitlist alone gives none.
  if (![...game.users, ...game.players_left].includes(me._id))
    throw new Refusal('Only the players of this game can see that.', 403);
  return game;
};

const dueIn = ({ state }: Call, game: StoredGame, id: string): Due =>
  found(
    duesOf(state, game).find(({ _id }) => _id === id),
    'share',
  );

/**
 * Takes the id out before adding it, so it stands there at most once: with `[a, b]`, marking `a`
 * gives `[b, a]` and unmarking it gives `[b]`. Without a split there is nothing to mark.
 */
const mark = ({ split }: StoredGame, id: string, isPaid: boolean) => {
  if (!split) return;
  const others = split.marked.filter((other) => other !== id);
  split.marked = isPaid ? [...others, id] : others;
};

const guestName = ({ offline_users }: StoredGame, id: string) =>
  offline_users.find(({ _id }) => _id === id)?.name ?? '';

/**
 * Both lists carry shares of any status, but the total to collect adds up pending ones only,
 * guests included. The balance for the venue never falls below zero: a bill of 1000 with an
 * advance of 300 leaves 700, with 1200 it leaves 0.
 */
const splitOf = (call: Call, game: StoredGame): SplitBillData => {
  const { state } = call;
  const dues = duesOf(state, game);
  const guests = game.offline_users;
  const isGuest = ({ _id }: Due) => guests.some((guest) => guest._id === _id);
  const bill = game.cost_per_head ?? 0;
  const advance = game.booked_by ? paidInto(state, game, game.booked_by, 'booking_advance') : 0;
  const pending = dues.filter(({ status }) => status === 'pending').map(({ amount }) => amount);
  return {
    final_number_of_players_splitting: game.split?.among.length ?? 0,
    final_share_per_head: game.split?.share ?? 0,
    orignal_venue_bill: bill,
    venue_bill: bill,
    no_shows: [],
    cancel_players: [],
    pending_amount_due_from_players: dues
      .filter((due) => !isGuest(due))
      .map((due): PendingPlayerDue => {
        // Guests are filtered out before this, as they are named from the game's own
        // `offline_users` instead.
        const { name, handle, profile_picture } = summary(found(state.users[due._id], 'player'));
        return { ...due, name, handle, profile_picture, userDetails: { name, handle } };
      }),
    pending_amount_due_from_players_offline: dues.filter(isGuest).map((due) => ({
      ...due,
      user_id: due._id,
      guestId: due._id,
      name: guestName(game, due._id),
    })),
    to_refund_host_at_bill_split: 0,
    to_refund_host: 0,
    host_amt_available: 0,
    balance_to_pay_venue: Math.max(0, addAmounts(bill, -advance)),
    total_balance_to_collect_from_players: addAmounts(...pending),
    refundAmt: 0,
    booking_advance: advance,
    wallet_history: movements(call, game),
  };
};

const movements = ({ state }: Call, game: StoredGame): WalletHistory['wallet_history'] =>
  paymentsOf(state, game).map(({ by, amount, reason, created_at }) => {
    const { name, handle, profile_picture } = summary(found(state.users[by], 'player'));
    return {
      amount,
      gwt_id: {
        reason,
        transaction_type: reason === 'payment_to_venue' ? 'wallet_to_venue' : '',
        userDetails: { name, handle, profile_picture },
        modified_at: created_at,
        by_whom: by,
        total_amount: amount,
      },
    };
  });
