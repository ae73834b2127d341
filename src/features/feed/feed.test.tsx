/*
 * Plays the Games tab, game drops, invite lists and sport lists through an opened app, as one
 * player, against a backend whose state each test fills and later changes by hand. Most steps
 * press and read labels on the screen; the rest look into the backend's records, the route or the
 * store, to see what the screen can't tell. Two helpers set up the awkward moments: one cuts
 * requests off until the function it returns is called, the other holds a reply back in the same
 * way. Both have to be in place before the press that sends the request.
 */
import type { Backend } from '@backend/backend';
import type { StoredGame } from '@backend/state';
import { addGame, addPostedGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, delayReply } from '@tests/session';
import { turnApp } from '@tests/turnApp';
import { expect, test, vi } from 'vitest';
import { push } from '@/platform/navigation';
import { instance } from '@/server/client';
import { saveLastLocation } from '@/store/actions/places';

/** A public game of Vikram's in the morning of a far day. */
const addPublic = (backend: Backend, given: Partial<StoredGame> = {}) =>
  addPostedGame(backend, ['vikram', 'divya'], {
    start_time: '2030-03-10T06:00:00+05:30',
    end_time: '2030-03-10T07:00:00+05:30',
    ...given,
  });

const collection = { _id: 'early_birds', outside_image: '', inside_image: '' };

/** Only that game is in the game drop. */
const openDrop = async (given: Partial<StoredGame> = {}) => {
  // The posts are cleared before the game is added: the other way round, its own post would go
  // with them. The tests change the returned `game` and read it again, as the record that the
  // backend itself works on.
  const backend = newBackend();
  backend.state.posts = {};
  const game = addPublic(backend, given);
  return { game, app: await openApp({ as: 'asha', at: 'GameDrop', params: { collection }, backend }) };
};

test('the tab offers a retry until it could be loaded, and then keeps what it shows', async () => {
  const backend = newBackend();
  // The array keeps hold of the invite records themselves, so `readers` sees what is written to
  // them later. Their readers are emptied first, or the check that nothing was read yet would
  // prove nothing.
  const invites = Object.values(backend.state.invites);
  for (const invite of invites) invite.read_by = [];
  const readers = () => invites.flatMap(({ read_by = [] }) => read_by);
  const app = await openApp({ as: 'asha', at: 'Home', backend });
  await app.sees('Gather & Win');
  // The public games alone are cut off. The sections with the invites still come, which is what
  // lets the test tell loaded invites from shown ones.
  let reconnect = cutOff('v2/feed/feed_rc');
  await app.press('Games');
  await app.sees('No connection');
  // The invites have come, but not into view.
  expect(readers()).toEqual([]);
  // With the line back, a retry brings the rows into view, and that is what marks the invites as
  // read. The mark is polled for, since it reaches the backend some time after the rows are on the
  // screen.
  reconnect();
  await app.press('Retry');
  await app.sees('Your Games');
  await expect.poll(readers).toContain('user_asha');
  // The second cut comes after a load that went well. Coming back to the tab then fails to load
  // anew, and the rows of before have to stay, with no retry in their place.
  reconnect = cutOff('v2/feed');
  await app.press('Home');
  await app.press('Games');
  await app.sees('Your Games');
  await app.seesNo('Retry');
  reconnect();
});

test('a game whose best player waits to be picked goes off the tab and its list once that is done', async () => {
  const backend = newBackend();
  // The game ended an hour ago (3,600,000 ms) and its vote is open, so it waits for a pick. The
  // second game differs in id, channel and name, so that the two can be voted on by separate ways.
  const end_time = new Date(Date.now() - 3_600_000).toISOString();
  const played = { start_time: end_time, end_time, voting: 'open' } as const;
  addGame(backend, ['vikram', 'asha'], played);
  const others = { ...played, _id: 'game_two', channel: 'channel_two', name: 'Second half' };
  addGame(backend, ['asha', 'vikram'], others);
  const app = await openApp({ as: 'asha', at: 'Lumo', backend });
  // The first vote is cast straight from the tab, and its card has to go without the tab being
  // opened anew.
  await app.press('Pick MVP: Second half');
  await app.press('player-vikram');
  await app.press('Vote');
  await app.press('Skip');
  await app.seesNo('Pick MVP: Second half');

  // The other vote takes the long way: from the tab to the list, to the game, to its info, and
  // back. "MVP Unlocked" is awaited before the game is looked for, so that its absence is read
  // from the list and not from the page before it.
  await app.press('Pick an MVP');
  await app.sees('MVP Unlocked');
  await app.press('game Sunday five');
  await app.press('Game info');
  await app.press('Pick an MVP for this game');
  await app.press('player-vikram');
  await app.press('Vote');
  await app.press('Skip');
  await app.press('back');
  await app.sees('MVP Unlocked');
  await app.seesNo('Sunday five');
});

