import { expect, test } from 'vitest';
import type { CreditMethod, HostCreditMethod } from './records';
import { chosenMethod, defaultMethodOf, methodOfGame } from './refunds';

const coins: CreditMethod = { id: 'coins', account_type: 'coins', isCoin: true };
const upi: CreditMethod = { id: 'fund_1', account_type: 'vpa', vpa: { address: 'asha@okbank' } };

test.each<[CreditMethod[], string]>([
  [[coins, upi], 'source'],
  [[{ ...coins, default: true }, upi], 'veskcoins'],
  [[coins, { ...upi, default: true }], 'asha@okbank'],
  [[], 'source'],
])('the default of %j is %s', (methods, method) => {
  expect(defaultMethodOf(methods)).toBe(method);
});

test.each<[string, HostCreditMethod | 'NA', CreditMethod[] | undefined, string | undefined]>([
  ['follows the default', 'NA', [coins, { ...upi, default: true }], 'asha@okbank'],
  ['is the one chosen for it', { type: 'Coins' }, [coins, { ...upi, default: true }], 'veskcoins'],
  ['is a UPI id by its fund', { type: 'UPI', rpx_fund_id: 'fund_1' }, [coins, upi], 'asha@okbank'],
  ['is unknown without its UPI id', { type: 'UPI', rpx_fund_id: 'fund_2' }, [coins, upi], undefined],
  ['is unknown until the methods are there', 'NA', undefined, undefined],
])("a game's method %s", (_, host_credit_method, methods, method) => {
  expect(methodOfGame({ host_credit_method }, methods)).toBe(method);
});

test('a UPI id goes out with its fund, or not at all', () => {
  expect(chosenMethod('asha@okbank', [coins, upi])).toEqual({ type: 'UPI', rpx_fund_id: 'fund_1' });
  expect(chosenMethod('asha@okbank', [coins])).toBeUndefined();
});
