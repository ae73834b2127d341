/*
 * Plays through the ways into a game: joining, waiting, asking, being invited and paying, along
 * with the lists and bills a player sees. Each test calls start for a fresh backend with one game,
 * then sends requests as different players. The game object is the stored one, so tests read
 * results from it and also change it between requests to set up the next case.
 */
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { expect, test } from 'vitest';
import type { GameInvite } from '@/domain/records';
import type { StoredGame } from '../state';

/** A game of Asha's with Vikram, which three others look at. */
const start = (given: Partial<StoredGame> = {}) => {
  // What is given overrides fields of the game, such as limit or private_game. Asha acts as its
  // host in the tests, while Vikram is just a player.
  const backend = newBackend();
  const game = addGame(backend, ['asha', 'vikram'], given);
  const [asha, karthik, divya] = ['asha', 'karthik', 'divya'].map((handle) => player(backend, handle));
  // Gives the status of whatever stands between this player and the game, or undefined when there
  // is nothing.
  const mine = async ({ token }: typeof asha) => {
    const path = `v2/game/user/state/${game._id}`;
    const { body } = await backend.handle({ method: 'GET', path, headers: { 'x-access-token': token } });
    return (body.invites as GameInvite | undefined)?.invitee_status;
  };
  const pushesTo = (handle: string) =>
    backend.state.outbox.filter(({ to, kind }) => to === handle && kind === 'push').map(({ text }) => text);
  // Read straight from the state, so invites that a player has set aside are included.
  const invites = () => Object.values(backend.state.invites).filter((invite) => invite.game === game._id);
  return { backend, game, asha, karthik, divya, mine, pushesTo, invites };
};

test('of two who ask for the last spot at once one gets it, and the other may wait', async () => {
  const { game, karthik, divya, pushesTo } = start({ limit: 3 });
  const join = `v2/game/join/${game._id}`;
  const wait = `v2/game/join/waitlist/${game._id}`;
  // One of the three spots is still free, and waiting is refused as long as that is so.
  expect(await divya.post(wait)).toMatchObject({ status: 'error' });

  // Sent without awaiting the first, in this order, so Karthik's request is the one that finds the
  // spot.
  const replies = await Promise.all([karthik.post(join), divya.post(join)]);
  expect(replies).toMatchObject([
    { status: 'success', game_joined: true },
    { status: 'success', game_joined: false, message: 'game is full' },
  ]);
  // Joining again succeeds without adding him a second time, as the list of users below shows.
  expect(await karthik.post(join)).toMatchObject({ status: 'success', game_joined: true });
  expect(game.users).toEqual(['user_asha', 'user_vikram', 'user_karthik']);

  await divya.post(wait);
  // The repeated request must neither add a second entry nor push to the host again.
  await divya.post(wait);
  expect(game.waitlist).toEqual(['user_divya']);
  expect(pushesTo('asha')).toHaveLength(1);
  await divya.post(`v2/game/leave/waitlist/${game._id}`);
  expect(game.waitlist).toEqual([]);
});

test('a request lets a player in once a host has accepted it, and may be taken back until then', async () => {
  const { backend, game, asha, karthik, mine, pushesTo, invites } = start({ private_game: true });
  const ask = () => karthik.post(`v2/game/send/request/${game._id}`);
  await ask();
  await ask();
  expect(invites()).toHaveLength(1);
  expect(await mine(karthik)).toBe('requested');
  // Coming from a player who is no host of a private game, this only nominates Karthik, who now
  // has two records: his request and the nomination.
  const nomination = { game: game._id, receiver: 'user_karthik' };
  await player(backend, 'vikram').post('v2/game/send/invite', nomination);
  await karthik.post(`v2/game/revoke/request/${game._id}`);
  // Both records have to go. If the nomination were left, the status would read 'nominated'.
  expect(await mine(karthik)).toBeUndefined();

  await ask();
  const { data } = await asha.post(`v2/game/game_requests/${game._id}`);
  const [request] = data as GameInvite[];
  expect(request.sender.handle).toBe('karthik');
  const accept = `v2/game/accept/request/${request._id}`;
  // Two players fill a limit of 2, so accepting fails. The request must stay open, because the
  // same id is accepted once the limit is 10.
  game.limit = 2;
  expect(await asha.post(accept)).toMatchObject({ status: 'error', message: 'Your game is full.' });
  game.limit = 10;
  expect(await asha.post(accept)).toMatchObject({ status: 'success', data: [] });
  expect(game.users).toContain('user_karthik');
  // Exactly one push: the failed attempt must not have told him anything.
  expect(pushesTo('karthik')).toEqual(['Sunday five: your request was accepted']);
});

