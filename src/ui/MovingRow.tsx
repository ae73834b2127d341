import { type ReactNode, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { type Moving, rowMotion } from './useMovingRows';

interface MovingRowProps extends Pick<Moving<unknown>, 'motion'> {
  children: ReactNode;
}

/**
 * A row that fades in from the left once the others have made room, and leaves the same way. Its height does the moving,
 * so the others glide wherever they are.
 */
export const MovingRow = ({ motion, children }: MovingRowProps) => {
  const [presence] = useState(() => new Animated.Value(motion === 'comes' ? 0 : 1));
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!motion) return presence.setValue(1);
    const move = Animated.timing(presence, {
      toValue: motion === 'goes' ? 0 : 1,
      duration: rowMotion,
      // It can't move a height.
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [motion]);

  const between = (outputRange: number[]) => presence.interpolate({ inputRange: [0, 0.5, 1], outputRange });
  const moving = motion && {
    height: between([0, height, height]),
    opacity: between([0, 0, 1]),
    transform: [{ translateX: between([-slide, -slide, 0]) }],
  };
  return (
    <Animated.View style={moving} pointerEvents={motion === 'goes' ? 'none' : 'auto'}>
      <View onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}>{children}</View>
    </Animated.View>
  );
};

const slide = 80;
