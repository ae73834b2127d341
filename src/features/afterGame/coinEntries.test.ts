/*
 * Checks the title, picture, sign, id and date that coinRow makes of one transaction.
 */
import { expect, test } from 'vitest';
import { coinRow } from './coinEntries';

/**
 * 13:00 in UTC is 18:30 in India, which is five and a half hours ahead; hence 6:30 pm below.
 */
const created_at = '2027-03-05T13:00:00.000Z';

// Zero counts as spent, so it gets a minus. The type constructor is a name that plain objects
// inherit; it must fall back to a booking like any unknown type.
test.each([
  ['booking', -120.5, 'Zendaro Booking', 'action_bill', '- 120.50'],
  ['booking', 0, 'Zendaro Booking', 'action_bill', '- 0.00'],
  ['booking', 60, 'Refund For Booking', 'refundMethodicon', '+ 60.00'],
  ['split_payment', 60, 'Zendaro Booking', 'refundMethodicon', '+ 60.00'],
  ['reward', 25, 'Zendaro Reward', 'gift_box', '+ 25.00'],
  ['control_panel', 5000, 'Zendaro Deposit', 'notification_logo', '+ 5000.00'],
  ['constructor', 7, 'Refund For Booking', 'refundMethodicon', '+ 7.00'],
])('%s of %d coins', (type, amount, title, picture, shown) => {
  const entry = { type, amount, booking_id: 'one', created_at };
  expect(coinRow(entry, (coins) => coins.toFixed(2))).toEqual({
    title,
    picture,
    amount: shown,
    id: type === 'control_panel' ? undefined : 'ID: one',
    date: 'Friday, Mar 5th at 6:30 pm',
  });
});
