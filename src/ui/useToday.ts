import { useEffect, useState } from 'react';
import { dayKey } from '@/domain/time';
import { onReturn } from '@/platform/foreground';

/** The day in India, as `dayKey` writes it. It moves on when the player comes back to the app, not under their hand. */
export const useToday = () => {
  const [today, setToday] = useState(() => dayKey(new Date()));
  useEffect(() => onReturn(() => setToday(dayKey(new Date()))), []);
  return today;
};
