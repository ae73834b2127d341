import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, expect, test } from 'vitest';
import type { Backend } from '../backend';
import { enterPayment, paidInto, walletBalance } from '../gameMoney';
import { gameRecord } from '../gameRecords';
import type { StoredGame } from '../state';

let now: Date;
let backend: Backend;
let asha: Player;
let vikram: Player;
let karthik: Player;

beforeEach(() => {
  now = new Date('2030-03-10T10:00:00+05:30');
  backend = newBackend({ clock: () => now });
  [asha, vikram, karthik] = ['asha', 'vikram', 'karthik'].map((handle) => player(backend, handle));
});

/** At six in the evening; Asha has booked it for 1200 rupees, and may cancel until four hours before. */
const open = (handles: string[], change: Partial<StoredGame> = {}) => {
  const game = addGame(backend, handles, change);
  backend.state.venues[game.venue].cancellation_time = 4;
  const { venue } = game;
  const slots = ['1800-1830', '1830-1900'];
  backend.state.bookings.booking_one = {
    _id: 'booking_one',
    venue,
    venue_type: '5s',
    courts: 1,
    day: '20300310',
    slots,
  };
  pay(game, 'user_asha', 1200, 'booking_advance');
  return game;
};

const pay = (
  game: StoredGame,
  by: string,
  amount: number,
  reason: 'booking_advance' | 'joining_advance' = 'joining_advance',
) => enterPayment({ state: backend.state, now }, game, { by, for: by, amount, reason });

/** To whom a push of this game went, and what it said; each is told once. */
const pushes = () => {
  const sent = backend.state.outbox.filter(({ text }) => text.startsWith('Sunday five: '));
  backend.state.outbox = [];
  return sent.map(({ to, text }) => [to, text.replace('Sunday five: ', '')]);
};

const at = (time: string) => {
  now = new Date(`2030-03-${time}:00+05:30`);
};

test('a player who paid to join has the share back in time, and half of it later if all spots were filled', async () => {
  const game = open(['asha', 'vikram', 'karthik', 'divya'], { pay_to_join: true, limit: 2 });
  for (const userId of game.users.slice(1)) pay(game, userId, 120);
  backend.state.coins.user_vikram = [
    { type: 'booking', amount: -50, booking_id: 'booking_one', created_at: '' },
  ];
  await vikram.post('v2/game/leave/game_one');
  expect(paidInto(backend.state, game, 'user_vikram')).toBe(0);
  // No other payment is known that the rest could go back to.
  expect(backend.state.coins.user_vikram[0]).toMatchObject({ amount: 120 });
  expect(game).toMatchObject({
    users: ['user_asha', 'user_karthik', 'user_divya'],
    players_left: ['user_vikram'],
  });

  at('10T15:00');
  await karthik.post('v2/game/leave/game_one');
  expect(walletBalance(backend.state, game)).toBe(1200 + 120 + 120);
  at('10T19:01');
  await asha.post('v2/user/user_paid_status');
  await asha.post('v2/user/user_paid_status');
  expect(walletBalance(backend.state, game)).toBe(1200 + 120 + 60);
  expect(backend.state.coins.user_karthik[0]).toMatchObject({ amount: 60 });
});

test('cancelling frees the court and gives everybody their money back, the late one costs whoever booked', async () => {
  const game = open(['asha', 'vikram', 'karthik'], { host: ['user_asha', 'user_vikram'] });
  pay(game, 'user_karthik', 120);
  expect(await vikram.post('v2/game/cancel_game/game_one')).toMatchObject({ status: 'error' });
  at('10T15:00');
  expect(await asha.post('v2/game/cancel_game/game_one')).toMatchObject({ status: 'success' });
  expect(game).toMatchObject({ booking_status: 'cancelled', split_status: 'CancledByHost' });
  expect(backend.state.bookings.booking_one).toBeUndefined();
  expect(pushes()).toEqual([
    ['vikram', 'asha has cancelled the game'],
    ['karthik', 'asha has cancelled the game'],
  ]);
  const reasons = backend.state.gamePayments[game._id]
    .filter((payment) => payment.amount < 0)
    .map(({ by, amount, reason }) => [by, amount, reason]);
  expect(reasons).toEqual([
    ['user_karthik', -120, 'player_refund_host_kick'],
    ['user_asha', -1200, 'payment to venue2'],
  ]);
  await asha.post('v2/game/cancel_game/game_one');
  expect(walletBalance(backend.state, game)).toBe(0);
});

