import type { PlayerSummary } from '@/domain/records';
import { ask, carriesList } from '@/server/ask';

/** Other players who go by this handle. */
export const findNamesakes = (handle: string, userId: string) =>
  ask<PlayerSummary[]>('post', 'v2/user/check_user_name', { handle, id: userId }, { accepts: carriesList });
