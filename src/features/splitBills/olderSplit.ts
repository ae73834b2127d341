import { splitShare } from '@/domain/bills';
import { isNoShow, newGuestNames, sharersOf } from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import type { LegacyGamePayment } from '@/domain/records';
import type { SplitBill } from './bill';

interface Row {
  title: string;
  imageUrl?: string;
  amount: number;
}

/** What a split of an older game's bill among so many would come to. */
export interface OlderSplit {
  share: number;
  /** What counts of the players' payments; `paid` is more where some of it goes back. */
  received: (Row & { paid: number })[];
  pending: (Row & { isGuest?: true })[];
}

export const olderSplitOf = (
  { game, total, noShows, cancellations, expenses }: SplitBill,
  payments: LegacyGamePayment[],
  players: number,
): OlderSplit => {
  const bill = Math.max(0, addAmounts(total, expenses, -noShows, -cancellations));
  const booker = game.booked_by === 'NA' ? '' : game.booked_by._id;
  const came = game.users
    .filter(({ _id }) => !isNoShow(game, _id))
    .map(({ _id, handle, profile_picture }) => {
      const own = payments.filter(({ user }) => user?._id === _id);
      const paid = addAmounts(
        ...own.flatMap(({ amount, coin, joining_service_fee = 0 }) => [amount, coin, -joining_service_fee]),
        // Whoever booked the slot has laid out the expenses, too.
        _id === booker ? expenses : 0,
      );
      return { _id, title: handle, imageUrl: profile_picture, paid };
    });
  const paidByOthers = came.filter(({ _id }) => _id !== booker).map(({ paid }) => paid);
  const share = splitShare(bill, players, paidByOthers, true);
  const sharers = came.map(({ _id, ...row }) => ({
    ...row,
    // Whoever booked also bears what the others' rounded shares leave of the bill.
    due: _id === booker ? addAmounts(bill, -share * (players - 1)) : share,
  }));
  const { offline_users = [] } = game;
  const guests = [
    ...offline_users.map(({ name }) => name),
    ...newGuestNames(offline_users, players - sharersOf(game).length),
  ];
  return {
    share,
    received: sharers
      .filter(({ paid }) => compareAmounts(paid, 0) > 0)
      .map(({ due, ...row }) => ({ ...row, amount: Math.min(row.paid, due) })),
    pending: [
      ...sharers
        .map(({ paid, due, ...row }) => ({ ...row, amount: addAmounts(due, -paid) }))
        .filter(({ amount }) => compareAmounts(amount, 0) > 0),
      ...guests.map((title) => ({ title, amount: share, isGuest: true as const })),
    ],
  };
};
