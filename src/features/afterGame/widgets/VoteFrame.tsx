import type { ReactNode } from 'react';
import type { Game, MvpVotes } from '@/domain/records';
import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Loader, View } from '@/ui/UiKit';
import { useVote } from '../useVote';

interface VoteFrameProps {
  gameId: string;
  heading: (game?: Game) => string;
  /** Draws the vote once it is there. */
  children: (game: Game, votes: MvpVotes) => ReactNode;
}

/** A screen about the vote for a game's best player. */
export const VoteFrame = ({ gameId, heading, children }: VoteFrameProps) => {
  const { game, votes, failure, load } = useVote(gameId);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={heading(game)} onPress={() => back()} colors={goldToGround} />
      {game && votes ? (
        children(game, votes)
      ) : (
        <View f={1} center>
          {failure ? <LoadFailed message={failure} onRetry={load} /> : <Loader loaderStyle={loader} />}
        </View>
      )}
    </View>
  );
};

const goldToGround = ['rgba(131, 102, 54, 1)', 'rgba(131, 102, 54, 0.35)', 'rgba(12, 12, 13, 1)'] as const;
const loader = { width: 40, height: 40 };
