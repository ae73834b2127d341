import { afterCoins } from '@/domain/cart';
import { addAmounts } from '@/domain/money';
import type { UserRecord } from '@/domain/records';
import type { SplitBill } from './bill';
import type { ShareCart } from './checkout';

interface Given {
  bill: SplitBill;
  user: UserRecord;
  /** For whom the player pays, beside themselves: players' and guests' ids. */
  others: string[];
  /** To spend. */
  user_coins: number;
}

/** The player's own share comes first. Whoever owes nothing any more is left out. */
export const shareCartOf = ({ bill: { game, owed }, user, others, user_coins }: Given): ShareCart => {
  const payees = [user._id, ...others].flatMap((id) => owed.find(({ _id }) => _id === id) ?? []);
  const total = addAmounts(...payees.map(({ amount }) => amount));
  return { game, user, payees, total, ...afterCoins(total, user_coins) };
};
