import { createContext } from 'react';
import type { HoldSources } from '@/domain/holdCountdown';
import type { PaymentOrderDetails, PaymentSdkData, UserRecord } from '@/domain/records';

/** What every screen can read of the payment session. The payments area fills it; before that it is empty. */
export type JuspayContextValue = Pick<HoldSources, 'transactionType' | 'game_data' | 'startTime'> &
  Partial<PaymentSdkData> & {
    order_id?: string;
    /** Name of the popup on show, "" for none. */
    modal?: string;
    actions?: {
      setModalStatus: (popup: string) => void;
      /** Takes an order over from a cart, before the payment options open. */
      setOrderDetails?: (order: PaymentOrderDetails) => void;
      /** Starts the payment session of the signed-in player. */
      initJuspay?: (user: UserRecord) => void;
    };
  };

export const JuspayContext = createContext<JuspayContextValue>({});
