import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { startAt } from '@/platform/navigation';
import { lastReachability, onReachability } from '@/platform/reachability';
import { storedToken } from '@/platform/storage';
import { wait } from '@/platform/wait';
import { storeUser1 } from '@/store/actions/session';
import { useAppDispatch } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { Colors, View } from '@/ui/UiKit';

/** The splash: shows the logo until it is known where the player goes. */
const AuthStatusScreen = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [failed, setFailed] = useState(false);

  const decide = async () => {
    setFailed(false);
    const token = await storedToken();
    if (token === null) {
      if ((await lastReachability()) !== false) startAt('auth_stack', 'WelcomeScreen');
      return;
    }
    await wait(100);
    setFailed(!(await dispatch(storeUser1(token))));
  };

  useEffect(() => {
    if (!isFocused) return;
    let deciding = false;
    const decideOnce = async () => {
      if (deciding) return;
      deciding = true;
      await decide();
      deciding = false;
    };
    decideOnce();
    // Without a network it stays here, and decides again as soon as there is one.
    return onReachability((reachable) => reachable && decideOnce());
  }, [isFocused]);

  return (
    <View f={1} center bg={Colors.BLACK_BG_BLACK}>
      <Picture name="logo" width={190.4} height={103.6} />
      {failed && (
        <View absolute b={32}>
          <LoadFailed message="We could not reach your account." onRetry={decide} />
        </View>
      )}
    </View>
  );
};

export default AuthStatusScreen;
