/*
 * Lays out what a player reads about payments, bill and outcome, each part giving a list of blocks
 * that may be empty. The shared signature lets `below` wrap any part and lets parts be joined in
 * any order. Figures come from account.ts and the game wallet's rules, while `ending` looks up its
 * words by stage and then by viewer. The host's parts build on `paymentRows` and `isToSplit` from
 * here.
 */
import { bookingHost, hasStarted } from '@/domain/games';
import { addAmounts, inRs } from '@/domain/money';
import type { IncomingPayment } from '@/domain/records';
import { refundState } from '@/domain/refunds';
import { india } from '@/domain/time';
import { accountOf, isCharged, isForJoining, sumOf } from '@/features/gameWallet/rules';
import { ownPayments, partsPerHead, type Seen, type Stage, shareOf, type Viewer } from './account';
import { type Block, minus, type Row, row, when } from './blocks';

/** A part of a receipt; none where its game has nothing to say about it. */
export type Part = (seen: Seen, stage: Stage, viewer: Viewer) => Block[];

/** With a line that parts it from what is above. */
export const below =
  (part: Part): Part =>
  (...seen) => {
    // The part runs first, so that one with nothing to show leaves no stray line behind.
    const blocks = part(...seen);
    return blocks.length > 0 ? [{ kind: 'line' }, ...blocks] : [];
  };

/** Before the split, and of whoever has no share in it. */
export const received: Part = (seen, stage, viewer) => {
  const payments = ownPayments(seen);
  const { cancellation_users = [] } = seen.receipt;
  const hosts = viewer === 'host';
  // Gives false, undefined or the entry found; the next step treats the first two alike. Only
  // somebody who has left can have a cancellation fee shown here.
  const fee =
    stage === 'left' &&
    cancellation_users.find(({ for_whom_user_id }) => for_whom_user_id._id === seen.userId);
  const more = hosts ? aboutBooking(seen) : fee && `${inRs(fee.game_amount)} charged as a cancellation fee`;
  // Without a payment there is no card, so the cancellation fee isn't shown either.
  if (payments.length === 0) return [];
  return [
    {
      kind: 'bill',
      heading: 'Payments received',
      data: payments.map((payment) => {
        const { user_details, amount } = payment;
        // A host may have paid for joining as well as for booking. Only the booking payments carry
        // the note from `aboutBooking`, while for others each payment carries the fee note. An
        // empty note becomes undefined.
        const isBooking = hosts && !isForJoining(payment);
        return {
          ...row(user_details.handle || user_details.name, amount),
          imageUrl: user_details.profile_picture,
          extraText: isBooking ? 'At the time of booking' : 'At time of joining',
          coinData: ((isBooking || !hosts) && more) || undefined,
        };
      }),
      ...(hosts && { total: row('Total', sumOf(payments)), totalBlue: true, bottom: true }),
    },
  ];
};

const aboutBooking = (seen: Seen): string => {
  const { host_coins_avl: coins = 0, refund_details = [] } = seen.receipt;
  const refund = refund_details.find(
    ({ reason, user_details }) =>
      reason === 'host_refund_host_cancellation' && user_details._id === seen.userId,
  );
  // What a host who cancelled didn't get back counts as the service fee: 1000 paid and 950
  // refunded leave 50. Without such a refund nothing is reported as kept.
  const kept = refund ? addAmounts(accountOf(seen, seen.userId).paid, -refund.amount) : 0;
  return [
    ...when(coins > 0, `${coins} coins used`),
    ...when(kept > 0, `${inRs(kept)} service fee not refunded`),
  ].join('\n');
};

/** What joining has cost. */
export const advance: Part = (seen) => {
  const payments = ownPayments(seen);
  const total = sumOf(payments);
  // The payments already include the fee, so it is taken out for its own row: 500 paid with a fee
  // of 20 reads 480 and 20, and the total stays 500.
  const fee = addAmounts(...payments.map(({ service_fee }) => service_fee));
  return [
    {
      kind: 'bill',
      heading: 'Bill details',
      data: [row('Joining advance', addAmounts(total, -fee)), row('Service Fee', fee, 'service_fee')],
      total: row('Total', total),
      bottom: true,
    },
  ];
};

