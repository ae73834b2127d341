import { addGame } from '@tests/addGame';
import { player } from '@tests/player';
import { delayReply, startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { decideRequest } from '@/features/joining/actions';
import { shoutOutToInvite } from '@/store/actions/feedPosts';
import { gameRequests, loadGame } from '@/store/actions/games';
import { store } from '@/store/store';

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

test('a shoutout that was taken back elsewhere is gone from the switch, too', async () => {
  const { backend } = startSession();
  const { _id, channel } = addGame(backend, ['vikram', 'asha']);
  backend.state.posts.post_one = { _id: 'post_one', game: _id, shoutouts: [], created_at: '' };
  await store.dispatch(shoutOutToInvite('post_one', channel, _id));
  const isGiven = () => store.getState().gameReducer.games[_id].isShoutoutGiven;
  expect(isGiven()).toBe(true);
  backend.state.posts.post_one.shoutouts = [];
  await store.dispatch(loadGame({ gameId: _id }));
  expect(isGiven()).toBe(false);
});
