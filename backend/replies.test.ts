import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { expect, test } from 'vitest';
import { endpointNames } from './backend';

const backend = newBackend();
const { state } = backend;
const asha = player(backend, 'asha');
const vikram = player(backend, 'vikram');
const game = addGame(backend, ['asha', 'vikram']);
const [club] = Object.values(state.clubs).filter(({ members }) => members.includes('user_asha'));
const [comment, reply] = state.comments.game_asha_and_friends;
const chennai = [13.085, 80.2101];

const params: Record<string, string> = {
  user_id: 'user_vikram',
  venue_id: game.venue,
  game_id: game._id,
  channel_id: game.channel,
  club_id: club._id,
  comment_id: comment._id,
};

/** Whatever an endpoint may want to know; a new one adds what it needs to answer. */
const fields = {
  phone: '9000000001',
  email: 'asha@players.example',
  handle: 'vikram',
  firstName: 'Vikram',
  user: 'user_meera',
  receiver: 'user_meera',
  game: game._id,
  game_id: game._id,
  gameId: game._id,
  limit: 10,
  type: '5 v 5',
  users: [{ name: 'Ravi' }],
  skill_level: [{ level_type: 'Beginner' }],
  added_expense: [{ type: 'Balls', amount: 90 }],
  club: club._id,
  searchTerm: 'vikram',
  venueId: game.venue,
  venue_id: game.venue,
  venue: [game.venue],
  id: [game.venue],
  rating: 4,
  review: 'Good floor',
  sport: 'football',
  data: [{ phoneNumbers: [{ number: vikram.user.phone }] }],
  loc: chennai,
  lat: chennai[0],
  lng: chennai[1],
  location: { lat: chennai[0], lng: chennai[1] },
  booking_date: '2030-03-10T00:00:00+05:30',
  slot_time: ['1800-1830'],
  booking_id: game.booking_id,
  history: { _id: 'user_vikram' },
  refund: 'refund_one',
  channel: game.channel,
  messages: [{ channel: game.channel, message: 'Hello' }],
  visibility: 'public',
  follows: true,
  fcm_token: { token: 'phone-of-asha' },
  batch: 1,
  alerts: [state.alerts.user_asha[0]._id],
  message: 'Hello',
  parent: reply._id,
};

const wrongValues = [
  'constructor',
  '__proto__',
  null,
  -1,
  { _id: {} },
  [null, ['constructor'], 'constructor'],
];

const ask = (name: string, body: object, idOf: (param: string) => string) => {
  const [method, path] = name.split(' ');
  // The one before may have signed out.
  state.sessions[asha.token] = asha.user._id;
  return backend.handle({
    method,
    path: path.replace(/:(\w+)/g, (_, param) => idOf(param)),
    headers: { 'x-access-token': asha.token },
    body,
  });
};

test.each(endpointNames)('%s tells nothing private of others, and bears any request', async (name) => {
  vikram.user.device_tokens = [{ token: 'phone-of-vikram' }];
  const secrets = [vikram.user.email, vikram.token, 'phone-of-vikram'];
  // An address book holds numbers, also the one for devices that have none.
  if (!name.endsWith('sample_contacts')) secrets.push(vikram.user.phone);
  const { status, body } = await ask(name, fields, (param) => params[param] ?? 'unknown');
  expect(status).toBeLessThan(500);
  expect(secrets.filter((secret) => JSON.stringify(body).includes(`${secret}`))).toEqual([]);

  for (const wrong of wrongValues) {
    const body = Object.fromEntries(Object.keys(fields).map((field) => [field, wrong]));
    const { status } = await ask(name, body, () => 'constructor');
    expect(status, JSON.stringify(wrong)).toBeLessThan(500);
  }
});

test.each<[string, object]>([
  ['v2/feed/clubbed', { sequence: Array(50_000).fill('upcoming_game') }],
  [
    'v2/venue/filter_venues',
    {
      sport: 'football',
      booking_date: fields.booking_date,
      slot_time: Array(50_000).fill('0300-0330'),
      limit: 100,
    },
  ],
])(
  '%s does once what it is asked for many times, or everybody else would wait',
  async (path, body) => {
    state.sessions[asha.token] = asha.user._id;
    expect(await asha.post(path, body)).toMatchObject({ status: 'success' });
  },
  10_000,
);
