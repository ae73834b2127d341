import type { StoredGame } from '@backend/state';
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openDayPart } from '@tests/openDayPart';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { findSeen } from '@tests/seen';
import { breakAfter, cutOff, delayReply, loseReplies } from '@tests/session';
import { describe, expect, test } from 'vitest';
import { india } from '@/domain/time';
import { sentAnalytics } from '@/platform/analytics';
import { back, push } from '@/platform/navigation';
import { loadGame } from '@/store/actions/games';
import { saveLocationGetData } from '@/store/actions/places';
import { venueConstants } from '@/store/actionTypes';

const posted = (backend: ReturnType<typeof newBackend>, { _id }: StoredGame) => {
  backend.state.posts.post = { _id: 'post', game: _id, shoutouts: [], created_at: '' };
  return () => 'post' in backend.state.posts;
};

const isOn = (name: string) => findSeen(name, true)?.ariaChecked === 'true';

test('a host changes the game that the screen was opened for, and a refusal keeps what was entered', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha', 'vikram']);
  const other = addGame(backend, ['asha'], { _id: 'game_two', channel: 'channel_two', name: 'Other game' });
  const params = { gameId: game._id, channel: game.channel };
  const app = await openApp({ as: 'asha', at: 'CustomiseScreen', params, backend });
  await app.type('game-name', 'Late tackles');
  await app.press('game-format');
  await app.press('players 1');
  await app.sees('There are 2 players in the game.');
  await app.press('players 2');
  await app.press('Confirm');
  // A link opens another game on top.
  push('CustomiseScreen', { gameId: other._id });
  await app.sees('Other game');
  await app.press('back');

  // Somebody joins in the meantime.
  game.users.push('user_karthik');
  await app.press('Save');
  await app.sees("3 spots are taken already. The limit can't be lower.");
  await app.sees('Late tackles');
  await app.press('game-format');
  await app.press('players 5');
  await app.press('Confirm');
  await app.press('Save');
  await expect.poll(() => openRoute().name).toBe('Home');
  expect(game).toMatchObject({ name: 'Late tackles', limit: 5 });
  expect(other).toMatchObject({ name: 'Other game', limit: 10 });
  expect(app.store.getState().commonReducer.toasts.subtext).toBe('Game settings edited successfully.');
});

test('a posted game leaves the feed only with a "Yes", which saves its privacy, too', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha']);
  const isPosted = posted(backend, game);
  const params = { gameId: game._id };
  const app = await openApp({ as: 'asha', at: 'CustomiseScreen', params, backend });
  await app.press('Private game');
  await app.press('Cancel');
  await app.seesNo('Make game private?');
  expect(isOn('Private game')).toBe(false);
  await app.press('Private game');
  await app.press('Yes');
  await expect.poll(() => isOn('Private game')).toBe(true);
  await app.press('Pay to join');
  await app.press('Cancel');
  await expect.poll(() => isOn('Pay to join')).toBe(false);
  expect(isPosted()).toBe(true);

  await app.press('Pay to join');
  const reconnect = cutOff('v2/game/customise');
  await app.press('Yes');
  await app.sees('No connection');
  reconnect();
  await app.press('Save');
  await expect.poll(() => openRoute().name).toBe('Home');
  expect(game).toMatchObject({ pay_to_join: true, private_game: true });
  expect(isPosted()).toBe(false);
});

test('guests are named, and not lost by going back or by a failed save', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha', 'vikram'], { limit: 4, host: ['user_asha', 'user_vikram'] });
  const params = { gameId: game._id };
  const app = await openApp({ as: 'asha', at: 'BlockSpots', params, backend });
  await app.press('more');
  await app.press('more');
  await app.sees('4/4');
  expect(findSeen('more', true)?.ariaDisabled).toBe('true');
  await app.press('rename Guest 2');
  await app.type('guest-name', 'Guest 1');
  await app.sees('A guest already exists with that name');
  await app.type('guest-name', 'Ravi');
  await app.press('submit');
  await app.press('remove Guest 1');
  await app.press('back');
  await app.sees('Discard changes?');
  const reconnect = cutOff('v2/game/update_offline_users');
  await app.press('Save');
  await app.sees('No connection');
  await app.sees('Ravi');
  reconnect();

  // Another host is faster, and then the answer gets lost.
  const others = { gameId: game._id, users: [{ name: 'Anu' }] };
  await player(backend, 'vikram').post('v2/game/update_offline_users', others);
  await app.store.dispatch(loadGame(params));
  await app.sees('Anu');
  const receive = loseReplies('v2/game/update_offline_users');
  await app.press('save');
  await expect.poll(() => openRoute().name).toBe('Home');
  receive();
  expect(game.offline_users).toMatchObject([{ name: 'Anu' }, { name: 'Ravi' }]);
});