test('a game to be paid for says that the player isn’t in it yet, once they have put off paying', async () => {
  const backend = newBackend();
  // With no other games there is one card that can ask for a share.
  backend.state.games = {};
  const game = addGame(backend, ['vikram'], { private_game: true, pay_to_join: true });
  // Asha asked to join and was accepted, yet the game's players are just Vikram: between those two
  // states lies the payment.
  const request = { _id: 'request', game: game._id, sender: 'user_asha', created_at: '' };
  backend.state.invites = { request: { ...request, invitee_status: 'accepted' } };
  const app = await openApp({ as: 'asha', at: 'Lumo', backend });
  await app.sees('Your share');
  // While the card still asks for the share, the note is absent. Putting the payment off is what
  // brings it, so it is checked on both sides of that press.
  await app.seesNo('(Not joined yet)');
  await app.press(`Not now: ${game.name}`);
  await app.sees('(Not joined yet)');
});

test('an invite that comes while the tab is in front is offered at once, and is read once it was shown', async () => {
  const backend = newBackend();
  backend.state.invites = {};
  const game = addPublic(backend);
  const app = await openApp({ as: 'asha', at: 'Lumo', backend });
  // Waiting for the rows makes sure that the tab has loaded without the invite. What follows has
  // to reach a tab that is already open.
  await app.sees('Your Games');
  // Asha is invited through a club and not by her own id: the receiver is the club, and she is
  // made a member of it beforehand. That is why the club's name is looked for on the invite.
  const [club] = Object.values(backend.state.clubs);
  Object.assign(club, { members: ['user_vikram', 'user_asha'], game_policy: 'all' });
  await player(backend, 'vikram').post('v2/game/send/invite', { game: game._id, receiver: club._id });
  await app.press('New Invites');
  await app.press(`invited to ${game.name} by`);
  await app.sees('1 Invites');
  await app.sees(club.name);
  // The state began without invites, so the first one is the one just sent. Its record is taken
  // now and read anew at each poll, as the mark follows the showing.
  const [invite] = Object.values(backend.state.invites);
  await expect.poll(() => invite.read_by).toEqual(['user_asha']);
});

test('the list of all invites keeps no game that was called off, nor one that begins while it is open', async () => {
  const backend = newBackend();
  const { games, invites } = backend.state;
  for (const invite of Object.keys(invites)) delete invites[invite];
  const vikram = player(backend, 'vikram');
  // Three games on three days, with the day serving as id, name and channel. One will be called
  // off, one will begin, and the third has to outlast both.
  for (const day of ['10', '11', '12']) {
    const start_time = `2030-03-${day}T06:00:00+05:30`;
    const { _id } = addPublic(backend, { _id: day, name: day, channel: day, start_time });
    await vikram.post('v2/game/send/invite', { game: _id, receiver: 'user_asha' });
  }
  const app = await openApp({ as: 'asha', at: 'Lumo', backend });
  await app.sees('Your Invites');
  // The tab has already loaded this game. It is called off before the full list opens, so the list
  // can't just repeat what the tab knew.
  games['10'].split_status = 'cancledByHost';
  push('LumoInviteS');
  // The day that stays is awaited first. An absent Mar 10 means something once the list is there.
  await app.sees('Mar 11, Monday');
  await app.seesNo('Mar 10, Sunday');
  // The start moves into the past while the app is hidden, and coming back to the front is what
  // makes the list notice. Mar 12 is still there at the end, so the list has not simply emptied.
  turnApp('hidden');
  games['11'].start_time = '2020-03-11T06:00:00+05:30';
  turnApp('visible');
  await app.seesNo('Mar 11, Monday');
  await app.sees('Mar 12, Tuesday');
});

