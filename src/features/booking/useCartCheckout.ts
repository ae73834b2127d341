import { useRef, useState } from 'react';
import { compareAmounts } from '@/domain/money';
import type { CartRoute } from '@/domain/routes';
import { cartLoading } from '@/features/checkout/actions';
import { say } from '@/platform/shortMessage';
import { isRefused } from '@/server/ask';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { emptyCart } from '@/store/slices/booking';
import { useTask } from '@/ui/useTask';
import { billAnew, bookSlotAndHost } from './actions';
import { type Cart, cartOf, firstChoices, type Hold, isHoldOver } from './cart';
import { tellIfBooked } from './checkout';
import { checkoutBegun, coinsApplied, holdRanOut, payPressed } from './events';
import { checkSlotAvailable } from './requests';
import { useOwnHold } from './useOwnHold';

export interface HeldCheckout extends CartRoute, Hold {
  onHeldAnew: (hold: Hold) => void;
  /** Collects what coins don't cover, for a hold that still runs. The cart is busy as long as `cartLoading` says. */
  collect: (cart: Cart) => void;
  /**
   * Before coins are spent, or the player hears that time ran out: a payment may have ended otherwise than they know. True
   * when they are told of that instead.
   */
  tellOtherEnd?: (isOver: boolean) => Promise<boolean>;
}

/** The cart of held slots by the player's choices, and the way to pay it. */
export const useCartCheckout = ({ collect, tellOtherEnd, onHeldAnew, ...route }: HeldCheckout) => {
  const { booking_id, from, rows, held_at, venue } = route;
  const dispatch = useAppDispatch();
  const { carts, block_time } = useAppSelector(({ bookingReducer }) => bookingReducer);
  const user = useUser();
  const user_coins = useAppSelector(({ userReducer }) => userReducer.user_coins ?? 0);
  const [choices, setChoices] = useState(() => firstChoices(rows, venue));
  const [isTimeOut, setTimeOut] = useState(false);
  const task = useTask();
  const { coupon_code, coupon_discount, config } = carts[booking_id] ?? emptyCart;
  const given = { rows, held_at, venue, user, from, coupon_code, coupon_discount, config, user_coins };
  const coinApplied = choices.coinApplied && user_coins > 1;
  const cart = cartOf({ ...given, choices: { ...choices, coinApplied } });

  const choose = (change: Partial<typeof choices>) => setChoices((before) => ({ ...before, ...change }));
  const toggleCoins = () => {
    choose({ coinApplied: !coinApplied });
    const withCoins = cartOf({ ...given, choices: { ...choices, coinApplied: true } });
    if (!coinApplied) coinsApplied(cart, withCoins.totals.coins1);
  };

  /** Who has tried before may have booked, and not know it. */
  const hasTried = useRef(false);
  const runOut = async () => {
    if ((await tellOtherEnd?.(true)) || (hasTried.current && (await dispatch(tellIfBooked(cart))))) return;
    setTimeOut(true);
    dispatch(holdRanOut(cart));
  };
  const isHolding = useOwnHold(cart, route, (hold) => {
    onHeldAnew(hold);
    if (isHoldOver(hold, block_time, new Date())) runOut();
  });

  /** Without an answer the booking decides. */
  const isTaken = async () => {
    const [{ booking_date, venue_type, courts }] = rows;
    const slot_time = rows.map((row) => row.slot_time);
    const taken = await checkSlotAvailable(venue._id, { booking_date, venue_type, courts, slot_time });
    return taken.ok && taken.data;
  };
  const checkout = () =>
    task.run(async () => {
      checkoutBegun(cart);
      dispatch(payPressed(cart));
      const isOver = isHoldOver(cart, block_time, new Date());
      if (compareAmounts(cart.totals.price, 0) > 0) {
        if (isOver) await runOut();
        else {
          hasTried.current = true;
          collect(cart);
        }
        return;
      }
      if (!isOver && (await tellOtherEnd?.(false))) return;
      // From here on the cart can't be left: a booking may follow.
      dispatch(cartLoading(true));
      if (isOver && (await isTaken())) {
        dispatch(cartLoading(false));
        await runOut();
        return;
      }
      hasTried.current = true;
      const answer = await dispatch(bookSlotAndHost(cart));
      if (!answer.ok) say(answer.message);
      if (!answer.ok && isRefused(answer)) dispatch(billAnew(booking_id, answer.message));
      return answer;
    });

  return { cart, choose, toggleCoins, checkout, isHolding, isTimeOut, closeTimeOut: () => setTimeOut(false) };
};
