import type { Backend } from '@backend/backend';
import { leaveOutEmpty } from '@tests/leaveOut';
import { walkWithMishaps } from '@tests/mishaps';
import { connect, delayReply, delayRequest, signIn, startSession } from '@tests/session';
import { expect, test } from 'vitest';
import type { NotificationPreference } from '@/domain/records';
import type { Answer } from '@/server/ask';
import { store } from '../store';
import { alterUserEmail, modifyUser, modifyUser1, savePosition, verifyEmailCode } from './account';
import { sendFriendRequest } from './people';
import { saveLastLocation } from './places';
import { updatePreference, userAccountUpdate } from './preferences';

const id = 'user_asha';
const me = () => store.getState().loginReducer.user;
const positionIn = ({ sports_interest }: Pick<ReturnType<typeof me>, 'sports_interest'>) =>
  sports_interest.find(({ sport }) => sport === 'football')?.position;
const newEmail = 'new@players.example';
const area = { lat: 13.0067, lng: 80.257, locality: 'Adyar' };
const isSilent = ({ state }: Backend, name: NotificationPreference) => state.preferences[id]?.[name] === true;

interface Save {
  save: (backend: Backend) => Promise<Answer<unknown> | undefined>;
  isKept: (backend: Backend) => boolean;
  isShown?: () => boolean;
}

const saves: Record<string, Save> = {
  'a step of the sign-up': {
    save: () => store.dispatch(modifyUser(id, { name: 'Asha R', name_status: true })),
    isKept: ({ state }) => state.users[id].name === 'Asha R',
    isShown: () => me().name === 'Asha R',
  },
  'a text that the backend writes in its own way': {
    save: () => store.dispatch(modifyUser1(id, { bio: ' Left back. ' as never, handle: 'Asha.Plays' })),
    isKept: ({ state }) => state.users[id].handle === 'asha.plays',
    isShown: () => me().handle === 'asha.plays' && me().bio?.[0] === 'Left back.',
  },
  'how somebody plays': {
    save: () => store.dispatch(savePosition('football', 'Goalkeeper')),
    isKept: ({ state }) => positionIn(state.users[id]) === 'Goalkeeper',
    isShown: () => positionIn(me()) === 'Goalkeeper',
  },
  'who may follow': {
    save: () => store.dispatch(userAccountUpdate({ visibility: 'private' })),
    isKept: ({ state }) => state.users[id].visibility === 'private',
    isShown: () => me().visibility === 'private',
  },
  'a place': {
    save: () => store.dispatch(saveLastLocation(area, id, [area.lat, area.lng])),
    isKept: ({ state }) => state.users[id].location?.lat === area.lat,
    isShown: () => me().location?.lat === area.lat,
  },
  'a switch': {
    save: () => updatePreference({ comments: true }),
    isKept: (backend) => isSilent(backend, 'comments'),
  },
  'a code': {
    save: async ({ state }) => {
      await alterUserEmail(id, newEmail);
      return verifyEmailCode(id, newEmail, state.outbox.at(-1)?.code ?? '');
    },
    isKept: ({ state }) => state.users[id].email === newEmail,
  },
};

test.each(Object.entries(saves))(
  '%s counts as saved exactly when the backend has taken it',
  (_, { save, isKept, isShown }) =>
    walkWithMishaps({
      start: () => {
        const { backend, me: stored } = startSession();
        Object.assign(stored, { visibility: 'public', location: undefined });
        return backend;
      },
      road: async (backend) => {
        const answer = await save(backend);
        const kept = isKept(backend);
        expect(answer?.ok === true).toBe(kept);
        if (isShown) expect(isShown()).toBe(kept);
      },
      end: () => {},
    }),
);

test('a late answer brings back nothing that has changed since', async () => {
  const { backend } = startSession();
  backend.state.users.user_meera.visibility = 'public';
  const late = [
    ['v2/user/modify_user/user_asha', () => store.dispatch(savePosition('football', 'Defence'))],
    ['v2/user/modify_user/user_asha', () => store.dispatch(modifyUser1(id, { name: 'Old Name' }))],
    ['v2/user/modify_user/user_asha', () => store.dispatch(modifyUser(id, { name: 'Old Name' }))],
    ['v2/user/save_last_location', () => store.dispatch(saveLastLocation(area, id, [area.lat, area.lng]))],
  ] as const;
  for (const [path, save] of late) {
    await store.dispatch(sendFriendRequest('user_meera', false));
    const arrive = delayReply(path);
    const saving = save();
    await store.dispatch(sendFriendRequest('user_meera', true));
    await store.dispatch(savePosition('football', 'Goalkeeper'));
    await store.dispatch(modifyUser1(id, { name: 'New Name' }));
    arrive();
    expect(await saving).toMatchObject({ ok: true });
    expect(me().following).toContain('user_meera');
    expect([me().name, positionIn(me())]).toEqual(['New Name', 'Goalkeeper']);
  }
});

test.each([
  ['name', 'asha', 'Asha'],
  ['bio', 'Left bakc.', 'Left back.'],
] as const)(
  'a corrected %s holds, though what it corrects reaches the backend after it',
  async (field, wrong, right) => {
    const { me: stored } = startSession();
    const save = (text: string) => store.dispatch(modifyUser1(id, { [field]: text }));
    const arrive = delayRequest(`v2/user/modify_user/${id}`);
    const first = save(wrong);
    await save(right);
    arrive();
    await first;
    await expect.poll(() => `${stored[field]}`).toBe(right);
  },
);

test('a text that the player has emptied is gone, also where the answer leaves out what is empty', async () => {
  const { backend, me: stored } = startSession();
  stored.bio = ['Left back.'];
  connect(leaveOutEmpty(backend));
  signIn(backend, 'asha');
  await store.dispatch(modifyUser1(id, { bio: '' as never }));
  expect(me().bio).toBeUndefined();
});
