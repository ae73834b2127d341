/*
 * Turns a game's money into receipt cards: the whole bill, its division into shares, and the
 * host's own settlement with the tips that go with it. The sums are worked out beforehand by
 * `billOf`, `hostBalance` and `accountOf`; the parts here choose rows, titles and order, and give
 * an empty list where there is nothing to show. No state is kept between them.
 */
import { addAmounts } from '@/domain/money';
import type { ReceiptRefund } from '@/domain/records';
import { inPlayers } from '@/domain/text';
import { accountOf, isForJoining } from '@/features/gameWallet/rules';
import { nameAmong } from '@/features/refunds/rules';
import { billOf, hostBalance, ownPayments } from './account';
import { type Block, minus, row, when } from './blocks';
import { isToSplit, type Part, paymentRows } from './parts';

export const bill: Part = (seen, stage) => {
  const { split, receipt } = seen;
  // `when` gets its entry ready built, so `minus` formats an amount even where the row is then
  // dropped; the zeros give it a number.
  const { venue_offer = 0, coupon_amount = 0, added_expense } = receipt;
  // No-shows and leavers are 0 until the bill was split, so their rows stay away before that. A
  // slot of 1000 with an offer of 100, a fee of 50 and no-shows of 200 comes to 750.
  const { noShows, leavers, total } = billOf(seen);
  return [
    {
      kind: 'bill',
      heading: stage === 'pending' ? 'Bill projection' : 'Bill details',
      data: [
        row('Slot Cost', receipt.slot_cost),
        ...when(venue_offer > 0, minus('Venue Offer', venue_offer)),
        ...when(coupon_amount > 0, minus('Coupon Discount', coupon_amount)),
        row('Service Fee', receipt.service_fee, 'service_fee'),
        ...when(noShows > 0, minus('No-shows', noShows, 'no_show')),
        ...when(leavers > 0, minus('Player cancellations', leavers, 'player_cancel')),
        ...when(added_expense > 0, row('Added Expense', added_expense, 'added_expense')),
      ],
      total: row(split.final_number_of_players_splitting > 0 ? 'Amount to split' : 'Total', total),
      totalBlue: true,
      bottom: true,
    },
  ];
};

export const splitUp: Part = (seen) => {
  const { individual_split: share, number_of_players_split: players } = seen.receipt;
  if (seen.game.booking_status === 'cancelled' || share === 'NA' || players === 'NA') return [];
  const { total } = billOf(seen);
  // Shares of 334 for 3 players make 1002 on a bill of 1000: 2 is less than 3, so it counts as
  // rounding and 1000 is shown. Shares of 340 make 1020, which is shown as it stands.
  const shares = addAmounts(share * players);
  return [
    {
      kind: 'bill',
      heading: 'Individual split',
      data: [
        // Who booked bears what the shares leave of the bill.
        row('Amount to split', shares - total < players ? total : shares),
        { title: 'Number of players', value: inPlayers(players) },
      ],
      total: row('Split up', share),
      bottom: true,
    },
  ];
};

/** What the host has laid out for their share and for others, what came back of it, and what is still to come. */
export const yourShare: Part = (seen) => {
  const { share, paid, joined, payments, expenses } = accountOf(seen, seen.userId);
  const { refunds, isOwing, collected, open, outside } = hostBalance(seen);
  // With nothing open, a host who paid 500 on a share of 300 still gets the refund heading, with 0
  // as the amount.
  const isRefund = open < 0 || (open === 0 && addAmounts(paid, expenses) > share);
  // Without a pending due, `open` is the pending refund with its sign turned. Above 0 it is money
  // the host holds, and no `pay` block follows.
  const isExcess = open > 0 && !isOwing;
  // Payments for joining have their own row from `joined` and would otherwise be listed twice.
  const others = payments.filter((payment) => !isForJoining(payment));
  const [advance, later] = paymentRows(seen, others, 'Booking Advance Paid', 'Paid');
  const isByHand = ({ reason }: ReceiptRefund) => reason === 'host_refund_after_split_manual';
  const byHand = refunds.filter(isByHand);
  const byItself = refunds.filter((refund) => !isByHand(refund));
  // The total drops the sign of `open`, as its title tells the direction. `outside` is 0 until
  // somebody has completed the game, so the last two tips wait for that and exclude each other.
  return [
    {
      kind: 'bill',
      heading: isRefund ? 'Your refund' : 'Pending payment',
      data: [
        row('Your Share', share),
        ...when(joined > 0, minus('Joining Advance Paid', joined)),
        ...advance,
        ...when(expenses > 0, minus('Added Expense', expenses)),
        ...when(collected > 0, row('Collected offline by you', collected)),
        ...later,
        ...[...byHand, ...byItself].map((refund) => row(nameAmong(refunds, refund), refund.amount)),
        ...when(outside > 0, minus('Paid offline to venue', outside)),
        ...when(outside < 0, row('Refunded offline', -outside)),
      ],
      total: row(
        isExcess ? 'Excess amount held by you' : isRefund ? 'Amount to be refunded' : 'Amount to pay',
        Math.abs(open),
      ),
      bottom: true,
    },
    ...when<Block>(isOwing, { kind: 'pay' }),
    ...when<Block>(open < 0, {
      kind: 'tip',
      title: 'Heads Up',
      subtitle: 'Excess payment made by you will be refunded once all other players have paid their share.',
      subtitle2: 'If you collect any payment offline from a player please mark the said player as paid.',
    }),
    ...when<Block>(outside < 0, {
      kind: 'tip',
      title: 'Note',
      subtitle: 'Your refund amount has been recorded as received offline.',
    }),
    ...when<Block>(outside > 0, {
      kind: 'tip',
      title: 'Paid Offline',
      subtitle:
        'The game has concluded, and your balance payment has been successfully recorded as collected offline.',
    }),
  ];
};

/**
 * Needs both a venue that takes payments in the app and a payment that could come back.
 */
export const excessComesBack: Part = (seen) =>
  when<Block>(isToSplit(seen) && ownPayments(seen).length > 0, {
    kind: 'tip',
    title: 'Remember',
    subtitle:
      'Excess payment made by you will be refunded once you split the bill at the end of the game and all other players pay their share.',
  });

export const slotIsToBook: Part = () => [
  {
    kind: 'tip',
    title: 'Note',
    subtitle: 'The final cost of the slot will be determined at the time of booking.',
  },
];
