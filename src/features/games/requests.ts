import { pathId } from '@/domain/ids';
import type { Game, GameInvite } from '@/domain/records';
import { askAndReport } from '@/server/askAndReport';
import { list, record } from '@/server/needs';

export const getGameById = (gameId: string) =>
  askAndReport('get', `v2/game/${pathId(gameId)}`, undefined, { needs: record<Game>() });

/** By the id of the game's chat. */
export const getGameByChannel = (channelId: string) =>
  askAndReport('get', `v2/game/channel/${pathId(channelId)}`, undefined, { needs: record<Game>() });

/** Those who ask to join, and whom players have nominated. */
export const getGameRequests = (gameId: string) =>
  askAndReport('post', `v2/game/game_requests/${pathId(gameId)}`, {}, { needs: list<GameInvite>() });
