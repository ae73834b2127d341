import type { StoredGame } from '@backend/state';
import { addGame, addPostedGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, delayReply } from '@tests/session';
import { turnApp } from '@tests/turnApp';
import { expect, test } from 'vitest';
import { back, push } from '@/platform/navigation';

/** A game of Vikram's, with its page open. */
const open = async (as: string | undefined, given: Partial<StoredGame> = {}, backend = newBackend()) => {
  const game = (given.private_game ? addGame : addPostedGame)(backend, ['vikram', 'divya'], given);
  const params = { gameId: game._id };
  return { game, app: await openApp({ as, at: 'GameDetails', params, backend }) };
};

const isInGame = () => expect.poll(() => openRoute().name).toBe('GameInfo');

test('whoever comes second for the last spot waits, hears of the next one and joins', async () => {
  const { game, app } = await open('asha', { limit: 3 });
  const karthik = player(app.backend, 'karthik');
  await app.sees('2/3');
  await karthik.post(`v2/game/join/${game._id}`);

  await app.press('Join');
  await app.sees('You are committing to play this game');
  await app.press('Join');
  await app.sees('Oops! Game full');
  await app.press('Join waitlist');
  await app.sees('Join the Waitlist?');
  await app.press('Join Waitlist');
  await app.press('Leave Waitlist');
  await app.press('Cancel');
  expect(game.waitlist).toEqual(['user_asha']);

  await karthik.post(`v2/game/leave/${game._id}`);
  const [told] = app.backend.state.outbox.filter(({ to }) => to === 'asha');
  expect(told.text).toContain('a spot has opened up');
  await app.press('Join');
  await app.press('Join');
  await isInGame();
  expect(game.users).toEqual(['user_vikram', 'user_divya', 'user_asha']);
});

test('a press that failed says so, and can be repeated', async () => {
  const { game, app } = await open('asha');
  for (const path of ['v2/user/user_paid_status', 'v2/game/join/']) {
    const reconnect = cutOff(path);
    await app.press('Join');
    await app.press('Join');
    await app.sees('No connection');
    await app.seesNo('You are committing');
    reconnect();
  }
  expect(game.users).not.toContain('user_asha');
  await app.press('Join');
  await app.press('Join');
  await isInGame();
});

test('"Cancel" ends a join; one that was sent already tells its end on the same page', async () => {
  const { game, app } = await open('asha');
  const answerDues = delayReply('v2/user/user_paid_status');
  await app.press('Join');
  await app.press('Join');
  await app.press('Cancel');
  await app.seesNo('You are committing');
  answerDues();

  const answerJoin = delayReply(`v2/game/join/${game._id}`);
  await app.press('Join');
  await app.sees('You are committing');
  expect(game.users).not.toContain('user_asha');
  await app.press('Join');
  await expect.poll(() => game.users).toContain('user_asha');
  await app.press('Cancel');
  await app.seesNo('You are committing');
  answerJoin();
  await app.sees(`You have joined ${game.name}.`);
  await app.sees('3/10');
  expect(openRoute().name).toBe('GameDetails');
  // The way into it stands in place of the way to join.
  await app.press('Open game');
  await isInGame();
  back();
  await expect.poll(() => openRoute().name).toBe('Home');
});

test('whoever has closed the sheet of a join reads why it failed, and opens no other sheet', async () => {
  const { game, app } = await open('asha', { limit: 3 });
  await app.press('Join');
  await player(app.backend, 'karthik').post(`v2/game/join/${game._id}`);
  const arrive = delayReply(`v2/game/join/${game._id}`);
  await app.press('Join');
  await app.press('Cancel');
  await app.seesNo('You are committing');
  arrive();
  await app.sees(`${game.name} is full.`);
  await app.press('Join Waitlist');
  await app.sees('Join the Waitlist?');
});

test('a join that ends while a push has led elsewhere tells so there', async () => {
  const { game, app } = await open('asha');
  await app.press('Join');
  const arrive = delayReply(`v2/game/join/${game._id}`);
  await app.press('Join');
  await expect.poll(() => game.users).toContain('user_asha');
  push('YourGames');
  await app.seesNo('You are committing');
  arrive();
  await app.sees(`You have joined ${game.name}.`);
  expect(openRoute().name).toBe('YourGames');
});

