import type { FavouriteVenue } from '@/domain/records';
import { set, slice } from '../slice';

export interface SettingsState {
  /** Turns the newer money screens on. */
  game_wallet: boolean;

  // The older feed of alerts.
  isLoading: boolean;
  isAlertLoading?: boolean;
  alert_load?: boolean;
  no_data?: boolean;
  alerts: unknown[];
  group_invites: unknown[];
  fav_venues: FavouriteVenue[];
  error: unknown;
}

const initial: SettingsState = {
  game_wallet: false,
  isLoading: false,
  alerts: [],
  group_invites: [],
  fav_venues: [],
  error: {},
};

export const settingsReducer = slice<SettingsState>(initial, {
  GAME_WALLET_STATUS: set('game_wallet'),
  LOAD_START: () => ({ isLoading: true }),
  GROUP_INVITES: set('group_invites'),
  GET_FAVOURITE_VENUES: (fav_venues: FavouriteVenue[]) => ({ fav_venues, isLoading: false }),
  ERROR_FAVOURITE_VENUES: (error: unknown) => ({ error, isLoading: false }),
  ALERTS_LOADING: () => ({ isAlertLoading: true }),
  ALERTS_SUCCESS: (alerts: unknown[]) => ({ alerts, isAlertLoading: false }),
  ALERTS_FAILIURE: (error: unknown) => ({ error, isLoading: false, isAlertLoading: false }),
  NO_ALERTS: () => ({ no_data: true, isAlertLoading: false, alert_load: false, isLoading: false }),
});
