/*
 * Works out what one player reads about the money of a game of the older kind, and lays it out as
 * receipt blocks. `olderBlocks` chooses the parts and runs them in order over the same input,
 * which none of them changes. Much depends on `hosts`: the first host reads the full slot cost,
 * everybody's shares and the guests, while others read their own share and fee. Amounts stay
 * signed numbers until `rows` and `total` format them, so sums are taken before there is any text.
 */
import { perHead } from '@/domain/bills';
import { usualFeePart } from '@/domain/cart';
import { isAmong, isBookedOut, isCalledOff, isOriginalHost } from '@/domain/games';
import { addAmounts, inRupees } from '@/domain/money';
import type {
  CancelledLeavePayment,
  Game,
  LegacyGamePayment,
  LegacyGameReceipt,
  LegacySplitShare,
} from '@/domain/records';
import { type Block, type Row, when } from './blocks';

/** The money of a game of the older kind as one of its players sees it. */
interface OlderSeen {
  game: Game;
  receipt: LegacyGameReceipt;
  payments: LegacyGamePayment[];
  leavePayments: CancelledLeavePayment[];
  userId: string;
  /** What comes on top of a share for having found the game on the feed, as a part of it. */
  feeRate: number;
}

type Part = (seen: OlderSeen) => Block[];

/** What the receipt of a game of the older kind shows to this player. */
export const olderBlocks = (seen: OlderSeen): Block[] => {
  // Whoever has left reads their payments in place of the bill and the shares; the last three
  // parts run for both. The parts are constants declared further down, which works because they
  // are read when this function is called, after the module has loaded.
  const hasLeft = !isAmong(seen.game.users, seen.userId);
  const parts = hasLeft ? [yourPayments] : [bill, splitUp, received, pending];
  return [...parts, cancellations, end, noShow].flatMap((part) => part(seen));
};

/**
 * Goes by the first host alone, unlike `paysSlot` in account.ts, which asks for the booking host
 * before that.
 */
const hosts = ({ game, userId }: OlderSeen) => isOriginalHost(game, userId);

/** An amount with what the row needs to draw it. */
type Amount = Omit<Row, 'value'> & { amount: number };

/**
 * The default `testID` stands before the spread so that a row's own one wins. An amount of -50 is
 * written as a minus sign followed by 50.
 */
const rows = (amounts: Amount[]): Row[] =>
  amounts.map(({ amount, ...row }) => ({
    testID: 'slotCostValue',
    ...row,
    value: amount < 0 ? `- ${inRupees(-amount)}` : inRupees(amount),
  }));

/**
 * Adds the signed amounts, so discounts passed as negatives come off by themselves.
 */
const total = (amounts: Amount[]) => ({
  title: 'Total',
  value: inRupees(addAmounts(...amounts.map(({ amount }) => amount))),
  testID: 'totalValue',
});

/** People with what they have paid, or owe. */
const people = (heading: string, amounts: Amount[]) =>
  when<Block>(amounts.length > 0, { kind: 'bill', heading, data: rows(amounts), total: total(amounts) });

/**
 * For the first host a slot of 1000, a venue offer of 100, a coupon of 50 and a fee of 40 come to
 * 890. Anybody else gets the two figures of `ownBill`, which add up to what the game costs them.
 */
const bill: Part = (seen) => {
  const { amount, commission = 0, coupon_amount = 0, service_fee } = seen.receipt.booking;
  const own = ownBill(seen);
  const amounts: Amount[] = hosts(seen)
    ? [
        { title: 'Slot Cost', amount },
        ...when(commission > 0, { title: 'Venue Offer', amount: -commission }),
        ...when(coupon_amount > 0, { title: 'Coupon Discount', amount: -coupon_amount }),
        { title: 'Service Fee', amount: service_fee, sheet: 'service_fee', testID: 'serviceChargeValue' },
      ]
    : [
        { title: 'Your share of the slot', amount: own.share },
        { title: 'Service Fee', amount: own.fee, sheet: 'service_fee', testID: 'serviceChargeValue' },
      ];
  return [
    { kind: 'bill', heading: 'Bill details', data: rows(amounts), total: total(amounts), totalBlue: true },
  ];
};

