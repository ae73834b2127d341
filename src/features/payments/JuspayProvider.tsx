import { type ReactNode, Suspense, useEffect, useState, useSyncExternalStore } from 'react';
import type { UserRecord } from '@/domain/records';
import {
  emptySession,
  onSession,
  readSession,
  setModalStatus,
  unclear,
} from '@/features/checkout/sessionState';
import { onSheet, openSheet } from '@/platform/collecting';
import { wait } from '@/platform/wait';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { JuspayContext, type JuspayContextValue } from '@/ui/JuspayContext';
import { lazy, loadCode } from '@/ui/lazy';

/** The payment session around the whole app. Popups, the sheet and all that pays load when they are first needed. */
export const JuspayProvider = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const session = useSyncExternalStore(onSession, readSession);
  const sheet = useSyncExternalStore(onSheet, openSheet);
  // Once there, they stay to slide out.
  const [hadPopup, setHadPopup] = useState(false);
  const [hadSheet, setHadSheet] = useState(false);
  if (session.modal && !hadPopup) setHadPopup(true);
  if (sheet && !hadSheet) setHadSheet(true);
  useEmptiedAtSignOut();

  const { purchase, told: _, ...open } = session;
  const order = purchase?.order;
  const value: JuspayContextValue = {
    ...open,
    startTime: purchase?.startTime,
    transactionType: order?.transactionType,
    game_data: order && 'game_data' in order ? order.game_data : undefined,
    actions: {
      setModalStatus,
      tellOtherEnd: async (thing, isOver) => {
        if (!unclear.has(thing)) return false;
        const { tellOtherEnd } = await loadCode(() => import('./session'));
        return dispatch(tellOtherEnd(thing, isOver));
      },
      initJuspay: async (user: UserRecord) => {
        // Home goes first.
        await wait(2000);
        const { initJuspay } = await loadCode(() => import('./session'));
        dispatch(initJuspay(user));
      },
    },
  };
  return (
    <JuspayContext value={value}>
      {children}
      {/* One that loads must not hold up the other, which may be sliding out. */}
      <Suspense fallback={null}>{hadPopup && <CartModalSection />}</Suspense>
      <Suspense fallback={null}>{hadSheet && <PaymentSheet sheet={sheet} />}</Suspense>
    </JuspayContext>
  );
};

const CartModalSection = lazy(() => import('./widgets/CartModalSection'));
const PaymentSheet = lazy(() => import('./widgets/PaymentSheet'));
/** What comes up over the screens. */
export const paymentLayers = [CartModalSection, PaymentSheet];

/** However a player was signed out, nothing of their payments stays. */
const useEmptiedAtSignOut = () => {
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);
  useEffect(() => (token ? emptySession : undefined), [token]);
};
