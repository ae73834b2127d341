import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StatusBar, StyleSheet } from 'react-native';
import { customCleverTapEvent, initialMixPanelEvent } from '@/platform/analytics';
import { push } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Device, Typo, View } from '@/ui/UiKit';
import { forgetPlayer } from './actions';
import { Carousal } from './widgets/Carousal';
import { Stage, useLift } from './widgets/Slides';

/** What a new player sees first. */
const WelcomeScreen = () => {
  const dispatch = useAppDispatch();
  const [below] = useState(() => new Animated.Value(300));
  const lift = useLift();

  useEffect(() => {
    dispatch(forgetPlayer());
    Animated.timing(below, {
      toValue: 0,
      duration: 800,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [below, dispatch]);

  const start = () => {
    initialMixPanelEvent('Welcome - Start playing pressed');
    push('MobileNumber');
    customCleverTapEvent('Start Playing');
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK} style={styles.screen}>
      <StatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <Stage />
      <Animated.View style={[styles.content, { transform: [{ translateY: below }] }]}>
        <Carousal />
        <LinearGradient
          colors={['rgba(12, 12, 13, 0)', Colors.BLACK_BG_BLACK]}
          style={[styles.band, { height: Device.height * 0.14 + lift, paddingBottom: lift }]}
        >
          <PrimaryButton
            text=" Start playing"
            testID="start-playing-button"
            height={54}
            textstyles={[Typo.HEADLINEE_NEXA_BOLD_16, styles.label]}
            rightIcon={<Picture name="next-button-white" width={20} />}
            onPress={start}
          />
        </LinearGradient>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { overflow: 'hidden' },
  content: { flex: 1 },
  band: { justifyContent: 'center', paddingHorizontal: 16 },
  label: { color: Colors.WHITE_WHITE_1 },
});

export default WelcomeScreen;
