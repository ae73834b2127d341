import { use, useEffect, useRef } from 'react';
import { thisScreen } from '@/platform/navigation';
import { JuspayContext } from '@/ui/JuspayContext';
import { useTask } from '@/ui/useTask';
import { type CheckoutEnd, noPopup } from './gateway';
import { showPopup } from './sessionState';

/** `payAgain` does what the cart's "Pay" does by then. */
type Begin = (how: { isAgain: boolean; payAgain: () => void }) => Promise<CheckoutEnd>;

/**
 * One checkout of a cart at a time, and none before it is known how an earlier payment for the same thing has ended. How
 * it has ended itself is told over whatever screen is open, and tried again or given up from there.
 */
export const useCheckout = (thing: string, begin: Begin, onEnd?: () => void, onGiveUp?: () => void) => {
  const { actions } = use(JuspayContext);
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
  const checkOut = (isAgain: boolean) => async () => {
    const isStillOpen = thisScreen();
    if ((await actions.tellOtherEnd(thing, false)) || !isStillOpen()) return noPopup;
    return (isAgain ? latest.current : begin)({ isAgain, payAgain });
  };
  const payAgain = () => run(checkOut(true));
  return { isPaying: task.isBusy, pay: () => run(checkOut(false)) };
};
