import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { expect, test } from 'vitest';

const backend = newBackend();
const { state } = backend;
const [asha, meera, vikram] = ['asha', 'meera', 'vikram'].map((handle) => player(backend, handle));
const game = addGame(backend, ['asha', 'meera']);
const secret = addGame(backend, ['asha', 'meera'], {
  _id: 'game_two',
  channel: 'channel_game_two',
  private_game: true,
});
const splitGame = addGame(backend, ['asha', 'meera'], {
  _id: 'game_three',
  channel: 'channel_game_three',
  split: { share: 300, among: ['user_asha'], marked: [] },
});
const anHourAgo = new Date(Date.now() - 3_600_000).toISOString();
const played = addGame(backend, ['asha', 'meera'], {
  _id: 'game_four',
  channel: 'channel_game_four',
  start_time: anHourAgo,
  end_time: anHourAgo,
  voting: 'open',
});
state.comments[secret._id] = [
  { _id: 'said', user: 'user_asha', message: 'Ask @divya', created_at: new Date().toISOString() },
];
const [club] = Object.values(state.clubs);
Object.assign(club, {
  captains: ['user_asha'],
  members: ['user_asha', 'user_meera'],
  invite_policy: 'all',
  game_policy: 'captain',
});

const review = `review_of_asha`;
state.reviews[review] = {
  _id: review,
  venue_id: game.venue,
  user_id: 'user_asha',
  rating: 5,
  created_at: '2026-01-05T10:00:00.000Z',
  status: true,
};
await asha.post('v2/game/send/invite', { game: game._id, receiver: 'user_karthik' });
await asha.post('v3/club/invite', { club: club._id, user: 'user_karthik' });
await player(backend, 'divya').post(`v2/game/send/request/${game._id}`);
const [gameInvite, joinRequest] = Object.values(state.invites)
  .filter((invite) => invite.game === game._id)
  .map(({ _id }) => _id);
const clubInvite = Object.keys(state.clubRequests).at(-1);

state.bookings.held = {
  _id: 'held',
  venue: game.venue,
  venue_type: '5s',
  courts: 1,
  day: '20300310',
  slots: ['1900-1930', '1930-2000'],
  user: 'user_asha',
  held_until: '2030-03-10T00:00:00.000Z',
};

state.heldSpots.kept = {
  _id: 'kept',
  game: game._id,
  user: 'user_asha',
  held_until: '2030-03-10T00:00:00.000Z',
};
state.orders.ordered = {
  _id: 'ordered',
  user: 'user_asha',
  kind: 'booking_a_slot',
  thing: 'held',
  amount: 100,
  coins: 0,
  coupon_code: '',
  total: 100,
  service_fee: 0,
  isSaved: false,
  status: 'open',
  until: '2030-03-10T00:00:00.000Z',
  created_at: new Date().toISOString(),
  about: { venue: game.venue, start_time: game.start_time, end_time: game.end_time },
};

