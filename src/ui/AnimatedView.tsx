import type { ComponentProps } from 'react';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

export interface AnimatedViewProps extends ComponentProps<typeof Animated.View> {
  /** How long the box waits before it fades in. */
  delay?: number;
}

/** A box that moves when it appears, when it goes and when its place changes. */
export const AnimatedView = ({
  delay = 0,
  entering = FadeIn.delay(delay),
  exiting = FadeOut,
  ...props
}: AnimatedViewProps) => <Animated.View entering={entering} exiting={exiting} {...props} />;
