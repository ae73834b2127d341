import { go } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';

/** The tabs that show the player's place, as the analytics name them. */
export type PlaceTab = 'Home' | 'Lumo' | 'Explore';

/** Lets the player pick another place. Home has the newer picker, unless it is the earlier one. */
export const changePlace =
  (from: PlaceTab, isEarlierHome = false): Deferred =>
  (dispatch, getState) => {
    const { new_location_flow } = getState().userReducer.location_flow;
    const isNewer = new_location_flow || (from === 'Home' && !isEarlierHome);
    go(isNewer ? 'LocationOutOfBounds' : 'OldLocation');
    dispatch(storeMixPanelEvent('Your Location', { From: from }));
  };

export const openOwnProfile =
  (from: PlaceTab): Deferred =>
  (dispatch) => {
    go('ProfilePage');
    dispatch(storeMixPanelEvent('My Vesk ID', { From: from }));
  };
