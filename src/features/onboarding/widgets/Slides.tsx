import { useDeferredValue, useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Device, Text, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

/** How much higher everything stands, so that the phone's own bar doesn't cover the button, which is 54 high. */
export const useLift = () => Math.max(0, useInsets().bottom + 12 - (Device.height * 0.14 - 54) / 2);

/** How large the scenes are, which are drawn 390 wide and 440 high. A low screen needs room for the words. */
const useScale = () => Math.min(Device.width / 390, Device.height / 730 - useLift() / 440);

const floor = 20;

/** Large pictures come right after the words and the button. */
const useIsTimeToDraw = () => useDeferredValue(true, false);

/** The court that the scenes of all slides are played on. It stands still while they change. */
export const Stage = () => {
  const lift = useLift();
  const scale = useScale();
  const width = 600 * scale;
  return (
    <View
      absolute
      style={{
        left: (Device.width - width) / 2,
        // Its drawing ends 90 below the scenes.
        bottom: Device.height * 0.14 + lift + floor - 90 * scale,
      }}
    >
      {useIsTimeToDraw() && <Picture name="welcome_background" width={width} />}
    </View>
  );
};

/** Light and confetti reach up behind the words. */
const Scene = ({ picture }: { picture: string }) => {
  const scale = useScale();
  return (
    <View as="center" w={390 * scale} h={440 * scale} mb={floor} zi={-1}>
      <View absolute b={0}>
        {useIsTimeToDraw() && <Picture name={picture} width={390 * scale} />}
      </View>
    </View>
  );
};

export const Slide = ({ title, picture }: { title: string; picture: string }) => (
  <View f={1}>
    <View f={1} center>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    </View>
    <Scene picture={picture} />
  </View>
);

/** The first one comes to life when the app opens. */
export const Slider1 = () => {
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(shown, {
      toValue: 1,
      duration: 800,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [shown]);

  const between = (from: number, to: number) =>
    shown.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const opacity = between(0.3, 1);
  return (
    <View f={1}>
      <View f={1} center>
        <Animated.View style={{ transform: [{ translateY: between(15, 0) }, { scale: between(1.5, 1) }] }}>
          <Picture name="logo" width={178} />
        </Animated.View>
        <Animated.View style={{ opacity }}>
          <Text role="heading" style={styles.welcome}>
            Welcome to Zendaro
          </Text>
          <Text style={styles.promise}>The easiest way to play sports</Text>
        </Animated.View>
      </View>
      <Animated.View style={{ opacity }}>
        <Scene picture="welcome_1" />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  title: {
    fontFamily: 'Nexa-ExtraBold',
    fontSize: 28,
    lineHeight: 36,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_1,
  },
  welcome: {
    marginTop: 16,
    fontFamily: 'Nexa-ExtraBold',
    fontSize: 24,
    lineHeight: 30,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_1,
  },
  promise: {
    marginTop: 4,
    fontFamily: 'Nexa-Regular',
    fontSize: 20,
    lineHeight: 26,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_2,
  },
});
