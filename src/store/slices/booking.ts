import { spotHold } from '@/domain/holdCountdown';
import type { BookingConfig, BookingSlotRow, Venue } from '@/domain/records';
import type { CartRoute } from '@/domain/routes';
import { bookingConstants, commonConstants } from '../actionTypes';
import { sliceOf } from '../slice';

interface BookingState extends Omit<BookingConfig, 'advance_percentage'>, HeldSlots {
  /** By the id of their booking: one may lie on top of another. */
  carts: Record<string, OwnCart>;
  /** Of carts that were left, as long as nobody knows whether they were let go or booked. */
  left_holds: CartRoute[];
  /** A release was refused: somebody else has the slots by now. */
  slot_block_error: boolean;
  /** The player knows already that they ran out of time: the slot screen begins anew without a word. */
  refresh_booking_page: boolean;
  /** A booking or payment is under way. */
  cart_loading: boolean;
}

/** What the player holds, and where: the open venue may be another one by now. */
interface HeldSlots {
  /** One row for each half hour. Their price is `rowsPrice`. */
  block: BookingSlotRow[];
  held_venue?: Venue;
  /** When they arrived, by this phone's clock: one that is wrong can book, too. */
  held_at?: string;
}

/** What a cart has beside its slots. */
interface OwnCart {
  /** The settings for its booking, once they are loaded. */
  config?: BookingConfig;
  /** Of the applied coupon; "" and 0 while there is none. */
  coupon_code: string;
  /** Rupees, not rounded. */
  coupon_discount: number;
  /** It was applied just now, which is celebrated. */
  coupon_modal: boolean;
}

export const emptyCart: OwnCart = { coupon_code: '', coupon_discount: 0, coupon_modal: false };

const noSlots: HeldSlots = { block: [], held_venue: undefined, held_at: undefined };

const initial: BookingState = {
  ...noSlots,
  carts: {},
  left_holds: [],
  slot_block_error: false,
  refresh_booking_page: false,
  cart_loading: false,

  block_time: 0,
  service_fee: 0,
  safe_to_leave: 4,
  pay_to_join_block_time: spotHold,
};

const { set, slice } = sliceOf<BookingState>();

export const bookingReducer = slice(initial, {
  [bookingConstants.SLOT_BOOKED]: ({ block, held_venue, held_at }: HeldSlots) => ({
    block,
    held_venue,
    held_at,
    refresh_booking_page: false,
  }),
  [bookingConstants.HOLD_OVER]: (booking_id: string, { block, carts }) => ({
    carts: { ...carts, [booking_id]: emptyCart },
    ...(block[0]?.booking_id === booking_id && noSlots),
  }),
  [bookingConstants.HOLDS_LEFT]: set('left_holds'),
  [bookingConstants.SLOT_FAILURE]: (slot_block_error: boolean, { refresh_booking_page }) => ({
    slot_block_error,
    refresh_booking_page: slot_block_error && refresh_booking_page,
  }),
  [bookingConstants.REFRESH_BOOKING_PAGE]: set('refresh_booking_page'),
  [bookingConstants.CART_LOADING]: set('cart_loading'),
  [bookingConstants.APP_CONFIG]: holdTimesAndFee,
  [bookingConstants.BOOKING_CONFIG]: ({ booking_id, config }: OfCart & { config: BookingConfig }, state) => ({
    ...holdTimesAndFee(config),
    ...ofCart({ booking_id, config }, state),
  }),
  [commonConstants.APPLY_COUPON]: ofCart,
  [commonConstants.CLEAR_COUPON]: ofCart,
  [commonConstants.COUPON_MODAL_TOGGLE]: ofCart,
});

type OfCart = { booking_id: string } & Partial<OwnCart>;

function ofCart({ booking_id, ...parts }: OfCart, { carts }: BookingState) {
  return { carts: { ...carts, [booking_id]: { ...(carts[booking_id] ?? emptyCart), ...parts } } };
}

function holdTimesAndFee(config: BookingConfig) {
  return {
    block_time: config.block_time,
    service_fee: config.service_fee,
    safe_to_leave: config.safe_to_leave,
    pay_to_join_block_time: config.pay_to_join_block_time,
  };
}
