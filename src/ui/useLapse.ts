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
    // In full, also where a slow phone draws it late.
    const timer = setTimeout(clear, Math.min(stays, end - openedAt));
    return () => clearTimeout(timer);
  }, [isDue, end]);

  return isDue;
};
