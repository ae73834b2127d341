import { useState } from 'react';
import { isAmong } from '@/domain/games';
import type { Game } from '@/domain/records';
import { useOwnGame } from '@/features/games/useOwnGame';
import { back, useParams } from '@/platform/navigation';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';
import { useSplitting } from './useSplitting';
import { ConfirmSplit } from './widgets/ConfirmSplit';
import { PickList } from './widgets/PickList';

/** The host of a game of the older kind picks who shares no part of its bill, and splits it. */
const InitiatePlayer = () => {
  const { game, failure, load } = useOwnGame(useParams('InitiatePlayer').gameId);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Initiate payment" onPress={() => back()} />
      {game && <Players game={game} reload={load} />}
      {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
    </View>
  );
};

export default InitiatePlayer;

const Players = ({ game, reload }: { game: Game; reload: () => void }) => {
  const { split: players, splitup_amount: amount } = useParams('InitiatePlayer');
  const { isSplitting, failure, split } = useSplitting(game, reload);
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
