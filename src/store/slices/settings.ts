import type { ClubRequest } from '@/domain/records';
import { sliceOf } from '../slice';

interface SettingsState {
  /** Turns the newer money screens on. */
  game_wallet: boolean;
  /** Waits for a use. From clubs, to the player. */
  group_invites: ClubRequest[];
}

const { set, slice } = sliceOf<SettingsState>();

export const settingsReducer = slice(
  { game_wallet: false, group_invites: [] },
  { GAME_WALLET_STATUS: set('game_wallet'), GROUP_INVITES: set('group_invites') },
);
