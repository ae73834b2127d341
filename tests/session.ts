import type { Backend } from '@backend/backend';
import { userRecord } from '@backend/endpoints/profiles';
import { AxiosError, type AxiosResponse, getAdapter } from 'axios';
import { changePaymentLine } from '@/platform/collecting';
import { passWaitsAtOnce } from '@/platform/wait';
import { instance, removeToken, setToken } from '@/server/client';
import { changeLine } from '@/server/live';
import { changeRoomLines } from '@/server/rooms';
import { loginConstants, userConstants } from '@/store/actionTypes';
import { store } from '@/store/store';
import { backendAdapter, noNetwork } from './backendAdapter';
import { backendLine } from './backendLine';
import { backendPayments } from './backendPayments';
import { backendRooms } from './backendRooms';
import { newBackend } from './newBackend';
import { player } from './player';

/** Whatever the app asks goes to this backend, in the same process. Nobody is signed in. */
export const connect = (backend: Backend) => {
  passWaitsAtOnce();
  instance.defaults.adapter = backendAdapter(backend);
  changeLine(backendLine(backend));
  changeRoomLines(backendRooms(backend));
  changePaymentLine(backendPayments(backend));
  store.dispatch({ type: 'LOGOUT' });
  removeToken();
};

/** Signs a player in on the real store, with a backend in this process and no screen. */
export const startSession = () => {
  const backend = newBackend();
  connect(backend);
  return { backend, me: signIn(backend, 'asha') };
};

/** What a sign-in leaves on the device. */
export const signIn = (backend: Backend, handle: string) => {
  const { user, token } = player(backend, handle);
  setToken(token);
  store.dispatch({ type: 'SET_TOKEN', payload: token });
  const record = structuredClone(userRecord({ state: backend.state, now: backend.clock() }, user));
  store.dispatch({ type: loginConstants.CREATE_USER_SUCCESS, payload: record });
  store.dispatch({ type: userConstants.SET_USER_ID, payload: user._id });
  return user;
};

/** Keeps the next reply of a path on its way until the returned function lets it arrive. */
export const delayReply = (path: string) =>
  holdBack(path, async (send, arrival) => {
    const response = await send();
    await arrival;
    return response;
  });

/** The same for the next request: the backend hears of it only then. */
export const delayRequest = (path: string) => holdBack(path, (send, arrival) => arrival.then(send));

const holdBack = (
  path: string,
  carry: (send: () => Promise<AxiosResponse>, arrival: Promise<void>) => Promise<AxiosResponse>,
) => {
  const usual = getAdapter(instance.defaults.adapter);
  let isAwaited = true;
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  instance.defaults.adapter = (config) => {
    if (!isAwaited || config.url !== path) return usual(config);
    isAwaited = false;
    return carry(() => usual(config), arrival);
  };
  return arrive;
};

/** Loses the connection for these paths until the returned function brings it back. */
export const cutOff = (...paths: string[]) => {
  const usual = getAdapter(instance.defaults.adapter);
  instance.defaults.adapter = (config) =>
    (paths.some((path) => config.url?.startsWith(path)) ? noNetwork : usual)(config);
  return () => {
    instance.defaults.adapter = usual;
  };
};

/** The backend hears these paths, but its answers are lost until the returned function brings the connection back. */
export const loseReplies = (path: string) => {
  const usual = getAdapter(instance.defaults.adapter);
  instance.defaults.adapter = async (config) => {
    const response = await usual(config);
    return config.url?.startsWith(path) ? noNetwork(config) : response;
  };
  return () => {
    instance.defaults.adapter = usual;
  };
};

/**
 * Once the backend has heard this path, something on the way answers everything with 502 until the returned function
 * mends it.
 */
export const breakAfter = (path: string) => {
  const usual = getAdapter(instance.defaults.adapter);
  let isBroken = false;
  instance.defaults.adapter = async (config) => {
    const response = await usual(config);
    isBroken ||= config.url === path;
    if (!isBroken) return response;
    throw new AxiosError('', AxiosError.ERR_BAD_RESPONSE, config, null, {
      ...response,
      data: '',
      status: 502,
    });
  };
  return () => {
    instance.defaults.adapter = usual;
  };
};
