import { View, type ViewProps } from 'react-native';
import { type Timing, useComeAndGo } from './useComeAndGo';

export const SlideFromTop = ({ duration, stay = 500, ...props }: ViewProps & Timing) => (
  <View {...props} ref={useComeAndGo({ transform: 'translateY(-100%)' }, { duration, stay })} />
);
