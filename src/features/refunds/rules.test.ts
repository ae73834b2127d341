import { expect, test } from 'vitest';
import type { RefundPayout } from '@/domain/records';
import { hintOf, stepsOf } from './rules';

const at = (day: number) => `2026-03-0${day}T12:00:00Z`;
const tried = (day: number) => ({ status: 'processing', created_at: at(day) });
const bounced = (day: number) => ({
  status: 'reversed',
  created_at: at(day),
  status_details: { reason: 'Unknown account' },
  retry_time: at(day + 1),
});
const refund = (parts: Partial<RefundPayout>): RefundPayout => ({
  _id: 'refund',
  status: 'processing',
  total_amount: 100,
  ...parts,
});

test('a refund that bounces is told try by try, until it comes as coins', () => {
  const begun = ['queued', 'initiated'].map((status) => ({ status, created_at: at(1) }));
  const statusTimeLine = [
    ...begun,
    ...[1, 2, 3].flatMap((day) => [tried(day), bounced(day)]),
    tried(4),
    { status: 'failed', created_at: at(4) },
    { status: 'completed', created_at: at(4) },
  ];
  const steps = stepsOf(refund({ statusTimeLine, coins: 100, cash_amt: 0 }));
  const again = ['Transaction failed', 'Reattempt scheduled'];
  expect(steps.map(({ title }) => title)).toEqual([
    'Refund initiated',
    'Refund attempted',
    ...again,
    'Refund attempted 2nd time',
    ...again,
    'Refund attempted 3rd time',
    ...again,
    'Refund attempted 4th time',
    'Transaction failed',
    'Amount sent as Vesk Coins',
  ]);
  expect(steps.slice(2, 4)).toMatchObject([
    { text: 'Due to: Unknown account', time: '05:30 pm, 1 Mar 2026' },
    { text: 'Refund will be reattempted at 5:30 pm on 2 Mar 2026' },
  ]);
});

const statusTimeLine = [tried(1)];
test.each<[string, Partial<RefundPayout>, string | undefined]>([
  ['has not begun', { cash_amt: 100 }, undefined],
  ['is on its way', { statusTimeLine, cash_amt: 100 }, 'Waiting to receive the ANR from our bank'],
  ['has come as coins', { statusTimeLine, coins: 100, cash_amt: 0 }, undefined],
  [
    'comes partly as coins',
    { statusTimeLine, coins: 60, cash_amt: 40 },
    'Waiting to receive the ANR from our bank',
  ],
  ['has arrived', { statusTimeLine, coins: 60, cash_amt: 40, utr: '552749' }, 'UTR : 552749'],
  ['has bounced', { statusTimeLine, cash_amt: 100, status: 'failed' }, 'Our team is looking into this.'],
])('the hint for a refund that %s', (_, parts, title) => {
  expect(hintOf(refund(parts))?.title).toBe(title);
});
