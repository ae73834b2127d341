import { pathId } from '@/domain/ids';
import type { PlayerRatingEntry, RewardConfig, SportKey } from '@/domain/records';
import { ask } from '@/server/ask';
import { fields, listOrNone, nothing } from '@/server/needs';

/** A player's next vote takes the place of the last one. */
export const voteForPlayerMvp = (game: string, target_id: string) =>
  ask('post', 'v2/game/mvp/vote', { game, target_id }, { needs: nothing });

/** Waits for a use. For hosts, while there is time to vote. */
export const startVoting = (gameId: string) =>
  ask('post', `v2/game/mvp/open/${pathId(gameId)}`, {}, { needs: nothing });

/** Waits for a use. For hosts: the votes are counted at once. */
export const stopVoting = (gameId: string) =>
  ask('post', `v2/game/mvp/close/${pathId(gameId)}`, {}, { needs: nothing });

/** The stars that the player has given to the others of a game, in its sport. */
export const fetchPrevRatedPlayers = (gameId: string) =>
  ask(
    'post',
    `v3/player_rating/previously_rated_players/${pathId(gameId)}`,
    {},
    { needs: listOrNone<PlayerRatingEntry>() },
  );

export interface RatedPlayer {
  userId: string;
  /** 1 to 5. */
  rating: number;
}

export const rateAPlayer = (gameId: string, rated_body: RatedPlayer[]) =>
  ask('post', `v3/player_rating/rate_a_player/${pathId(gameId)}`, { rated_body }, { needs: nothing });

/** How many players earn a reward. An answer without this sport is of no use. */
export const fetchRewardConfig = (sport: SportKey) =>
  ask(
    'post',
    'v3/rewards/config',
    {},
    {
      needs: (reply) => {
        const config = fields<RewardConfig>('players')(reply);
        return config?.players.min?.[sport] && config.players.max?.[sport] ? config : undefined;
      },
    },
  );
