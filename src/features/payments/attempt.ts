import type { HyperSdkEvent, PaymentStatusMessage, PaymentTransactionType } from '@/domain/records';
import type { End } from '@/features/checkout/sessionState';

/** What the backend's words about an order mean. */
type Meaning = 'done' | 'waiting' | 'missing' | 'timeout' | 'refunded' | 'cancelled';

interface Kind {
  /** Until the backend is asked after a charge, in milliseconds, and between two questions while it waits itself. */
  firstCheck: number;
  again: number;
  /** Until it is asked after a failure. */
  afterFailure: number;
  /** A failure that may still turn out otherwise is waited for. */
  waitsAfterFailure?: true;
  messages: Partial<Record<PaymentStatusMessage, Meaning>>;
}

const shared = {
  'waiting for juspay': 'waiting',
  timeout: 'timeout',
  cancelled: 'cancelled',
  refunded: 'refunded',
} as const;

export const kinds: Record<PaymentTransactionType, Kind> = {
  booking_a_slot: {
    firstCheck: 500,
    again: 3000,
    afterFailure: 0,
    waitsAfterFailure: true,
    messages: {
      'slot is booked': 'done',
      'waiting for juspay': 'waiting',
      'slot is not booked': 'missing',
      'slot got timeout': 'timeout',
      'slot got refunded': 'refunded',
      'slot got cancelled': 'cancelled',
    },
  },
  pay_and_join_game: {
    firstCheck: 3000,
    again: 3000,
    afterFailure: 3000,
    messages: { joined: 'done', ...shared },
  },
  split_bill_payment: {
    firstCheck: 5000,
    again: 5000,
    afterFailure: 3000,
    messages: { paid: 'done', ...shared },
  },
};

const afterTimeout = 1000;

/** How often the backend is asked again while it waits, and after it has said that time ran out. */
const most = { waits: 6, timeouts: 5 };

/** What the SDK makes of a payment. "unclear": it may have failed. */
export type Verdict = 'charged' | 'unclear' | 'failed';

/** One try to pay an order, from its making to its end. */
export interface Attempt {
  kind: PaymentTransactionType;
  phase: 'ordering' | 'paying' | 'asking' | 'settled';
  verdict?: Verdict;
  waits: number;
  timeouts: number;
  end?: End;
}

export type Happening =
  | { what: 'ordered' }
  /** The SDK has told how it went, or has been silent for so long that the backend is asked. */
  | { what: 'paid'; verdict: Verdict }
  /** No answer, and words that nobody knows, count as waiting. */
  | { what: 'answered'; message?: string };

export const newAttempt = (kind: PaymentTransactionType): Attempt => ({
  kind,
  phase: 'ordering',
  waits: 0,
  timeouts: 0,
});

interface Step {
  attempt: Attempt;
  /** The backend is to be asked, in so many milliseconds. */
  askIn?: number;
}

/** What follows from what has happened. Whatever comes too early, too late or twice changes nothing. */
export const advance = (attempt: Attempt, happening: Happening): Step => {
  const { kind, phase, verdict } = attempt;
  const { firstCheck, again, afterFailure, waitsAfterFailure, messages } = kinds[kind];

  if (happening.what === 'ordered')
    return { attempt: phase === 'ordering' ? { ...attempt, phase: 'paying' } : attempt };

  if (happening.what === 'paid') {
    const isNews =
      phase === 'paying' || (phase === 'asking' && verdict !== 'charged' && happening.verdict === 'charged');
    if (!isNews) return { attempt };
    const asked: Attempt = { ...attempt, phase: 'asking', verdict: happening.verdict, waits: 0, timeouts: 0 };
    return { attempt: asked, askIn: happening.verdict === 'charged' ? firstCheck : afterFailure };
  }

  if (phase !== 'asking') return { attempt };
  const settle = (end: End): Step => ({ attempt: { ...attempt, phase: 'settled', end } });
  const meaning = messages[happening.message as PaymentStatusMessage] ?? 'waiting';
  if (meaning === 'done' || meaning === 'refunded' || meaning === 'cancelled') return settle(meaning);
  if (meaning === 'timeout') {
    if (verdict === 'failed' || attempt.timeouts >= most.timeouts) return settle('timeout');
    return {
      attempt: { ...attempt, verdict: 'charged', timeouts: attempt.timeouts + 1 },
      askIn: afterTimeout,
    };
  }
  const isOver = verdict === 'unclear' && (meaning === 'missing' || !waitsAfterFailure);
  if (verdict === 'failed' || isOver || attempt.waits >= most.waits) return settle('failed');
  return { attempt: { ...attempt, verdict: 'charged', waits: attempt.waits + 1 }, askIn: again };
};

/** How an order has ended by the backend's words alone: "failed" as long as it doesn't know. */
export const endIn = (kind: PaymentTransactionType, message?: string): End => {
  const asking: Attempt = { ...newAttempt(kind), phase: 'asking', verdict: 'failed' };
  return advance(asking, { what: 'answered', message }).attempt.end ?? 'failed';
};

/** What a result of the SDK means; nothing where it isn't about a payment. `isAway`: the app is in the background. */
export const verdictOf = ({ error, payload }: HyperSdkEvent, isAway: boolean): Verdict | undefined => {
  const { action = '', status = '' } = payload ?? {};
  if (!['walletTxn', 'cardTxn', 'nbTxn', 'upiTxn'].includes(action)) return;
  if (!error) return status === 'CHARGED' ? 'charged' : undefined;
  if (status.toLowerCase() === 'authorizing') return 'unclear';
  if (status.toLowerCase() !== 'pending_vbv') return 'failed';
  // The player is still in their bank's app.
  if (isAway) return;
  return action === 'upiTxn' ? 'unclear' : 'failed';
};
