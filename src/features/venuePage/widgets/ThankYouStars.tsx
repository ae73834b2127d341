import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

/** A star jumps up in a light disc and throws small ones around, once. */
export const ThankYouStars = () => {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const show = Animated.timing(time, {
      toValue: 1,
      duration: 1140,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    show.start();
    return () => show.stop();
  }, [time]);

  const move = (inputRange: number[], outputRange: number[]) =>
    time.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

  return (
    <View center style={styles.disc}>
      {sparks.map(([x, y, size], index) => (
        <Animated.View
          key={index}
          style={[
            styles.spark,
            {
              opacity: move([0.3, 0.4, 1], [0, 1, 1]),
              transform: [
                { translateX: move([0.3, 0.75], [0, x]) },
                { translateY: move([0.3, 0.75], [0, y]) },
                { scale: move([0.3, 0.75, 1], [0.2, 1.25, 1]) },
              ],
            },
          ]}
        >
          <Picture name="star-yellow-big" width={size} />
        </Animated.View>
      ))}
      <Animated.View
        style={{
          transform: [
            { scale: move([0, 0.3, 0.45, 0.6], [0, 1.18, 0.94, 1]) },
            {
              rotate: time.interpolate({ inputRange: [0, 0.45, 1], outputRange: ['-70deg', '6deg', '0deg'] }),
            },
          ],
        }}
      >
        <Picture name="star-yellow-big" width={104} />
      </Animated.View>
    </View>
  );
};

/** How far from the middle each small star lands, and its size. */
const sparks = [
  [-62, -34, 18],
  [-44, 48, 14],
  [58, -44, 14],
  [64, 26, 20],
  [2, -72, 12],
  [12, 68, 12],
];

const styles = StyleSheet.create({
  disc: { width: 180, height: 180, borderRadius: 90, backgroundColor: '#CFE0FF' },
  spark: { position: 'absolute' },
});
