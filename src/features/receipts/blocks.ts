import { inRs } from '@/domain/money';
import type { BillRow } from '@/ui/SheetCard';

/** What explains a row of a receipt. */
export type Explained =
  'service_fee' | 'no_show' | 'player_cancel' | 'share_per_head' | 'added_expense' | 'excess_refund';

export interface Row extends Omit<BillRow, 'handleClick' | 'onLink'> {
  title: string;
  value: string;
  sheet?: Explained;
  /** Some of it has come back: by this payment, else what was paid too much. */
  track?: { payment_id?: string };
}

interface Bill {
  kind: 'bill';
  heading: string;
  data: Row[];
  total?: { title: string; value: string };
  totalBlue?: boolean;
  bottom?: boolean;
}

interface Words {
  title: string;
  subtitle: string;
  subtitle2?: string;
}

/** What a receipt is made of, from top to bottom. */
export type Block =
  | Bill
  /** How the bill of a game of the older kind was divided. */
  | { kind: 'splitUp' }
  | ({ kind: 'tip' } & Words)
  /** Why the game, or the player's part in it, came to nothing. */
  | ({ kind: 'status'; grey?: boolean; red?: boolean } & Words)
  | { kind: 'line' }
  /** The way to pay what is open. */
  | { kind: 'pay' }
  /** How it ended: a word that `statusColor` knows, and what is shown for it. */
  | { kind: 'end'; status: string; text: string };

export const row = (title: string, amount: number, sheet?: Explained): Row => ({
  title,
  value: inRs(amount),
  sheet,
});

/** What is taken off. */
export const minus = (title: string, amount: number, sheet?: Explained): Row => ({
  title,
  value: `- ${inRs(amount)}`,
  sheet,
});

export const when = <T>(condition: boolean, entry: T): T[] => (condition ? [entry] : []);
