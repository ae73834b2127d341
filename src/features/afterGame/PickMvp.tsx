/*
 * Shows the ballot to a player who may vote and the standings to everybody else, decided at each
 * render from the game and the current time. A cast vote opens the thanks sheet, which leads on to
 * rating the players or back.
 */
import { useState } from 'react';
import type { Game } from '@/domain/records';
import { canVote } from '@/domain/votes';
import { back, replace, thisScreen, useParams } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { useUserId } from '@/store/hooks';
import { useNow } from '@/ui/useNow';
import { Ballot } from './widgets/Ballot';
import { Standings } from './widgets/Standings';
import { ThanksSheet } from './widgets/ThanksSheet';
import { VoteFrame } from './widgets/VoteFrame';

/** A player votes for the best one of their game. Who has no vote, or none any more, sees how it stands. */
const PickMvp = () => {
  const { gameId } = useParams('PickMvp');
  const userId = useUserId();
  const { now } = useNow();
  // Set by a vote cast on this visit only, so opening the page again after voting brings no
  // thanks.
  const [hasVoted, setVoted] = useState(false);
  const hasVote = (game: Game) => canVote(game, userId, now);

  const leave = async (move: () => void) => {
    // Taken before the wait, because the player may leave within those 300 milliseconds, and the
    // move would then act on another screen.
    const isStillOpen = thisScreen();
    setVoted(false);
    // The sheet goes first.
    await wait(300);
    if (isStillOpen()) move();
  };

  return (
    <VoteFrame gameId={gameId} heading={(game) => (game && !hasVote(game) ? 'MVP Standings' : 'Pick MVP')}>
      {(game, votes) => (
        <>
          {hasVote(game) ? (
            <Ballot game={game} votes={votes} userId={userId} onVoted={() => setVoted(true)} />
          ) : (
            <Standings game={game} votes={votes} />
          )}
          <ThanksSheet
            visible={hasVoted}
            players={game.users}
            onRate={() => leave(() => replace('PlayerRating', { gameId }))}
            onSkip={() => leave(back)}
          />
        </>
      )}
    </VoteFrame>
  );
};

export default PickMvp;
