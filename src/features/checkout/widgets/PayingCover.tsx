import { useSyncExternalStore } from 'react';
import { LoadingCover } from '@/ui/LoadingCover';
import { onSession, readSession } from '../sessionState';

/** Over a cart, and over the screens on which one pays, while something is booked or paid. */
export const PayingCover = () => {
  const { isConfirming } = useSyncExternalStore(onSession, readSession);
  return <LoadingCover text={isConfirming ? 'Confirming your payment…' : undefined} />;
};
