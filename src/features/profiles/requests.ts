import type { FollowListEntry } from '@/domain/records';
import { ask } from '@/server/ask';
import { listOrNone } from '@/server/needs';

export const recommendedPlayers = () =>
  ask('post', 'v2/feed/recommended_players', {}, { needs: listOrNone<FollowListEntry>() });
