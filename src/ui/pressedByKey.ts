import { Platform } from 'react-native';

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
