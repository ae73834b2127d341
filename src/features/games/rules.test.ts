/*
 * Checks the rules that decide what a game's page offers a viewer: buttons, reward state, marks,
 * options, links and the words about leaving. They are called directly, without a store or server,
 * on a `Viewed` made by `view` from one base game, a viewer, a time of day and the fields in which
 * the case differs. Most cases turn on where that time lies: the game runs from 18:00 to 19:00, so
 * 10:00 is before it, 18:30 during it and 20:00 after it.
 */
import { describe, expect, test } from 'vitest';
import type { Game, MvpVotes, PendingPlayerDue, SplitBillData } from '@/domain/records';
import { countdown } from '@/features/gamePage/countdown';
import { dialogOf } from '@/features/gamePage/dialogs';
import {
  bottomAction,
  canBook,
  canPost,
  leavingCard,
  linksOf,
  marksOf,
  playerOptions,
  policyNote,
  rewardStatus,
  statusOf,
  type Viewed,
} from './rules';

/**
 * The id serves as name and handle too, so cases can refer to a player by one word.
 */
const player = (_id: string) => ({ _id, name: _id, handle: _id, profile_picture: '' });

/** Six in the evening, for an hour; Asha has booked it, and can cancel it until six hours before. */
const game = {
  _id: 'game',
  host: [player('asha')],
  users: ['asha', 'vikram', 'meera'].map(player),
  created_by: 'asha',
  booked_by: { _id: 'asha' },
  booking_status: 'booked',
  split_status: 'booked',
  start_time: '2030-03-10T18:00:00+05:30',
  end_time: '2030-03-10T19:00:00+05:30',
  sport_name: 'tennis',
  limit: 4,
  feed: false,
  leave_game: true,
  voting: 'yts',
  venue: { _id: 'venue', type: 'tennis', cancellation_time: 6, payments: true },
  user_payment: 300,
  user_paid_amount: 300,
  user_is_paid: false,
  rewards_player_count: { min: { tennis: 2 }, max: { tennis: 4 } },
} as unknown as Game;

const due = (_id: string, status: PendingPlayerDue['status']): PendingPlayerDue => ({
  _id,
  status,
  amount: 300,
  name: _id,
});
/**
 * Called without dues it still says that three players split the bill; the viewer then simply has
 * no due in it.
 */
const splitAmong = (...dues: PendingPlayerDue[]) =>
  ({
    final_number_of_players_splitting: 3,
    balance_to_pay_venue: 500,
    pending_amount_due_from_players: dues,
    pending_amount_due_from_players_offline: [],
  }) as unknown as SplitBillData;

/**
 * `time` is read at +05:30 like the game's own times, so the results don't depend on the zone of
 * the machine. `change` replaces whole top-level fields: a case that alters one property of the
 * venue has to spread the old venue as well.
 */
const view = (
  userId: string,
  time: string,
  change: Partial<Game> = {},
  more: Partial<Viewed> = {},
): Viewed => ({
  game: { ...game, ...change },
  userId,
  now: new Date(`2030-03-10T${time}:00+05:30`),
  ...more,
});

/**
 * These fragments are spread one after another, and the later wins. `{ ...hosted, ...older }`
 * keeps the booking status of the first but takes the split status of the second, so their order
 * matters.
 */
const older = { split_status: '' } as const;
const hosted = { booking_status: 'hosted', split_status: 'booking_pending', booked_by: 'NA' } as const;
const lost = { booking_status: 'booked_out', split_status: 'booked_out', booked_by: 'NA' } as const;
const cancelled = { split_status: 'CancledByHost' } as const;
/**
 * The order counts: asha, in front, is treated as the first host, and a co-host gets no option to
 * demote or kick her.
 */
const cohosts = { host: ['asha', 'vikram'].map(player) };
const votes: MvpVotes = { status: 'success', votes: [], mvp: [], voting: 'open' };
const voting = { split_status: 'after_split', voting: 'open', voting_end_time: 24 } as const;

