import { addAmounts, compareAmounts } from './money';
import type { CreditMethod, GameMoney, GameReceipt, HostCreditMethod, SplitBillData } from './records';

/** Where money goes that comes back: "veskcoins", "source" or a UPI address. */
export type CreditMethodId = string;

/** The kind of a chosen method. */
export const kindOf = (method: CreditMethodId): 'veskcoins' | 'source' | 'upi' =>
  method === 'veskcoins' || method === 'source' ? method : 'upi';

/** The player's default: the source account unless another one is marked. */
export const defaultMethodOf = (methods: CreditMethod[]): CreditMethodId => {
  const chosen = methods.find((method) => method.default);
  if (chosen?.account_type === 'vpa') return chosen.vpa?.address ?? 'source';
  return chosen?.isCoin ? 'veskcoins' : 'source';
};

/**
 * Where the host's refund of a game goes: as chosen for it, else by their default. Nothing while that isn't known: the
 * methods may not be loaded, or lack the one that was chosen.
 */
export const methodOfGame = (
  game: Pick<GameMoney, 'host_credit_method'> | undefined,
  methods: CreditMethod[] | undefined,
): CreditMethodId | undefined => {
  if (!game || !methods) return;
  const { host_credit_method: chosen } = game;
  if (chosen === 'NA') return defaultMethodOf(methods);
  if (chosen.type === 'Coins') return 'veskcoins';
  if (chosen.type !== 'UPI') return 'source';
  return methods.find(({ id }) => id === chosen.rpx_fund_id)?.vpa?.address;
};

/** The way back; nothing for a UPI id that isn't among the player's. */
export const chosenMethod = (
  method: CreditMethodId,
  methods: CreditMethod[] = [],
): HostCreditMethod | undefined => {
  if (method === 'veskcoins') return { type: 'Coins' };
  if (method === 'source') return { type: 'Source' };
  const id = methods.find(({ vpa }) => vpa?.address === method)?.id;
  return id ? { type: 'UPI', rpx_fund_id: id } : undefined;
};

/** The source can only take what was paid from it. Coins come back as coins, but expenses were never paid in them. */
export const isSourceOffered = (
  receipt: Pick<GameReceipt, 'booking_advance_host' | 'host_coins_avl' | 'added_expense'> | undefined,
  split: Pick<SplitBillData, 'to_refund_host_at_bill_split'> | undefined,
): boolean => {
  const { booking_advance_host: advance = 0, host_coins_avl: coins = 0, added_expense = 0 } = receipt ?? {};
  const refund = split?.to_refund_host_at_bill_split ?? 0;
  const inCoins = Math.min(coins, Math.max(0, addAmounts(refund, -added_expense)));
  return compareAmounts(addAmounts(advance, -coins), addAmounts(refund, -inCoins)) > 0;
};

export type RefundState = 'done' | 'under_way' | 'failed';

const done = ['completed', 'Completed', 'success'];
const underWay = ['queued', 'scheduled', 'initiated', 'processing', 'pending'];

/** How far a refund is; nothing without a status. */
export const refundState = (status?: string): RefundState | undefined => {
  if (!status) return;
  if (done.includes(status)) return 'done';
  return underWay.includes(status) ? 'under_way' : 'failed';
};
