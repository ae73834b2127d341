import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

/** An iPhone tells of its keyboard before it moves, so that what makes room moves along. Android tells only after. */
const [comes, goes] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Whether the phone's keyboard covers a part of the screen. Browsers don't tell. */
export const useKeyboardShown = () => {
  const [isShown, setShown] = useState(Keyboard.isVisible);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(comes, () => setShown(true)),
      Keyboard.addListener(goes, () => setShown(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return isShown;
};