test('a page that comes back with the app shows the game as it is by then', async () => {
  const { game, app } = await open('asha', { limit: 3 });
  await app.sees('2/3');
  turnApp('hidden');
  await player(app.backend, 'karthik').post(`v2/game/join/${game._id}`);
  turnApp('visible');
  await app.sees('3/3');
});

test('earlier games are paid first', async () => {
  const { game, app } = await open('meera');
  await app.press('Join');
  await app.press('Join');
  await app.sees('Clear pending payments!');
  expect(game.users).not.toContain('user_meera');
});

test('a pay-to-join game is joined through its cart', async () => {
  const { app } = await open('asha', { pay_to_join: true });
  await app.press('Pay & Join');
  await app.press('Pay');
  await expect.poll(() => openRoute().name).toBe('GamePayJoinCart');
});

test('who plays a sport for the first time says once how they do, and waits for nothing', async () => {
  const { app } = await open('asha', { sport_name: 'tennis' });
  const answer = delayReply('v2/user/modify_user/user_asha');
  await app.press('Join');
  await app.press('Lefty');
  await app.press('Save');
  await app.sees('You are committing to play this game');
  await app.press('Cancel');
  await app.seesNo('You are committing to play this game');
  await app.press('Join');
  await app.sees('You are committing to play this game');
  answer();
  const { users } = app.backend.state;
  await expect
    .poll(() => users.user_asha.sports_interest)
    .toContainEqual({ sport: 'tennis', position: 'Lefty' });
});

test('a private game takes who is asked in, or who asks and is let in', async () => {
  const { game, app } = await open('asha', { private_game: true });
  const vikram = player(app.backend, 'vikram');
  await app.press('Request to Join');
  await app.press('Send Request');
  await app.press('Requested');
  await app.sees('Request to Join');
  const invites = () => Object.values(app.backend.state.invites).filter((invite) => invite.game === game._id);
  expect(invites()).toEqual([]);

  await app.press('Request to Join');
  await app.press('Send Request');
  await app.sees('Requested');
  await vikram.post(`v2/game/accept/request/${invites()[0]._id}`);
  await app.sees('3/10');
  await app.seesNo('Requested');

  const other = addGame(app.backend, ['vikram'], { _id: 'other', private_game: true });
  push('GameDetails', { gameId: other._id });
  await app.sees('Request to Join');
  await vikram.post('v2/game/send/invite', { game: other._id, receiver: 'user_asha' });
  await app.press('Join');
  await app.press('Join');
  await isInGame();
});

test('a game that turned private meanwhile offers to ask its host', async () => {
  const { game, app } = await open('asha');
  await app.press('Join');
  await app.sees('You are committing');
  game.private_game = true;
  await app.press('Join');
  await app.sees('Request invite?');
  await app.press('Request');
  await app.sees('Requested');
  await app.seesNo('Request invite?');
  expect(game.users).not.toContain('user_asha');
});

test('guests read a public game and its whole price, and find it again after the sign-in that its controls ask for', async () => {
  const added_expenses = [{ sno: 1, type: 'Balls', amount: 300 }];
  const { game, app } = await open(undefined, { waitlist: ['user_karthik'], added_expenses });
  await app.sees('Posted publicly on Lumo');
  await app.sees('150 /');
  for (const control of ['Join', 'follow-divya', 'player-vikram', 'Write a comment']) {
    await app.press(control);
    await app.sees('Enter your phone number');
    window.history.back();
    await app.sees('Game info');
  }
  expect(app.store.getState().loginReducer.deeplink?.url).toContain(`/game/${game._id}`);
});

test('only a game that is over or gone is invalid, not one that could not be loaded', async () => {
  await (await open('asha', { booking_status: 'cancelled' })).app.sees('Game invalid');
  await (await openApp({ as: 'asha', at: 'GameDetails', params: { gameId: 'gone' } })).sees('Game invalid');
  const own = await open('vikram', { start_time: '2024-01-01T10:00:00+05:30' });
  await own.app.sees('Hosted by');
  await own.app.seesNo('Join');

  const { app } = await open('asha');
  const reconnect = cutOff('v2/game/other');
  push('GameDetails', { gameId: 'other' });
  await app.sees('No connection');
  await app.seesNo('Game invalid');
  reconnect();
  addGame(app.backend, ['divya'], { _id: 'other', name: 'Another game', private_game: true });
  const findInvite = cutOff('v2/game/user/state');
  await app.press('Retry');
  await app.sees('Another game');
  findInvite();
  await app.press('Retry');
  await app.sees('Request to Join');
});
