import { secureStorage } from '@/platform/secureStorage';
import { readSecure } from '@/platform/storage';
import { lasting } from './slices/login';
import { type Store, store } from './store';

const entry = 'login';
const pause = 200;

/** Brings the login slice back from the device, then keeps the device's copy in step with it. */
export const persist = (store: Store) => {
  const text = () => JSON.stringify(lasting(store.getState().loginReducer));
  const signedOut = text();
  let seen = store.getState().loginReducer;
  /** The copy on the device, as far as known. */
  let kept: string | undefined;
  let waiting = false;

  const restore = async () => {
    const copy = await readSecure(entry);
    if (copy) store.dispatch({ type: 'LOGIN_RESTORED', payload: JSON.parse(copy) });
    kept = copy ?? signedOut;
  };

  const follow = () => {
    const { loginReducer } = store.getState();
    if (loginReducer === seen) return;
    const hasLeft = seen.token && !loginReducer.token;
    seen = loginReducer;
    // Whoever signs out may close the app right after it.
    if (hasLeft) return void keep();
    if (waiting) return;
    waiting = true;
    setTimeout(keep, pause);
  };

  /** What counts is the state by now: a sign-out leaves no copy, unless somebody has signed in since. */
  const keep = async () => {
    waiting = false;
    const copy = text();
    if (copy === kept) return;
    kept = copy;
    try {
      await (copy === signedOut ? purge() : secureStorage.setItem(entry, copy));
    } catch (error) {
      kept = undefined;
      console.error('The session could not be kept on the device', error);
    }
  };

  const purge = () => secureStorage.removeItem(entry);

  return {
    /** Ends also when there was nothing to restore, or nothing readable. */
    restored: restore()
      // Without the error: it may quote the session.
      .catch(() => console.error('The session could not be restored'))
      .then(() => {
        store.subscribe(follow);
        follow();
      }),
    /** Removes the device's copy. A sign-out does so by itself. */
    purge,
  };
};

export const persistor = persist(store);
