import { View, type ViewProps } from 'react-native';
import { useComeAndGo } from './useComeAndGo';

export const SlideFromTop = (props: ViewProps) => (
  <View {...props} ref={useComeAndGo({ transform: 'translateY(-100%)' }, { delay: 10, stay: 500 })} />
);
