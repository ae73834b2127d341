/*
 * Checks that declining an invite and giving a shoutout report what the backend really holds.
 * `walkWithMishaps` takes each test's start, road and end, and the road compares the answer with
 * the backend's state instead of expecting success.
 */
import { addPostedGame } from '@tests/addGame';
import { walkWithMishaps } from '@tests/mishaps';
import { player } from '@tests/player';
import { startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { store } from '@/store/store';
import { declineGame, giveShoutoutToPost } from './actions';

/**
 * A fresh session and a game by another player, so that the session's player can be invited to it.
 */
const start = () => {
  const { backend } = startSession();
  return { backend, game: addPostedGame(backend, ['vikram']) };
};

test('whatever becomes of the request, an invite that was declined reads so', () =>
  walkWithMishaps({
    start,
    road: async ({ backend, game }) => {
      const invite = { game: game._id, receiver: 'user_asha' };
      await player(backend, 'vikram').post('v2/game/send/invite', invite);
      const answer = await store.dispatch(declineGame(game._id));
      const [sent] = Object.values(backend.state.invites).filter((one) => one.game === game._id);
      // Holds in both directions: a good answer needs a declined invite, and a failed one needs an
      // invite that is not declined.
      expect(answer.ok).toBe(sent.invitee_status === 'declined');
    },
    end: () => {},
  }));

test('whatever becomes of the request, a shoutout reads as it was left', () =>
  walkWithMishaps({
    start,
    road: async ({ backend, game }) => {
      const { shoutouts } = backend.state.posts[game._id];
      expect(shoutouts).toEqual([]);
      // Giving comes before taking back, as the post starts with no shoutouts.
      for (const isGiven of [true, false]) {
        const answer = await store.dispatch(giveShoutoutToPost(game._id, isGiven));
        const isThere = backend.state.posts[game._id].shoutouts.includes('user_asha');
        // A good answer means the wanted state; a failed one means the opposite state still
        // stands.
        if (answer.ok) expect(isThere).toBe(isGiven);
        else expect(isThere).toBe(!isGiven);
      }
    },
    end: () => {},
  }));
