import { useEffect, useState } from 'react';

/**
 * Whether a message in the store is still to be shown. It lapses on time also while no screen shows it, so that none
 * comes up again on a later one.
 */
export const useLapse = (raisedAt: number | undefined, stays: number, clear: () => void): boolean => {
  const [openedAt] = useState(Date.now);
  const end = (raisedAt ?? 0) + stays;
  const isDue = end > openedAt;

  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(clear, end - Date.now());
    return () => clearTimeout(timer);
  }, [isDue, end]);

  return isDue;
};
