import { expect, test } from 'vitest';
import { decideRequest } from '@/features/joining/actions';
import { store } from '@/store/store';
import { addGame } from '../../../tests/addGame';
import { player } from '../../../tests/player';
import { delayReply, startSession } from '../../../tests/session';
import { gameRequests } from './actions';

test('a join request that was answered does not come back with a late list', async () => {
  const { backend } = startSession();
  const { _id } = addGame(backend, ['asha'], { private_game: true });
  for (const handle of ['vikram', 'karthik'])
    await player(backend, handle).post(`v2/game/send/request/${_id}`);
  const handles = () => store.getState().gameReducer.games[_id].requests?.map(({ sender }) => sender.handle);
  const first = await store.dispatch(gameRequests(_id));
  expect(handles()).toHaveLength(2);

  const arrive = delayReply(`v2/game/game_requests/${_id}`);
  const late = store.dispatch(gameRequests(_id));
  const ofVikram = first.ok && first.data.find(({ sender }) => sender.handle === 'vikram');
  await store.dispatch(decideRequest(_id, ofVikram ? ofVikram._id : '', 'reject/request'));
  arrive();
  await late;
  expect(handles()).toEqual(['karthik']);
});
