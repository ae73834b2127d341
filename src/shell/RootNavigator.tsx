import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { mustUpdate } from '@/domain/versions';
import { appVersion, platformName } from '@/platform/device';
import { onRefusedSession } from '@/server/ask';
import { onDocument } from '@/server/documents';
import { setGameWAlletStatus } from '@/store/actions/installation';
import { locationFlow } from '@/store/actions/places';
import { leaveSession } from '@/store/actions/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { AuthNavigator } from './AuthNavigator';
import AuthStatusScreen from './AuthStatusScreen';
import { withoutWayBackIn } from './browserHistory';
import { ForceUpdate } from './ForceUpdate';
import { RootLayout } from './ScreenLayout';
import { SignedIn } from './signedIn';

const Stack = createNativeStackNavigator();

/** The splash, the way in, and the app itself, which is there only for a signed-in player. */
export const RootNavigator = () => {
  const dispatch = useAppDispatch();
  const signedIn = useAppSelector((state) => Boolean(state.loginReducer.token));
  // The steps of the sign-up need the session, too. Guests have none to lose.
  useEffect(() => (signedIn ? onRefusedSession(() => dispatch(leaveSession())) : undefined), [signedIn]);
  const outdated = useRemoteSettings(signedIn);
  if (outdated) return <ForceUpdate />;
  return (
    <Stack.Navigator
      initialRouteName="auth_status"
      UNSTABLE_router={withoutWayBackIn}
      screenLayout={RootLayout}
      screenOptions={{ headerShown: false, animation: 'fade' }}
    >
      {signedIn && <Stack.Screen name="app_stack" component={SignedIn} />}
      <Stack.Screen name="auth_status" component={AuthStatusScreen} />
      <Stack.Screen name="auth_stack" component={AuthNavigator} />
    </Stack.Navigator>
  );
};

/** Follows the backend's live documents; the answer is whether this version is too old. */
const useRemoteSettings = (signedIn: boolean) => {
  const dispatch = useAppDispatch();
  const [outdated, setOutdated] = useState(false);
  useEffect(
    () => onDocument('Version', (version) => setOutdated(mustUpdate(version, platformName(), appVersion()))),
    [],
  );
  // Again after each sign-out, which forgets it.
  useEffect(() => onDocument('location', (config) => config && dispatch(locationFlow(config))), [signedIn]);
  useEffect(() => {
    if (!signedIn) return;
    return onDocument('Flags', (flags) => dispatch(setGameWAlletStatus(Boolean(flags?.game_wallet))));
  }, [signedIn]);
  return outdated;
};
