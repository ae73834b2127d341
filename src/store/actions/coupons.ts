import { couponDiscount } from '@/domain/coupons';
import { showOffersForToday } from '@/domain/offers';
import type { Coupon, VenueCoupons } from '@/domain/records';
import type { Time } from '@/domain/time';
import { wait } from '@/platform/wait';
import { ask } from '@/server/ask';
import { filled } from '@/server/needs';
import { commonConstants } from '../actionTypes';
import { type AskingLatest, batch } from '../store';
import { latest } from './latest';

const newLoad = latest();

/** Loads the venue's coupons that hold on the day of the booking, and how often the player used them. */
export const fetchCoupons =
  (userId: string, venueId: string, day: Time): AskingLatest<VenueCoupons> =>
  async (dispatch) => {
    const isLatest = newLoad();
    dispatch({ type: commonConstants.FETCH_COUPON });
    const answer = await ask(
      'post',
      'v2/user/fetch_user_venue_coupons',
      { userId, venueId },
      { needs: filled(none) },
    );
    if (answer.ok) await wait(200);
    if (!isLatest()) return;
    const { coupon, used_coupon } = answer.ok ? answer.data : none;
    const payload = { coupon: showOffersForToday(day, coupon), used_coupon };
    dispatch({ type: commonConstants.COUPON_FETCHED, payload });
    return answer;
  };

const none: VenueCoupons = { coupon: [], used_coupon: [] };

/**
 * Takes the coupon off the price of a booking, in rupees; its cart rounds the result. One that takes nothing off isn't
 * applied.
 */
export const couponApplied = (booking_id: string, coupon: Coupon, price: number) => {
  const coupon_discount = couponDiscount(coupon, price);
  if (coupon_discount === 0) return batch();
  return {
    type: commonConstants.APPLY_COUPON,
    payload: { booking_id, coupon_discount, coupon_code: coupon.code, coupon_modal: true },
  };
};

export const clearCoupon = (booking_id: string) => ({
  type: commonConstants.CLEAR_COUPON,
  payload: { booking_id, coupon_discount: 0, coupon_code: '' },
});

export const closeCouponModal = (booking_id: string) => ({
  type: commonConstants.COUPON_MODAL_TOGGLE,
  payload: { booking_id, coupon_modal: false },
});
