import type { BookingConfig, BookingSlotRow, SlotSelection } from '@/domain/records';
import { bookingConstants } from '../actionTypes';
import { set, slice } from '../slice';

export interface BookingState extends PickedSlots, BookingConfig {
  /** The slots that the player holds. */
  block: BookingSlotRow[];
  /** A hold is being asked for. */
  booking_loading: boolean;
  slot_block_error: boolean;
  refresh_booking_page: boolean;
  cart_loading: boolean;
  /** The held slots are booked. */
  clear_timeout: boolean;
  fb_loading: boolean;
  /** The slots of a game that the player pays to join. */
  booking: BookingSlotRow[];
  pay_to_join_loading: boolean;
}

type PickedSlots = Pick<
  SlotSelection,
  'slot_time' | 'timeslotRepresentations' | 'timeSelected' | 'price' | 'discountedPrice' | 'game_id'
>;

const initial: BookingState = {
  block: [],
  booking_loading: false,
  slot_block_error: false,
  refresh_booking_page: false,
  cart_loading: false,
  clear_timeout: false,
  fb_loading: false,
  booking: [],
  pay_to_join_loading: true,

  slot_time: '',
  timeslotRepresentations: [],
  timeSelected: '',
  price: 0,
  discountedPrice: 0,
  game_id: '',

  block_time: 0,
  service_fee: 0,
  safe_to_leave: 4,
  pay_to_join_block_time: 180,
  advance_percentage: 20,
};

export const bookingReducer = slice<BookingState>(initial, {
  [bookingConstants.LOADER]: set('booking_loading'),
  [bookingConstants.SLOT_BOOKED]: set('block'),
  [bookingConstants.SLOT_SELECTED]: (picked: PickedSlots) => ({
    slot_time: picked.slot_time,
    timeslotRepresentations: picked.timeslotRepresentations,
    timeSelected: picked.timeSelected,
    price: picked.price,
    discountedPrice: picked.discountedPrice,
    game_id: picked.game_id,
  }),
  [bookingConstants.SLOT_FAILURE]: (slot_block_error: boolean) => ({
    slot_block_error,
    booking_loading: false,
  }),
  [bookingConstants.REFRESH_BOOKING_PAGE]: set('refresh_booking_page'),
  [bookingConstants.CART_LOADING]: set('cart_loading'),
  [bookingConstants.GAME_CREATED]: () => ({ cart_loading: false, booking_loading: false }),
  [bookingConstants.CLEAR_TIME_OUT]: () => ({ clear_timeout: true }),
  [bookingConstants.FB_LOADING]: set('fb_loading'),
  [bookingConstants.BOOKING_DATA]: (booking: BookingSlotRow[]) => ({ booking, pay_to_join_loading: false }),
  [bookingConstants.PAY_TO_JOIN_LOADING]: set('pay_to_join_loading'),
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
