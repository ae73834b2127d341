import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { AlertsPage } from '@/domain/records';
import type { Answer } from '@/server/ask';
import { onLive } from '@/server/live';
import { useLoadInView } from '@/ui/useLoad';

/** Reads the alerts whenever their screen comes into view, and when another one arrives while it is there. */
export const useAlertsInView = (read: () => Promise<Answer<AlertsPage>>) => {
  const isFocused = useIsFocused();
  const loaded = useLoadInView(read);
  useEffect(() => {
    if (isFocused) return onLive('push', ({ data }) => data?.notif_type === 'alert' && loaded.load());
  }, [isFocused]);
  return loaded;
};
