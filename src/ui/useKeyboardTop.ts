import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

/** An iPhone tells of its keyboard before it moves, so that what makes room moves along. Android tells only after. */
const [comes, goes] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

const away = Number.POSITIVE_INFINITY;

/** How far down the screen the phone's keyboard begins. Browsers don't tell. */
export const useKeyboardTop = () => {
  // Android says nothing of one that stays open while the player goes on to the next page.
  const [top, setTop] = useState(() => (Keyboard.isVisible() && Keyboard.metrics()?.screenY) || away);
  useEffect(() => {
    const move = (event: KeyboardEvent, next: number) => {
      Keyboard.scheduleLayoutAnimation(event);
      setTop(next || away);
    };
    const listeners = [
      Keyboard.addListener(comes, (event) => move(event, event.endCoordinates.screenY)),
      Keyboard.addListener(goes, (event) => move(event, away)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return top;
};

export const useKeyboardShown = () => useKeyboardTop() < away;
