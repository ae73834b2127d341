import { useEffect, useRef } from 'react';
import { useTask } from '@/ui/useTask';
import type { CheckoutEnd } from './gateway';
import { showPopup } from './sessionState';

/** `payAgain` does what the cart's "Pay" does by then. */
type Begin = (how: { isAgain: boolean; payAgain: () => void }) => Promise<CheckoutEnd>;

/**
 * One checkout of a cart at a time. How it has ended is told over whatever screen is open, and tried again or given up
 * from there.
 */
export const useCheckout = (begin: Begin, onEnd?: () => void, onGiveUp?: () => void) => {
  const task = useTask();
  const isOpen = useRef(true);
  const latest = useRef(begin);
  useEffect(() => {
    latest.current = begin;
  });
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const run = (work: () => Promise<CheckoutEnd>) =>
    task.run(async () => {
      const { popup, failed, isKnown, again } = await work();
      onEnd?.();
      // Only signing out closes a cart before its checkout has ended.
      if (popup && isOpen.current)
        showPopup(popup, {
          failed,
          isKnown,
          answer: (action) => {
            if (again) run(again);
            else if (action === 'payAgain' || action === 'retry') payAgain();
            else if (action === 'giveUpShares' || action === 'leaveBooking') onGiveUp?.();
          },
        });
      return undefined;
    });
  const payAgain = () => run(() => latest.current({ isAgain: true, payAgain }));
  return { isPaying: task.isBusy, pay: () => run(() => begin({ isAgain: false, payAgain })) };
};
