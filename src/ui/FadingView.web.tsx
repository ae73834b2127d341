import { View } from 'react-native';
import type { AnimatedViewProps } from './AnimatedView';
import { useComeAndGo } from './useComeAndGo';

export const FadingView = ({ delay, ...props }: AnimatedViewProps) => (
  <View {...(props as object)} ref={useComeAndGo({ opacity: 0 }, { delay })} />
);