test('a guest who was saved is no second one after an error, and keeps a name given while the save was on its way', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha']);
  const app = await openApp({ as: 'asha', at: 'BlockSpots', params: { gameId: game._id }, backend });
  await app.press('more');
  const recover = breakAfter('v2/game/update_offline_users');
  await app.press('save');
  await app.sees('Something went wrong');
  recover();
  await app.press('more');
  const arrive = delayReply('v2/game/update_offline_users');
  await app.press('save');
  await app.press('rename Guest 1');
  await app.type('guest-name', 'Ravi');
  await app.press('submit');
  await app.sees('Ravi');
  arrive();
  await app.sees('Save');
  await app.press('save');
  await expect.poll(() => openRoute().name).toBe('Home');
  expect(game.offline_users).toMatchObject([{ name: 'Ravi' }, { name: 'Guest 2' }]);
});

test('expenses are changed once they were loaded, and the card tells what they come to', async () => {
  const backend = newBackend();
  const added_expenses = [
    { sno: 1, type: 'Balls', amount: 90 },
    { sno: 2, type: 'Water', amount: 40 },
  ];
  const game = addGame(backend, ['asha'], { added_expenses });
  const params = { gameId: game._id };
  const app = await openApp({ as: 'asha', at: 'CustomiseScreen', params, backend });
  const reconnect = cutOff('v3/wallet/getAddedExpense');
  await app.press('Edit added expense');
  await app.sees('No connection');
  expect(findSeen('Save', true)).toBeNull();
  reconnect();
  await app.press('Retry');
  await app.sees('130.00');
  // Another host takes one off the bill.
  game.added_expenses = added_expenses.slice(0, 1);
  await app.press('Add another expense');
  await app.type('expense-name', 'Bibs');
  await app.type('expense-price', '60');
  await app.press('Save');
  await app.sees('Expense has been edited.');
  await app.sees('Rs. 150 currently added to the bill.');
  expect(game.added_expenses).toMatchObject([{ type: 'Balls', amount: 90 }, { type: 'Bibs' }]);
});

test('an expense whose save got no answer is corrected, not added again, and none is changed that is gone', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha']);
  const params = { gameId: game._id };
  const app = await openApp({ as: 'asha', at: 'AddExpense', params, backend });
  await app.type('expense-name', 'Water');
  await app.type('expense-price', '60');
  const recover = breakAfter('v3/wallet/addedExpense');
  await app.press('Save');
  await app.sees('Something went wrong');
  recover();
  expect(game.added_expenses).toMatchObject([{ amount: 60 }]);
  await app.press('remove Water');
  await app.press('Save');
  await expect.poll(() => openRoute().name).toBe('Home');
  expect(game.added_expenses).toEqual([]);

  game.added_expenses = [{ sno: 1, type: 'Water', amount: 60 }];
  push('AddExpense', params);
  await app.sees('60.00');
  await app.type('expense-price', '40');
  game.added_expenses = [{ sno: 1, type: 'Balls', amount: 61 }];
  await app.press('Save');
  await app.sees('Another host has just changed these expenses');
  await app.sees('61.00');
  expect(game.added_expenses).toMatchObject([{ type: 'Balls', amount: 61 }]);
});

