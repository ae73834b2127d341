/*
 * Checks the countdown shown while slots or a spot are held. Each case picks the sources that are
 * known, sets the clock some seconds from the hold, and compares the text, the urgency and the
 * popup. The sources decide both where counting starts and how long it lasts.
 */
import { expect, test } from 'vitest';
import { type HoldSources, holdCountdown } from './holdCountdown';

const held = '2026-03-01T10:00:00.000Z';
const after = (seconds: number) => Date.parse(held) + seconds * 1000;

const none: HoldSources = { block_time: 0 };
const slots: HoldSources = { ...none, slotCart: true, held_at: held };
/**
 * The order begins 60 seconds after the hold, so the result reveals which of the two was counted
 * from: at 80 seconds, 180 − 80 leaves 01:40, while 180 − 20 would leave 02:40.
 */
const spot: HoldSources = {
  ...none,
  transactionType: 'pay_and_join_game',
  game_data: { data: { game_payment: { modified_at: held } } },
  startTime: after(60),
};

// Of 120 seconds, 30 left are exactly 25 percent: urgent needs less than that, the green popup
// needs more, so the two change one step apart. A clock 5 seconds behind gives 125 left. With no
// start at all, slots show their full time, but a spot counts from 0 and is over.
test.each<[string, HoldSources, number, string, boolean, string]>([
  ['slots are held for two minutes unless the backend says otherwise', slots, 0, '02:00', false, 'timer'],
  ['the backend sets the length', { ...slots, block_time: 300 }, 10, '04:50', false, 'timer'],
  ['just above a quarter', slots, 89, '00:31', false, 'timer'],
  ['a quarter is still green, but its popup is red', slots, 90, '00:30', false, 'Red Timer'],
  ['below a quarter', slots, 91, '00:29', true, 'Red Timer'],
  ['over, and it stays over', slots, 500, '00:00', true, 'Red Timer'],
  ['a phone whose clock runs behind', slots, -5, '02:05', false, 'timer'],
  ['an hour and more keeps its minutes', { ...slots, block_time: 3725 }, 0, '62:05', false, 'timer'],
  [
    'the slot cart counts its slots whatever was paid before',
    { ...slots, transactionType: 'split_bill_payment', startTime: after(100) },
    20,
    '01:40',
    false,
    'timer',
  ],
  [
    'slots that are being paid count from their own hold, whichever cart came last',
    { ...none, transactionType: 'booking_a_slot', startTime: held, held_at: after(50) },
    20,
    '01:40',
    false,
    'timer',
  ],
  ['a spot counts from its own hold, not from the order', spot, 80, '01:40', false, 'timer'],
  ['a spot whose hold is not told', { ...spot, game_data: undefined }, 80, '02:40', false, 'timer'],
  [
    'shares of a bill count from the order',
    { ...none, transactionType: 'split_bill_payment', startTime: held },
    30,
    '02:30',
    false,
    'timer',
  ],
  ['nothing is held yet', { ...none, slotCart: true, block_time: 300 }, 0, '05:00', false, 'timer'],
  [
    'a spot of which nothing is known',
    { ...none, transactionType: 'pay_and_join_game' },
    0,
    '00:00',
    true,
    'Red Timer',
  ],
])('%s', (_, sources, seconds, text, urgent, popup) => {
  // Progress isn't compared here; it shows only through the urgency and the popup.
  expect(holdCountdown(sources, after(seconds))).toMatchObject({ text, urgent, popup });
});
