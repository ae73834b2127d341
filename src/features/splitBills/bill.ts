/*
 * Turns what the store holds of a game into one SplitBill, so that pages needn't know which kind
 * of game they show. splitBillOf picks newerBill or olderBill by the kind; each reads its own
 * receipt, lists who still owes, and hands the plain figures to billOf, which writes the sheets.
 * The result is undefined as long as a needed piece is missing. Nothing is stored or changed here,
 * so the bill is worked out anew from each state.
 */
import { isOfOlderKind } from '@/domain/games';
import { addAmounts, inRs } from '@/domain/money';
import type {
  Game,
  GameReceipt,
  LegacyGameReceipt,
  PendingPlayerDue,
  PlayerSummary,
  SplitPayee,
} from '@/domain/records';
import type { OwnGame } from '@/store/slices/game';
import type { BillTotal, LineItem } from '@/ui/ReceiptModal';

/** The bill of a game as it is split and as its shares are paid, whichever kind the game is of. */
export interface SplitBill {
  game: Game;
  /** Shares that nobody has paid yet. */
  owed: SplitPayee[];
  /** Each one's part of the bill, and how many they are. */
  share: number;
  /**
   * Counts those who have paid as well, so it can be larger than the length of owed.
   */
  players: number;
  /** What comes on top of a share for having found an older game on the feed. */
  fee: number;
  /** What the venue gets. */
  total: number;
  /** Taken off the bill, and added to it. */
  noShows: number;
  /**
   * Kept as a positive sum; the minus is added only in the text of the sheet.
   */
  cancellations: number;
  expenses: number;
  /** What explains these sums, line by line. */
  sheets: Record<BillSheet, { title: string; list: LineItem[]; total: BillTotal }>;
}

/** What the slot cost stands on one sheet for who splits the bill, on another for who pays a share. */
export type BillSheet = 'VenueBillSheet' | 'Bill' | 'No-Shows' | 'Player_cancellations' | 'addedExpense';

/** Nothing until all of it is loaded. `feeRate` is a part of one, which only games of the older kind wait for. */
export const splitBillOf = ({ game, ...own }: OwnGame, feeRate?: number): SplitBill | undefined => {
  if (!game) return;
  return isOfOlderKind(game) ? olderBill(game, own, feeRate) : newerBill(game, own);
};

/**
 * Needs both the split and the receipt: the first tells who owes what, the second what the bill
 * consists of.
 */
const newerBill = (game: Game, { split, receipt }: OwnGame): SplitBill | undefined => {
  if (!split || !receipt) return;
  const { pending_amount_due_from_players = [], pending_amount_due_from_players_offline = [] } = split;
  const { slot_cost, venue_offer = 0, coupon_amount = 0, service_fee, cancellatinAmount = 0 } = receipt;
  // Only dues with the status pending are owed; one the host marked as paid is left out. The
  // fields of userDetails win over those of the due itself, so an empty name gives way to the
  // person's own. Number is needed as the amount may come as a string, which would otherwise spoil
  // later sums.
  const open = (dues: PendingPlayerDue[]) =>
    dues
      .filter(({ status }) => status === 'pending')
      .map((due) => shareOf({ ...due, ...due.userDetails }, Number(due.amount)));
  // The total is derived here because it isn't read from the receipt: 1200 for the slot + 36.6
  // service fee - 100 offer - 0 coupon = 1136.6. Expenses, no-shows and cancellations are reported
  // beside it, not counted in.
  return {
    game,
    owed: [
      ...open(pending_amount_due_from_players),
      ...open(pending_amount_due_from_players_offline).map(asGuest),
    ],
    share: split.final_share_per_head,
    players: split.final_number_of_players_splitting,
    fee: 0,
    ...billOf({
      slot: slot_cost,
      offer: venue_offer,
      coupon: coupon_amount,
      fee: service_fee,
      total: addAmounts(slot_cost, service_fee, -venue_offer, -coupon_amount),
      noShows: receipt.no_show_amount,
      absent: (receipt.no_show_users ?? []).map(({ user_details, amount }) => charge(user_details, amount)),
      cancellations: cancellatinAmount,
      // What came back of a charge is no charge.
      leavers: (receipt.cancellation_users ?? [])
        .filter(({ reason }) => reason !== 'player_refund_left_spot_replaced')
        .map(({ for_whom_user_id, game_amount }) => charge(for_whom_user_id, game_amount)),
      receipt,
    }),
  };
};

