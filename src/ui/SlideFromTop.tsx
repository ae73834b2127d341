import type { ViewProps } from 'react-native';
import Animated, { SlideInUp, SlideOutUp } from 'react-native-reanimated';

/** Comes in over the top edge, and leaves that way a moment after it was taken off the screen. */
export const SlideFromTop = (props: ViewProps) => (
  <Animated.View entering={SlideInUp.delay(10)} exiting={SlideOutUp.delay(500)} {...props} />
);
