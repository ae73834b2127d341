/*
 * Shows the host what they get back from a bill, lets them choose where the refund goes, and
 * splits the bill with that choice. The number of players was settled on the page before and
 * arrives through the route; useTrial works out the split for it, and useRefundMethod builds on
 * the game, its receipt and that trial. The split can be confirmed once both a trial and a
 * destination are there. If the bill changes meanwhile, the host is sent back to count again.
 */
import { useEffect, useState } from 'react';
import { hasSplitBill } from '@/domain/games';
import { indianRupeeComma1 } from '@/domain/money';
import type { Game } from '@/domain/records';
import { inPlayers } from '@/domain/text';
import { refundParts } from '@/features/gameWallet/rules';
import { BreakupItem } from '@/features/gameWallet/widgets/BreakupItem';
import { push, useParams } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { LoadFailed } from '@/ui/LoadFailed';
import { moneyText } from '@/ui/moneyText';
import { Hint } from '@/ui/NoteBox';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Text, View } from '@/ui/UiKit';
import type { SplitBill } from './bill';
import { backToCount } from './leaveSplit';
import { groundsOf, type Trial } from './rules';
import { useRefundMethod } from './useRefundMethod';
import { useSplitting } from './useSplitting';
import { useTrial } from './useTrial';
import { ConfirmSplit } from './widgets/ConfirmSplit';
import { RefundMethod } from './widgets/RefundMethod';
import { SplitFrame } from './widgets/SplitFrame';
import { SplitPage } from './widgets/SplitPage';

/** What the host gets back of a bill, before they split it. */
const SplitRefund = () => {
  const { gameId, number_of_player } = useParams('SplitRefund');
  return (
    <SplitFrame gameId={gameId} heading="Your Refund">
      {(bill, load) => <WithRefund bill={bill} players={number_of_player} reload={load} />}
    </SplitFrame>
  );
};

export default SplitRefund;

interface WithRefundProps {
  bill: SplitBill;
  players: number;
  reload: () => void;
}

const WithRefund = ({ bill, players, reload }: WithRefundProps) => {
  const { game } = bill;
  const receipt = useAppSelector(({ gameReducer }) => gameReducer.games[game._id]?.receipt);
  const { trial, failure, load } = useTrial(game._id, players);
  // Takes the trial as it stands, undefined at first, so the choice of methods may turn up later
  // than the breakup.
  const refund = useRefundMethod(game, receipt, trial);
  const readAgain = () => {
    reload();
    load();
  };
  // Gets readAgain and not retry: the bill and the trial are reloaded, the refund methods are not.
  const splitting = useSplitting(game, readAgain);
  const [isConfirming, setConfirming] = useState(false);

  const grounds = groundsOf(bill);
  // Keeps the grounds of the first render, as the setter is left out. This works only while the
  // component stays mounted through a change, so keying it by the grounds, as the counting page
  // does, would make the comparison below always equal.
  const [known] = useState(grounds);
  // The count was chosen for the grounds known at first. Once they differ it may no longer fit, so
  // the host returns to the count, unless the difference comes from the split itself.
  useEffect(() => {
    // Split by now, it has new guests.
    if (grounds !== known && !hasSplitBill(game)) backToCount(game._id);
  }, [grounds]);

  // A failure shown on the page may stem from the trial or from the refund methods, so both are
  // loaded again along with the bill.
  const retry = () => {
    readAgain();
    refund.load();
  };
  // A failed trial is a problem in any case. A failed load of the methods is one only while there
  // is no choice to show; after that the earlier choice stays usable. An empty string means no
  // problem.
  const problem = failure || (refund.choice ? '' : refund.loadFailure);
  const { refundTo } = refund;
  return (
    <>
      <SplitPage
        {...splitting}
        button="Split the Bill"
        isReady={trial !== undefined && refundTo !== undefined}
        isLoading={!refund.choice && !problem}
        onPress={() => setConfirming(true)}
      >
        {problem ? <LoadFailed message={problem} onRetry={retry} /> : null}
        <Text role="heading" style={moneyText.heading}>
          Here’s a breakup of your pending refund
        </Text>
        {trial && <Breakup game={game} trial={trial} />}
        <Hint
          title="Keep in mind"
          subtitle="This amount will get transferred to you once all players have paid their share."
        />
        {refund.choice ? (
          <RefundMethod
            choice={refund.choice}
            selected={refund.selected}
            onChoose={refund.choose}
            onOthers={() =>
              push('PickCreditMethod', { gameId: game._id, showSource: refund.choice?.hasSource })
            }
          />
        ) : (
          !problem && (
            <View mh={-16}>
              <ShimmerReceipt />
            </View>
          )
        )}
      </SplitPage>
      {refund.failure ? <ErrorBanner key={refund.failure} text={refund.failure} /> : null}
      <ConfirmSplit
        isOpen={isConfirming && trial !== undefined}
        players={players}
        share={trial?.split.final_share_per_head ?? 0}
        onConfirm={() => splitting.split({ players, refundTo })}
        onClose={() => setConfirming(false)}
      />
    </>
  );
};

/**
 * Turns the trial into the rows of the refund. Rows of 0 are dropped, except for the booking
 * advance and the total, which also stand at 0.
 */
const Breakup = ({ game, trial }: { game: Game; trial: Trial }) => {
  const { players, split, extras } = trial;
  const { bookingAdvance: booking_advance, addedExpense: expenses } = extras;
  const { advance, joined, share, total } = refundParts(game, { ...split, booking_advance }, expenses);
  // The share is negated because it is taken off the refund. A share of 231 becomes -231, and is
  // printed as the amount of 231 with a minus in front, since the sign is split off before
  // formatting.
  const parts = [
    { title: 'Advance paid', subTitle: 'At time of booking', price: advance, always: true },
    { title: 'Joining advance', subTitle: 'Before you booked', price: joined },
    { title: 'Split up per head', subTitle: `Bill split by ${inPlayers(players)}`, price: -share },
    { title: 'Added expense', price: expenses },
    { title: 'Total refund due to you', price: total, always: true },
  ];
  return (
    <View style={{ gap: 32 }}>
      {parts
        .filter(({ price, always }) => always || price !== 0)
        .map(({ price, always, ...part }) => (
          <BreakupItem
            key={part.title}
            {...part}
            imgUrl="breakupIcon"
            price={`${price < 0 ? '- ' : ''}${indianRupeeComma1(Math.abs(price))}`}
          />
        ))}
    </View>
  );
};
