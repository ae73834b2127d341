import { type GestureResponderEvent, Platform } from 'react-native';

/** Browsers let these keys press buttons only. With this a link in a text takes Enter, and a checkbox Space. */
const pressedByKey = (wanted: 'Enter' | ' ') =>
  Platform.OS === 'web' && {
    onKeyDownCapture: (event: KeyboardEvent) => {
      const pressed = event.currentTarget as HTMLElement;
      if (event.key !== wanted || event.target !== pressed || pressed.matches('button')) return;
      event.preventDefault();
      pressed.click();
    },
  };

export const pressedByEnter = pressedByKey('Enter');
export const pressedBySpace = pressedByKey(' ');

/** Browsers know no long press of a key: there a short one does the same, which a finger's or a mouse's doesn't. */
export const heldByKey = (hold?: () => void) =>
  Platform.OS === 'web' &&
  hold && {
    onPress: ({ nativeEvent }: GestureResponderEvent) => {
      if ((nativeEvent as { detail?: number }).detail === 0) hold();
    },
  };