test.each([
  ['booked', 'user_payment', 1150],
  // Of an older game all is promised.
  ['', 'user_paid_amount', 1200],
] as const)(
  'whoever cancels in time has read before what comes back ("%s")',
  async (split_status, promise, cash) => {
    open(['asha'], { split_status, bill: { slot: 1150, offer: 0, coupon: 0, fee: 50, coins: 0 } });
    const headers = { 'x-access-token': asha.token };
    const { body } = await backend.handle({ method: 'GET', path: 'v2/game/game_one', headers });
    expect(body.data).toMatchObject({ [promise]: cash });
    await asha.post('v2/game/cancel_game/game_one');
    expect(Object.values(backend.state.payouts).at(-1)).toMatchObject({ user: 'user_asha', cash });
  },
);

test('a hosted game loses its slot to a booking, and has it back when that is cancelled', async () => {
  const booked = open(['asha'], { venue_type: '7s' });
  const { state } = backend;
  const { type, configuration } = state.venues[booked.venue];
  const [venue_type] = configuration.types;
  state.bookings.booking_one = {
    ...state.bookings.booking_one,
    venue_type,
    courts: configuration.sides[venue_type] ?? 1,
  };
  const hosted = addGame(backend, ['vikram'], {
    _id: 'game_two',
    channel: 'channel_two',
    booking_id: 'booking_two',
    sport_name: type,
    venue_type,
    booking_status: 'hosted',
    split_status: 'booking_pending',
    booked_by: undefined,
    waitlist: ['user_divya'],
  });
  await vikram.post('v2/user/user_paid_status');
  expect(hosted).toMatchObject({ booking_status: 'booked_out', split_status: 'booked_out' });
  expect(pushes()).toEqual([['vikram', 'The slot of this game was booked by somebody else.']]);
  await asha.post('v2/game/cancel_game/game_one');
  expect(hosted).toMatchObject({ booking_status: 'hosted', split_status: 'booking_pending' });
  expect(pushes()).toEqual([
    ['vikram', 'The slot of this game is free again. Book it before others do.'],
    ['divya', 'a spot has opened up. Join now to reserve it.'],
  ]);
  expect(state.messages.channel_two.map(({ message_type }) => message_type)).toEqual([
    'game_bookedout',
    'slot_available',
  ]);
});

test('the first host hands an unbooked game on, and takes a booked one along', async () => {
  const unbooked = {
    booking_status: 'hosted',
    split_status: 'booking_pending',
    booked_by: undefined,
  } as const;
  const alone = open(['asha', 'vikram'], unbooked);
  expect(await asha.post('v2/game/leave/game_one')).toMatchObject({ message: 'Assign another host first.' });
  await asha.post('v2/game/make_cohost/game_one', { user: 'user_vikram' });
  await asha.post('v2/game/leave/game_one');
  expect(alone).toMatchObject({ host: ['user_vikram'], users: ['user_vikram'], booking_status: 'hosted' });
  await vikram.post('v2/game/leave/game_one');
  expect(alone).toMatchObject({ users: [], booking_status: 'cancelled' });

  const booked = open(['asha', 'vikram'], { host: ['user_asha', 'user_vikram'] });
  await asha.post('v2/game/leave/game_one');
  expect(booked).toMatchObject({ booking_status: 'cancelled', users: ['user_asha', 'user_vikram'] });
  expect(paidInto(backend.state, booked, 'user_asha')).toBe(0);
});

