/*
 * Runs the joining actions against a test backend and checks that the answer and the store agree
 * with what the backend really holds, also when requests go wrong. Most tests hand walkWithMishaps
 * a start, a road and an end; the road reads the truth from the backend's own records instead of
 * assuming that a change went through. The store is shared by the whole file, while each start
 * opens a new session and adds its own game.
 */
import { addGame } from '@tests/addGame';
import { backendAdapter } from '@tests/backendAdapter';
import { walkWithMishaps } from '@tests/mishaps';
import { player } from '@tests/player';
import { delayReply, loseReplies, startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { isAmong } from '@/domain/games';
import type { SentGameInvite } from '@/domain/records';
import { instance } from '@/server/client';
import { gameRequests } from '@/store/actions/games';
import { store } from '@/store/store';
import { changeStanding, decideRequest, joinFreeGame, loadGameDetails, revokeInvites } from './actions';

const success = { status: 'success', message: '' };

// Each row gives the server's replies in order and a piece of the expected result, which is looked
// for in the data if the answer is ok and in the message if not.
test.each([
  ['joined at once', [success], 'joined'],
  ['full, whatever the status', [{ status: true, message: 'game is full' }], 'full'],
  ['accepted only, and joined when asked once more', [{ status: true, message: '' }, success], 'joined'],
  ['accepted only, twice', [{ status: true }, { status: true }], 'could not be joined'],
  ['refused', [{ status: 'error', message: 'Too late' }], 'Too late'],
])('a join that is %s', async (_, replies, outcome) => {
  const { backend } = startSession();
  const usual = backendAdapter(backend);
  // A copy, since shift empties the list while the table's row must stay as it is.
  const left = [...replies];
  // Only the join itself is scripted. A join that doesn't succeed also loads the game, and that
  // goes to the usual adapter.
  instance.defaults.adapter = async (config) =>
    config.url === 'v2/game/join/one'
      ? { data: left.shift(), status: 200, statusText: '', headers: {}, config }
      : usual(config);
  const answer = await store.dispatch(joinFreeGame('one'));
  expect(answer.ok ? answer.data : answer.message).toContain(outcome);
  // Nothing left over shows that the action asked as often as expected: twice when the first reply
  // only accepts, once when the game is full.
  expect(left).toEqual([]);
});

const { dispatch, getState } = store;

test('whatever becomes of the request, a player who has joined reads so', () =>
  walkWithMishaps({
    start: () => addGame(startSession().backend, ['vikram']),
    road: async (game) => {
      const answer = await dispatch(joinFreeGame(game._id));
      expect(answer.ok).toBe(game.users.includes('user_asha'));
    },
    // Joining again must read as joined even if the player got in before and only the answer was
    // lost.
    end: async ({ _id }) => expect(await dispatch(joinFreeGame(_id))).toMatchObject({ data: 'joined' }),
  }));

test('whatever becomes of a request, pages and cards know who waits for a spot', () =>
  walkWithMishaps({
    // Two players with a limit of 2 leave no spot, so waiting is what remains.
    start: () => addGame(startSession().backend, ['vikram', 'divya'], { limit: 2 }),
    road: async (game) => {
      await dispatch(loadGameDetails(game._id));
      for (const change of ['join_waitlist', 'leave_waitlist'] as const) {
        const answer = await dispatch(changeStanding(game._id, change));
        const isWaiting = game.waitlist.includes('user_asha');
        const own = getState().gameReducer.games[game._id];
        if (own.game) expect(isAmong(own.game.waitlist, 'user_asha')).toBe(isWaiting);
        expect(own.waiting?.isWaiting).toBe(isWaiting);
        // Checked in one direction only: success must mean that the change happened, while the
        // store has to match the backend either way.
        if (answer.ok) expect(isWaiting).toBe(change === 'join_waitlist');
      }
    },
    end: () => {},
  }));

test('whatever becomes of a request to join a private game, the player reads how it stands', () =>
  walkWithMishaps({
    start: () => {
      const { backend } = startSession();
      return { game: addGame(backend, ['vikram'], { private_game: true }), invites: backend.state.invites };
    },
    road: async ({ game: { _id }, invites }) => {
      for (const change of ['request', 'withdraw'] as const) {
        const answer = await dispatch(changeStanding(_id, change));
        // The game is new and nobody else asks to join it, so any invite for it is the player's
        // own request.
        const isAsking = Object.values(invites).some(({ game }) => game === _id);
        expect(getState().gameReducer.games[_id].invite?.invitee_status === 'requested').toBe(isAsking);
        // Holds for both changes: if a withdrawal fails and the request still exists, true is
        // compared with false, and ok must be false.
        expect(answer.ok).toBe(isAsking === (change === 'request'));
      }
    },
    end: () => {},
  }));

test('invites that were taken back are so, also when only the answer got lost', () =>
  walkWithMishaps({
    start: () => startSession().backend,
    road: async (backend) => {
      const { _id } = addGame(backend, ['asha']);
      const { data } = await player(backend, 'asha').post('v2/game/send/invite', {
        game: _id,
        receiver: 'user_karthik',
      });
      const [invite] = data as SentGameInvite[];
      const answer = await dispatch(revokeInvites(_id, [invite._id]));
      // The backend drops an invite that was taken back, so a missing record is the proof that ok
      // has to match.
      expect(answer.ok).toBe(backend.state.invites[invite._id] === undefined);
    },
    end: () => {},
  }));

test('requests to join that were answered stay away, and the page hears of each', async () => {
  const { backend } = startSession();
  const { _id } = addGame(backend, ['asha'], { private_game: true });
  for (const who of ['karthik', 'divya', 'priya'])
    await player(backend, who).post(`v2/game/send/request/${_id}`);
  const requests = await dispatch(gameRequests(_id));
  const [one, two, three] = requests.ok ? requests.data.map((request) => request._id) : [];
  const decline = (id: string) => dispatch(decideRequest(_id, id, 'reject/request'));
  // Holds back the reply to the first decline while the second is sent, so the answers can arrive
  // in the other order. Neither answered request may reappear because of it.
  const arrive = delayReply(`v2/game/reject/request/${one}`);
  const answers = [decline(one), decline(two)];
  setTimeout(arrive);
  await Promise.all(answers);
  const left = () => getState().gameReducer.games[_id];
  expect(left().requests).toMatchObject([{ _id: three }]);

  // Now the reply gets lost, and the action has to find out from the remaining requests that the
  // decline went through.
  const reconnect = loseReplies('v2/game/reject/request');
  expect(await decline(three)).toMatchObject({ ok: true });
  reconnect();
  // Polled, because decideRequest starts loading the game without waiting for it.
  await expect.poll(() => left().game?.join_requests).toEqual([]);
});
