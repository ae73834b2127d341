import { useState } from 'react';
import { sharersOf } from '@/domain/games';
import type { Game } from '@/domain/records';
import { ErrorBanner } from '@/ui/ErrorBanner';

/** How many share a bill, as the host says: at first all whom the game knows, and never fewer. */
export const useCount = (game: Game) => {
  const least = Math.max(1, sharersOf(game).length);
  const [players, setPlayers] = useState(least);
  const [refusals, setRefusals] = useState(0);
  return {
    players,
    /** For the question. */
    asked: { players, onChange: setPlayers, least, onTooFew: () => setRefusals(refusals + 1) },
    /** Lies over the screen. */
    refusal: refusals > 0 && (
      <ErrorBanner
        key={refusals}
        text={`There are ${least} players in the game. You cannot reduce this number further.`}
        time={5000}
        icon="ErrorIcon"
      />
    ),
  };
};
