import { isOfOlderKind, playedWith } from '@/domain/games';
import type { Game, GamePlayer, MvpVotes, PlayerRatingEntry } from '@/domain/records';
import type { RatedPlayer } from './requests';

/** Whether a game's page tells of the vote. One that ended without a winner is worth a word only on the older page. */
export const tellsOfVote = (game: Game, votes?: MvpVotes): boolean => {
  if (['hosted', 'timedout', 'booked_out'].includes(game.booking_status)) return false;
  if (game.voting === 'no_mvp') return isOfOlderKind(game) && Boolean(votes?.votes.length);
  return game.voting === 'open' || game.voting === 'closed';
};

/** "asha", "asha and vikram", "asha, vikram and divya" */
export const nameList = (names: string[]): string =>
  [names.slice(0, -1).join(', '), ...names.slice(-1)].filter(Boolean).join(' and ');

export interface RatingRow {
  player: GamePlayer;
  /** 0 for none. */
  rating: number;
  /** Stars given after an earlier game can be changed, but not taken back. */
  isEarlier: boolean;
}

interface Ratings {
  toRate: RatingRow[];
  review: RatingRow[];
  /** All that holds, also what was given after this very game and isn't shown again. */
  rated_body: RatedPlayer[];
}

/** What a player can say of the others who came. `stars`: by their ids, what was pressed on this screen. */
export const ratingsOf = (
  game: Game,
  userId: string,
  earlier: PlayerRatingEntry[],
  stars: Record<string, number>,
): Ratings => {
  const rows = playedWith(game, userId).map((player) => {
    const before = earlier.find(({ receiver }) => receiver === player._id);
    const rating = stars[player._id] ?? before?.rating ?? 0;
    return { player, rating, isEarlier: before !== undefined, isOfThisGame: before?.game === game._id };
  });
  return {
    toRate: rows.filter(({ isEarlier }) => !isEarlier),
    review: rows.filter(({ isEarlier, isOfThisGame }) => isEarlier && !isOfThisGame),
    rated_body: rows
      .filter(({ rating }) => rating > 0)
      .map(({ player, rating }) => ({ userId: player._id, rating })),
  };
};