test('open pages of a game hear of those who ask and who wait, and nobody reads of it in the chat', async () => {
  const { backend, game, asha, karthik, divya, invites } = start({ limit: 2 });
  let heard = 0;
  backend.listen(({ room }) => {
    if (room === game.channel) heard += 1;
  });
  // Each of these five changes has to reach the open pages exactly once.
  const deeds: [typeof asha, string][] = [
    [karthik, `v2/game/send/request/${game._id}`],
    [divya, `v2/game/join/waitlist/${game._id}`],
    [divya, `v2/game/leave/waitlist/${game._id}`],
    [karthik, `v2/game/revoke/request/${game._id}`],
    [karthik, `v2/game/send/request/${game._id}`],
  ];
  for (const [who, path] of deeds) await who.post(path);
  // Karthik's first request was deleted when he revoked it, so the one left is his second.
  await asha.post(`v2/game/reject/request/${invites()[0]._id}`);
  expect(heard).toBe(deeds.length + 1);

  game.private_game = true;
  const vikram = player(backend, 'vikram');
  await vikram.post('v2/game/send/invite', { game: game._id, receiver: 'user_divya' });
  await vikram.post(`v2/game/revoke/invite/${invites()[0]._id}`);
  // Five deeds and the rejection make six; the nomination and its withdrawal bring it to eight.
  expect(heard).toBe(deeds.length + 3);
  // Pages are told without a chat message being stored, so the channel may have no list at all.
  expect(backend.state.messages[game.channel] ?? []).toEqual([]);
});

test('into a pay-to-join game an accepted request only opens the way to pay, also to who owes elsewhere', async () => {
  const { backend, game, asha, karthik, mine, invites } = start({ private_game: true, pay_to_join: true });
  const meera = player(backend, 'meera');
  for (const who of [karthik, meera]) await who.post(`v2/game/send/request/${game._id}`);
  // Accepting works for Meera despite her debt, since dues are not looked at here when the game is
  // paid for on joining.
  for (const { _id } of invites())
    expect(await asha.post(`v2/game/accept/request/${_id}`)).toMatchObject({ status: 'success' });
  expect(game.users).not.toContain('user_karthik');
  expect(await mine(karthik)).toBe('accepted');
  const check = `v2/game/check_game_exists/${game._id}`;
  expect(await karthik.post(check)).toMatchObject({ game_status: true });
  // Her debt comes up only now, at the check made for a paying player.
  expect(await meera.post(check)).toMatchObject({
    game_status: false,
    message: 'Clear your pending payments first.',
  });
  // Being accepted does not open the free way in: joining without paying is still refused.
  expect(await karthik.post(`v2/game/join/${game._id}`)).toMatchObject({ status: 'error' });

  // These requests have no receiver. The host's list shows their senders in that place and calls
  // them invited.
  const open = ['karthik', 'meera'].map((handle) => ({ receiver: { handle }, invitee_status: 'invited' }));
  expect((await asha.post(`v3/invite/game/${game._id}`)).data).toMatchObject(open);
});

