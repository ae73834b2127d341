import type { ComponentProps } from 'react';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

export type AnimatedViewProps = ComponentProps<typeof Animated.View>;

/** A box that moves when it appears, when it goes and when its place changes. */
const AnimatedView = ({ entering = FadeIn, exiting = FadeOut, ...props }: AnimatedViewProps) => (
  <Animated.View entering={entering} exiting={exiting} {...props} />
);

export default AnimatedView;
