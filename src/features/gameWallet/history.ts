import { isAmong, isBookedOut, isCalledOff } from '@/domain/games';
import type { Game, SplitBillData, WalletHistory, WalletReason, WalletTransaction } from '@/domain/records';
import { india } from '@/domain/time';
import { sumOf } from './rules';

/** Came into the wallet, went back out of it, or went to the venue. */
type Badge = 'Paid' | 'Refund' | 'Check';

/** One line of a wallet's history. */
export interface HistoryRow {
  title: string;
  /** Why. */
  extra?: string;
  /** The refunds that the line sums up. */
  refunds?: WalletTransaction[];
  /** To the venue. */
  isTransfer?: true;
  badge?: Badge;
  /** Whose it is. */
  subtitle: string;
  imageUrl?: string;
  date: string;
  amount: number;
}

type Words = Pick<HistoryRow, 'title' | 'extra' | 'badge'>;

const paid = (title: string): Words => ({ title, badge: 'Paid' });
const refund = (title: string, extra?: string): Words => ({ title, extra, badge: 'Refund' });
const toVenue = (extra?: string): Words => ({ title: 'Paid to venue', extra, badge: 'Check' });

const words: Partial<Record<WalletReason, Words>> = {
  booking_advance: paid('Booking advance'),
  joining_advance: paid('Joining Advance'),
  player_paying_after_split: paid('Paid'),
  player_refund_after_split: refund('Player refund'),
  host_refund_after_split_auto: refund('Host refund'),
  host_refund_after_split_manual: refund('Host refund'),
  host_refund_host_cancellation: refund('Host refund', 'Host Cancellation'),
  host_refund_venue_cancellation: refund('Host refund', 'Venue Cancellation'),
  player_refund_player_leaving: refund('Player refund', 'Left the game'),
  player_refund_host_kick: refund('Full refund', 'Removed by host'),
  player_refund_venue_cancellation: refund('Full refund', 'Venue Cancellation'),
  player_refund_left_spot_replaced: refund('Player refund', 'Spot Replaced'),
  player_reserve_player_leaving: { title: 'Cancellation fee' },
  venue_completing_game: toVenue(),
  payment_to_venue: toVenue(),
  'payment to venue2': toVenue('Cancellation charge paid to venue'),
};

type Played = Pick<Game, 'users' | 'booking_status' | 'split_status'>;

const wordsFor = ({ gwt_id: { reason, by_whom } }: WalletTransaction, game?: Played): Words => {
  const said = words[reason] ?? { title: '' };
  // Everybody had their money back, and nobody was removed.
  if (reason === 'player_refund_host_kick' && game && isCalledOff(game) && isAmong(game.users, by_whom))
    return { ...said, extra: 'Host Cancellation' };
  // The slot was never booked, or went to others.
  if (reason === 'player_refund_venue_cancellation' && game && isBookedOut(game))
    return { ...said, extra: undefined };
  return said;
};

const isHidden = ({ gwt_id }: WalletTransaction, isOff: boolean) => {
  const { reason, transaction_type, transaction_reference } = gwt_id;
  return (
    // It stays in the wallet, unless the game is called off.
    (reason === 'player_reserve_player_leaving' && !isOff) ||
    (transaction_type === 'wallet_to_host' && reason === 'player_paying_after_split') ||
    (transaction_reference === 'Faux' &&
      ['wallet_to_host', 'offline_collection_venue'].includes(transaction_type))
  );
};

/** A wallet's history, the latest first. What players got back with the split is one line. */
export const historyRows = (
  { wallet_history }: WalletHistory,
  split?: SplitBillData,
  game?: Played,
): HistoryRow[] => {
  const isOff = game !== undefined && isCalledOff(game);
  const isUnsplit = split?.final_number_of_players_splitting === 0 && split.game_completed_by === 'venue';
  const shown = wallet_history.filter(
    (entry) => !isHidden(entry, isOff) && (entry.gwt_id.reason !== 'venue_completing_game' || isUnsplit),
  );
  const of = (reason: WalletReason) => shown.filter(({ gwt_id }) => gwt_id.reason === reason);
  const refunds = of('player_refund_after_split').filter(({ amount }) => amount !== 0);
  const transfers = of('payment_to_venue').sort((one, other) => timeOf(one) - timeOf(other));
  const rowOf = (entry: WalletTransaction): HistoryRow => {
    const { amount, gwt_id } = entry;
    const { handle, name, profile_picture } = gwt_id.userDetails;
    return {
      ...wordsFor(entry, game),
      subtitle: handle || name,
      imageUrl: profile_picture,
      date: india(gwt_id.modified_at).format('dddd, MMM D [at] h:mm a'),
      // Money that never lay in the wallet is paid to the venue all the same.
      amount: gwt_id.reason === 'venue_completing_game' ? -Math.abs(amount) : amount,
    };
  };
  const rows = shown
    .filter((entry) => entry.gwt_id.reason !== 'player_refund_after_split' || entry === refunds[0])
    // Of what happened in the same moment the last comes first, too.
    .reverse()
    .sort((one, other) => timeOf(other) - timeOf(one))
    .map((entry) => {
      const row = rowOf(entry);
      if (transfers.includes(entry))
        return { ...row, subtitle: `Transfer ${transfers.indexOf(entry) + 1}`, isTransfer: true as const };
      if (entry !== refunds[0]) return row;
      const players = refunds.length === 1 ? '1 player' : `${refunds.length} players`;
      return { ...row, subtitle: players, amount: sumOf(refunds), refunds };
    });
  const [booking] = of('booking_advance');
  const kept = isOff && booking ? sumOf(wallet_history) : 0;
  if (kept <= 0) return rows;
  const { subtitle, imageUrl } = rowOf(booking);
  const [{ date }] = rows;
  return [{ title: 'Service fee', extra: 'Not refunded', subtitle, imageUrl, date, amount: -kept }, ...rows];
};

const timeOf = ({ gwt_id }: WalletTransaction) => Date.parse(gwt_id.modified_at);