test('who does not want to play declines, and the invite is gone from the tab', async () => {
  const backend = newBackend();
  const { state } = backend;
  state.invites = {};
  const game = addPublic(backend, { private_game: true });
  await player(backend, 'vikram').post('v2/game/send/invite', { game: game._id, receiver: 'user_asha' });
  const app = await openApp({ as: 'asha', at: 'Home', backend });
  await app.sees('Gather & Win');
  await app.press('Games');
  await app.press(`options of ${game.name}`);
  await app.press('Decline');
  // Backing out of the question declines nothing: the same invite has to be on offer again further
  // down.
  await app.press('Cancel');
  await app.seesNo('You will not be able to join');
  // What was asked for before knows nothing of it.
  const arrive = delayReply('v2/feed/clubbed');
  // Leaving the tab and coming back asks for the sections anew, and that reply is the one held.
  // The decline then happens while it is still under way.
  await app.press('Home');
  await app.sees('Gather & Win');
  await app.press('Games');
  await app.press(`options of ${game.name}`);
  await app.press('Decline');
  await app.sees('You will not be able to join');
  await app.press('Decline');
  await app.seesNo('Your Invites');
  // This game is added after the decline, so seeing it tells that a later answer has come in. From
  // then on the invite must not return, whatever the held reply says.
  const start_time = new Date(Date.now() + 3_600_000).toISOString();
  addGame(backend, ['asha'], { _id: 'new', name: 'A newer answer', start_time });
  arrive();
  await app.sees('A newer answer');
  await app.seesNo('Your Invites');
  // Declining keeps the invite's record and changes its status; it does not delete it.
  expect(Object.values(state.invites)).toMatchObject([{ invitee_status: 'declined' }]);
});

test('another place loads at once, and the games of the last one come to nothing', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  await app.sees('Gather & Win');
  // The reply for the first place is held until the new place is saved, so it arrives when nobody
  // is waiting for it any more.
  const arrive = delayReply('v2/feed/feed_rc');
  await app.press('Games');
  const delhi = { lat: 28.6139, lng: 77.209, locality: 'Delhi' };
  await app.store.dispatch(saveLastLocation(delhi, 'user_asha', [delhi.lat, delhi.lng]));
  arrive();
  await app.sees('Out of bounds!');
  // The store is read as well as the screen, since games of the old place could lie there without
  // being shown.
  expect(app.store.getState().gameReducer.gamesData).toEqual([]);
});

test('of two at the last spot of a game drop one is in; the other waits, and joins from the same card', async () => {
  // Vikram and Divya fill two of three spots. Karthik takes the third after the card was drawn, so
  // the card still offers "Join" for a game that is full.
  const { game, app } = await openDrop({ limit: 3 });
  const karthik = player(app.backend, 'karthik');
  await app.sees('2/3');
  await karthik.post(`v2/game/join/${game._id}`);
  await app.press('Join');
  await app.sees('You are committing to play this game');
  await app.press('Join');
  // Its own page tells why, and offers to wait.
  await app.sees('Oops! Game full');
  await app.press('Cancel');
  await app.press('back');
  // The two labels differ in a capital: the first is pressed on the card, the second confirms it.
  // The same pair returns in the next test.
  await app.press('Join waitlist');
  await app.press('Join Waitlist');
  await app.sees('Leave waitlist');
  expect(game.waitlist).toEqual(['user_asha']);

  // Karthik's leaving makes a spot free, but Asha is still on the waitlist. She leaves that first,
  // and then the card offers to join once more.
  await karthik.post(`v2/game/leave/${game._id}`);
  await app.press('Leave waitlist');
  await app.press('Leave');
  await app.press('Join');
  await app.press('Join');
  // Having joined, the player lands on the game's info page. Going back has to show the drop with
  // the new count, 3/3, though it was drawn before.
  await expect.poll(() => openRoute().name).toBe('GameInfo');
  expect(game.users).toContain('user_asha');
  window.history.back();
  await app.sees('3/3');
  await app.seesNo('Join');
});