/** What the game costs a player. */
const ownBill = (seen: OlderSeen): { share: number; fee: number } => {
  const { game, receipt } = seen;
  // A no-show comes before any reckoning: what was charged for it is taken as the share. Just the
  // first such entry is read here, while `noShow` lists them all.
  const absent = absencesOf(seen)[0];
  if (absent) return { share: addAmounts(absent.amount, absent.coins), fee: absent.joining_service_fee ?? 0 };
  const { split_up_amount: splitUp = 0, limit } = game;
  const { total, service_fee } = receipt.booking;
  // A split amount of 0 or none means there is no split yet, so the share is reckoned from the
  // booking total and the added expense over the player limit.
  const share = splitUp || perHead(addAmounts(total, receipt.added_expense), limit, true);
  // The fee for joining counts whether it is already paid or comes with a share still open. It
  // lies on top of the share, which is then left whole.
  const joiningFee = addAmounts(feePaid(seen), ...openShares(seen).map((open) => feeToCome(seen, open)));
  if (joiningFee > 0) return { share, fee: joiningFee };
  // Without a joining fee the service fee is taken out of the share, so that both rows add up to
  // it. With no split yet, a share of 250, a service fee of 100 and a limit of 10 give a fee of 10
  // and a share of 240.
  const fee = addAmounts(splitUp ? splitUp * usualFeePart : service_fee / limit);
  return { share: addAmounts(share, -fee), fee };
};

/**
 * An entry without a user is nobody's own, as undefined never equals the viewer's id.
 */
const isOwn = ({ userId }: OlderSeen, { user }: { user?: { _id: string } }) => user?._id === userId;

/** The shares that the viewer reads about: the first host all, everybody else their own. */
const sharesOf = (seen: OlderSeen): LegacySplitShare[] => {
  const { game, receipt } = seen;
  // The payment flag decides which list holds the shares: the game's own, or the pending users of
  // the receipt.
  const shares = (game.payment_flag ? game.split_up_users : receipt.pending_users) ?? [];
  return hosts(seen) ? shares : shares.filter((share) => isOwn(seen, share));
};

/**
 * A share with a `paid_amount` but no `paid` is still open, so it can stand under both the
 * received and the pending payments.
 */
const openShares = (seen: OlderSeen) => sharesOf(seen).filter(({ paid }) => !paid);

/** To the host what came for having joined is no part of the game's money. */
const feeToCome = (seen: OlderSeen, { amount, joining_service_fee = 0 }: LegacySplitShare) =>
  !hosts(seen) && joining_service_fee > 0 ? addAmounts(amount * seen.feeRate) : 0;

const feePaid = (seen: OlderSeen) =>
  hosts(seen) ? 0 : addAmounts(...ownPayments(seen).map(({ joining_service_fee }) => joining_service_fee));

/**
 * Payments marked as for a guest are left out even if the viewer made them, and so is their
 * joining fee.
 */
const ownPayments = (seen: OlderSeen) =>
  seen.payments.filter((payment) => !payment.guest && isOwn(seen, payment));

const splitUp: Part = (seen) =>
  when<Block>(hosts(seen) && Boolean(seen.game.payment_flag), { kind: 'splitUp' });

/** Nothing more can be paid in the app. */
const isOver = ({ game }: OlderSeen) => game.booking_status === 'completed' || game.split_up === 'closed';

/**
 * Holds back both `received` and `pending`; for a game called off or booked out, `cancellations`
 * and `end` tell the rest.
 */
const takesPlace = ({ game }: OlderSeen) => !isCalledOff(game) && !isBookedOut(game);

const received: Part = (seen) => {
  if (!takesPlace(seen)) return [];
  const players = sharesOf(seen)
    .filter(({ paid, paid_amount = 0 }) => paid || paid_amount > 0)
    .map((share): Amount => {
      const { user, amount, paid_amount, refund_amount = 0 } = share;
      // Without a `paid_amount` the share's full amount counts as paid. The joining fee can be
      // added here without a check of whose share it is, because a first host gets 0 and others
      // see no shares but their own.
      const paid = addAmounts(paid_amount || amount, feePaid(seen));
      return {
        title: user.handle,
        imageUrl: user.profile_picture,
        amount: paid,
        ...(refund_amount > 0 && isOwn(seen, share) && excess(seen, paid, refund_amount)),
      };
    });
  return people('Payments received', [...players, ...guestsOf(seen, true)]);
};