// Undefined stands for no button. The cases after the game also fix an order of precedence: a
// pending share comes before the reward, and the reward before the vote. With `after_split` but no
// split data the answer stays undefined, because nobody can tell yet whether the viewer owes
// something.
test.each<[string, Viewed, ReturnType<typeof bottomAction>]>([
  ['before the start everybody can invite', view('meera', '10:00'), 'invite'],
  ['but not to what was called off', view('asha', '10:00', cancelled), undefined],
  ['nobody is asked for anything during the game', view('asha', '18:30'), undefined],
  ['whoever booked splits the bill', view('asha', '20:00', cohosts), 'split'],
  ['another host does not', view('vikram', '20:00', cohosts), undefined],
  ['except of an older game', view('vikram', '20:00', { ...cohosts, ...older }), 'split'],
  [
    'nothing is known before the split has arrived',
    view('meera', '20:00', { split_status: 'after_split' }),
    undefined,
  ],
  [
    'a due is paid first',
    view(
      'meera',
      '20:00',
      { split_status: 'after_split', reward_status: true },
      { split: splitAmong(due('meera', 'pending')) },
    ),
    'pay',
  ],
  [
    'then comes the reward',
    view(
      'meera',
      '20:00',
      { split_status: 'Completed', reward_status: true },
      { split: splitAmong(due('meera', 'paid')), votes },
    ),
    'reward',
  ],
  ['and then the vote', view('meera', '20:00', voting, { split: splitAmong(), votes }), 'vote'],
  [
    'which is cast once',
    view('meera', '20:00', voting, {
      split: splitAmong(),
      votes: { ...votes, votes: [{ sender_id: player('meera'), target_id: player('asha') }] },
    }),
    undefined,
  ],
  [
    'who stayed away is asked for nothing',
    view('meera', '20:00', { ...older, split_up: 'open', no_shows: [{ user: 'meera' }] }),
    undefined,
  ],
  ['the older split needs no further data', view('meera', '20:00', { ...older, split_up: 'open' }), 'pay'],
  ['once it is closed nobody owes', view('meera', '20:00', { ...older, split_up: 'closed' }), undefined],
  ['and no host splits it again', view('asha', '20:00', { ...older, split_up: 'closed' }), undefined],
])('bottom button: %s', (_, viewed, expected) => {
  expect(bottomAction(viewed)).toBe(expected);
});

// The base game asks for at least 2 tennis players and has 3. With asha alone the state is
// 'initial' while the game is on, and nothing once it is over, as nobody can fill the gap then.
// Undefined means that no reward is shown.
test.each<[string, Viewed, ReturnType<typeof rewardStatus>]>([
  ['too few players', view('meera', '18:30', { users: [player('asha')] }), 'initial'],
  ['nobody can join any more', view('meera', '20:00', { users: [player('asha')] }), undefined],
  ['the bill is not split', view('meera', '20:00'), 'splitup_pending'],
  ['it is, but how is not known yet', view('meera', '20:00', { split_status: 'after_split' }), undefined],
  [
    'the share is not paid',
    view('meera', '20:00', { split_status: 'after_split' }, { split: splitAmong(due('meera', 'pending')) }),
    'pay_your_share',
  ],
  ['it waits', view('meera', '20:00', { reward_status: true }), 'reward_pending'],
  [
    'it was claimed',
    view('meera', '20:00', { reward_status: true, reward: { _id: 'one', amount: 50, status: 'claimed' } }),
    'reward_claimed',
  ],
  ['the game was called off', view('meera', '10:00', cancelled), undefined],
  ['nobody has booked it in time', view('meera', '20:00', hosted), undefined],
  [
    'nobody can split the bill',
    view('meera', '10:00', { venue: { ...game.venue, payments: false } }),
    undefined,
  ],
])('reward: %s', (_, viewed, expected) => {
  expect(rewardStatus(viewed)).toBe(expected);
});

test('paid marks follow the split once there is one, and nobody has one before it has arrived', () => {
  const paid_users = ['vikram', 'meera'];
  // Both stand in `paid_users`, yet neither is shown as paid: one is also among the removed
  // players, the other among the no-shows.
  const before = view('asha', '20:00', {
    paid_users,
    removed_players: ['vikram'],
    no_shows: [{ user: 'meera' }],
  });
  expect(marksOf(before, 'vikram').paid).toBe(false);
  expect(marksOf(before, 'meera')).toMatchObject({ paid: false, noshow: true });
  const split_status = 'after_split' as const;
  // The split status says that there is a split, but its data is missing here, so `paid_users` is
  // not used in its place.
  expect(marksOf(view('asha', '20:00', { paid_users, split_status }), 'vikram').paid).toBe(false);
  const split = splitAmong(due('vikram', 'pending'), due('meera', 'marked_by_host_as_paid'));
  const after = view('asha', '20:00', { paid_users, split_status }, { split });
  // Once the data is there it overrules `paid_users`: the pending due takes the mark from one
  // player, while a due marked by the host counts as paid for the other.
  expect(['vikram', 'meera'].map((id) => marksOf(after, id).paid)).toEqual([false, true]);
});

