import { getAdapter } from 'axios';
import { passWaitsAtOnce } from '@/platform/wait';
import { instance, setToken } from '@/server/client';
import { loginConstants } from '@/store/actionTypes';
import { store } from '@/store/store';
import { createBackend } from '../backend/backend';
import { backendAdapter, noNetwork } from './backendAdapter';

/** Signs a player in on the real store, with a backend in this process and no screen. */
export const startSession = () => {
  passWaitsAtOnce();
  const backend = createBackend();
  const me = backend.state.users.user_asha;
  backend.state.sessions.mine = me._id;
  instance.defaults.adapter = backendAdapter(backend);
  setToken('mine');
  store.dispatch({ type: 'LOGOUT' });
  store.dispatch({ type: loginConstants.CREATE_USER_SUCCESS, payload: structuredClone(me) });
  return { backend, me };
};

/** Keeps the next reply of a path on its way until the returned function lets it arrive. */
export const delayReply = (path: string) => {
  const usual = getAdapter(instance.defaults.adapter);
  let isAwaited = true;
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  instance.defaults.adapter = async (config) => {
    const isMeant = isAwaited && config.url === path;
    if (isMeant) isAwaited = false;
    const response = await usual(config);
    if (isMeant) await arrival;
    return response;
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