test('where no bill is split the settings offer nothing to pay, but take back what a game has already', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha'], {
    pay_to_join: true,
    added_expenses: [{ sno: 1, type: 'Balls', amount: 90 }],
  });
  backend.state.venues[game.venue].payments = false;
  const params = { gameId: game._id };
  const app = await openApp({ as: 'asha', at: 'CustomiseScreen', params, backend });
  await app.press('Edit added expense');
  await app.press('remove Balls');
  await app.press('Save');
  await app.seesNo('Edit added expense');
  await app.press('Pay to join');
  await app.press('Save');
  await expect.poll(() => openRoute().name).toBe('Home');
  expect(game).toMatchObject({ pay_to_join: false, added_expenses: [] });
  push('CustomiseScreen', params);
  await app.sees('Private game');
  await app.seesNo('Pay to join');
  await app.seesNo('Add expenses to the bill');
});

test('from the summary of a new game all ways lead on, and the first one asks how the host plays', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha'], { description: 'Bring both bibs' });
  player(backend, 'asha').user.sports_interest = [];
  const params = { gameId: game._id };
  const app = await openApp({ as: 'asha', at: 'GameSuccess', params, backend });
  await app.sees('Your all set!');
  back();
  await app.press('finishButton');
  await app.press('Cancel');
  expect(openRoute().name).toBe('GameSuccess');
  const reconnect = cutOff('v2/user/modify_user');
  await app.press('invitePlayersButton');
  await app.press('Goalkeeper');
  await app.press('Save');
  await expect.poll(openRoute).toMatchObject({ name: 'ShareNew', params: { gameId: game._id } });
  expect(sentAnalytics.map(([, , name]) => name)).toContain('Invite Players - Share Sheet');

  // The answer was lost, which held nobody up.
  await app.press('back');
  reconnect();
  await app.press('finishButton');
  await app.press('Save');
  await expect.poll(() => openRoute().name).toBe('Lumo');
  expect(player(backend, 'asha').user.sports_interest).toHaveLength(1);
});

test('a game is shared by its host and recommended by others, and what is refused says so', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha', 'vikram']);
  const params = { gameId: game._id };
  const host = await openApp({ as: 'asha', at: 'ShareNew', params, backend });
  const reconnect = cutOff('v2/feed/post_on_lumo', 'v2/game/send/invite');
  await host.press('Post on Lumo');
  await host.press('Post');
  await host.sees('No connection');
  expect(isOn('Post on Lumo')).toBe(false);
  // The same words again would only keep the message on screen.
  await host.seesNo('No connection');
  await host.press('invite-meera');
  await host.sees('No connection');
  reconnect();
  await host.press('Post on Lumo');
  await host.press('Post');
  await host.sees('Your game is now on Lumo!');
  await host.press('invite-meera');
  await host.press('Invited');
  await expect.poll(() => findSeen('Invited', true)).toBeNull();
  expect(Object.values(backend.state.invites).filter((invite) => invite.game === game._id)).toEqual([]);

  game.private_game = true;
  const other = await openApp({ as: 'vikram', at: 'ShareNew', params, backend });
  await other.press('Give a shoutout');
  await other.sees('Shoutout has been given!');
  await other.press('search');
  await other.press('Clubs');
  await other.sees('Private games cannot be shared to clubs by other players.');
  await other.type('mobileTextBox', 'divya');
  await other.press('Lumoies');
  await other.press('invite-divya');
  await other.sees('Nominated');

  const stranger = await openApp({ as: 'karthik', at: 'ShareNew', params, backend });
  await stranger.sees('Copy link');
  expect(findSeen('Search for players and clubs', false)).toBeNull();
});

test('a game that hangs on its way to the feed covers no other, and says nothing there', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha']);
  const other = addGame(backend, ['asha'], { _id: 'game_two', channel: 'channel_two', name: 'Other game' });
  const app = await openApp({ as: 'asha', at: 'ShareNew', params: { gameId: game._id }, backend });
  const arrive = delayReply('v2/feed/post_on_lumo');
  await app.press('Post on Lumo');
  await app.press('Post');
  push('ShareNew', { gameId: other._id });
  await app.sees('Other game');
  await app.sees('Copy link');
  arrive();
  const held = () => app.store.getState().commonReducer;
  await expect.poll(() => held().post_on_lumo_loading).toBe(false);
  expect(held().toasts).toEqual({});
});

