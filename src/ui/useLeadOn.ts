import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { wait } from '@/platform/wait';

/**
 * For a screen without buttons: leads on after so many milliseconds. If something lies over it by then, it does so as
 * soon as it is in front again.
 */
export const useLeadOn = (stays: number, leadOn: () => void) => {
  const isFocused = useIsFocused();
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    wait(stays).then(() => setDue(true));
  }, []);
  useEffect(() => {
    if (isDue && isFocused) leadOn();
  }, [isDue, isFocused]);
};
