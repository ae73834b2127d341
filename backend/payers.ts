/*
 * Remembers for each user what they paid with, so that it can be offered again. A used method
 * comes in unchecked: readMethod turns it into one of three known shapes or nothing, and
 * keepMethod then puts it first in the payer's list. A card with a known beginning is stored as
 * well, under a token made here.
 */
import type { PreferredPaymentMethod, SavedCard } from '@/domain/records';
import { isRecord, text } from './checks';
import { newId } from './ids';
import type { State, StoredPayer } from './state';

const kept = 12;

export const payerOf = (state: State, userId: string): StoredPayer => {
  // A first look creates the entry, and callers get the stored object itself, so setting its
  // fields changes the state.
  state.payers[userId] ??= { cards: [], methods: [] };
  return state.payers[userId];
};

/** Offers what was paid with next time. Of a card only what its owner recognises it by is known here. */
export const keepMethod = (state: State, userId: string, used: unknown) => {
  const payer = payerOf(state, userId);
  const method = readMethod(used, payer);
  if (!method) return;
  // Comparing as text works since readMethod writes each kind's keys in the same order.
  const isOther = (other: PreferredPaymentMethod) => JSON.stringify(other) !== JSON.stringify(method);
  payer.methods = [method, ...payer.methods.filter(isOther)].slice(0, kept);
  const card = method.type === 'CARD' && isRecord(used) && readCard(used.card);
  // Tokens are new each time, so the masked number tells whether a card is held.
  if (card && !payer.cards.some(({ card_number }) => card_number === card.card_number))
    payer.cards = [card, ...payer.cards];
};

const readMethod = (used: unknown, { cards }: StoredPayer): PreferredPaymentMethod | undefined => {
  if (!isRecord(used)) return;
  const { upi, card, netbanking } = used;
  if (used.type === 'UPI' && isRecord(upi))
    return {
      type: 'UPI',
      upi: {
        txn_flow_type: text(upi.txn_flow_type),
        payer_vpa: text(upi.payer_vpa),
        payer_app: text(upi.payer_app),
      },
    };
  const saved = isRecord(card) && cards.find(({ card_token }) => card_token === card.card_token);
  // A saved "411111-XXXXXX-1234" gives "1234".
  const last = /\d{4}$/.exec(saved ? saved.card_number : isRecord(card) ? text(card.last_four_digits) : '');
  if (used.type === 'CARD' && last) return { type: 'CARD', card: { last_four_digits: last[0] } };
  if (used.type === 'NB' && isRecord(netbanking))
    return { type: 'NB', netbanking: { bankName: text(netbanking.bankName) } };
};

const readCard = (card: unknown): SavedCard | undefined => {
  if (!isRecord(card) || !/^\d{6}$/.test(text(card.card_isin))) return;
  const card_isin = text(card.card_isin);
  return {
    card_number: `${card_isin}-XXXXXX-${text(card.last_four_digits)}`,
    card_brand: text(card.card_brand),
    card_isin,
    card_token: newId('card'),
  };
};
