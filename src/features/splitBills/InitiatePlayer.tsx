/*
 * Shows everyone in the game but its hosts as a list to pick from, then asks for confirmation and
 * splits the bill with the picked ids as those dropped. The number of players and the amount come
 * from the route and not from the game, so picking changes neither of them.
 */
import { useState } from 'react';
import { isAmong } from '@/domain/games';
import type { Game } from '@/domain/records';
import { useParams } from '@/platform/navigation';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { LoadingCover } from '@/ui/LoadingCover';
import { useSplitting } from './useSplitting';
import { ConfirmSplit } from './widgets/ConfirmSplit';
import { PickList } from './widgets/PickList';
import { SplitFrame } from './widgets/SplitFrame';

/** The host of a game of the older kind picks who shares no part of its bill, and splits it. */
const InitiatePlayer = () => (
  <SplitFrame gameId={useParams('InitiatePlayer').gameId} heading="Initiate payment">
    {({ game }, load) => <Players game={game} reload={load} />}
  </SplitFrame>
);

export default InitiatePlayer;

const Players = ({ game, reload }: { game: Game; reload: () => void }) => {
  // The same two values are shown in ConfirmSplit and sent with the split, so what the host
  // confirms is what goes out.
  const { split: players, splitup_amount: amount } = useParams('InitiatePlayer');
  const { isSplitting, failure, split } = useSplitting(game, reload);
  // Ids of those who share no part. A second tap on a player takes the id out again, so none is in
  // it twice.
  const [picked, setPicked] = useState<string[]>([]);
  const [isConfirming, setConfirming] = useState(false);
  const people = game.users.filter(({ _id }) => !isAmong(game.host, _id));
  return (
    <>
      <PickList
        people={people.map((player) => ({ ...player, amount }))}
        picked={picked}
        onPick={({ _id }) =>
          setPicked(picked.includes(_id) ? picked.filter((id) => id !== _id) : [...picked, _id])
        }
        button="Initiate payment"
        onDone={() => setConfirming(true)}
      />
      {isSplitting && <LoadingCover />}
      {failure ? <ErrorBanner key={failure} text={failure} /> : null}
      <ConfirmSplit
        isOpen={isConfirming}
        players={players}
        share={amount}
        onConfirm={() => split({ players, amount, dropped: picked })}
        onClose={() => setConfirming(false)}
      />
    </>
  );
};