test('time ends a game that nobody booked, and opens and closes the vote for the best player', async () => {
  const game = open(['asha', 'vikram', 'karthik'], { voting_end_time: 24 });
  const lost = addGame(backend, ['divya'], {
    _id: 'game_two',
    channel: 'channel_two',
    booking_status: 'hosted',
    split_status: 'booking_pending',
  });
  const read = async () => {
    await asha.post('v2/user/user_paid_status');
    return [game.voting, lost.booking_status];
  };
  expect(await read()).toEqual(['yts', 'hosted']);
  at('10T18:30');
  expect(await read()).toEqual(['yts', 'timedout']);
  expect(pushes()).toEqual([['divya', 'This game has expired: its slot was not booked in time.']]);
  at('10T19:01');
  expect(await read()).toEqual(['open', 'timedout']);
  game.votes = { user_asha: 'user_karthik', user_vikram: 'user_karthik', user_karthik: 'user_asha' };
  at('11T19:01');
  expect(await read()).toEqual(['closed', 'timedout']);
  expect(game.mvp).toEqual(['user_karthik']);
  expect(backend.state.messages[game.channel].map(({ message_type }) => message_type)).toEqual([
    'mvp_open',
    'mvp_closed',
  ]);
});

test('a host marks what was paid beside the app, but cannot take back what was paid in it', async () => {
  const game = open(['asha', 'vikram', 'karthik'], {
    split_status: 'after_split',
    offline_users: [{ _id: 'guest_1', name: 'Guest 1', paid_status: false }],
  });
  game.split = { share: 300, among: [...game.users, 'guest_1'], marked: [] };
  pay(game, 'user_karthik', 300);
  const mark = (user_id: string, mark_as_unpaid?: true) =>
    asha.post('v3/wallet/hostMarkingPlayerAsPaid', { game_id: game._id, user_id, mark_as_unpaid });
  await mark('user_vikram');
  await mark('guest_1');
  const view = () => gameRecord({ state: backend.state, now, token: asha.token }, game);
  expect(view().paid_users).toEqual(['user_asha', 'user_vikram', 'user_karthik']);
  expect(view().offline_users).toMatchObject([{ paid_status: true }]);
  expect(await mark('user_karthik', true)).toMatchObject({ message: 'This share was paid in the app.' });
  await mark('user_vikram', true);
  expect(view().paid_users).toEqual(['user_asha', 'user_karthik']);
  const all_users = [{ user: 'user_vikram', amount: 300 }];
  await asha.post('v2/user/report_a_player', { game: game._id, all_users, report_by: 'user_karthik' });
  expect(game.reported_user).toEqual([{ user_id: 'user_vikram' }]);
});

test('who hosts, can join, stayed away or has paid makes open pages load anew, and is no message', async () => {
  const game = open(['asha', 'vikram', 'karthik']);
  const heard: unknown[] = [];
  backend.listen(({ room, to, payload }) => {
    if ((payload as { channel?: string }).channel === game.channel) heard.push({ room, to, payload });
  });
  const isToldOf = async (path: string, body: object) => {
    await asha.post(path, body);
    expect(heard.splice(0)).toEqual([
      { room: game.channel, to: game.users, payload: expect.objectContaining({ is_deleted: true }) },
    ]);
  };
  const user = 'user_vikram';
  await isToldOf('v2/game/make_cohost/game_one', { user });
  await isToldOf('v2/game/remove_cohost/game_one', { user });
  await isToldOf('v2/feed/post_on_lumo', { game: game._id });
  await isToldOf('v2/feed/remove_post_on_lumo', { game: game._id });
  at('10T18:30');
  await isToldOf('v2/game/user/mark_no_show/game_one', { user });
  await isToldOf('v2/game/user/remove_no_show/game_one', { user });
  await isToldOf('v2/game/user/mark_no_shows/game_one', [{ user }, { user: 'user_karthik' }]);
  Object.assign(game, { split_status: 'after_split', split: { share: 300, among: game.users, marked: [] } });
  await isToldOf('v3/wallet/hostMarkingPlayerAsPaid', { game_id: game._id, user_id: user });
  expect(backend.state.messages[game.channel]).toEqual([]);
});
