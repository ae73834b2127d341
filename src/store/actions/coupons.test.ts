import { noNetwork } from '@tests/backendAdapter';
import { startSession } from '@tests/session';
import { beforeEach, expect, test } from 'vitest';
import type { Coupon } from '@/domain/records';
import { instance } from '@/server/client';
import { store } from '../store';
import { clearCoupon, couponApplied, fetchCoupons } from './coupons';

let { backend } = startSession();
const venue = 'tower_park_turf_football';

beforeEach(() => {
  ({ backend } = startSession());
});

const coupon: Coupon = {
  _id: 'coupon_1',
  code: 'PLAY10',
  title: '',
  description: '',
  offer_type: 'allDay',
  status: true,
  start_date: '2026-03-01T00:00:00+05:30',
  end_date: '2026-03-31T00:00:00+05:30',
  start_time: '2026-03-01T00:00:00+05:30',
  end_time: '2026-03-01T00:00:00+05:30',
  discount_type: 'discount',
  discount: 10,
  usage_limit_per_user: 1,
};
const held = () => store.getState().commonReducer;

test('only coupons of the day of the booking are offered', async () => {
  const saturday: Coupon = {
    ...coupon,
    _id: 'coupon_2',
    offer_type: 'customDay',
    days: [{ day: 'saturday', isFixed: true }],
  };
  backend.state.venues[venue].coupons = [coupon, saturday];
  const used = { venue, coupons_used: 'PLAY10' };
  backend.state.usedCoupons.user_asha = [used, { ...used, venue: 'another with the same code' }];
  const offered = async (day: string) => {
    await store.dispatch(fetchCoupons('user_asha', venue, day));
    return held().coupon.map(({ _id }) => _id);
  };
  expect(await offered('2026-03-07T20:00:00+05:30')).toEqual(['coupon_1', 'coupon_2']);
  expect(held().used_coupon).toEqual([used]);
  expect(await offered('2026-03-31T20:00:00+05:30')).toEqual(['coupon_1']);
  expect(await offered('2026-04-01T00:30:00+05:30')).toEqual([]);

  instance.defaults.adapter = noNetwork;
  expect(await store.dispatch(fetchCoupons('user_asha', venue, '2026-03-07'))).toMatchObject({ ok: false });
  expect(held()).toMatchObject({ coupon: [], coupon_fetching: false });
});

test.each([
  ['10 % of 1500', { discount: 10 }, 1500, 150],
  ['7 % of 1234, left to the carts to round', { discount: 7 }, 1234, 86.38000000000001],
  ['a flat 200', { discount_type: 'discountAmount', discount: 200 }, 1500, 200],
] as const)('a coupon takes off %s', (_, terms, price, coupon_discount) => {
  const applied = () => store.getState().bookingReducer.carts.booking_1;
  store.dispatch(couponApplied('booking_1', { ...coupon, ...terms }, price));
  expect(applied()).toMatchObject({
    coupon_discount,
    coupon_code: 'PLAY10',
    coupon_modal: true,
  });
  store.dispatch(clearCoupon('booking_1'));
  expect(applied()).toMatchObject({ coupon_discount: 0, coupon_code: '' });
});
