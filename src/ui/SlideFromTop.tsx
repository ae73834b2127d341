import type { ViewProps } from 'react-native';
import Animated, { SlideInUp, SlideOutUp } from 'react-native-reanimated';
import type { Timing } from './useComeAndGo';

/** Comes in over the top edge, and leaves that way a moment after it was taken off the screen. */
export const SlideFromTop = ({ duration = 300, stay = 500, ...props }: ViewProps & Timing) => (
  <Animated.View
    entering={SlideInUp.duration(duration)}
    exiting={SlideOutUp.duration(duration).delay(stay)}
    {...props}
  />
);
