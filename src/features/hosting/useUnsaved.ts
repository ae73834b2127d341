import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { back } from '@/platform/navigation';

/** Asks before what was entered is lost, whichever way the player goes back. */
export const useUnsaved = (isChanged: boolean) => {
  const navigation = useNavigation();
  const [isAsking, setAsking] = useState(false);
  const [isDone, setDone] = useState(false);

  usePreventRemove(isChanged && !isDone, ({ data: { action } }) => {
    const isBack = ['GO_BACK', 'POP'].includes(action.type) || window.event?.type === 'popstate';
    if (isBack) setAsking(true);
    // The app itself moves on.
    else navigation.dispatch(action);
  });
  useEffect(() => {
    if (isDone) back();
  }, [isDone]);

  return {
    isAsking,
    stay: () => setAsking(false),
    /** Closes the screen without a question. */
    leave: () => {
      setAsking(false);
      setDone(true);
    },
  };
};
