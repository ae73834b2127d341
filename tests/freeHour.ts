import type { Backend } from '@backend/backend';
import { india } from '@/domain/time';
import { store } from '@/store/store';

/** An evening hour, soon, at a place with a single court, which nobody has booked and no offer makes cheaper. */
export const freeHour = ({ state }: Backend) => {
  state.bookings = {};
  const venue = state.venues.sixer_box_cricket;
  Object.assign(venue, { offers: [], coupons: [] });
  Object.assign(venue.venue, { half_hour: false, full_payment: false });
  return {
    venue,
    cells: ['1800-1830', '1830-1900'].map((timeRepresentation) => ({ timeRepresentation, price: 600 })),
    discountedPrice: 1200,
    courts: 1,
    format: 'ground' as const,
    day: india(new Date()).add(2, 'day'),
    user: store.getState().loginReducer.user,
  };
};