test('a declined invite stays on the host’s list until it is revoked, and stands in nobody’s way', async () => {
  const { game, asha, karthik, mine } = start({ private_game: true });
  await asha.post('v2/game/send/invite', { game: game._id, receiver: 'user_karthik' });
  expect(await mine(karthik)).toBe('invited');
  await karthik.post('v3/invite/decline', { game: game._id });
  expect(await mine(karthik)).toBe('declined');
  expect(await karthik.post(`v2/game/join/${game._id}`)).toMatchObject({ status: 'error' });
  // A declined invite is set aside for the player, not deleted, which is why the host still finds
  // it below.
  await karthik.post(`v2/game/revoke/request/${game._id}`);
  expect(await mine(karthik)).toBeUndefined();

  const sent = async () => (await asha.post(`v3/invite/game/${game._id}`)).data as GameInvite[];
  const [invite] = await sent();
  expect(invite).toMatchObject({ invitee_status: 'declined', receiver: { handle: 'karthik' } });
  await asha.post('v3/invite/revoke_multiple_invite', { game: game._id, ids: [invite._id] });
  expect(await sent()).toEqual([]);
});

test('each game stands in one of a player’s lists', async () => {
  const { backend, asha } = start();
  const past = { start_time: '2024-03-05T18:00:00+05:30', end_time: '2024-03-05T19:00:00+05:30' };
  // Drops the game that start has added, so that only the ones listed here count.
  backend.state.games = {};
  const games: [string, string[], Partial<StoredGame>][] = [
    ['later', ['asha'], { start_time: '2030-04-10T18:00:00+05:30', end_time: '2030-04-10T19:00:00+05:30' }],
    ['sooner', ['vikram'], { waitlist: ['user_asha'] }],
    ['played', ['asha', 'vikram'], { ...past, booking_status: 'completed' }],
    ['waited in vain', ['vikram'], { ...past, waitlist: ['user_asha'] }],
    ['called off', ['asha'], { booking_status: 'cancelled' }],
    ['left', ['vikram'], { players_left: ['user_asha'] }],
    [
      'left, and hoped for',
      ['vikram'],
      {
        start_time: '2030-03-09T18:00:00+05:30',
        players_left: ['user_asha'],
        waitlist: ['user_asha'],
      },
    ],
    [
      'left, and hoped for in vain',
      ['vikram'],
      { ...past, players_left: ['user_asha'], waitlist: ['user_asha'] },
    ],
    ['of others', ['vikram'], {}],
  ];
  for (const [_id, players, given] of games) addGame(backend, players, { _id, name: _id, ...given });
  const names = async (list: string) => {
    const { data } = await asha.post(`v2/game/${list}`);
    return (data as StoredGame[]).map(({ name }) => name);
  };
  // Earliest first. Waiting for a game brings it back here even after having left it.
  expect(await names('upcoming_games')).toEqual(['left, and hoped for', 'sooner', 'later']);
  expect(await names('past_games')).toEqual(['played']);
  // Sorted by name because games with the same start time have no order worth testing. 'waited in
  // vain' appears in none of the lists.
  expect((await names('cancelled_games')).sort()).toEqual([
    'called off',
    'left',
    'left, and hoped for in vain',
  ]);
  expect(await names('common_games/user_vikram')).toEqual(['played']);
});

test('joining costs a share of the slot, of the fee for booking it and of what was added, and on the feed a fee, if it is paid there', async () => {
  const { backend, game, karthik } = start({ cost_per_head: 700, bill: undefined, limit: 5 });
  game.added_expenses = [{ type: 'Balls', amount: 59 }] as StoredGame['added_expenses'];
  const bill = async () => (await karthik.post(`v2/game/game_payment_details/${game._id}`)).data;
  // 144.2 times 5 is 721: the 700 for the slot and 21 for booking it. The balls add 59 / 5 = 11.8,
  // which makes 156.
  expect(await bill()).toMatchObject({
    your_share: 144.2,
    added_exp_share: 11.8,
    service_fee: 0,
    total: 156,
  });
  // A post about the game puts it on the feed, but that alone adds no fee.
  backend.state.posts.one = { _id: 'one', game: game._id, shoutouts: [], created_at: '' };
  expect(await bill()).toMatchObject({ service_fee: 0, total: 156 });
  game.pay_to_join = true;
  // The fee is a tenth of the 156, so 171.6 in all.
  expect(await bill()).toMatchObject({ service_fee: 15.6, total: 171.6 });
});
