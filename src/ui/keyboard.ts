import { useEffect } from 'react';
import { Keyboard, Platform } from 'react-native';

/**
 * Dragging a list puts the keyboard away. In the browser any scrolling counts as a drag, also that of a list which
 * gets shorter while someone types.
 */
export const keyboardDismissMode = Platform.OS === 'web' ? 'none' : 'on-drag';

/** Android's back key hides the keyboard but leaves the cursor in the field: this ends the writing, too. */
export const useEndWithKeyboard = () =>
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidHide', () => Keyboard.dismiss());
    return () => listener.remove();
  }, []);
