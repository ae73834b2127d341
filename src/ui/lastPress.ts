import { Dimensions, type GestureResponderEvent } from 'react-native';
import { Device } from './Device';

export interface Press {
  x: number;
  y: number;
  /** On the arrow that leads back. */
  isBack?: boolean;
}

let last: Press | undefined;

export const lastPress = () => last;

/** For the boxes around all that can be pressed: they hear of each finger first, and leave it to what lies below it. */
export const rememberPress = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
  // A browser counts from the window's edge, and the app's column stands in the middle.
  last = { x: pageX - (Dimensions.get('window').width - Device.width) / 2, y: pageY };
  return false;
};

/** Whoever goes back by other means later has pressed nothing. */
export const forgetPress = (press: Press) => {
  if (last === press) last = undefined;
};

/** For the arrows that lead back. They stand in one place, and some press them several times in a row. */
export const asWayBack = (leave?: () => void) => () => {
  if (last) last.isBack = true;
  leave?.();
};
