import { expect, test } from 'vitest';
import type { Venue } from '@/domain/records';
import { sportRows } from './sportRows';

test('the cheapest venues come first once the player asks for that, whatever page brought them', () => {
  const venues = [300, 100, 200].map((price) => ({ _id: `${price}`, price }) as Venue);
  const list = {
    ads: [],
    venues,
    format_change_loading: false,
    venue_list_more_venues: false,
    hasFailed: false,
  };
  const order = (venue_type: Parameters<typeof sportRows>[0]['venue_type']) =>
    sportRows({ ...list, venue_type }).flatMap((row) => (row.kind === 'venue' ? row.venue.price : []));
  expect(order(['5s'])).toEqual([300, 100, 200]);
  expect(order(['5s', 'price'])).toEqual([100, 200, 300]);
});