/** What was paid too much is on its way back once nobody owes anything. */
const excess = (seen: OlderSeen, paid: number, refund: number): Partial<Amount> => {
  const open = hosts(seen) ? owing(seen) : [];
  // For anybody but the first host `open` is empty, so their refund is worded as done.
  const isToCome = open.length > 0 && !isOver(seen);
  const before = inRupees(addAmounts(paid, refund));
  // What players gave them outside the app is no refund; at the end that is all that was open.
  const byHand = [...(hosts(seen) ? givenByHand(seen) : []), ...(isToCome ? [] : open)];
  // Take a refund of 700, one share of 300 marked as paid by hand and one of 300 still open. While
  // the game runs, 400 will be refunded; once it is over the open share comes off too, and 100 has
  // been refunded.
  const given = addAmounts(refund, ...byHand.map(({ amount }) => -amount));
  if (given <= 0) return { before };
  return {
    before,
    extraText: `Extra amount paid of Rs. ${given} ${isToCome ? 'will be' : 'has been'} refunded.`,
    ...(isToCome ? { sheet: 'excess_refund' } : { track: {} }),
  };
};

/**
 * One payment may cover several guests, so each of them finds the same one.
 */
const guestPayment = ({ payments }: OlderSeen, guestId: string) =>
  payments.find(({ guest_user_id = [] }) => guest_user_id.includes(guestId));

/** The shares that a host has marked as paid. */
const givenByHand = (seen: OlderSeen): { amount: number }[] => {
  const { offline_users = [], split_up_amount: amount = 0 } = seen.game;
  // A guest marked as paid counts as paid by hand only if no payment in the app names them.
  const guests = offline_users.filter(({ _id = '', paid_status }) => paid_status && !guestPayment(seen, _id));
  return [...sharesOf(seen).filter(({ paid_offline }) => paid_offline), ...guests.map(() => ({ amount }))];
};

/** Of the guests only the first host reads. */
const guestsOf = (seen: OlderSeen, wanted: boolean): Amount[] => {
  const { offline_users = [], split_up_amount = 0 } = seen.game;
  if (!hosts(seen) || !seen.game.payment_flag) return [];
  return offline_users.flatMap(({ _id = '', name, paid_status }, at) => {
    const payment = guestPayment(seen, _id);
    // A payment of 600 for 3 guests shows 200 for each. A guest without a payment is shown with
    // the split amount.
    const among = payment?.guest_user_id?.length ?? 1;
    const paid = payment && addAmounts((payment.amount + (payment.coin ?? 0)) / among);
    return when(paid_status === wanted, { title: name, guest: at, amount: paid ?? split_up_amount });
  });
};

const owing = (seen: OlderSeen): Amount[] => {
  const { offline_users = [], offline_players = 0, split_up_amount = 0 } = seen.game;
  // Numbering goes on after the named guests: with 2 of those and 3 unnamed, the rows read Guest 3
  // to Guest 5.
  const unnamed = hosts(seen) ? offline_players : 0;
  return [
    ...openShares(seen).map((share) => ({
      title: share.user.handle,
      imageUrl: share.user.profile_picture,
      amount: addAmounts(share.amount, feeToCome(seen, share)),
    })),
    ...guestsOf(seen, false),
    ...Array.from({ length: unnamed }, (_, at) => ({
      title: `Guest ${offline_users.length + at + 1}`,
      imageUrl: '',
      amount: split_up_amount,
    })),
  ];
};

/**
 * Once the game is over the same open amounts get another heading, since they can no longer be
 * paid in the app.
 */
const pending: Part = (seen) =>
  takesPlace(seen) ? people(isOver(seen) ? 'Offline payments' : 'Payments pending', owing(seen)) : [];

/** What somebody had paid who is in the game no more. */
const yourPayments: Part = (seen) => {
  const own = ownPayments(seen);
  const amounts = own.map(({ user, amount, coin }) => ({
    title: user?.handle ?? '',
    imageUrl: user?.profile_picture,
    amount: addAmounts(amount, coin),
  }));
  return people(own.length > 1 ? 'Your payments' : 'Your payment', amounts);
};

