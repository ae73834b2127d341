import { customCleverTapEvent } from '@/platform/analytics';
import { go } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';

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
