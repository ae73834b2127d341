import { set, slice } from '../slice';

export interface SettingsState {
  /** Turns the newer money screens on. */
  game_wallet: boolean;
}

export const settingsReducer = slice<SettingsState>(
  { game_wallet: false },
  { GAME_WALLET_STATUS: set('game_wallet') },
);
