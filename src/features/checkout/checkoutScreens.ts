import type { PaymentOrderDetails } from '@/domain/records';
import { close, type OpenScreen, openScreens, screenInFront } from '@/platform/navigation';
import { placeOf } from './order';

/** What is paid on each open payment screen, by its key. */
const pages = new Map<string, PaymentOrderDetails>();

export const openPage = (key: string, order: PaymentOrderDetails) => {
  pages.set(key, order);
  return () => {
    pages.delete(key);
  };
};

const carts = [
  'Confirm',
  'RazorPayCart',
  'GamePayJoinCart',
  'RazorPayJoinGame',
  'SplitupCart',
  'NewSplitupCart',
  'RazorPaySplitCart',
];

/** What a cart opens beside the ways to pay. */
const parts = ['Coupon', 'SplitPaymentScreen'];

/** Each of these carts names what it was opened for. */
interface CartParams {
  booking_id?: string;
  game?: { _id: string };
  gameId?: string;
}

const placeAt = ({ key, name, params }: OpenScreen): string | undefined => {
  const order = pages.get(key);
  if (order) return placeOf(order);
  const { booking_id, gameId, game }: CartParams = params ?? {};
  return carts.includes(name) ? (booking_id ?? gameId ?? game?._id) : undefined;
};

/**
 * The cart and all that it has opened. Several checkouts may lie on top of each other, so their screens are told apart by
 * what they are about.
 */
export const checkoutOf = (place: string, screens = openScreens()): OpenScreen[] => {
  let last: string | undefined;
  return screens.filter((screen) => {
    if (!parts.includes(screen.name)) last = placeAt(screen);
    return last === place;
  });
};

/** Whether the player is still there; they may have followed a push. */
export const isAtCheckout = (place: string): boolean =>
  checkoutOf(place).some(({ key }) => key === screenInFront()?.key);

/** The cart lies below the screens on which one pays. */
export const returnToCart = (order: PaymentOrderDetails) =>
  close((screens) => screens.filter((screen) => pages.has(screen.key) && placeAt(screen) === placeOf(order)));

/** With the cart of held slots these are let go. */
export const leaveCheckout = (place: string) => close((screens) => checkoutOf(place, screens));
