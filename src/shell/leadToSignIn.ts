import type { NavigationAction } from '@react-navigation/native';
import { nextSignupStep } from '@/domain/signup';
import { go, navigationRef } from '@/platform/navigation';
import { openStep } from '@/store/actions/account';
import { store } from '@/store/store';

/**
 * Most screens are there for players in the app only, but what guests see may lead to any of them: first come the
 * number and all steps of the sign-up.
 */
export const leadToSignIn = ({ type, payload }: NavigationAction) => {
  const name = payload && 'name' in payload ? payload.name : undefined;
  const { token, user } = store.getState().loginReducer;
  const isOnWayIn = navigationRef.getRootState()?.routes.at(-1)?.name === 'auth_stack';
  if (!name || name === 'MobileNumber' || !isOnWayIn) {
    if (__DEV__) console.error(`No screen here handles ${type} ${name ?? ''}`);
  } else if (token) openStep(nextSignupStep(user));
  else go('MobileNumber');
};
