import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { startAt } from '@/platform/navigation';
import { lastReachability, onReachability } from '@/platform/reachability';
import { storedToken } from '@/platform/storage';
import { wait } from '@/platform/wait';
import { storeUser1 } from '@/store/actions/session';
import { useAppDispatch } from '@/store/hooks';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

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
        <View absolute b={72} center ph={36}>
          <Text c={Colors.WHITE_WHITE_2} ta="center" mb={20} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
            We could not reach your account.
          </Text>
          <CapsuleButton
            text="Retry"
            testID="Retry"
            height={48}
            colors={['#2B69D6', '#1C53B3']}
            style={{ width: 144 }}
            onPress={decide}
          />
        </View>
      )}
    </View>
  );
};

export default AuthStatusScreen;
