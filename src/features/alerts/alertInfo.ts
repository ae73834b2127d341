import { createContext, use } from 'react';
import type { AlertsPage } from '@/domain/records';
import type { Answer } from '@/server/ask';

/** The player's alerts and whoever asks to follow them, for all screens of the Alerts tab. */
export interface AlertInfo {
  /** All pages so far; absent until the first one has come. */
  page?: AlertsPage;
  hasMore: boolean;
  actions: {
    /** Reads everything anew, as far as it was loaded. */
    load: () => Promise<Answer<AlertsPage>>;
    loadMore: () => Promise<Answer<AlertsPage>>;
    /** The player has seen what is there. */
    markRead: () => void;
    answerRequest: (playerId: string, isYes: boolean) => Promise<Answer<unknown>>;
    answerInvite: (requestId: string, isYes: boolean) => Promise<Answer<unknown>>;
  };
}

export const AlertContext = createContext<AlertInfo | undefined>(undefined);

export const useAlerts = (): AlertInfo => {
  const info = use(AlertContext);
  if (!info) throw new Error('There are no alerts around this screen');
  return info;
};