export const projection: Part = (seen) => {
  const { slot, serviceFee, expenses } = partsPerHead(seen);
  // The fee for joining takes the place of the service fee per head, so the total can differ from
  // the share. A share of 250 with a fee part of 10 leaves 240 for the slot; a joining fee of 15
  // makes it 255.
  const fee = seen.receipt.joining_service_fee || serviceFee;
  return [
    {
      kind: 'bill',
      heading: 'Bill projection',
      data: [
        row('Your share', slot, 'share_per_head'),
        ...when(expenses > 0, row('Added Expense', expenses, 'added_expense')),
        row('Service Fee', fee, 'service_fee'),
      ],
      total: row('Total', addAmounts(slot, expenses, fee)),
    },
  ];
};

export const yourBill: Part = (seen, stage) => {
  // Expenses are part of the share and come off its first row, while the joining fee lies on top.
  // A share of 250 with expenses of 20 and a fee of 10 reads 230, 10 and 20, in total 260.
  const { share, expenses } =
    stage === 'noShow'
      ? // They have no part in the split: what they had paid is kept.
        { share: accountOf(seen, seen.userId).paid, expenses: 0 }
      : { share: shareOf(seen), expenses: partsPerHead(seen).expenses };
  const fee = seen.receipt.joining_service_fee;
  return [
    {
      kind: 'bill',
      heading: 'Your bill',
      data: [
        row('Share per head', addAmounts(share, -expenses)),
        ...when(fee > 0, row('Service Fee', fee, 'service_fee')),
        ...when(expenses > 0, row('Added expense', expenses, 'added_expense')),
      ],
      total: row('Total', addAmounts(share, fee)),
      bottom: true,
    },
  ];
};

/** What of the player's share is paid, and the way to pay the rest. */
export const yourPayments: Part = (seen) => {
  const { game, refunds, userId } = seen;
  const { payments, share, fee, paid, due } = accountOf(seen, userId);
  const isOpen = due?.status === 'pending';
  // Above 0 the player has paid too little, below 0 too much. With a share of 300, 200 paid and no
  // pending due, the missing 100 is shown as paid offline and the balance as 0; with 350 paid, 50
  // is a refund.
  const left = addAmounts(share, -paid);
  // A host has collected it, or whoever completed the game.
  const isOffline = !isOpen && left > 0;
  const isOver = /^completed$/i.test(game.split_status || '');
  const pay = when<Block>(isOpen, { kind: 'pay' });
  const note = when<Block>(isOffline, {
    kind: 'tip',
    title: 'Note',
    subtitle: `${isOver ? 'The game has concluded, and your' : 'Your'} pending payment has been successfully recorded as collected offline.`,
  });
  // Without payments there is no card to show, but an open share can still be paid and an offline
  // one is still noted.
  if (payments.length === 0) return [...pay, ...note];
  // The refunds run from the oldest on, so the last is the latest. The title is used only where
  // too much was paid.
  const refund = refundState(refunds.at(-1)?.status) === 'done' ? 'Amount Refunded' : 'Amount to be Refunded';
  return [
    {
      kind: 'bill',
      heading: 'Your payments',
      data: [
        row('Total Bill', addAmounts(share, fee)),
        ...paymentRows(seen, payments, 'Joining Advance Paid', 'Amount paid').flat(),
        ...when(isOffline, minus('Paid offline', left)),
      ],
      total: row(left < 0 ? refund : 'Balance to be paid', isOffline ? 0 : Math.abs(left)),
      bottom: true,
    },
    ...pay,
    ...when<Block>(isOpen, {
      kind: 'tip',
      title: 'Remember',
      subtitle:
        'If you’ve paid this offline to the host or to the venue, remind the host to update the same on the app.',
    }),
    ...note,
  ];
};

