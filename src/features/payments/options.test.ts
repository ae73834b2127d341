/*
 * Checks which rows `paymentOptions` builds from past payments, and how the card form judges and
 * shapes what is typed. The card tests start from one good card and change single fields, so each
 * row shows which check speaks first.
 */
import { expect, test } from 'vitest';
import type { PaymentMethodGroups, SavedCard } from '@/domain/records';
import { cardNumberText, cardProblem, expiryText } from './cards';
import { paymentOptions } from './options';

/**
 * `card_number` ends with `last`, the part by which a past card payment finds its saved card.
 */
const card = (last: string): SavedCard => ({
  card_number: `411111-XXXXXX-${last}`,
  card_brand: 'VISA',
  card_isin: '411111',
  card_token: last,
});

const kotak = {
  paymentMethodType: 'NB' as const,
  paymentMethod: 'NB_KOTAK',
  juspayBankCode: 'NB_KOTAK',
  description: 'Kotak Bank',
  nickName: 'Kotak Bank',
};

const upi = (txn_flow_type: string, payer_vpa: string, payer_app = '') => ({
  type: 'UPI' as const,
  upi: { txn_flow_type, payer_vpa, payer_app },
});

// Three past ways have nothing left to match: an app that isn't installed, a card that isn't saved
// and a bank that isn't listed. Card 2222 is saved but was not paid with, so it is missing too.
test('only what can be paid with now is offered again', () => {
  const {
    recent,
    upi: ids,
    cards,
  } = paymentOptions({
    preferred: [
      upi('COLLECT', 'asha@upi'),
      upi('INTENT', '', 'app.installed'),
      upi('INTENT', '', 'app.gone'),
      { type: 'CARD', card: { last_four_digits: '1111' } },
      { type: 'CARD', card: { last_four_digits: '9999' } },
      { type: 'NB', netbanking: { bankName: 'NB_KOTAK' } },
      { type: 'NB', netbanking: { bankName: 'NB_GONE' } },
    ],
    cards: [card('1111'), card('2222')],
    paymentMethods: { NB: { 'Kotak Bank': kotak } } satisfies PaymentMethodGroups,
    availableApps: [{ appName: 'Paytm', packageName: 'app.installed' }],
  });
  const titles = (rows: typeof recent) => rows.map(({ title }) => title);
  expect(titles(recent)).toEqual(['asha@upi', 'Paytm', '1111', 'Netbanking - Kotak']);
  expect(titles(ids)).toEqual(['asha@upi', 'Paytm']);
  expect(titles(cards)).toEqual(['1111']);
});

/**
 * Its checksum is 30, so it passes; with a last digit of 2 it is 31 and fails.
 */
const good = { number: '4111-1111-1111-1111', name: 'Asha Rao', expiry: '05/29', code: '123' };

// Where two fields are wrong, the number is named before the expiry. The nines pass the checksum
// (140) but fit no brand. In March 2027, "03/27" is 0 months away and good, "02/27" is -1 and
// over.
test.each([
  ['', {}],
  ['All fields are mandatory', { code: '' }],
  ['Credit card number is invalid', { number: '4111-1111-1111-1112', expiry: '01/20' }],
  ['Credit card number is invalid', { number: '9999-9999-9999-9995' }],
  ['Cardholder name is not complete', { name: '  ' }],
  ['Credit card expiration date is invalid', { expiry: '02/27' }],
  ['Credit card expiration date is invalid', { expiry: '13/29' }],
  ['', { expiry: '03/27' }],
  ['Credit card CVC is invalid', { code: '1234' }],
  ['', { number: '3782-8224-6310-005', code: '1234' }],
  ['Credit card CVC is invalid', { number: '3782-8224-6310-005' }],
])('"%s" is said of a card with %j', (problem, change) => {
  expect(cardProblem({ ...good, ...change }, new Date('2027-03-15T12:00:00'))).toBe(problem);
});

test('numbers are shaped while they are typed', () => {
  expect(['41', '41111', '4111-1111-1111-1111-9'].map(cardNumberText)).toEqual([
    '41',
    '4111-1',
    '4111-1111-1111-1111',
  ]);
  // The slash comes with the third digit. "05/2029" is first cut to 052029, then to 0529, as a 20
  // in the middle of six digits is dropped.
  expect(['0', '05', '052', '05/29', '05/2', '05/2029', '12 / 2030'].map(expiryText)).toEqual([
    '0',
    '05',
    '05/2',
    '05/29',
    '05/2',
    '05/29',
    '12/30',
  ]);
});
