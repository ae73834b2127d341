import type { VenueCoupons } from '@/domain/records';
import { found, text } from '../checks';
import type { Endpoints } from '../endpoint';

export const coupons: Endpoints = {
  // Other venues may give their coupons the same code.
  'POST v2/user/fetch_user_venue_coupons': ({ state, me, body }): VenueCoupons => {
    const { _id, coupons } = found(state.venues[text(body.venueId)], 'venue');
    const used_coupon = (state.usedCoupons[me._id] ?? []).filter(({ venue }) => venue === _id);
    return { coupon: coupons, used_coupon };
  },
};
