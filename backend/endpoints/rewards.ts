import type { RewardConfig } from '@/domain/records';
import { found } from '../checks';
import { moveCoins } from '../coins';
import type { Endpoints } from '../endpoint';
import { idOf, rewardedPlayers, rewardOf } from '../rewards';

/** Coins for those who gather enough players, and pay their share in the app. */
export const rewards: Endpoints = {
  'POST v3/rewards/config': (): RewardConfig => ({ players: rewardedPlayers }),
  /** Claimed twice, a reward is paid once. */
  'POST v3/rewards/claim/:reward_id': (call) => {
    const { state, me, params } = call;
    const game = found(
      Object.values(state.games).find((one) => idOf(one) === params.reward_id),
      'reward',
    );
    const { status, amount } = found(rewardOf(call, game, me._id), 'reward');
    if (status !== 'claimed')
      moveCoins(call, me._id, { type: 'reward', amount, booking_id: game.booking_id });
  },
};