/** Each payment for the player's share: those from before the split, and those since. */
export const paymentRows = (
  { split, userId }: Seen,
  payments: IncomingPayment[],
  before: string,
  since: string,
): [Row[], Row[]] => {
  // Only counts the payments made since the split; the amounts themselves come from `payments`.
  const later = split.wallet_history.filter(
    ({ gwt_id: { by_whom, reason } }) => by_whom === userId && reason === 'player_paying_after_split',
  );
  // Relies on `payments` having the later ones at its end: of 3 with 1 since the split, the first
  // 2 are early. The floor of 0 matters because `slice` would count a negative index from the end.
  const early = Math.max(0, payments.length - later.length);
  const rows = (title: string, paid: typeof payments) => paid.map(({ amount }) => minus(title, amount));
  return [rows(before, payments.slice(0, early)), rows(since, payments.slice(early))];
};

const isToCome =
  'The final cost per person will be calculated at the end of game when the host splits the bill.';

/** Where the venue takes no payments in the app, the host can't split the bill. */
export const isToSplit = ({ game }: Seen): boolean => Boolean(game.venue.payments);

export const shareIsToCome: Part = (seen) =>
  when<Block>(isToSplit(seen), { kind: 'tip', title: 'Note', subtitle: isToCome });

/**
 * Says the same as `shareIsToCome` and adds what happens to an advance that doesn't match the
 * final share.
 */
export const shareMayDiffer: Part = (seen) =>
  when<Block>(isToSplit(seen), {
    kind: 'tip',
    title: 'Note',
    subtitle: isToCome,
    subtitle2:
      'Should your advance payment exceed or fall short of this amount, we will either issue a refund or seek additional payment accordingly.',
  });

export const left: Part = () => [{ kind: 'end', status: 'left_the_game', text: 'Left' }];

/** Why there was no game, or no share of it. */
export const ending: Part = (seen, stage, viewer) => {
  // A stage without an entry gives no block. A viewer without words of their own, such as a host
  // marked as a no-show, gets the title with an empty subtitle.
  const words = endings[stage]?.(seen);
  return words ? [{ kind: 'status', ...words, subtitle: words[viewer] ?? '' }] : [];
};

interface Ending extends Partial<Record<Viewer, string>> {
  title: string;
  grey?: boolean;
  red?: boolean;
}

/**
 * Also used by `bookedOut` once the start time has passed.
 */
const timedOut = {
  title: 'Game Timed out',
  grey: true,
  host: 'A refund has been issued for players who have paid and joined.',
  paid: 'Booking timed out and a refund has been initiated.',
  unpaid: 'Booking timed out as the host did not book the slot.',
};

const endings: Partial<Record<Stage, (seen: Seen) => Ending>> = {
  timedOut: () => timedOut,
  bookedOut: ({ game, now }) => {
    const time = india(game.start_time).format('h:mm A');
    const toCome = {
      host: `A refund will be issued to all players who’ve paid and joined when the game times out at ${time}`,
      paid: 'A refund will be initiated when the game times out or you may leave the game to get your refund.',
    };
    // The spread has to come first: `timedOut` brings a title and words for `unpaid` of its own,
    // which the lines after it replace.
    return {
      ...(hasStarted(game, now) ? timedOut : toCome),
      title: 'Game Booked out',
      grey: true,
      red: true,
      unpaid: 'Venue is no longer available to book as the slot has been booked by another person.',
    };
  },
  cancelled: ({ game, split, userId }) => {
    // Matches this one spelling in upper or lower case; any other cancelled status is put down to
    // the venue.
    const isByHost = /^cancledbyhost$/i.test(game.split_status || '');
    const what = `The ${isByHost ? 'host' : 'venue'} cancelled the game`;
    // The charge is mentioned only to the host who booked. Where there is no booking host, the
    // first host reads the host's words without it.
    const isOwn = isCharged(split) && bookingHost(game)?._id === userId;
    const charged = isOwn ? ' Your payment has been charged as a cancellation fee.' : '';
    return {
      title: 'Game cancelled',
      host: `${what} and a refund has been initiated to all players.${charged}`,
      paid: `${what} and a refund has been initiated.`,
      unpaid: isByHost ? `${what}.` : `${what} and due to unforeseen circumstances.`,
    };
  },
  noShow: () => ({
    title: 'No-Show',
    grey: true,
    paid: 'The host marked you as a ‘no-show’ and the advance paid has been charged as a cancellation fee.',
    unpaid: 'You have been marked as a ‘no-show’ by the host for not turning up at the venue.',
  }),
};
