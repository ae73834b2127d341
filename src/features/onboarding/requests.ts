import type { PlayerSummary } from '@/domain/records';
import { ask } from '@/server/ask';
import { list } from '@/server/needs';

/** Other players who go by this handle. */
export const findNamesakes = (handle: string, userId: string) =>
  ask('post', 'v2/user/check_user_name', { handle, id: userId }, { needs: list<PlayerSummary>() });
