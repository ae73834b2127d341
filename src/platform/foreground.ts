import { AppState } from 'react-native';

/** Hears that the player has come back to the app. The result ends it. */
export const onReturn = (listener: () => void) => {
  let before = AppState.currentState;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && before !== 'active') listener();
    before = state;
  });
  return () => subscription.remove();
};
