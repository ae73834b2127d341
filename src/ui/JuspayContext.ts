import { createContext } from 'react';
import type { HoldSources } from '@/domain/holdCountdown';
import type { PopupName } from '@/domain/popups';
import type { PaymentSdkData, UserRecord } from '@/domain/records';

/** What every screen can read of the payment session. The payments area fills it. */
export type JuspayContextValue = Pick<HoldSources, 'transactionType' | 'game_data' | 'startTime'> &
  Partial<PaymentSdkData> & {
    order_id?: string;
    /** The popup on show, "" for none. */
    modal?: PopupName | '';
    actions: {
      setModalStatus: (popup: PopupName | '') => void;
      /**
       * Before something is paid for, or the player hears that its time is over. True when a payment for it whose end
       * nobody knew tells them something else.
       */
      tellOtherEnd: (thing: string, isOver: boolean) => Promise<boolean>;
      /** Starts the payment session of the signed-in player. */
      initJuspay: (user: UserRecord) => void;
    };
  };

const nobody = () => {
  throw new Error('There is no payment session around this screen.');
};

export const JuspayContext = createContext<JuspayContextValue>({
  actions: { setModalStatus: nobody, tellOtherEnd: nobody, initJuspay: nobody },
});
