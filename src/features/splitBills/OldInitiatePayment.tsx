/*
 * Shows the host of an older game its bill, the share per head for the chosen count, and which
 * payments are in or still pending, then splits it after a confirmation. The bill comes from
 * SplitFrame, while the payments are loaded here into the store and read back from there.
 * olderSplitOf joins both with the count from useCount into the split that the card, the lists and
 * the dialog share.
 */
import { useState } from 'react';
import { addAmounts, inRupeesAndPaise } from '@/domain/money';
import { gameDatawithPayments } from '@/features/games/actions';
import { useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Note } from '@/ui/NoteBox';
import { SheetCard } from '@/ui/SheetCard';
import { useLoad } from '@/ui/useLoad';
import type { SplitBill } from './bill';
import { type OlderSplit, olderSplitOf } from './olderSplit';
import { groundsOf } from './rules';
import { useCount } from './useCount';
import { useSplitting } from './useSplitting';
import { ConfirmSplit } from './widgets/ConfirmSplit';
import { CountQuestion } from './widgets/CountQuestion';
import type { BillWords } from './widgets/PaymentReceipt';
import { SplitBillCard } from './widgets/SplitBillCard';
import { SplitFrame } from './widgets/SplitFrame';
import { SplitPage } from './widgets/SplitPage';

/** The host splits the bill of a game of the older kind. */
const OldInitiatePayment = () => (
  <SplitFrame gameId={useParams('OldInitiatePayment').gameId} heading="Initiate payment">
    {(bill, load) => <ToSplit key={groundsOf(bill)} bill={bill} reload={load} />}
  </SplitFrame>
);

export default OldInitiatePayment;

interface ToSplitProps {
  bill: SplitBill;
  reload: () => void;
}

const ToSplit = ({ bill, reload }: ToSplitProps) => {
  const { game, total } = bill;
  const dispatch = useAppDispatch();
  // Undefined until the payments have been stored for this game, which is different from an empty
  // list: isReady tells the two apart.
  const payments = useAppSelector(({ gameReducer }) => gameReducer.games[game._id]?.olderPayments);
  const { players, asked, refusal } = useCount(game);
  const { isLoading, failure, load } = useLoad(() => dispatch(gameDatawithPayments(game._id)));
  // After a split the bill and the payments are both out of date, so what useSplitting is given
  // reloads both. The retry under a failed load reads the payments alone, as the bill is already
  // there.
  const splitting = useSplitting(game, () => {
    reload();
    load();
  });
  const [isConfirming, setConfirming] = useState(false);
  // Payments kept from an earlier visit don't count while a new load runs or after it failed. Both
  // the payment lists and the confirmation hang on this.
  const isReady = payments !== undefined && !isLoading && !failure;
  // Worked out even before the payments are there, from an empty list, so the count question and
  // the card have a share to show at once. The lists made from it wait for isReady.
  const split = olderSplitOf(bill, payments ?? [], players);
  const noShows = (game.no_shows ?? []).map(({ user }) => user);

  return (
    <>
      <SplitPage
        {...splitting}
        button="Initiate payment"
        isReady={isReady}
        isLoading={isLoading}
        onPress={() => setConfirming(true)}
      >
        {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
        <CountQuestion {...asked} share={split.share} />
        <Note title="Note:" subtitle="This cannot be changed once the payment is initated" />
        <SplitBillCard bill={{ ...bill, players, share: split.share }} words={words} />
        {isReady && <Payments split={split} />}
      </SplitPage>
      {refusal}
      <ConfirmSplit
        isOpen={isConfirming && isReady}
        players={players}
        share={split.share}
        onConfirm={() => splitting.split({ players, amount: total, dropped: noShows })}
        onClose={() => setConfirming(false)}
      />
    </>
  );
};

/**
 * A received row sets what was paid against the part it covers. Someone who paid 200 towards 183.3
 * shows 183.3 with 200 as the value before, and the note on refunds appears; someone who paid
 * exactly 183.3 shows no earlier value.
 */
const Payments = ({ split: { received, pending } }: { split: OlderSplit }) => {
  // Adds up the parts, not what was paid, so an excess stays out of the total received.
  const sum = (rows: { amount: number }[]) =>
    inRupeesAndPaise(addAmounts(...rows.map(({ amount }) => amount)));
  return (
    <>
      <SheetCard
        heading="Payments received"
        data={received.map(({ title, imageUrl = '', amount, paid }) => ({
          title,
          imageUrl,
          value: inRupeesAndPaise(amount),
          before: paid > amount ? inRupeesAndPaise(paid) : undefined,
        }))}
        total={{ title: 'Total', value: sum(received) }}
        totalBlue
        bottom
      />
      {received.some(({ amount, paid }) => paid > amount) && (
        <Note
          leftIcon="service-info"
          subtitle="Any amount paid in excess of the split up will be refunded once the payment is initated."
        />
      )}
      {pending.length > 0 && (
        <SheetCard
          heading="Payments pending"
          data={pending.map(({ title, imageUrl = '', amount, isGuest }, at) => ({
            title,
            ...(isGuest ? { guest: at } : { imageUrl }),
            value: inRupeesAndPaise(amount),
          }))}
          total={{ title: 'Total pending', value: sum(pending) }}
        />
      )}
    </>
  );
};

const words: BillWords = {
  heading: 'Individual split',
  bill: 'Bill Amount',
  billSheet: 'VenueBillSheet',
  expenses: 'Expense added by host',
  rest: 'Total to be split',
  players: 'Number of players',
  share: 'Split up',
  write: inRupeesAndPaise,
};
