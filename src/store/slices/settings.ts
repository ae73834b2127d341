import type { ClubRequest } from '@/domain/records';
import { set, slice } from '../slice';

export interface SettingsState {
  /** Turns the newer money screens on. */
  game_wallet: boolean;
  /** From clubs, to the player. */
  group_invites: ClubRequest[];
}

export const settingsReducer = slice<SettingsState>(
  { game_wallet: false, group_invites: [] },
  { GAME_WALLET_STATUS: set('game_wallet'), GROUP_INVITES: set('group_invites') },
);
