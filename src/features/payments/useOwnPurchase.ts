import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { back } from '@/platform/navigation';
import { openPage } from './checkoutScreens';
import { changeSession, readSession } from './sessionState';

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
