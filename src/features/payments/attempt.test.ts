/*
 * Plays payments through the pure state machine of `advance` and checks how they end and after how
 * many milliseconds. `pay` feeds each returned attempt back in and adds up the delays asked for,
 * so no timer runs and the times are exact. A second test holds on to single attempts to repeat or
 * delay events, and a last table checks how SDK results become verdicts.
 */
import { expect, test } from 'vitest';
import type { PaymentTransactionType } from '@/domain/records';
import type { End } from '@/features/checkout/sessionState';
import { advance, newAttempt, type Verdict, verdictOf } from './attempt';

/** Lets the backend answer each question with the next of these words; the last ones go on. */
const pay = (kind: PaymentTransactionType, verdict: Verdict, ...words: string[]) => {
  const asked: number[] = [];
  let { attempt } = advance(newAttempt(kind), { what: 'ordered' });
  let step = advance(attempt, { what: 'paid', verdict });
  // An attempt goes on as long as a step carries `askIn`; a step without it has settled, so `end`
  // is set when the loop stops.
  while (step.askIn !== undefined) {
    asked.push(step.askIn);
    attempt = step.attempt;
    // The index stops at the last word: with two words, the third question gets `words[1]` again.
    const message = words[Math.min(asked.length, words.length) - 1];
    step = advance(attempt, { what: 'answered', message });
  }
  return [step.attempt.end, asked.reduce((sum, time) => sum + time, 0)];
};

// The times follow from `kinds`. A charged booking that hears only "waiting" takes 500 + 6 × 3000
// = 18 500, as the seventh such answer settles it; one that hears only of a timeout takes 500 + 5
// × 1000 = 5500.
test.each<[PaymentTransactionType, Verdict, string[], End, number]>([
  ['booking_a_slot', 'charged', ['waiting for juspay', 'slot is booked'], 'done', 3500],
  ['booking_a_slot', 'charged', ['waiting for juspay'], 'failed', 18_500],
  ['booking_a_slot', 'charged', ['something new'], 'failed', 18_500],
  ['booking_a_slot', 'charged', ['slot got timeout'], 'timeout', 5500],
  ['booking_a_slot', 'charged', ['slot got timeout', 'slot got refunded'], 'refunded', 1500],
  ['booking_a_slot', 'unclear', ['slot is not booked'], 'failed', 0],
  ['booking_a_slot', 'unclear', ['waiting for juspay', 'slot is not booked', 'slot is booked'], 'done', 6000],
  ['booking_a_slot', 'failed', ['waiting for juspay'], 'failed', 0],
  ['booking_a_slot', 'failed', ['slot is booked'], 'done', 0],
  ['pay_and_join_game', 'charged', ['timeout'], 'timeout', 8000],
  ['pay_and_join_game', 'unclear', ['waiting for juspay'], 'failed', 3000],
  ['pay_and_join_game', 'failed', ['joined'], 'done', 3000],
  ['split_bill_payment', 'charged', ['waiting for juspay', 'paid'], 'done', 10_000],
])('%s, %s by the SDK and then %j, is %s after %i ms', (kind, verdict, words, end, time) => {
  expect(pay(kind, verdict, ...words)).toEqual([end, time]);
});

test('what comes too late or twice changes nothing; a charge after all does', () => {
  const paying = advance(newAttempt('booking_a_slot'), { what: 'ordered' }).attempt;
  const asking = advance(paying, { what: 'paid', verdict: 'unclear' }).attempt;
  // `toEqual` ignores undefined properties, but a number in `askIn` would fail here: a late result
  // must not start a second round of questions.
  expect(advance(asking, { what: 'paid', verdict: 'failed' })).toEqual({ attempt: asking });
  const charged = advance(asking, { what: 'paid', verdict: 'charged' });
  // A charge after "unclear" starts the questions afresh, with the first delay of a charged
  // booking.
  expect(charged.askIn).toBe(500);
  expect(advance(charged.attempt, { what: 'paid', verdict: 'charged' })).toEqual({
    attempt: charged.attempt,
  });
  const settled = advance(charged.attempt, { what: 'answered', message: 'slot is booked' }).attempt;
  expect(advance(settled, { what: 'answered', message: 'slot got refunded' })).toEqual({ attempt: settled });
  expect(advance(settled, { what: 'paid', verdict: 'failed' })).toEqual({ attempt: settled });
});

// Without an error only the exact "CHARGED" counts; with one, the case of the status doesn't
// matter. Being in the background holds back "pending_vbv" alone, not "authorizing".
test.each<[string, string, boolean, boolean, Verdict | undefined]>([
  ['upiTxn', 'CHARGED', false, true, 'charged'],
  ['upiTxn', 'charged', false, false, undefined],
  ['upiTxn', 'pending_vbv', true, false, 'unclear'],
  ['upiTxn', 'PENDING_VBV', true, true, undefined],
  ['cardTxn', 'pending_vbv', true, false, 'failed'],
  ['nbTxn', 'authorizing', true, true, 'unclear'],
  ['walletTxn', 'user_aborted', true, false, 'failed'],
  ['getPaymentMethods', '', false, false, undefined],
])('%s with %s', (action, status, error, isAway, verdict) => {
  const payload = { action: action as 'upiTxn', status };
  expect(verdictOf({ event: 'process_result', error, payload }, isAway)).toBe(verdict);
});
