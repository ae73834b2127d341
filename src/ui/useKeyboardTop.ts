import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

/** An iPhone tells of its keyboard before it moves, so that what makes room moves along. Android tells only after. */
const [comes, goes] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

const away = Number.POSITIVE_INFINITY;

const topNow = () => (Keyboard.isVisible() && Keyboard.metrics()?.screenY) || away;

/** How far down the screen the phone's keyboard begins. Browsers don't tell. */
export const useKeyboardTop = () => {
  // Android says nothing of one that stays open while the player goes on to the next page.
  const [top, setTop] = useState(topNow);
  useEffect(() => {
    const look = () => setTop(topNow());
    look();
    const move = (event: KeyboardEvent, next: number) => {
      Keyboard.scheduleLayoutAnimation(event);
      setTop(next || away);
    };
    const listeners = [
      Keyboard.addListener(comes, (event) => move(event, event.endCoordinates.screenY)),
      Keyboard.addListener(goes, (event) => move(event, away)),
      // Who comes while an iPhone's keyboard is on its way has missed what it said before.
      Keyboard.addListener('keyboardDidShow', look),
      Keyboard.addListener('keyboardDidHide', look),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return top;
};

export const useKeyboardShown = () => useKeyboardTop() < away;
