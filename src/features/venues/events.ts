import type { Venue } from '@/domain/records';
import { customCleverTapEvent } from '@/platform/analytics';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';
import { VenueOpenMixPanel, type VenueOpenRecord } from './requests';

type Properties = Record<string, unknown>;

/** What is said about the place of the tap, beside the venue itself. */
export interface Tap {
  mixpanel: Properties;
  cleverTap: Properties;
  /** For the backend's own statistics. */
  record?: Partial<VenueOpenRecord>;
}

export const venueOpened =
  (
    { _id, type, venue: { name, area }, venue_city = '', region = '', locality = '' }: Venue,
    { mixpanel, cleverTap, record }: Tap,
  ): Deferred =>
  (dispatch) => {
    dispatch(
      storeMixPanelEvent('Venue Open', {
        VenueId: _id,
        'Venue Name': name,
        'Venue Area': area,
        Sport: type,
        ...mixpanel,
      }),
    );
    customCleverTapEvent('Venue Open', {
      'Venue City': venue_city,
      'Venue Zone': region,
      'Venue Locality': locality,
      'Venue ID': _id,
      'Venue Name': name,
      'Venue Area': area,
      'Venue Sport': type,
      ...cleverTap,
    });
    if (record)
      VenueOpenMixPanel({
        venueId: _id,
        venue_name: name,
        venue_city,
        venue_area: area,
        venue_zone: region,
        venue_locality: locality,
        venue_type: type,
        sport: type,
        ...record,
      });
  };

/** Where a list of venue cards stands. */
export type ListPlace = 'Venue Tab' | 'Explore' | 'Home';

export const listedVenueOpened = (venue: Venue, place?: ListPlace) => {
  const { ad = false, venueAdId: adId = null, position } = venue;
  const { from, ...record } = places[place ?? 'none'];
  return venueOpened(venue, {
    mixpanel: { From: from, ad, adId, ad_position: position ?? null },
    cleverTap: { From: from },
    record: {
      ...record,
      Type: 'Listing',
      ad,
      adId,
      ad_position: position ?? null,
      listing_spot: position ?? 0,
    },
  });
};

const sportPage = {
  from: 'Sport Listing from Venues Tab',
  From: 'Sport Listing from Venues Tab',
  page_type: 'sport_list_page',
  'Listing Page': 'Venues',
  listing_page: 'Sport',
  click_type: 'Venue Listing - Sport Page',
} as const;

const places = {
  'Venue Tab': {
    from: 'Expore Listing',
    From: 'Venues',
    page_type: 'explore_page',
    'Listing Page': 'Venues',
    listing_page: 'Venues',
    click_type: 'Venue Listing - Venues Page',
  },
  Explore: sportPage,
  Home: {
    from: 'Hosting Flow',
    From: 'Hosting Flow',
    page_type: 'hosting_page',
    'Listing Page': 'Hosting Flow',
    listing_page: 'Hosting Flow',
    click_type: 'Venue Listing - Hosting Flow',
  },
  none: { ...sportPage, from: 'Hosting Flow' },
} as const;
