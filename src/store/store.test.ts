/*
 * Runs real actions through a whole store and checks the state that comes out, rather than calling
 * single reducers. The table covers plain sequences of actions; the tests after it cover unknown
 * types, signing out and batches. Each test creates its own store, so none depends on what another
 * dispatched.
 */
import { expect, test, vi } from 'vitest';
import { loadToast, showToast } from './actions/toasts';
import { gameConstants, loginConstants, messagesConstants } from './actionTypes';
import { batch, createStore, type RootState, type StoreAction } from './store';

/** Records of any kind: only their ids matter. */
const channels = (...ids: string[]) => ids.map((_id) => ({ _id })) as never[];

// Each row holds a name, the actions in order, a function that picks the part of the state to
// check, and the value expected there. Picking a part keeps a row from failing over fields it is
// not about.
test.each<[string, StoreAction[], (state: RootState) => unknown, unknown]>([
  [
    'the next page follows what is held, without repeating it',
    [
      { type: messagesConstants.CHANNEL_FEED_MODIFY, payload: channels('a', 'b') },
      { type: messagesConstants.CHANNEL_FEED_SUCCESS, payload: channels('b', 'c') },
    ],
    (state) => state.messagesReducer.channels,
    channels('a', 'b', 'c'),
  ],
  [
    'the first page of a section that does not exist yet',
    [{ type: gameConstants.GET_GAMES_PUBLIC_FEED_SUCCESS, payload: { public_feed: channels('a') } }],
    (state) => state.gameReducer.public_feed,
    channels('a'),
  ],
  [
    'a feed reply replaces the sections that it carries and no others',
    [
      { type: gameConstants.GET_GAMES_INVITES_SUCCESS1, payload: channels('a') },
      { type: gameConstants.GET_GAMES_FEED_REQUEST },
      { type: gameConstants.GET_GAMES_FEED_SUCCESS, payload: { upcoming_game: channels('b') } },
    ],
    ({ gameReducer: { invites, upcoming_game, game_loading } }) => ({ invites, upcoming_game, game_loading }),
    { invites: channels('a'), upcoming_game: channels('b'), game_loading: false },
  ],
  [
    'the mobile-number screen forgets the account, but not the link that led there',
    [
      { type: 'SET_TOKEN', payload: 'abc' },
      { type: loginConstants.OTP_IS_LOADING, payload: true },
      { type: loginConstants.SET_DEEPLINK, payload: { url: 'game/g1' } },
      { type: 'RESET1' },
    ],
    ({ loginReducer: { token, otp_is_loading, deeplink } }) => ({ token, otp_is_loading, deeplink }),
    { token: '', otp_is_loading: false, deeplink: { url: 'game/g1' } },
  ],
])('%s', (_, actions, read, expected) => {
  const store = createStore();
  for (const action of actions) store.dispatch(action);
  expect(read(store.getState())).toEqual(expected);
});

// The check is for the same object, not an equal one: a copy with the same content would look like
// a change to anything that compares by reference. The cast is needed because the type is not
// among the store's actions.
test('a type that no slice knows changes nothing', () => {
  const store = createStore();
  const before = store.getState();
  store.dispatch({ type: 'LOAD_DATA_FAILURE' } as never);
  expect(store.getState()).toBe(before);
});

test('a sign-out returns every slice to its start, fields added since included', () => {
  const store = createStore();
  const before = store.getState();
  store.dispatch({ type: 'SET_USER', payload: { _id: 'u1', phone: '9000000001' } });
  store.dispatch({ type: 'GAME_WALLET_STATUS', payload: true });
  store.dispatch({ type: gameConstants.OF_GAME, payload: { gameId: 'g1', requests: [] } });
  store.dispatch({ type: 'LOGOUT' });
  // The strict comparison also counts keys that hold undefined. SET_USER adds a phone field that
  // the login slice lacks at its start, and a sign-out that only blanked it would pass a looser
  // check.
  expect(store.getState()).toStrictEqual(before);
});

test('those who watch the store hear of a batch once, after its last change', () => {
  const store = createStore();
  // Shown before anyone subscribes, so that it is not counted and the batch has a toast to remove.
  store.dispatch(showToast({ subtext: 'Saved' }));
  // Reads the state at the moment of the call, so the returned value shows whether both changes
  // were already in place when the watcher heard.
  const heard = vi.fn(() => store.getState().commonReducer);
  store.subscribe(heard);
  store.dispatch(batch(loadToast(false), { type: 'SET_TAB_STATE', payload: 'Home' }));
  expect(heard).toHaveBeenCalledOnce();
  expect(heard).toHaveReturnedWith(expect.objectContaining({ toasts: {}, tabState: 'Home' }));
});
