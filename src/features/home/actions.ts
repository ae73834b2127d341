import { customCleverTapEvent } from '@/platform/analytics';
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

/** The ways from Home into the app, and what the analytics hear of each. */
const entrances = {
  search: {
    open: () => go('Search'),
    event: 'Home - Search',
    cleverTap: ['Search', { From: 'Home Tab' }],
  },
  join: { open: () => go('Lumo'), event: 'Home - Join', cleverTap: ['Home - Join'] },
  host: {
    open: () => go('HostingScreen'),
    event: 'Home - Explore',
    cleverTap: ['Home - Host (Explore Venues nearby)'],
  },
  venues: {
    open: () => go('Details'),
    event: 'Home - Explore',
    cleverTap: ['Home - See all (Explore Venues nearby)'],
  },
  rewards: {
    open: () =>
      go('RewardsKnowmore', {
        sport: 'football',
        from: 'vesk_coin',
        data: { sport: 'football', limit: 0 },
      }),
    event: 'Home - Rewards',
  },
} satisfies Record<string, Entrance>;

interface Entrance {
  open: () => void;
  event: string;
  cleverTap?: Parameters<typeof customCleverTapEvent>;
}

export const enter =
  (name: keyof typeof entrances): Deferred =>
  (dispatch) => {
    const { open, event, cleverTap }: Entrance = entrances[name];
    open();
    dispatch(storeMixPanelEvent(event));
    if (cleverTap) customCleverTapEvent(...cleverTap);
  };
