import type { VeskCoinTransaction } from '@/domain/records';
import { india } from '@/domain/time';

interface Kind {
  title: string;
  /** Where it is another one when coins came back. */
  credited?: string;
  /** Where it isn't told by which way the coins went. */
  picture?: string;
}

const booking: Kind = { title: 'Zendaro Booking', credited: 'Refund For Booking' };

const kinds: Record<string, Kind> = {
  control_panel: { title: 'Zendaro Deposit', picture: 'notification_logo' },
  reward: { title: 'Zendaro Reward', picture: 'gift_box' },
  split_payment: { title: 'Zendaro Booking' },
};

/** What the player reads of coins that came or went. `write` says how much it was. */
export const coinRow = (entry: VeskCoinTransaction, write: (amount: number) => string | number) => {
  const { type, amount, created_at } = entry;
  const isCredited = amount > 0;
  const { title, credited = title, picture } = Object.hasOwn(kinds, type) ? kinds[type] : booking;
  return {
    title: isCredited ? credited : title,
    picture: picture ?? (isCredited ? 'refundMethodicon' : 'action_bill'),
    id: bookingText(entry),
    date: india(created_at).format('dddd, MMM Do [at] h:mm a'),
    amount: `${isCredited ? '+' : '-'} ${write(Math.abs(amount))}`,
  };
};

/** What the coins were for, if it was a game. */
export const bookingText = ({ type, booking_id }: VeskCoinTransaction) =>
  type !== 'control_panel' && booking_id ? `ID: ${booking_id}` : undefined;
