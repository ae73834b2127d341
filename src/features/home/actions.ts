import { go } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';

/** The tabs that show the player's place, as the analytics name them. */
export type PlaceTab = 'Home' | 'Lumo' | 'Explore';

/** Lets the player pick another place. */
export const changePlace =
  (from: PlaceTab): Deferred =>
  (dispatch, getState) => {
    const { new_location_flow } = getState().userReducer.location_flow;
    go(from === 'Home' || new_location_flow ? 'LocationOutOfBounds' : 'OldLocation');
    dispatch(storeMixPanelEvent('Your Location', { From: from }));
  };

export const openOwnProfile =
  (from: PlaceTab): Deferred =>
  (dispatch) => {
    go('ProfilePage');
    dispatch(storeMixPanelEvent('My Vesk ID', { From: from }));
  };
