import { type ReactNode, Suspense, useEffect, useRef, useSyncExternalStore } from 'react';
import type { UserRecord } from '@/domain/records';
import { onSheet, openSheet } from '@/platform/collecting';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { JuspayContext, type JuspayContextValue } from '@/ui/JuspayContext';
import { lazy, loadCode } from '@/ui/lazy';
import { emptySession, onSession, readSession, setModalStatus, setOrderDetails } from './sessionState';

/** The payment session around the whole app. Popups, the sheet and all that pays load when they are first needed. */
export const JuspayProvider = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const session = useSyncExternalStore(onSession, readSession);
  const sheet = useSyncExternalStore(onSheet, openSheet);
  const hadPopup = useRef(false);
  hadPopup.current ||= session.modal !== '';
  useEmptiedAtSignOut();

  const { order, ...open } = session;
  const value: JuspayContextValue = {
    ...open,
    transactionType: order?.transactionType,
    price: order?.price,
    game_data: order?.transactionType === 'pay_and_join_game' ? order.game_data : undefined,
    actions: {
      setModalStatus,
      setOrderDetails,
      initJuspay: async (user: UserRecord) => {
        const { initJuspay } = await loadCode(() => import('./session'));
        dispatch(initJuspay(user));
      },
    },
  };
  return (
    <JuspayContext value={value}>
      {children}
      <Suspense fallback={null}>
        {hadPopup.current && <CartModalSection />}
        {sheet && <PaymentSheet sheet={sheet} />}
      </Suspense>
    </JuspayContext>
  );
};

const CartModalSection = lazy(() => import('./widgets/CartModalSection'));
const PaymentSheet = lazy(() => import('./widgets/PaymentSheet'));

/** However a player was signed out, nothing of their payments stays. */
const useEmptiedAtSignOut = () => {
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);
  useEffect(() => (token ? emptySession : undefined), [token]);
};
