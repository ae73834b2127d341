import type { VeskCoinTransaction } from '@/domain/records';
import { userVeskCoins, userVeskCoinsAmount } from '@/store/actions/coins';
import { useAppDispatch } from '@/store/hooks';
import type { Asking } from '@/store/store';
import { usePages } from '@/ui/usePages';

export type CoinEntry = VeskCoinTransaction & { _id: string };

const pageSize = 10;

/** What came and went, the latest first, page by page; the balance in the store fits to it. */
export const useCoins = () => {
  const dispatch = useAppDispatch();
  return usePages((skip) => dispatch(loadCoins(skip)), pageSize);
};

const loadCoins =
  (skip: number): Asking<CoinEntry[]> =>
  async (dispatch) => {
    const [page, balance] = await Promise.all([
      userVeskCoins(skip),
      skip === 0 ? dispatch(userVeskCoinsAmount()) : undefined,
    ]);
    if (balance?.ok === false) return balance;
    // The entries have no ids. Of one kind there is only one at a time.
    return page.ok ? { ...page, data: page.data.map((entry) => ({ ...entry, _id: idOf(entry) })) } : page;
  };

const idOf = ({ type, amount, booking_id, created_at }: VeskCoinTransaction) =>
  [created_at, type, amount, booking_id].join(' ');
