import type { ListedGame, MvpVotingState, PlayerCounts } from './game';
import type { SportKey } from './sport';
import type { PlayerSummary } from './user';

export interface RewardConfig {
  players: PlayerCounts;
}

/** The votes of a game; its fields stand beside `status`, not in `data`. */
export interface MvpVotes {
  /** "error": no vote data. */
  status: string;
  /** Both are records, despite their names. */
  votes: { sender_id: PlayerSummary; target_id: Pick<PlayerSummary, '_id'> & Partial<PlayerSummary> }[];
  /** The winners. */
  mvp: string[];
  voting: MvpVotingState;
}

export interface PlayerRatingEntry {
  /** The rated player. */
  receiver: string;
  /** 1 to 5. */
  rating: number;
  game: string;
}

export interface SportStatsSummary {
  games_played: number;
  hosted_games: number;
  user_stats: { sport_stats: SportStats[] };
}

export interface SportStats {
  sport: SportKey;
  /** Received. */
  player_ratings: number;
  mvp_wins: number;
  /** Received. */
  mvp_votes: number;
}

export interface MvpWinEntry {
  game: ListedGame;
  mvp_votes?: number;
}

/** One coin is one rupee. */
export interface VeskCoinTransaction {
  /** "booking", "control_panel", "reward", "split_payment"; anything else is drawn as a booking. */
  type: string;
  /** Above 0: credited. */
  amount: number;
  booking_id?: string;
  created_at: string;
}