/** Vikram has no part in any of it; Meera plays in the game and in the club, but leads neither. */
test.each([
  ['releases held courts', vikram, 'user/booking_timeout/held', {}],
  ['books held courts', vikram, 'v2/bookings/book_slot_and_host', [{ booking_id: 'held' }]],
  ['confirms payments', vikram, 'v2/user/booking_authpayment_check', [{ booking_id: 'held' }]],
  [
    'books the slots of a game',
    meera,
    `v2/bookings/check_availabity_and_block/${game.venue}`,
    { game_id: game._id },
  ],
  [
    'pays for held courts',
    vikram,
    'v2/juspay/create_order',
    { order_creation_type: 'booking_a_slot', booking_id: 'held', amount: 100 },
  ],
  ['pays a share of a game', vikram, 'v2/game/payment/block', { game: splitGame._id, users: ['user_asha'] }],
  ['lets a held spot go', vikram, 'v2/game/cancel_block_spot_for_the_game', { _id: 'kept' }],
  ['reads how a payment ended', vikram, 'v2/bookings/check_booking_status', { order_id: 'ordered' }],
  ['cancels an order', vikram, 'v2/juspay/cancel_order', { order_id: 'ordered' }],
  ['reads of a refund', vikram, 'v2/bookings/get_razorpay_order_status', { order_id: 'ordered' }],
  ['edits a review', vikram, 'v2/venue/edit_review', { _id: review, rating: 1 }],
  ['deletes a review', vikram, 'v2/venue/delete_review', { _id: review }],
  ['invites to a private game', vikram, 'v2/game/send/invite', { game: secret._id, receiver: 'user_divya' }],
  ['shares a private game', meera, 'v2/game/send/invite', { game: secret._id, receiver: club._id }],
  ["shares games with others' clubs", vikram, 'v2/game/send/invite', { game: game._id, receiver: club._id }],
  ['shares games as captains do', meera, 'v2/game/send/invite', { game: game._id, receiver: club._id }],
  ['takes back an invite to a game', meera, `v2/game/revoke/invite/${gameInvite}`, {}],
  ['puts a game on the feed', meera, 'v2/feed/post_on_lumo', { game: game._id }],
  ['edits a game', meera, 'v2/game/customise_game', { ...game, name: 'Mine' }],
  ['blocks spots', meera, 'v2/game/update_offline_users', { gameId: game._id, users: [{ name: 'Ravi' }] }],
  ['sets the level of a game', meera, `v2/game/skill_level/${game._id}`, { skill_level: [] }],
  ['adds expenses', meera, 'v3/wallet/addedExpense', { game_id: game._id, added_expense: [] }],
  ["reads another's receipt", meera, 'v3/wallet/viewRecipt', { game_id: game._id, user_id: 'user_asha' }],
  ['splits a bill', meera, 'v3/wallet/splitBill', { game_id: game._id, numOfUsers: 2, demo: false }],
  ['splits an older bill', meera, `v2/game/splitbill/${game._id}`, { split: 2, players: [] }],
  ['marks a share as paid', meera, 'v3/wallet/hostMarkingPlayerAsPaid', { game_id: game._id }],
  ['withdraws the money of a game', meera, 'v3/wallet/process_host_payouts', { game_id: game._id }],
  [
    'chooses where a refund goes',
    meera,
    'v3/wallet/updateCreditMethod',
    { game_id: game._id, type: 'Coins' },
  ],
  ["reads a stranger's bill", vikram, `v2/game/user/receipt/${game._id}`, {}],
  [
    'holds the shares of a stranger',
    vikram,
    'v2/game/payment/block',
    { game: game._id, users: ['user_asha'] },
  ],
  ['reads who wants to join', meera, `v2/game/game_requests/${game._id}`, {}],
  ['answers who wants to join', meera, `v2/game/reject/request/${joinRequest}`, {}],
  ['reads who is invited to a game', meera, `v3/invite/game/${game._id}`, {}],
  [
    'revokes invites to a game',
    meera,
    'v3/invite/revoke_multiple_invite',
    { game: game._id, ids: [gameInvite] },
  ],
  ['makes somebody a co-host', meera, `v2/game/make_cohost/${game._id}`, { user: 'user_meera' }],
  ['removes a player', meera, `v2/game/kick_player/${game._id}`, { user: 'user_asha' }],
  ['cancels a game', meera, `v2/game/cancel_game/${game._id}`, {}],
  ['marks a no-show', meera, `v2/game/user/mark_no_show/${game._id}`, { user: 'user_asha' }],
  ['votes', vikram, 'v2/game/mvp/vote', { game: played._id, target_id: 'user_asha' }],
  [
    'rates players',
    vikram,
    `v3/player_rating/rate_a_player/${played._id}`,
    { rated_body: [{ userId: 'user_asha', rating: 1 }] },
  ],
  ['ends a vote', meera, `v2/game/mvp/close/${played._id}`, {}],
  ['opens a vote', meera, `v2/game/mvp/open/${game._id}`, {}],
  ['invites to a club', vikram, 'v3/club/invite', { club: club._id, user: 'user_divya' }],
  ['reads the invites of a club', vikram, `v3/club/sent_invites/${club._id}`, {}],
  ['reads whom clubs invite', vikram, 'v2/group_invite/fetch_invite_by_user/user_asha', {}],
  ['takes back an invite to a club', meera, 'v3/club/invite/revoke', { request: clubInvite }],
  ['makes captains', meera, 'v3/club/promote', { club: club._id, user: 'user_meera' }],
  ['removes members', meera, 'v3/club/kick', { club: club._id, user: 'user_asha' }],
  ['changes an account', vikram, 'v2/user/modify_user/user_asha', { bio: 'Beaten' }],
  ['reads a chat', vikram, `v3/dm/${game.channel}`, {}],
  ['writes into a chat', vikram, 'v3/dm/failed', { messages: [{ channel: game.channel, message: 'Hi' }] }],
  ['reads about a private game', vikram, 'v3/comment/fetch', { game: secret._id }],
  ['writes about a private game', vikram, 'v3/comment', { game: secret._id, message: 'Hi' }],
  ['reads an answer in a private game', vikram, 'v3/comment/fetch/replies', { parent: 'said' }],
  ['answers in a private game', vikram, 'v3/comment/reply', { parent: 'said', message: 'Hi' }],
  ['answers a request to another', vikram, 'v2/user/accept_friend_request/user_asha', {}],
])('nobody %s without the right to', async (_, thief, path, body) => {
  const before = structuredClone(state);
  expect(await thief.post(path, body)).toMatchObject({ status: 'error', data: null });
  expect(state).toEqual(before);
});

