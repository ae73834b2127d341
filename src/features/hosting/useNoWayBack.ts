import { useNavigation, usePreventRemove } from '@react-navigation/native';

/** Keeps the player from going back, by any button or gesture. The app itself may close the screen and move on. */
export const useNoWayBack = (isClosed: boolean, onTry?: () => void) => {
  const navigation = useNavigation();
  usePreventRemove(isClosed, ({ data: { action } }) => {
    const isBack = ['GO_BACK', 'POP'].includes(action.type) || globalThis.event?.type === 'popstate';
    if (isBack) onTry?.();
    else navigation.dispatch(action);
  });
};
