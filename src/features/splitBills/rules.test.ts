/*
 * Checks how the host's refund is worked out and which ways are offered for it. A table runs
 * `refundChoice` over different mixes of money, coins, expenses and earlier choices. Two further
 * tests cover the refund that follows from the host's payments and the form in which a chosen way
 * is sent.
 */
import { expect, test } from 'vitest';
import type { CreditMethod, GameReceipt, SplitBillData } from '@/domain/records';
import { refundChoice, refundIn, refundTo, trialOf } from './rules';

const upi = (id: string, address: string, isDefault = false): CreditMethod => ({
  id,
  account_type: 'vpa',
  vpa: { address },
  default: isDefault,
});
/**
 * The default is deliberately second: where neither a chosen way nor the source fits, the first
 * address is offered, which here is not the default.
 */
const methods = [upi('fund_1', 'asha@okbank'), upi('fund_2', 'asha@upi', true)];

interface Case {
  /** Rupees of the advance, and how many of them were coins. */
  paid?: [advance: number, coins: number];
  expenses?: number;
  refund: number;
  selected?: string;
  tempSelected?: string;
}

const source = 'source';
const coins = 'veskcoins';

// The way besides coins is the first that fits among the selected one, the one offered last, the
// source and the addresses. With 200 paid and 300 to refund the source drops out, so asha@okbank
// is offered and the choice of the source counts as unsuited.
test.each<[string, Case, ways: string[], isUnsuited: boolean]>([
  [
    'goes back where it was paid from',
    { paid: [276, 0], refund: 195, selected: source },
    [source, coins],
    false,
  ],
  [
    'is more than the source can take',
    { paid: [200, 0], refund: 300, selected: source },
    ['asha@okbank', coins],
    true,
  ],
  [
    'keeps the UPI id on offer',
    { paid: [276, 0], refund: 1, selected: coins, tempSelected: 'asha@upi' },
    ['asha@upi', coins],
    false,
  ],
  [
    'was to go to a UPI id that is gone',
    { paid: [276, 0], refund: 1, tempSelected: 'old@upi' },
    [source, coins],
    false,
  ],
  ['was paid in coins alone', { paid: [276, 276], refund: 1, selected: source }, [coins], true],
  [
    'was paid in coins but for expenses',
    { paid: [276, 276], expenses: 50, refund: 1, selected: source },
    ['asha@okbank', coins],
    true,
  ],
  [
    'comes in coins and in money',
    { paid: [276, 100], refund: 195, selected: source },
    [source, coins],
    false,
  ],
  ['was paid by nobody', { refund: 0, selected: 'asha@upi' }, ['asha@upi', coins], false],
])('a refund that %s', (_, { paid = [0, 0], expenses = 0, refund, ...chosen }, ways, isUnsuited) => {
  // A case without `paid` stands for no advance at all, which must not count as paid in coins
  // although 0 equals 0.
  const [booking_advance_host, host_coins_avl] = paid;
  const receipt = { booking_advance_host, host_coins_avl, added_expense: expenses } as GameReceipt;
  const split = { to_refund_host_at_bill_split: refund } as SplitBillData;
  expect(refundChoice({ receipt, split, methods, ...chosen })).toMatchObject({ ways, isUnsuited });
});

// 276 + 150 - 198 gives 228. A share of 500 would give -74, which is held at 0. A refund that the
// backend names, 227.9, wins over the calculation.
test('a refund that the backend does not name is what the host has paid beyond their share', () => {
  const extras = { bookingAdvance: 276, addedExpense: 150 };
  const refund = (split: Partial<SplitBillData>) => refundIn(trialOf(6, split as SplitBillData, extras));
  expect(refund({ final_share_per_head: 198 })).toBe(228);
  expect(refund({ final_share_per_head: 500 })).toBe(0);
  expect(refund({ final_share_per_head: 198, to_refund_host_at_bill_split: 227.9 })).toBe(227.9);
});

test('only the host’s usual way goes out as their default', () => {
  expect(refundTo('asha@upi', methods)).toEqual({ type: 'UPI', fund_id: 'fund_2', isDafault: true });
  expect(refundTo('asha@okbank', methods)).toEqual({ type: 'UPI', fund_id: 'fund_1', isDafault: false });
  expect(refundTo(source, methods)).toEqual({ type: 'Source', id: '', isDafault: false });
});