test('who can book, post and see which state', () => {
  expect(canBook(view('asha', '10:00', hosted))).toBe(true);
  // One minute past the start is too late to book, and the same moment turns the state into
  // 'timedout' below.
  expect(canBook(view('asha', '18:01', hosted))).toBe(false);
  expect(canBook(view('vikram', '10:00', { ...hosted, ...cohosts }))).toBe(false);
  // A co-host can book only a game of the older kind; in the case above the first host alone can.
  expect(canBook(view('vikram', '10:00', { ...hosted, ...cohosts, ...older }))).toBe(true);
  expect(statusOf(view('asha', '18:01', hosted))).toBe('timedout');
  expect(statusOf(view('asha', '10:00', older))).toBe('booked');

  expect(canPost(view('meera', '10:00'))).toBe(false);
  // A player who is no host gets to post only when the game is on the feed already. A cancelled
  // game can't be posted even by its host.
  expect(canPost(view('meera', '10:00', { feed: true }))).toBe(true);
  expect(canPost(view('asha', '10:00', cancelled))).toBe(false);
});

// The id after the view is the player whose sheet is open, and the list holds what comes on top of
// 'message' and 'profile'. Marking a no-show needs a started game. Once the bill is split, the due
// decides: pending allows marking as paid and reporting, a mark by the host can only be taken
// back, and a payment in the app leaves nothing to do. Someone already reported can't be reported
// again.
test.each<[string, Viewed, string, string[]]>([
  ['a player', view('meera', '10:00'), 'vikram', []],
  ['a host before the start', view('asha', '10:00'), 'vikram', ['cohost', 'kick']],
  ['a host after it', view('asha', '18:30'), 'vikram', ['cohost', 'kick', 'markNoShow']],
  ['a co-host with the first host', view('vikram', '10:00', cohosts), 'asha', []],
  ['a host whose game was called off', view('asha', '10:00', cancelled), 'vikram', []],
  [
    'a host to whom the player owes',
    view('asha', '20:00', { split_status: 'after_split' }, { split: splitAmong(due('vikram', 'pending')) }),
    'vikram',
    ['markPaid', 'report'],
  ],
  [
    'and who has said so',
    view(
      'asha',
      '20:00',
      { split_status: 'after_split', reported_user: [{ user_id: 'vikram' }] },
      { split: splitAmong(due('vikram', 'pending')) },
    ),
    'vikram',
    ['markPaid'],
  ],
  [
    'a host who has marked the player',
    view(
      'asha',
      '20:00',
      { split_status: 'after_split' },
      { split: splitAmong(due('vikram', 'marked_by_host_as_paid')) },
    ),
    'vikram',
    ['markUnpaid'],
  ],
  [
    'a host whom the player has paid in the app',
    view('asha', '20:00', { split_status: 'after_split' }, { split: splitAmong(due('vikram', 'paid')) }),
    'vikram',
    [],
  ],
])('with another player can do more than talk: %s', (_, viewed, playerId, more) => {
  // Compares the order as well, so new options have to keep their place after the two common ones.
  expect(playerOptions(viewed, playerId)).toEqual(['message', 'profile', ...more]);
});

// Waitlist and requests appear for a host when somebody is in them, but not for a game that has
// lost its slot, even with a request waiting. A player listed in `paid_users` loses the link for
// leaving. Paying for another shows up while someone else's due is pending.
test.each<[string, Viewed, string[]]>([
  [
    'the first host before the start',
    view('asha', '10:00', { waitlist: [player('karthik')], join_requests: ['one'] }),
    ['invites', 'waitlist', 'requests', 'edit', 'receipt', 'support', 'cancel', 'leave'],
  ],
  ['a player before the start', view('meera', '10:00'), ['receipt', 'support', 'leave']],
  ['a player who has settled', view('meera', '10:00', { paid_users: ['meera'] }), ['receipt', 'support']],
  ['a player whose game has lost its slot', view('meera', '10:00', lost), ['receipt', 'support', 'leave']],
  [
    'the first host of it',
    view('asha', '10:00', { ...lost, join_requests: ['one'] }),
    ['invites', 'receipt', 'support'],
  ],
  ['a host after the start', view('asha', '18:30'), ['receipt', 'support']],
  [
    'a player who has paid while others have not',
    view(
      'meera',
      '20:00',
      { split_status: 'after_split', voting: 'open' },
      { split: splitAmong(due('vikram', 'pending')) },
    ),
    ['rate', 'payForAnother', 'receipt', 'support'],
  ],
  ['a host whose game was called off', view('asha', '10:00', cancelled), ['invites', 'receipt', 'support']],
  [
    'a player without a part in the split',
    view(
      'meera',
      '20:00',
      { split_status: 'completed' },
      { split: { ...splitAmong(), final_number_of_players_splitting: 0 } },
    ),
    ['support'],
  ],
])('links of %s', (_, viewed, expected) => {
  // `linksOf` returns groups. Flattening them checks which links there are and their order, but
  // not where one group ends.
  expect(linksOf(viewed).flat()).toEqual(expected);
});