test('a card shows that the player waits, also while the games can’t be loaded', async () => {
  // Two players and a limit of two: the game is full from the start, and the card offers the
  // waitlist at once.
  const { game, app } = await openDrop({ limit: 2 });
  await app.press('Join waitlist');
  // Both the list and the game's own record are cut off, so the card has to change its button
  // without reading either of them again, first to leaving and then back to joining.
  cutOff('v2/feed/game_drops', `v2/game/${game._id}`);
  await app.press('Join Waitlist');
  await app.press('Leave waitlist');
  await app.press('Leave');
  await app.sees('Join waitlist');
});

test.each([
  ['costs something by now', { pay_to_join: true }, 'Pay & Join'],
  ['is private by now', { private_game: true }, 'Request to Join'],
])('who joins from a card a game that %s finds the way in on its page', async (_, change, way) => {
  const { game, app } = await openDrop();
  await app.press('Join');
  // The change comes between the press on the card and the one that confirms it. The card's offer
  // is out of date by then, and the player has to end on the game's page instead of in the game.
  Object.assign(game, change);
  await app.press('Join');
  await app.sees(way);
  expect(openRoute().name).toBe('GameDetails');
});

test('a shoutout that is refused is taken back on the card', async () => {
  const { game, app } = await openDrop();
  // The list is taken before anything is given, as the expected list at the end is this one with
  // Asha added.
  const { shoutouts } = app.backend.state.posts[game._id];
  const reconnect = cutOff('v2/feed/shoutout');
  await app.press('shoutout');
  // The notice is awaited before the button is read, so that "false" is what is left after the
  // refusal and not what was there before the press.
  await app.sees('No connection');
  const isGiven = () => document.querySelector('[data-testid="shoutout"]')?.ariaPressed;
  await expect.poll(isGiven).toBe('false');
  reconnect();
  await app.press('shoutout');
  await expect.poll(isGiven).toBe('true');
  await expect.poll(() => app.backend.state.posts[game._id].shoutouts).toEqual([...shoutouts, 'user_asha']);
});

test('a shoutout on a card stays as the player left it, until a list that knows better', async () => {
  const { game, app } = await openDrop();
  await app.sees(game.name);
  const isGiven = () => document.querySelector('[data-testid="shoutout"]')?.ariaPressed;
  // The name to press is passed in, since the card can show an older name than the one the record
  // now has. Each step waits for its route, so that the list is really left and asked for again.
  const leaveAndReturn = async (shown: string) => {
    await app.press(`game ${shown}`);
    await expect.poll(() => openRoute().name).toBe('GameDetails');
    await app.press('back');
    await expect.poll(() => openRoute().name).toBe('GameDrop');
  };
  // The new name marks the held reply. The card goes by the old one until that reply lands, so the
  // old one is kept for the press.
  const first = game.name;
  game.name = 'Asked before';
  const arrive = delayReply('v2/feed/game_drops');
  await leaveAndReturn(first);
  // The shoutout is given while the list asked for earlier is still held. Once that list shows its
  // new name it has been taken in, and the button must still be pressed although the list knows of
  // no shoutout.
  await app.press('shoutout');
  const post = app.backend.state.posts[game._id];
  await expect.poll(() => post.shoutouts).toEqual(['user_asha']);
  arrive();
  await app.sees('Asked before');
  await expect.poll(isGiven).toBe('true');
  // Now the backend itself has lost the shoutout. A list asked for after that is newer than the
  // press, so it wins.
  post.shoutouts = [];
  await leaveAndReturn(game.name);
  await expect.poll(isGiven).toBe('false');
});

