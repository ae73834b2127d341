import type { PlayerProfile, PlayerSummary, SkillRating, SportKey } from '@/domain/records';
import { maxSkillRate, type SkillBand, skillLevelImage } from '@/domain/skill';

/** "1 game", "2 games". */
export const counted = (count: number, one: string, many = `${one}s`) =>
  `${count} ${count === 1 ? one : many}`;

const named = 3;

/** "Followed by kite, lark, moss and 2 others". */
export const mutualsText = (mutuals: Pick<PlayerSummary, 'handle'>[]): string => {
  const names = mutuals
    .slice(0, named)
    .map(({ handle }) => handle)
    .join(', ');
  const others = mutuals.length - named;
  return `Followed by ${names}${others > 0 ? ` and ${counted(others, 'other')}` : ''}`;
};

export interface SportCard {
  sport: SportKey;
  position: string;
  games: number;
  mvps: number;
  /** None while the player has too few ratings. */
  skill?: SkillBand & { rating: number; fill: number };
}

const unrated = -1000;

/** What a profile tells of each sport. */
export const sportCards = ({
  sport_stats,
  skill_rating,
  sports_interest,
}: Pick<PlayerProfile, 'sport_stats' | 'skill_rating' | 'sports_interest'>): SportCard[] =>
  sport_stats.map(({ sport, total_games, mvp_wins }) => {
    const rating = skill_rating?.[sport] ?? unrated;
    return {
      sport,
      position: sports_interest?.find((interest) => interest.sport === sport)?.position ?? '',
      games: total_games ?? 0,
      mvps: mvp_wins ?? 0,
      skill: rating === unrated ? undefined : { ...skillLevelImage(rating), rating, fill: fillOf(rating) },
    };
  });

/** In percent of the rating's band. A full bar keeps a gap: the next band is still to come. */
const fillOf = (rating: number) => {
  if (rating > 5) return 100;
  const fill = Math.round((10_000 * rating) / maxSkillRate(rating)) / 100;
  return fill === 100 ? 90 : fill;
};

/** The sport in which a player is rated highest; of equal ones the first. */
export const bestSport = (ratings: SkillRating = {}): { sport?: SportKey; rating: number } => {
  const [best] = Object.entries(ratings).sort(([, one], [, other]) => other - one);
  return best ? { sport: best[0] as SportKey, rating: best[1] } : { rating: unrated };
};

export const mostFirst = <Entry extends { count: number }>(entries: Entry[]): Entry[] =>
  [...entries].sort((one, other) => other.count - one.count);