const isRefund = ({ type }: CancelledLeavePayment) => type === 'refund';
/**
 * A payment without a percentage is not a half; `wordsFor` takes it as charged in full.
 */
const isHalf = (payment: CancelledLeavePayment) => !isRefund(payment) && payment.charged_percentage === '50%';

const cancellations: Part = (seen) => {
  const { game, leavePayments } = seen;
  const heading = hosts(seen)
    ? 'Cancellations'
    : game.booking_status === 'timedout'
      ? 'Your share'
      : 'Your cancellation';
  const amounts = leavePayments.map((payment): Amount => {
    const { user, amount, coin, payment_id } = payment;
    // Only the viewer's own payments with money coming back are tracked; one charged in full has
    // no refund to follow.
    const isTracked = isOwn(seen, payment) && (isRefund(payment) || isHalf(payment));
    return {
      title: user.handle,
      imageUrl: user.profile_picture,
      amount: addAmounts(amount, coin, feeWithin(seen, payment)),
      extraText: wordsFor(seen, payment),
      ...(isTracked && { track: { payment_id } }),
    };
  });
  return when<Block>(amounts.length > 0, { kind: 'bill', heading, data: rows(amounts) });
};

/**
 * The fee for joining counts for whoever has paid it. It is part of what came back to them, but not of what was kept; of
 * that half is named without it.
 */
const feeWithin = (seen: OlderSeen, payment: CancelledLeavePayment): number => {
  // With an amount of 200 and a fee of 10, the viewer's own payment kept in full shows 210 and
  // somebody else's refund 190. The other cases stay at 200.
  const { joining_service_fee: fee = 0 } = payment;
  if (!isOwn(seen, payment)) return isRefund(payment) ? -fee : 0;
  return isRefund(payment) || isHalf(payment) ? 0 : fee;
};

const wordsFor = (seen: OlderSeen, payment: CancelledLeavePayment): string => {
  const isMine = isOwn(seen, payment);
  const whose = !isMine ? 'Payment' : hosts(seen) ? 'Your payment' : 'Your share';
  if (isRefund(payment)) return `${whose} has been refunded.`;
  const { charged_percentage = '100%' } = payment;
  // Has to come before the wording with a percentage, which speaks of a share.
  if (isMine && hosts(seen)) return 'Your payment has been charged\nas a cancellation fee.';
  const rest = isMine && isHalf(payment) ? ' The remaining has been refunded' : '';
  return `${charged_percentage} of ${isMine ? 'your share' : 'the payment'} has been charged\nas a cancellation fee.${rest}`;
};

const end: Part = ({ game, userId }) => {
  // Tested first, so that whoever left a game that was later cancelled reads that they left.
  if (!isAmong(game.users, userId)) return [{ kind: 'end', status: 'left_the_game', text: 'Left' }];
  if (isCalledOff(game)) return [{ kind: 'end', status: 'cancelled', text: 'Game Cancelled' }];
  if (!isBookedOut(game)) return [];
  const isTimedOut = /timed/.test(game.booking_status);
  return [
    { kind: 'end', status: game.booking_status, text: isTimedOut ? 'Game Timed Out' : 'Game Booked Out' },
  ];
};

const absencesOf = ({ receipt, userId }: OlderSeen) =>
  (receipt.no_show_users ?? []).filter(({ user_id }) => user_id?._id === userId);

/**
 * Puts the charge, the coins and the joining fee into one figure, where `ownBill` keeps the fee
 * apart: 200 and a fee of 10 show as 210.
 */
const noShow: Part = (seen) => {
  const amounts = absencesOf(seen).map(({ user_id, amount, coins, joining_service_fee }) => ({
    title: user_id?.handle ?? '',
    imageUrl: user_id?.profile_picture ?? '',
    amount: addAmounts(amount, coins, joining_service_fee),
    extraText: 'Your share has been charged\nas cancellation fee',
  }));
  return when<Block>(amounts.length > 0, { kind: 'bill', heading: 'Marked as no show', data: rows(amounts) });
};