describe('leaving', () => {
  const joined = { user_is_paid: true };
  // Turns the dialog into two plain strings. Parts of the text that are amounts become tone and
  // number, so a fee of 300 reads 'fee 300' and the cases check the kind of an amount along with
  // its size. A dialog without this text gives an empty string.
  const words = (viewed: Viewed) => {
    const { heading, body2 = [] } = dialogOf('leave', viewed);
    return [
      heading,
      body2.map((part) => (typeof part === 'string' ? part : `${part.tone} ${part.rupees}`)).join(''),
    ];
  };

  // The cases stand a minute to either side of two limits. For the host it is 12:00, the venue's 6
  // hours before the start at 18:00; for a player who has paid, the words change at 14:00. The
  // late refund is half of the payment, rounded to two places: 130.91 / 2 = 65.455, shown as
  // 65.46.
  test.each<[string, Viewed, string, string]>([
    [
      'the host in time',
      view('asha', '11:59'),
      'Leave Game?',
      'The booking will be cancelled & refund 300 will be refunded.',
    ],
    [
      'the host too late',
      view('asha', '12:01'),
      'Leave Game?',
      'Your payment of fee 300 will be charged as a cancellation fee.',
    ],
    [
      'the host of what another host has paid',
      view('asha', '11:59', { user_paid_amount: 0 }),
      'Leave Game?',
      'The booking will be cancelled.',
    ],
    ['the host of what is not booked', view('asha', '17:00', hosted), 'Leave Game?', ''],
    ['who has not paid', view('meera', '17:00'), 'Leave game?', ''],
    [
      'who has, in time',
      view('meera', '13:59', joined),
      'Leave game?',
      'Your share of refund 300 will be refunded.',
    ],
    [
      'who has, too late',
      view('meera', '14:01', { ...joined, user_payment: 130.91 }),
      'Cancellation fee will be charged',
      'If the game happens with all spots filled, you will receive a refund of refund 65.46.',
    ],
    [
      'who has, of what is not booked',
      view('meera', '17:00', { ...hosted, ...joined }),
      'Leave game?',
      'Your share of refund 300 will be refunded.',
    ],
  ])('%s', (_, viewed, heading, body2) => {
    expect(words(viewed)).toEqual([heading, body2]);
  });

  test('the card and the notes about leaving go when the game begins, the one about money stays', () => {
    expect(leavingCard(view('asha', '10:00'))).toBe('countdown');
    expect(leavingCard(view('asha', '12:01'))).toBe('expired');
    expect(leavingCard(view('asha', '18:01'))).toBeUndefined();
    // No card for a player who has paid nothing, as leaving costs them nothing.
    expect(leavingCard(view('meera', '10:00'))).toBeUndefined();
    expect(leavingCard(view('vikram', '16:00', cohosts))).toBeUndefined();
    // The same co-host at the same time gets a card as soon as they have paid; being a host is not
    // enough.
    expect(leavingCard(view('vikram', '16:00', { ...cohosts, ...joined }))).toBe('expired');
    // Without a booking, or with the slot lost, a paid player can leave free of charge whatever
    // the hour.
    expect(leavingCard(view('meera', '10:00', { ...hosted, ...joined }))).toBe('free');
    expect(leavingCard(view('meera', '10:00', { ...lost, ...joined }))).toBe('free');
    expect(leavingCard(view('asha', '10:00', hosted))).toBeUndefined();
    expect(policyNote(view('asha', '10:00'))).toBe('leaving_later');
    expect(policyNote(view('asha', '12:01'))).toBe('leaving_now');
    expect(policyNote(view('meera', '14:01', joined))).toBe('refund');
    expect(policyNote(view('meera', '14:01'))).toBeUndefined();
    expect(policyNote(view('asha', '18:01'))).toBeUndefined();
    // The refund note outlasts the start and goes only after the end at 19:00, or earlier for
    // someone in `paid_users`.
    expect(policyNote(view('meera', '18:01', joined))).toBe('refund');
    expect(policyNote(view('meera', '19:01', joined))).toBeUndefined();
    expect(policyNote(view('meera', '18:01', { ...joined, paid_users: ['meera'] }))).toBeUndefined();
  });

  test('a started minute counts in the countdown', () => {
    // `countdown` takes milliseconds; the cases are easier to read in minutes.
    const minutes = (count: number) => countdown(count * 60_000);
    // 134.5 minutes are 2 hours and 14.5 minutes, and the begun minute makes it 15. 59 whole
    // minutes show as 60, because the minute that starts right then counts too. 29 hours and 40
    // minutes are a day and 5 hours: from a day on, the minutes are dropped.
    expect([134.5, 59, 60 * 29 + 40].map(minutes)).toEqual(['2h : 15m', '0h : 60m', '1d : 5h']);
  });
});
