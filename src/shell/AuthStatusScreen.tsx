import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { startAt } from '@/platform/navigation';
import { lastReachability, onRegained } from '@/platform/reachability';
import { storedToken } from '@/platform/storage';
import { wait } from '@/platform/wait';
import { storeUser1 } from '@/store/actions/session';
import { useAppDispatch } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { View } from '@/ui/UiKit';
import { Splash } from './Splash';

/** The splash: shows the logo until it is known where the player goes. */
const AuthStatusScreen = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [failed, setFailed] = useState(false);

  const decide = async () => {
    setFailed(false);
    const token = await storedToken();
    if (token === null) {
      if ((await lastReachability()) !== 'offline') startAt('auth_stack', 'WelcomeScreen');
      return;
    }
    await wait(100);
    const isDecided = await dispatch(storeUser1(token));
    if (isDecided !== undefined) setFailed(!isDecided);
  };

  useEffect(() => {
    if (!isFocused) return;
    decide();
    // Also while the last question hangs: nobody may answer it any more.
    return onRegained(decide);
  }, [isFocused]);

  return (
    <Splash>
      {failed && (
        <View absolute b={32}>
          <LoadFailed message="We could not reach your account." onRetry={decide} />
        </View>
      )}
    </Splash>
  );
};

export default AuthStatusScreen;
