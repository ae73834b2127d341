import { pathId } from '@/domain/ids';
import type { Game, GameInvite } from '@/domain/records';
import { carriesList, carriesRecord } from '@/server/ask';
import { askAndReport } from '@/server/askAndReport';

export const getGameById = (gameId: string) =>
  askAndReport<Game>('get', `v2/game/${pathId(gameId)}`, undefined, { accepts: carriesRecord });

/** By the id of the game's chat. */
export const getGameByChannel = (channelId: string) =>
  askAndReport<Game>('get', `v2/game/channel/${pathId(channelId)}`, undefined, { accepts: carriesRecord });

/** Those who ask to join, and whom players have nominated. */
export const getGameRequests = (gameId: string) =>
  askAndReport<GameInvite[]>('post', `v2/game/game_requests/${pathId(gameId)}`, {}, { accepts: carriesList });
