import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef } from 'react';

/** Keeps the player from going back, by any button or gesture. The app itself may close the screen and move on. */
export const useNoWayBack = (isClosed: boolean, onTry?: () => void) => {
  const navigation = useNavigation();
  const isTold = useRef(false);
  usePreventRemove(isClosed, ({ data: { action } }) => {
    const isBack = ['GO_BACK', 'POP'].includes(action.type) || globalThis.event?.type === 'popstate';
    // Where the app goes in answer to a try is no other try.
    if (!isBack || isTold.current) return navigation.dispatch(action);
    isTold.current = true;
    onTry?.();
    isTold.current = false;
  });
};
