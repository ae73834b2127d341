import { walkWithMishaps } from '@tests/mishaps';
import { startSession } from '@tests/session';
import { expect, test } from 'vitest';
import type { Club } from '@/domain/records';
import type { Answer } from '@/server/ask';
import { store } from '@/store/store';
import { createClub } from './actions';
import type { ClubFields } from './requests';

const fields: ClubFields = {
  name: 'Night Owls',
  description: 'Late',
  sport: ['Tennis'],
  display_picture: '',
  invite_policy: 'captain',
  game_policy: 'captain',
};

test('a player who tries until their club is there has one', () =>
  walkWithMishaps({
    start: () => ({ ...startSession(), answer: undefined as Answer<Club> | undefined }),
    road: async (place) => {
      place.answer = await store.dispatch(createClub([fields]));
    },
    end: async ({ backend, answer }) => {
      const again = { ...fields, description: 'Later than late' };
      const last = answer?.ok ? answer : await store.dispatch(createClub([fields, again]));
      const clubs = Object.values(backend.state.clubs).filter(({ name }) => name === fields.name);
      expect(clubs).toHaveLength(1);
      expect(last).toMatchObject({ ok: true, data: { _id: clubs[0]._id } });
    },
  }));

test('a new club stands on the profile, wherever the player is by then', async () => {
  startSession();
  await store.dispatch(createClub([fields]));
  const shown = () => store.getState().loginReducer.user.new_clubs.map(({ name }) => name);
  await expect.poll(shown).toContain(fields.name);
});
