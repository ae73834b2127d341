import type { ComponentProps } from 'react';
import Animated, { SlideInUp, SlideOutUp } from 'react-native-reanimated';

/** Comes in over the top edge, and leaves that way a moment after it was taken off the screen. */
const SlideFromTop = (props: ComponentProps<typeof Animated.View>) => (
  <Animated.View entering={SlideInUp.delay(10)} exiting={SlideOutUp.delay(500)} {...props} />
);

export default SlideFromTop;
