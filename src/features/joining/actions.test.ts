import { expect, test } from 'vitest';
import { instance } from '@/server/client';
import { store } from '@/store/store';
import { backendAdapter } from '../../../tests/backendAdapter';
import { startSession } from '../../../tests/session';
import { joinFreeGame } from './actions';

const success = { status: 'success', message: '' };

test.each([
  ['joined at once', [success], 'joined'],
  ['full, whatever the status', [{ status: true, message: 'game is full' }], 'full'],
  ['accepted only, and joined when asked once more', [{ status: true, message: '' }, success], 'joined'],
  ['accepted only, twice', [{ status: true }, { status: true }], 'could not be joined'],
  ['refused', [{ status: 'error', message: 'Too late' }], 'Too late'],
])('a join that is %s', async (_, replies, outcome) => {
  const { backend } = startSession();
  const usual = backendAdapter(backend);
  const left = [...replies];
  instance.defaults.adapter = async (config) =>
    config.url === 'v2/game/join/one'
      ? { data: left.shift(), status: 200, statusText: '', headers: {}, config }
      : usual(config);
  const answer = await store.dispatch(joinFreeGame('one'));
  expect(answer.ok ? answer.data : answer.message).toContain(outcome);
  expect(left).toEqual([]);
});
