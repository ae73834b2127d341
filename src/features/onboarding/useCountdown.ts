import { useEffect, useState } from 'react';

/** Counts whole seconds down to 0, also while the phone sleeps. */
export const useCountdown = (seconds: number) => {
  const [end, setEnd] = useState(0);
  const [left, setLeft] = useState(0);

  useEffect(() => {
    if (!end) return;
    const timer = setInterval(() => {
      const now = Math.max(0, Math.round((end - Date.now()) / 1000));
      setLeft(now);
      if (now === 0) setEnd(0);
    }, 1000);
    return () => clearInterval(timer);
  }, [end]);

  const start = () => {
    setEnd(Date.now() + seconds * 1000);
    setLeft(seconds);
  };
  return { left, start };
};
