import { earnsReward, isNoShow, wasPlayed } from '@/domain/games';
import { compareAmounts } from '@/domain/money';
import type { GameReward, PlayerCounts } from '@/domain/records';
import { duesOf } from './gameMoney';
import type { Moment } from './heldSpots';
import type { StoredGame } from './state';

/** What a game has brought a player. That it was claimed is known by the coins; all else follows from the game. */
export const rewardOf = (
  { state, now }: Moment,
  game: StoredGame,
  userId: string,
): GameReward | undefined => {
  if (!wasPlayed(game, now)) return;
  const _id = idOf(game);
  const claimed = (state.coins[userId] ?? []).find(
    ({ type, booking_id }) => type === 'reward' && booking_id === game.booking_id,
  );
  if (claimed) return { _id, amount: claimed.amount, status: 'claimed' };
  if (!earnsReward({ ...game, rewards_player_count: rewardedPlayers }) || isNoShow(game, userId)) return;
  // Also a share that a host has marked, or that was settled when the game was completed, wasn't paid in the app.
  const hasPaid = duesOf(state, game).some(
    (due) => due._id === userId && compareAmounts(due.paid, due.share) >= 0,
  );
  if (!hasPaid) return;
  const isFullReward = game.users.length >= Number(rewardedPlayers.max[game.sport_name]);
  return { _id, amount: isFullReward ? 50 : 25, status: 'pending' };
};

export const idOf = ({ _id }: StoredGame) => `reward_${_id}`;

/** Players that earn a reward, and those that earn all of it. */
export const rewardedPlayers: PlayerCounts = {
  min: {
    football: 8,
    cricket: 8,
    basketball: 6,
    badminton: 4,
    tennis: 2,
    pickleball: 4,
    padel: 4,
    squash: 2,
    swimming: 4,
  },
  max: {
    football: 14,
    cricket: 14,
    basketball: 10,
    badminton: 6,
    tennis: 4,
    pickleball: 6,
    padel: 4,
    squash: 4,
    swimming: 8,
  },
};
