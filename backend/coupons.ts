import type { VenueCoupons } from '@/domain/records';
import { found, text } from './checks';
import type { Endpoints } from './endpoint';

export const coupons: Endpoints = {
  'POST v2/user/fetch_user_venue_coupons': ({ state, me, body }): VenueCoupons => ({
    coupon: found(state.venues[text(body.venueId)], 'venue').coupons,
    used_coupon: state.usedCoupons[me._id] ?? [],
  }),
};
