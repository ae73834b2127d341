import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import { type ThunkAction, type ThunkDispatch, thunk } from 'redux-thunk';
import type { Answer } from '@/server/ask';
import { type RatedVenue, rateVenue } from './rateVenue';
import { bookingReducer } from './slices/booking';
import { chatRoomReducer } from './slices/chatRoom';
import { commonReducer } from './slices/common';
import { gameReducer } from './slices/game';
import { locationReducer } from './slices/location';
import { loginReducer } from './slices/login';
import { messagesReducer } from './slices/messages';
import { refundMethodReducer } from './slices/refundMethod';
import { settingsReducer } from './slices/settings';
import { userReducer } from './slices/user';
import { venueReducer } from './slices/venue';

const reducers = {
  loginReducer,
  venueReducer,
  bookingReducer,
  userReducer,
  commonReducer,
  gameReducer,
  settingsReducer,
  messagesReducer,
  chatRoomReducer,
  locationReducer,
  refundMethodReducer,
};

const slices = combineReducers(reducers);

/** Whatever can be dispatched: each type with the payload that its slice expects. */
export type StoreAction =
  | NonNullable<(typeof reducers)[keyof typeof reducers]['action']>
  | { type: 'BATCH'; payload: StoreAction[] }
  | { type: 'VENUE_RATED'; payload: RatedVenue }
  | { type: 'LOGOUT' };

export type RootState = ReturnType<typeof slices>;
export type Dispatch = ThunkDispatch<RootState, undefined, StoreAction>;
/** An action that does its work when it is dispatched: `dispatch` hands its result back. */
export type Deferred<Result = void> = ThunkAction<Result, RootState, undefined, StoreAction>;
/** One that asks the backend. What the answer changes is in the store by then; a screen gets it to tell of a failure. */
export type Asking<Data> = Deferred<Promise<Answer<Data>>>;
/** One of which only the last call counts. An older one hands nothing back: its answer was dropped. */
export type AskingLatest<Data> = Deferred<Promise<Answer<Data> | undefined>>;

/** Several changes in one dispatch: whoever watches the store hears of them once, after the last. */
export const batch = (...actions: StoreAction[]): StoreAction => ({ type: 'BATCH', payload: actions });

/** The change that an accepted reply brings. What could not be read stays as it was. */
export const ifRead = <Data>(answer: Answer<Data>, change: (data: Data) => StoreAction): StoreAction[] =>
  answer.ok ? [change(answer.data)] : [];

/** A venue's new rating, for all slices. */
export const venueRated = (payload: RatedVenue): StoreAction => ({ type: 'VENUE_RATED', payload });

const rootReducer = (state: RootState | undefined, action: StoreAction): RootState => {
  if (action.type === 'BATCH') return action.payload.reduce(rootReducer, state ?? slices(undefined, action));
  if (action.type === 'VENUE_RATED' && state) return slices(rateVenue(state, action.payload), action);
  return slices(action.type === 'LOGOUT' ? undefined : state, action);
};

export const createStore = () => legacy_createStore(rootReducer, applyMiddleware<Dispatch>(thunk));

export type Store = ReturnType<typeof createStore>;

export const store = createStore();
