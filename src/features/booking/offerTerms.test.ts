import { expect, test } from 'vitest';
import type { Coupon, Offer } from '@/domain/records';
import { discountWindow, offerTerms } from './offerTerms';

const offer: Offer = {
  _id: 'offer',
  offer_type: 'allDay',
  status: true,
  start_date: '2026-03-01T00:00:00+05:30',
  end_date: '2026-03-05T00:00:00+05:30',
  start_time: '00:00',
  end_time: '24:00',
  discount_type: 'discount',
  discount: 20,
  minhours: 1,
};
const coupon: Coupon = {
  ...offer,
  code: 'PLAY20',
  title: '',
  description: '',
  start_time: '2026-03-01T06:00:00+05:30',
  end_time: '2026-03-01T09:00:00+05:30',
  usage_limit_per_user: 2,
};

test.each<[string, Offer | Coupon, string, string[]]>([
  [
    'an offer for the whole day',
    offer,
    'on all slots',
    ['Offer valid till March 5th, 12:00 am', 'Applicable only on 1 hour bookings.'],
  ],
  [
    'an offer for some hours, days and courts',
    {
      ...offer,
      offer_type: 'customDay',
      days: [
        { day: 'monday', isFixed: true },
        { day: 'tuesday', isFixed: false },
        { day: 'friday', isFixed: true },
      ],
      start_time: '06:00',
      end_time: '16:30',
      minhours: 2,
      set_format_status: true,
      format: 'ground',
    },
    'From 6 am - 4:30 pm',
    [
      'Offer valid till March 5th, 04:30 pm',
      'Applicable only on 2 hours bookings.',
      'Valid on Mon, Fri',
      'Valid on only booking Box-Cricket',
    ],
  ],
  [
    'a coupon',
    coupon,
    'from 06:00 am - 09:00 am',
    ['Coupon valid till March 5th, 09:00 am', 'Valid twice per user'],
  ],
])('the terms of %s', (_, entry, window, terms) => {
  expect(discountWindow(entry)).toBe(window);
  expect(offerTerms(entry)).toEqual(terms);
});
