import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

interface GiftAnimationProps {
  /** Closes again, and starts anew. */
  loop?: boolean;
}

/** A gift that shakes, and opens. */
export const GiftAnimation = ({ loop = false }: GiftAnimationProps) => {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const once = Animated.timing(time, {
      toValue: 1,
      duration: 3400,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    const play = loop ? Animated.loop(once) : once;
    play.start();
    return () => play.stop();
  }, [time, loop]);

  const through = <Value extends number | string>(...steps: [at: number, value: Value][]) =>
    time.interpolate({
      inputRange: steps.map(([at]) => at),
      outputRange: steps.map(([, value]) => value) as number[] | string[],
      extrapolate: 'clamp',
    });
  const shake = through(
    [0, '0deg'],
    [0.05, '-5deg'],
    [0.11, '5deg'],
    [0.17, '-6deg'],
    [0.23, '6deg'],
    [0.29, '0deg'],
  );
  // Whoever watches it once is shown more before it would close.
  const closed = loop ? 0.96 : 2;

  return (
    <View center w={260} h={260} testID="gift-animation">
      {coins.map(({ x, y, size, turn }) => (
        <Animated.View
          key={x}
          style={[
            styles.coin,
            {
              opacity: through([0.32, 0], [0.36, 1], [0.72, 1], [0.86, 0]),
              transform: [
                { translateX: through([0.33, 0], [0.6, x]) },
                { translateY: through([0.33, 40], [0.5, y], [0.86, y + 26]) },
                { rotate: through([0.33, '0deg'], [0.86, turn]) },
              ],
            },
          ]}
        >
          <Picture name="vesk_coin_large" width={size} />
        </Animated.View>
      ))}
      <Animated.View style={[styles.box, { transform: [{ rotate: shake }] }]}>
        <Picture name="gift_body" width={200} />
        <Animated.View
          style={[
            styles.lid,
            {
              transform: [
                { translateY: through([0.3, 0], [0.42, -64], [0.86, -64], [closed, 0]) },
                { translateX: through([0.3, 0], [0.42, 34], [0.86, 34], [closed, 0]) },
                { rotate: through([0.3, '0deg'], [0.42, '24deg'], [0.86, '24deg'], [closed, '0deg']) },
              ],
            },
          ]}
        >
          <Picture name="gift_lid" width={200} />
        </Animated.View>
      </Animated.View>
    </View>
  );
};

const coins = [
  { x: -96, y: -46, size: 30, turn: '-90deg' },
  { x: -54, y: -92, size: 38, turn: '60deg' },
  { x: -8, y: -66, size: 44, turn: '-30deg' },
  { x: 30, y: -112, size: 28, turn: '80deg' },
  { x: 92, y: -58, size: 34, turn: '120deg' },
];

const styles = StyleSheet.create({
  box: { position: 'absolute', bottom: 0, width: 200, height: 180 },
  lid: { position: 'absolute', top: 4 },
  coin: { position: 'absolute' },
});
