import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import type { SportKey } from '@/domain/records';
import { Confetti } from '@/ui/Confetti';
import { Picture } from '@/ui/Picture';
import { getWhiteImageBasedOnSport } from '@/ui/sportPictures';
import { Device, View } from '@/ui/UiKit';

/** The ball lands, and the confetti flies. Played once; its last picture stays. */
export const HostingAnimation = ({ sport }: { sport?: SportKey }) => {
  const [time] = useState(() => new Animated.Value(0));
  const [fall] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const play = Animated.parallel([
      Animated.timing(fall, { toValue: 1, duration: 1100, easing: Easing.bounce, useNativeDriver }),
      Animated.timing(time, { toValue: 1, duration: 2420, easing: Easing.linear, useNativeDriver }),
    ]);
    play.start();
    return () => play.stop();
  }, [time, fall]);

  const size = Device.width;
  const over = (inputRange: number[], outputRange: number[]) =>
    time.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

  return (
    <View center w={size} h={size} testID="hosting-animation">
      {[0, 0.12].map((start) => (
        <Animated.View
          key={start}
          style={[
            styles.wave,
            {
              opacity: over([0.17 + start, 0.18 + start, 0.62 + start], [0, 0.9, 0]),
              transform: [{ scale: over([0.18 + start, 0.62 + start], [0.4, 2.2]) }],
            },
          ]}
        />
      ))}
      <Confetti time={time} size={size} />
      <Animated.View
        style={{
          transform: [
            { translateY: fall.interpolate({ inputRange: [0, 1], outputRange: [-size * 0.75, 0] }) },
            { rotate: fall.interpolate({ inputRange: [0, 1], outputRange: ['-200deg', '0deg'] }) },
          ],
        }}
      >
        <View center style={styles.ball}>
          <Picture name={getWhiteImageBasedOnSport(sport)} width={92} />
        </View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  ball: { width: 128, height: 128, borderRadius: 64, backgroundColor: '#2B69D6' },
  wave: {
    position: 'absolute',
    width: 150,
    height: 150,
    borderRadius: 75,
    borderWidth: 3,
    borderColor: '#518CF0',
  },
});