const olderBill = (game: Game, { olderReceipt }: OwnGame, feeRate?: number): SplitBill | undefined => {
  const total = olderReceipt?.booking.total;
  // Compared with undefined and not tested for truth, so a total or a fee rate of 0 counts as
  // loaded.
  if (!olderReceipt || total === undefined || feeRate === undefined) return;
  const { split_up, split_up_amount = 0, split_up_users = [], offline_users = [] } = game;
  const { booking, no_show_amount, no_show_users = [], penalized_users = [] } = olderReceipt;
  const feeOn = (amount: number) => addAmounts(amount * feeRate);
  // What someone is charged is money and coins together: 10 and 2.5 coins give one line of 12.5.
  // The person may stand under user or under user_id, and user goes first.
  const charges = (users: typeof penalized_users) =>
    users.map(({ user, user_id, amount, coins }) => charge(user ?? user_id, addAmounts(amount, coins)));
  // A joining fee above 0 only marks who pays the extra; its own size isn't added. With a fee of 1
  // and a rate of 0.1, 183.3 becomes 183.3 + 18.33 = 201.63, while a share without a joining fee
  // stays as it is.
  const players = split_up_users
    .filter(({ paid }) => !paid)
    .map(({ user, amount, joining_service_fee = 0 }) => ({
      ...shareOf(user, joining_service_fee > 0 ? addAmounts(amount, feeOn(amount)) : amount),
      joining_service_fee,
    }));
  // Guests have no amount of their own, so each owes the game's common share. One without an id is
  // left out, as the id becomes the guestId of the share.
  const guests = offline_users
    .filter(({ _id, paid_status }) => _id && !paid_status)
    .map(({ _id = '', name }) => asGuest(shareOf({ _id, name }, split_up_amount)));
  // Once the split is closed nobody owes anything, even where a user or a guest is still unpaid in
  // the game. The number of players doesn't depend on that.
  return {
    game,
    owed: split_up === 'closed' ? [] : [...players, ...guests],
    share: split_up_amount,
    players: split_up_users.length + offline_users.length,
    fee: feeOn(split_up_amount),
    ...billOf({
      slot: booking.amount,
      offer: booking.commission,
      coupon: booking.coupon_amount,
      fee: booking.service_fee,
      total,
      noShows: no_show_amount,
      absent: charges(no_show_users),
      cancellations: addAmounts(...penalized_users.flatMap(({ amount, coins }) => [amount, coins])),
      leavers: charges(penalized_users),
      receipt: olderReceipt,
    }),
  };
};

/**
 * Picks out these fields by name, so whatever else a due or a user carries, such as its status,
 * doesn't travel on with the share.
 */
const shareOf = (
  { _id, handle, name, profile_picture }: Pick<SplitPayee, '_id' | 'handle' | 'name' | 'profile_picture'>,
  amount: number,
): SplitPayee => ({ _id, handle, name, profile_picture, amount });

/**
 * Sets guestId to the same id as _id, which lets a guest be told from a player in the one list of
 * owed shares.
 */
const asGuest = (share: SplitPayee): SplitPayee => ({
  ...share,
  guest: true,
  type: 'guest',
  guestId: share._id,
});

/**
 * Falls back from handle to name to an empty label, passing over empty strings too. The amount is
 * expected to be positive, since the minus is put in front regardless.
 */
const charge = (player: PlayerSummary | undefined, amount: number): LineItem => ({
  label: player?.handle || player?.name || '',
  imageUrl: player?.profile_picture ?? '',
  value: `- ${inRs(amount)}`,
});

/**
 * What both kinds of receipt are brought down to before the sheets are written. Figures that a
 * receipt may lack are optional and count as 0 in billOf.
 */
interface Figures {
  slot: number;
  offer?: number;
  coupon?: number;
  fee: number;
  total: number;
  noShows?: number;
  absent: LineItem[];
  cancellations: number;
  leavers: LineItem[];
  receipt: Pick<GameReceipt | LegacyGameReceipt, 'added_expense' | 'added_expense_details'>;
}

/**
 * Takes the total as given and doesn't check it against the other figures, so the caller must pass
 * one that fits the slot, offer, coupon and fee.
 */
const billOf = ({
  slot,
  offer = 0,
  coupon = 0,
  fee,
  total,
  noShows = 0,
  absent,
  cancellations,
  leavers,
  receipt: { added_expense: expenses = 0, added_expense_details = [] },
}: Figures): Pick<SplitBill, 'total' | 'noShows' | 'cancellations' | 'expenses' | 'sheets'> => {
  const sum = (value: string) => ({ label: 'Total', value });
  // Gives a list so that it can be spread into a sheet: an offer of 100 yields one line reading '-
  // Rs. 100', an offer of 0 yields no line at all.
  const minus = (label: string, amount: number) =>
    amount > 0 ? [{ label, value: `- ${inRs(amount)}` }] : [];
  // Both slot sheets are built from the same figures and differ in wording alone, so a change to
  // the lines here reaches the one who splits and the one who pays.
  const slotSheet = (title: string, slotCost: string, couponName: string, serviceFee: string) => ({
    title,
    list: [
      { label: slotCost, value: inRs(slot), testID: 'slotCostValue' },
      ...minus('Venue Offer', offer),
      ...minus(couponName, coupon),
      { label: serviceFee, value: inRs(fee), testID: 'serviceChargeValue' },
    ],
    total: { ...sum(inRs(total)), testID: 'totalValue' },
  });
  return {
    total,
    noShows,
    cancellations,
    expenses,
    sheets: {
      VenueBillSheet: slotSheet('Venue Bill', 'Slot Cost', 'Coupon', 'Service Fee'),
      Bill: slotSheet('Bill amount', 'Slot cost', 'Coupon Discount', 'Service fee'),
      'No-Shows': { title: 'No-Shows', list: absent, total: sum(`- ${inRs(noShows)}`) },
      Player_cancellations: {
        title: 'Player cancellations',
        list: leavers,
        total: sum(`- ${inRs(cancellations)}`),
      },
      addedExpense: {
        title: 'Expense added by host',
        list: added_expense_details.map(({ type, amount }) => ({ label: type, value: inRs(amount) })),
        total: sum(inRs(expenses)),
      },
    },
  };
};
