import { AppState } from 'react-native';
import { onRegained } from './reachability';

/** Hears that the player has come back to the app, or the line to the player. The result ends it. */
export const onReturn = (listener: () => void) => {
  let before = AppState.currentState;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && before !== 'active') listener();
    before = state;
  });
  // In the background nobody looks, and coming back tells of it anyway.
  const stop = onRegained(() => AppState.currentState !== 'background' && listener());
  return () => {
    subscription.remove();
    stop();
  };
};
