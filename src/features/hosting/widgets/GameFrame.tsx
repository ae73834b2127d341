import type { ReactNode } from 'react';
import type { Game } from '@/domain/records';
import { back } from '@/platform/navigation';
import { useOwnGame } from '@/store/useOwnGame';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';

interface GameFrameProps {
  gameId: string;
  heading: string;
  onBack?: () => void;
  /** Draws the game once it is there. */
  children: (game: Game) => ReactNode;
}

/** A screen on which a host changes one game. */
export const GameFrame = ({ gameId, heading, onBack = () => back(), children }: GameFrameProps) => {
  const { game, failure, load } = useOwnGame(gameId);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={heading} onPress={onBack} />
      {game && children(game)}
      {!game && (failure ? <LoadFailed message={failure} onRetry={load} /> : <LoadingCover />)}
    </View>
  );
};