test('whoever is named in the talk about a private game may answer, and whoever is invited may ask', async () => {
  const answer = { parent: 'said', message: 'I am in' };
  expect((await player(backend, 'divya').post('v3/comment/reply', answer)).status).toBe('success');
  await asha.post('v2/game/send/invite', { game: secret._id, receiver: 'user_rahul' });
  const question = { game: secret._id, message: 'Is there parking?' };
  expect((await player(backend, 'rahul').post('v3/comment', question)).status).toBe('success');
});

test('a host who has left a private game still reads what its alerts tell of', async () => {
  const _id = 'game_left';
  addGame(backend, ['asha', 'meera'], {
    _id,
    channel: `channel_${_id}`,
    private_game: true,
    booking_status: 'hosted',
  });
  await meera.post('v3/comment', { game: _id, message: 'I bring the ball' });
  await asha.post(`v2/game/make_cohost/${_id}`, { user: 'user_meera' });
  await asha.post(`v2/game/leave/${_id}`);
  expect((await asha.post('v3/comment/fetch', { game: _id })).data).toHaveLength(1);
});

test('strangers learn neither who is invited to a private game nor who voted for whom', async () => {
  await asha.post('v2/game/send/invite', { game: secret._id, receiver: 'user_karthik' });
  const path = `v3/invite/game_new/${secret._id}`;
  expect((await meera.post(path)).data).toContainEqual(expect.objectContaining({ receiver: 'user_karthik' }));
  expect((await vikram.post(path)).data).toEqual([]);

  const votes = (who: typeof asha) =>
    backend.handle({
      method: 'GET',
      path: `v2/game/mvp/votes/${played._id}`,
      headers: { 'x-access-token': who.token },
    });
  expect((await votes(meera)).status).toBe(200);
  expect((await votes(vikram)).status).toBe(403);
});

test.each([
  ['turns private', false, 'v2/game/customise_game'],
  ['leaves the feed, and was private before,', true, 'v2/feed/remove_post_on_lumo'],
])(
  'a game that %s takes nobody whom a stranger invited, until one of its players does',
  async (_, wasPrivate, path) => {
    const _id = wasPrivate ? 'game_five' : 'game_six';
    const change = { _id, channel: `channel_${_id}`, private_game: wasPrivate };
    const { type, limit } = addGame(backend, ['asha', 'meera'], change);
    const invite = (sender: typeof asha, receiver: string) =>
      sender.post('v2/game/send/invite', { game: _id, receiver: `user_${receiver}` });
    const join = async (handle: string) => (await player(backend, handle).post(`v2/game/join/${_id}`)).status;
    if (wasPrivate) await asha.post('v2/feed/post_on_lumo', { game: _id });
    await invite(vikram, 'vikram');
    await invite(vikram, 'nisha');
    await asha.post(path, { _id, game: _id, type, limit, private_game: true });
    expect([await join('vikram'), await join('nisha')]).toEqual(['error', 'error']);
    await invite(asha, 'nisha');
    expect(await join('nisha')).toBe('success');
  },
);
