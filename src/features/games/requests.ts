import { pathId } from '@/domain/ids';
import type { ApiReply, Game, GameInvite } from '@/domain/records';
import { carriesList } from '@/server/ask';
import { call } from '@/server/call';

const carriesGame = ({ status, data }: ApiReply) =>
  status === 'success' && Boolean((data as Partial<Game> | null)?._id);

export const getGameById = (gameId: string) =>
  call<Game>('get', `v2/game/${pathId(gameId)}`, undefined, { accepts: carriesGame });

/** By the id of the game's chat. */
export const getGameByChannel = (channelId: string) =>
  call<Game>('get', `v2/game/channel/${pathId(channelId)}`, undefined, { accepts: carriesGame });

/** Those who ask to join, and whom players have nominated. */
export const getGameRequests = (gameId: string) =>
  call<GameInvite[]>('post', `v2/game/game_requests/${pathId(gameId)}`, {}, { accepts: carriesList });
