import { compareAmounts } from '@/domain/money';
import type { WalletHistory } from '@/domain/records';
import { found, hostedGame, isRecord, text } from '../checks';
import { Bare, type Call, type Endpoints, Refusal } from '../endpoint';
import { type Due, duesOf, sumsOf, walletBalance } from '../gameMoney';
import { sharesOfOthers } from '../heldSpots';
import { tellPages } from '../notices';
import { giveBack } from '../payouts';
import { settleWallet } from '../splitting';
import type { StoredGame } from '../state';
import { pendingDues, splitRecord, transactionsOf } from '../walletRecords';

/** A game's bill, who has paid it, and what lies in its wallet. */
export const gameWallet: Endpoints = {
  'GET v3/wallet/getWalletData/:game_id': (call) =>
    new Bare(splitRecord(call.state, playedGame(call, call.params.game_id))),
  'GET v3/wallet/getPendingPlayesData/:game_id': (call) =>
    new Bare(pendingDues(call.state, playedGame(call, call.params.game_id))),
  'GET v3/wallet/getWalletHistory/:game_id': (call) => {
    const game = playedGame(call, call.params.game_id);
    const history: WalletHistory = {
      wallet_history: transactionsOf(call.state, game),
      wallet_balance: walletBalance(call.state, game),
    };
    return new Bare(history);
  },
  'POST v3/wallet/hostMarkingPlayerAsPaid': (call) => {
    const { body } = call;
    const game = hostedGame(call, text(body.game_id));
    const due = dueIn(call, game, text(body.user_id));
    const isPaid = body.mark_as_unpaid !== true;
    if (due.status === 'paid') {
      if (isPaid) return;
      throw new Refusal('This share was paid in the app.');
    }
    if ((due.status === 'pending') !== isPaid) return;
    if (sharesOfOthers(call, game, '').includes(due._id))
      throw new Refusal('This share is being paid right now.');
    mark(game, due._id, isPaid);
    settleWallet(call, game);
    tellPages(call, game.channel);
  },
  /** Whoever asks, the money goes to the host who booked. Asked again, there is nothing left to send. */
  'POST v3/wallet/process_host_payouts': (call) => {
    const game = hostedGame(call, text(call.body.game_id));
    const { available } = sumsOf(call.state, game);
    if (!game.booked_by || compareAmounts(available, 0) <= 0)
      throw new Refusal('There is nothing to withdraw now.');
    giveBack(call, game, game.booked_by, available, 'host_refund_after_split_manual');
    tellPages(call, game.channel);
  },
  'POST v2/user/report_a_player': (call) => {
    const { body } = call;
    const game = hostedGame(call, text(body.game));
    const entries = Array.isArray(body.all_users) ? body.all_users.filter(isRecord) : [];
    const reported = entries.map((entry) => dueIn(call, game, text(entry.user)));
    if (reported.some(({ status }) => status !== 'pending'))
      throw new Refusal('This player has paid their share.');
    for (const { _id } of reported)
      if (!game.reported_user.some(({ user_id }) => user_id === _id))
        game.reported_user = [...game.reported_user, { user_id: _id }];
    tellPages(call, game.channel);
  },
};

/** Money and votes are shown to those who are, or were, in the game. */
export const playedGame = ({ state, me }: Pick<Call, 'state' | 'me'>, gameId: string): StoredGame => {
  const game = found(state.games[gameId], 'game');
  if (![...game.users, ...game.players_left, ...game.removed_players].includes(me._id))
    throw new Refusal('Only the players of this game can see that.', 403);
  return game;
};

const dueIn = ({ state }: Call, game: StoredGame, id: string): Due =>
  found(
    duesOf(state, game).find(({ _id }) => _id === id),
    'share',
  );

const mark = ({ split }: StoredGame, id: string, isPaid: boolean) => {
  if (!split) return;
  const others = split.marked.filter((other) => other !== id);
  split.marked = isPaid ? [...others, id] : others;
};
