/*
 * Lets the host settle how many people share a bill and then split it. The count from useCount
 * feeds useTrial, whose trial gives the share per head and tells whether a refund is due. That
 * decides the way on: with a refund the host moves to SplitRefund carrying the same count, without
 * one ConfirmSplit opens here and its confirmation does the split.
 */
import { useState } from 'react';
import { inRs } from '@/domain/money';
import { push, useParams } from '@/platform/navigation';
import { LoadFailed } from '@/ui/LoadFailed';
import { moneyText } from '@/ui/moneyText';
import { Text, View } from '@/ui/UiKit';
import type { SplitBill } from './bill';
import { groundsOf, refundIn } from './rules';
import { useCount } from './useCount';
import { useSplitting } from './useSplitting';
import { useTrial } from './useTrial';
import { ConfirmSplit } from './widgets/ConfirmSplit';
import { CountQuestion } from './widgets/CountQuestion';
import type { BillWords } from './widgets/PaymentReceipt';
import { SplitBillCard } from './widgets/SplitBillCard';
import { SplitFrame } from './widgets/SplitFrame';
import { SplitPage } from './widgets/SplitPage';

/** The host splits the bill of a game among as many as have shared it. */
const InitiatePayment = () => (
  <SplitFrame gameId={useParams('InitiatePayment').gameId} heading="Split the Bill">
    {(bill, load) => <ToSplit key={groundsOf(bill)} bill={bill} reload={load} />}
  </SplitFrame>
);

export default InitiatePayment;

interface ToSplitProps {
  bill: SplitBill;
  reload: () => void;
}

/**
 * Its parent keys it by groundsOf(bill), so a change of that value mounts it afresh: the
 * confirmation is closed again and every hook below starts anew.
 */
const ToSplit = ({ bill, reload }: ToSplitProps) => {
  const { game } = bill;
  const { players, asked, refusal } = useCount(game);
  const { trial, failure, load } = useTrial(game._id, players);
  // The share on screen rests on the bill and on the trial, so both are read again together.
  // Reloading one alone could leave the card showing a total and a share that don't belong
  // together.
  const readAgain = () => {
    reload();
    load();
  };
  const splitting = useSplitting(game, readAgain);
  // Holds only that the host asked to confirm. The dialog needs a trial as well, so it never asks
  // about the share of 0 that stands in while there is none.
  const [isConfirming, setConfirming] = useState(false);
  const share = trial?.split.final_share_per_head;
  const hasRefund = trial !== undefined && refundIn(trial) > 0;

  // Splits nothing yet. A refund needs a further choice from the host, so that path leaves for
  // SplitRefund and the confirmation waits there.
  const goOn = () => {
    if (hasRefund) push('SplitRefund', { gameId: game._id, number_of_player: players });
    else setConfirming(true);
  };
  return (
    <>
      <SplitPage
        {...splitting}
        button={hasRefund ? 'Next' : 'Split the bill'}
        isReady={trial !== undefined}
        isLoading={!trial && !failure}
        onPress={goOn}
      >
        {failure ? (
          <LoadFailed message={failure} onRetry={readAgain} />
        ) : (
          <SplitBillCard bill={{ ...bill, players, share: share ?? 0 }} words={words} isLoading={!trial} />
        )}
        <CountQuestion {...asked} share={failure ? null : share} />
        <Explainer
          title="Whom to include in the count?"
          text="Everyone who showed up and will be sharing the total bill."
        />
        <Explainer
          title="Whom not to?"
          text="Don’t include players you’ve marked as no-show or players who’ve left the game late as both their payments have already been deducted from the bill total."
        />
      </SplitPage>
      {refusal}
      <ConfirmSplit
        isOpen={isConfirming && trial !== undefined}
        players={players}
        share={share ?? 0}
        onConfirm={() => splitting.split({ players })}
        onClose={() => setConfirming(false)}
      />
    </>
  );
};

const Explainer = ({ title, text }: { title: string; text: string }) => (
  <View style={{ gap: 6 }}>
    <Text role="heading" style={moneyText.paymentName}>
      {title}
    </Text>
    <Text style={moneyText.itemSubtitle}>{text}</Text>
  </View>
);

const words: BillWords = {
  heading: 'Bill total',
  bill: 'Venue Bill',
  billSheet: 'VenueBillSheet',
  expenses: 'Expense added by host',
  rest: 'Total to be split',
  players: 'Number of players',
  share: 'Split per head',
  write: inRs,
};
