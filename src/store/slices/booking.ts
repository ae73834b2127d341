import type { BookingConfig, BookingSlotRow, Venue } from '@/domain/records';
import { bookingConstants } from '../actionTypes';
import { set, slice } from '../slice';

export interface BookingState extends BookingConfig, HeldSlots {
  /** A release was refused: somebody else has the slots by now. */
  slot_block_error: boolean;
  /** A booking or payment is under way. */
  cart_loading: boolean;
}

/** What the player holds, and where: the open venue may be another one by now. */
export interface HeldSlots {
  /** One row for each half hour. Their price is `rowsPrice`. */
  block: BookingSlotRow[];
  held_venue?: Venue;
  /** When they arrived, by this phone's clock: one that is wrong can book, too. */
  held_at?: string;
}

const initial: BookingState = {
  block: [],
  held_venue: undefined,
  held_at: undefined,
  slot_block_error: false,
  cart_loading: false,

  block_time: 0,
  service_fee: 0,
  safe_to_leave: 4,
  pay_to_join_block_time: 180,
  advance_percentage: 20,
};

export const bookingReducer = slice<BookingState>(initial, {
  [bookingConstants.SLOT_BOOKED]: ({ block, held_venue, held_at }: HeldSlots) => ({
    block,
    held_venue,
    held_at,
  }),
  [bookingConstants.SLOT_FAILURE]: set('slot_block_error'),
  [bookingConstants.CART_LOADING]: set('cart_loading'),
  [bookingConstants.APP_CONFIG]: holdTimesAndFee,
  [bookingConstants.BOOKING_CONFIG]: (config: BookingConfig) => ({
    ...holdTimesAndFee(config),
    advance_percentage: config.advance_percentage,
  }),
});

function holdTimesAndFee(config: BookingConfig) {
  return {
    block_time: config.block_time,
    service_fee: config.service_fee,
    safe_to_leave: config.safe_to_leave,
    pay_to_join_block_time: config.pay_to_join_block_time,
  };
}
