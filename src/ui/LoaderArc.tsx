import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import type { LoaderArcProps } from './Loader';

/** An arc that runs around once a second and stretches on its way. */
export const LoaderArc = ({ color, style }: LoaderArcProps) => {
  const turn = useSharedValue(0);
  useEffect(() => {
    turn.set(withRepeat(withTiming(1, { duration: 1000, easing: Easing.linear }), -1));
    return () => cancelAnimation(turn);
  }, [turn]);

  const rotation = useAnimatedStyle(() => ({
    transform: [{ rotate: `${-45 + 360 * pace(turn.get())}deg` }],
  }));
  const arc = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - interpolate(turn.get(), [0, 0.3, 0.467, 1], [0.25, 0.396, 0.2, 0.25])),
  }));

  return (
    <Animated.View style={[{ width: 32, height: 32 }, style, rotation]}>
      <Svg width="100%" height="100%" viewBox="0 0 32 32">
        <MovingCircle
          cx={16}
          cy={16}
          r={13}
          fill="none"
          stroke={color}
          strokeWidth={4}
          strokeLinecap="round"
          strokeDasharray={[length, length]}
          animatedProps={arc}
        />
      </Svg>
    </Animated.View>
  );
};

const MovingCircle = Animated.createAnimatedComponent(Circle);
const length = 2 * Math.PI * 13;
const pace = Easing.bezierFn(0.658, 0, 0.266, 1);
