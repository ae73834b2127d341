import { idOf } from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import type { CreditMethod, GameReceipt, PreSplitExtras, SplitBillData } from '@/domain/records';
import { type CreditMethodId, chosenMethod, defaultMethodOf, isSourceOffered } from '@/domain/refunds';
import { fillIn } from '@/server/needs';
import type { SplitBill } from './bill';
import type { HostPaymentDetails } from './requests';

/** All that the host goes by when they split a bill. Once it changes, they have to look again. */
export const groundsOf = ({ game, total, noShows, cancellations, expenses }: SplitBill): string => {
  const { users, offline_users = [], no_shows = [] } = game;
  return JSON.stringify([
    users.map(idOf),
    offline_users.map(({ _id }) => _id),
    no_shows.map(({ user }) => user),
    [total, noShows, cancellations, expenses],
  ]);
};

/** What a split among so many would come to. */
export interface Trial {
  players: number;
  split: SplitBillData;
  extras: PreSplitExtras;
}

/** The host's refund follows from the rest where the backend doesn't name it. */
export const trialOf = (players: number, split: SplitBillData, extras: PreSplitExtras): Trial => {
  const { bookingAdvance, addedExpense } = extras;
  const beyondShare = addAmounts(bookingAdvance, addedExpense, -split.final_share_per_head);
  return {
    players,
    split: fillIn(split, { to_refund_host_at_bill_split: Math.max(0, beyondShare) }),
    extras,
  };
};

/** Rupees that the host has paid beyond their own share. */
export const refundIn = ({ split }: Trial): number => split.to_refund_host_at_bill_split;

export interface RefundChoice {
  /** What goes which way. */
  text: string;
  ways: CreditMethodId[];
  hasSource: boolean;
  /** Another way can be picked, too. */
  isOpen: boolean;
  /** What the host has chosen before doesn't suit this refund: it comes as coins unless they say otherwise. */
  isUnsuited: boolean;
}

interface Refunded {
  receipt: GameReceipt;
  split: SplitBillData;
  methods: CreditMethod[];
  /** Nothing where it isn't among the host's methods any more. */
  selected?: CreditMethodId;
  /** The way besides coins that was offered last. */
  tempSelected?: CreditMethodId;
}

/** The ways that are offered for the host's refund. */
export const refundChoice = ({ receipt, split, methods, selected, tempSelected }: Refunded): RefundChoice => {
  const { booking_advance_host: advance = 0, host_coins_avl: coins = 0, added_expense } = receipt;
  const isAllCoins = advance > 0 && compareAmounts(coins, advance) === 0;
  const hasSource = isSourceOffered(receipt, split);
  const isOpen = !isAllCoins || added_expense > 0;

  const addresses = methods.flatMap(({ vpa }) => vpa?.address ?? []);
  const other = [selected, tempSelected, 'source', ...addresses].find((way = '') =>
    way === 'source' ? hasSource : addresses.includes(way),
  );
  return {
    text: refundText(coins, advance, isAllCoins, added_expense),
    ways: [...(isOpen && other ? [other] : []), 'veskcoins'],
    hasSource,
    isOpen,
    isUnsuited: isAllCoins
      ? selected !== undefined && selected !== 'veskcoins'
      : selected === 'source' && !hasSource,
  };
};

const refundText = (coins: number, advance: number, isAllCoins: boolean, expenses: number) => {
  if (coins <= 0) return 'Your excess payment and any added expense will be refunded via this method.';
  if (!isAllCoins)
    return `Coins portion of your original payment (Rs. ${coins}) will be refunded as Vesk Coins. Balance will be refunded via this method.`;
  return expenses > 0
    ? `Original payment of Rs. ${advance} (paid in Vesk Coins) will be refunded as Vesk Coins. Added expenses will be refunded via this method.`
    : 'Since your original payment was in Vesk Coins, the refund will be made in Vesk Coins.';
};

/** A chosen way as the split of the bill names it. */
export const refundTo = (method: CreditMethodId, methods: CreditMethod[]): HostPaymentDetails | undefined => {
  const chosen = chosenMethod(method, methods);
  if (!chosen) return;
  const { type, rpx_fund_id: fund_id } = chosen;
  return { ...(fund_id ? { fund_id } : { id: '' }), type, isDafault: method === defaultMethodOf(methods) };
};