test('the sports of the city are asked for again until they are there, and venues are found by time', async () => {
  const app = await openApp({ as: 'asha', at: 'Chat' });
  await app.sees('Messages');
  const reconnect = cutOff('v2/venue/city_wise_sports');
  push('HostingScreen');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.press('host-football');
  await app.press('pick-date-and-time');
  await app.press(india(new Date()).add(1, 'day').format('D-MMM'));
  await openDayPart(app, 'Twilight');
  await app.press('5 AM-slot');
  await app.press('5:30 AM-slot');
  const reconnectAgain = cutOff('v2/venue/filter_venues');
  await app.press('bookoing-next-button');
  await app.sees('No connection');
  reconnectAgain();
  await app.press('Retry');
  await app.sees('5 am - 6 am');
  await app.press('Clear filter');
  await app.sees('Looking for a specific');
});

test('sports that come by other means leave nothing to try again', async () => {
  const app = await openApp({ as: 'asha', at: 'Chat' });
  await app.sees('Messages');
  cutOff('v2/venue/city_wise_sports');
  push('HostingScreen');
  await app.sees('No connection');
  app.store.dispatch({ type: venueConstants.CITY_WISE_SPORTS, payload: ['football'] });
  await app.sees('Football');
  await app.seesNo('Retry');
});

test('whoever turns out to be in another city is offered its sports alone', async () => {
  const app = await openApp({ as: 'asha', at: 'HostingScreen' });
  await app.sees('Football');
  await app.store.dispatch(saveLocationGetData([11.0086, 76.9499]));
  await app.sees('Tennis');
  await app.seesNo('Football');
});

describe('what is entered for guests while a save is on its way', () => {
  const block = async (limit = 10) => {
    const backend = newBackend();
    const game = addGame(backend, ['asha'], { limit });
    const app = await openApp({ as: 'asha', at: 'BlockSpots', params: { gameId: game._id }, backend });
    await app.press('more');
    const arrive = delayReply('v2/game/update_offline_users');
    await app.press('save');
    const names = () => game.offline_users.map(({ name }) => name);
    return { app, game, arrive, names };
  };

  test('names the guest that was saved, also if the next save is lost', async () => {
    const { app, arrive, names } = await block();
    await app.press('rename Guest 1');
    await app.type('guest-name', 'Ravi');
    await app.press('submit');
    await app.sees('Ravi');
    arrive();
    await app.sees('Save');
    const recover = cutOff('v2/game/update_offline_users');
    await app.press('save');
    await app.sees('No connection');
    recover();
    await app.press('save');
    await expect.poll(() => openRoute().name).toBe('Home');
    expect(names()).toEqual(['Ravi']);
  });

  test('takes the guest off who was saved, or says that it could not', async () => {
    const { app, arrive, names } = await block();
    await app.press('fewer');
    arrive();
    await app.sees('Save');
    const recover = cutOff('v2/game/update_offline_users');
    await app.press('save');
    await app.sees('No connection');
    recover();
    expect(names()).toEqual(['Guest 1']);
  });

  test('counts nobody twice when it is refused', async () => {
    const { app, game, arrive } = await block(3);
    await app.press('more');
    arrive();
    await app.sees('Save');
    game.users.push('user_vikram');
    await app.press('save');
    await app.sees('There are not enough free spots');
    expect(findSeen('blocked', true)?.textContent).toBe('2');
  });
});

test('an expense that was saved under another screen is not added again', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha']);
  const other = addGame(backend, ['asha'], { _id: 'game_two', channel: 'channel_two', name: 'Other game' });
  const app = await openApp({ as: 'asha', at: 'AddExpense', params: { gameId: game._id }, backend });
  await app.type('expense-name', 'Water');
  await app.type('expense-price', '60');
  const arrive = delayReply('v3/wallet/addedExpense');
  await app.press('Save');
  push('CustomiseScreen', { gameId: other._id });
  await app.sees('Other game');
  arrive();
  await expect.poll(() => app.store.getState().gameReducer.games[game._id].receipt?.added_expense).toBe(60);
  await app.press('back');
  await app.sees('60.00');
  await app.press('Save');
  await expect.poll(() => openRoute().name).toBe('Home');
  expect(game.added_expenses.map(({ amount }) => amount)).toEqual([60]);
});
