import { useParams } from '@/platform/navigation';
import { useOwnGame } from '@/store/useOwnGame';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';
import { useNoWayBack } from '@/ui/useNoWayBack';
import { HostedSummary } from './widgets/HostedSummary';

/** A game that was hosted without a slot. The checkout lies behind it for good. */
const GameHosted = () => {
  const { game, failure, load } = useOwnGame(useParams('GameHosted').gameId);
  useNoWayBack(game !== undefined);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent type />
      {game && <HostedSummary game={game} />}
      {!game && (failure ? <LoadFailed message={failure} onRetry={load} /> : <LoadingCover />)}
    </View>
  );
};

export default GameHosted;
