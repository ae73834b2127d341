/*
 * Picks the one money note that fits the viewed game and shows it as a pressable line leading to
 * the matching policy page.
 */
import { gameEvent } from '@/features/games/events';
import { type PolicyNote, policyNote, type Viewed } from '@/features/games/rules';
import { push } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { KnowMore } from './KnowMore';

/**
 * Keyed by the whole PolicyNote union, so a new kind of note won't compile until it has its text
 * here.
 */
const notes: Record<PolicyNote, string> = {
  refund: 'If this game doesn’t happen, your payment will be refunded.',
  leaving_later: 'If players leave after safe cancellation expires, they will be charged a cancellation fee.',
  leaving_now: 'If players leave, they will be charged a cancellation fee.',
};

/** What becomes of the money when players leave, or when the game doesn't happen. */
export const PolicyNotes = ({ viewed }: { viewed: Viewed }) => {
  const dispatch = useAppDispatch();
  const note = policyNote(viewed);
  if (!note) return null;
  const open = () => {
    // Both kinds of leaving note share one page and one event name; they differ in their text
    // alone.
    push(note === 'refund' ? 'RefundPolicy' : 'LeavePolicy');
    const event = note === 'refund' ? 'RefundPolicy' : 'Learn about players leaving';
    dispatch(gameEvent(`Game - ${event}`, viewed.game));
  };
  return <KnowMore title={notes[note]} onClick={open} />;
};
