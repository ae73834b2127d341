import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

const pace = 10_000;

/** The time, for what a screen draws from it: it moves on by itself, and at once when `check` is called. */
export const useNow = () => {
  const [now, setNow] = useState(() => new Date());
  const check = () => setNow(new Date());
  useEffect(() => {
    const timer = setInterval(check, pace);
    const back = AppState.addEventListener('change', check);
    return () => {
      clearInterval(timer);
      back.remove();
    };
  }, []);
  return { now, check };
};