test('a game drop shows the games of the filter that was chosen last', async () => {
  const { game, app } = await openDrop();
  await app.sees(game.name);
  // The first press chooses a date and its reply is held; the second takes the choice back and
  // shows the game again. The held reply then comes last, for a filter that no longer counts.
  const arrive = delayReply('v2/feed/game_drops');
  await app.press('Date');
  await app.press('Date');
  await app.sees(game.name);
  arrive();
  await app.press('Sports');
  await app.press('Cricket');
  await app.press('Apply');
  await app.sees('No games found!');
  await app.press('Sports');
  // Clearing the filter fails. The empty result belonged to cricket, so the lost connection has to
  // be shown in its place.
  const reconnect = cutOff('v2/feed/game_drops');
  await app.press('Clear');
  await app.sees('No connection');
  await app.seesNo('No games found!');
  reconnect();
  await app.press('Retry');
  await app.sees(game.name);

  await app.press('Date');
  await app.sees('No games found!');
  // Counting starts here. The two presses that follow may send one request for the drop between
  // them, not two.
  const asked = vi.spyOn(instance, 'request');
  await app.press('Today');
  await app.press('Date');
  await app.sees(game.name);
  expect(asked.mock.calls.filter(([{ url }]) => url === 'v2/feed/game_drops')).toHaveLength(1);
  // The client is shared, so a spy left on it would go on recording the calls of later tests.
  asked.mockRestore();
});

test('all games of a sport are listed, page by page to the last one', async () => {
  const backend = newBackend();
  backend.state.posts = {};
  for (let at = 0; at < 120; at += 1) {
    // `Date.UTC` carries days past the end of a month: 0 gives 2030-03-01, 31 gives 2030-04-01 and
    // 119 gives 2030-06-28. So there is one game on each of 120 days in a row.
    const day = new Date(Date.UTC(2030, 2, 1 + at)).toISOString().slice(0, 10);
    addPublic(backend, {
      _id: `game_${at}`,
      channel: `channel_${at}`,
      booking_id: `booking_${at}`,
      name: `Game ${at}`,
      start_time: `${day}T18:00:00+05:30`,
      end_time: `${day}T19:00:00+05:30`,
    });
  }
  // The spy is set before the app opens, or the first page would be missing from the count.
  const asked = vi.spyOn(instance, 'request');
  const app = await openApp({ as: 'asha', at: 'LumoGames', params: { sport: 'football' }, backend });
  await app.sees('Mar 1');
  // Scrolls down again at each poll, because the list grows as pages come in and its end moves
  // away.
  const atEnd = (testID: string) =>
    expect
      .poll(() => {
        const list = document.querySelector('[data-testid="games-by-day"]');
        if (list) list.scrollTop = list.scrollHeight;
        return document.querySelector(`[data-testid="${testID}"]`);
      })
      .not.toBeNull();
  // Whoever comes back reaches the end while the list still loads anew.
  const arrive = delayReply('v2/feed/feed_rc');
  await app.press('game Game 0');
  await app.press('back');
  await atEnd('next-page');
  arrive();
  await atEnd('game Game 119');
  const pages = asked.mock.calls.filter(([{ url }]) => url === 'v2/feed/feed_rc');
  // The first 0 is the opening and the second the return to the list; the pages then go on by 50.
  // The last one, from 100, holds 20 games, and nothing is asked for at 150.
  expect(pages.map(([{ data }]) => (data as { skip: number }).skip)).toEqual([0, 0, 50, 100]);
  asked.mockRestore();
});

test('the tab shows games whose records lack players, hosts, levels or place', async () => {
  const backend = newBackend();
  // Walks a reply down to its last part and takes the four fields from whatever has a
  // `booking_status`. An invite thus stays whole while the game inside it loses its players. Null
  // is caught first, as its type is "object" too.
  const withoutLists = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null) return value;
    if (Array.isArray(value)) return value.map(withoutLists);
    const { host, users, skill_level, venue, ...game } = value as Record<string, unknown>;
    const isGame = 'booking_status' in game;
    return Object.fromEntries(
      Object.entries(isGame ? game : value).map(([name, part]) => [name, withoutLists(part)]),
    );
  };
  // Replies outside the feed pass unchanged. The wrapped backend keeps the same state, and
  // `backend.handle` is still the first one, so this does not call itself.
  const handle: Backend['handle'] = async (request) => {
    const reply = await backend.handle(request);
    return request.path.startsWith('v2/feed') ? (withoutLists(reply) as typeof reply) : reply;
  };
  const app = await openApp({ as: 'asha', at: 'Lumo', backend: { ...backend, handle } });
  await app.sees('Your Games');
  await app.sees('Football Games');
});
