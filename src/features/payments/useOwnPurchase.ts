import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { openPage } from '@/features/checkout/checkoutScreens';
import { changeSession, readSession } from '@/features/checkout/sessionState';
import { back } from '@/platform/navigation';

/** What a payment screen was opened for. In front, it has the session pay just that. */
export const useOwnPurchase = () => {
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const [own] = useState(() => readSession().purchase);
  useEffect(() => {
    if (own) return openPage(key, own.order);
    // The browser's "forward" leads to payments that are over.
    back();
  }, []);
  useEffect(() => {
    if (isFocused && own) changeSession({ purchase: own });
  }, [isFocused]);
  return own;
};
