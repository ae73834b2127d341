/*
 * Reports the opening of a venue or a collection to Mixpanel through the store, to CleverTap
 * directly and, where a record is given, to the backend. The functions for lists, collection rows,
 * favourites and search describe the place of the tap and hand it to `venueOpened`, which joins it
 * with the facts of the venue. What comes back must be dispatched: until then nothing is sent. A
 * sport's own list and a collection's "See All" go round `venueOpened` and build their events
 * themselves.
 */
import type { Venue, VenueCollection } from '@/domain/records';
import { customCleverTapEvent } from '@/platform/analytics';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';
import { VenueOpenMixPanel, type VenueOpenRecord } from './requests';

type Properties = Record<string, unknown>;

/** What is said about the place of the tap, beside the venue itself. */
export interface Tap {
  /**
   * Laid over the venue's own properties, so an equal key here wins.
   */
  mixpanel: Properties;
  cleverTap: Properties;
  /** For the backend's own statistics. */
  record?: Partial<VenueOpenRecord>;
}

/**
 * The tap's properties are spread after the venue's in all three reports, so a place can replace a
 * venue's value but not the reverse. The backend's answer is not waited for.
 */
export const venueOpened =
  (item: Venue, { mixpanel, cleverTap, record }: Tap): Deferred =>
  (dispatch) => {
    // These defaults stand in for undefined alone; a null would be sent as null.
    const { _id, type, venue, venue_city = '', region = '', locality = '' } = item;
    dispatch(storeMixPanelEvent('Venue Open', { ...mixpanelVenue(item), ...mixpanel }));
    customCleverTapEvent('Venue Open', { ...cleverTapVenue(item), ...cleverTap });
    // Favourites and search give no record, so their taps reach the two analytics services but not
    // the backend.
    if (record)
      VenueOpenMixPanel({
        venueId: _id,
        venue_name: venue.name,
        venue_city,
        venue_area: venue.area,
        venue_zone: region,
        venue_locality: locality,
        venue_type: type,
        sport: type,
        ...record,
      });
  };

/**
 * The id is `VenueId` here but `Venue ID` for CleverTap, so the two sets of properties cannot be
 * swapped.
 */
const mixpanelVenue = ({ _id, type, venue }: Venue) => ({
  VenueId: _id,
  'Venue Name': venue.name,
  'Venue Area': venue.area,
  Sport: type,
});

/** What the engagement service is told of a venue. */
export const cleverTapVenue = (item: Venue) => ({
  ...whereabouts(item),
  'Venue ID': item._id,
  'Venue Name': item.venue.name,
  'Venue Area': item.venue.area,
  'Venue Sport': item.type,
});

/**
 * CleverTap gets these for each opened venue, Mixpanel only for those from `listedVenueOpened`.
 */
const whereabouts = ({ venue_city = '', region = '', locality = '' }: Venue) => ({
  'Venue City': venue_city,
  'Venue Zone': region,
  'Venue Locality': locality,
});

/** Where a list of venues stands; "Home" is the hosting flow, which once began there. */
export type ListPlace = 'Venue Tab' | 'Explore' | 'Home' | 'Home Tab';

/**
 * Without a place the entry `none` is used. The lower-case `from` is taken out for the analytics
 * services, while the rest, with its own `From`, goes to the backend: for "Home Tab" both say the
 * same, for "Venue Tab" they differ.
 */
export const listedVenueOpened = (venue: Venue, place?: ListPlace) => {
  // A venue without a position gets `ad_position` null but `listing_spot` 0, and one at position 0
  // gets 0 for both, so only `ad_position` tells them apart.
  const { ad = false, venueAdId: adId = null, position } = venue;
  const { from, ...record } = places[place ?? 'none'];
  return venueOpened(venue, {
    mixpanel: { ...whereabouts(venue), From: from, ad, adId, ad_position: position ?? null },
    cleverTap: { From: from, ...(place === 'Home Tab' && { VenueId: venue._id }) },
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

/**
 * `as const` keeps the texts literal, without which `page_type` would widen to string and no
 * longer fit `VenueOpenRecord`.
 */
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
  'Home Tab': {
    from: 'Home Tab',
    From: 'Home Tab',
    page_type: 'home_page',
    'Listing Page': 'Home',
    listing_page: 'Home',
    click_type: 'Venue Listing - Home Page',
  },
  none: { ...sportPage, from: 'Hosting Flow' },
} as const;

/** A sport's own list counts its taps beside what each card reports. */
export const sportVenueOpened = (venue: Venue, From: 'Sport Listing' | 'Sport Ad Card') =>
  storeMixPanelEvent('Venue Open', { ...mixpanelVenue(venue), From });

/** The "See All" of a collection. */
export const collectionOpened =
  ({ name, position, region }: VenueCollection): Deferred =>
  (dispatch) => {
    // Position 0 marks the featured collection, here and in the functions below.
    const collection = {
      Region: region,
      'Collection Name': name,
      'Collection Position': position,
      'Featured Collection': position === 0 ? 'Yes' : 'No',
    };
    dispatch(storeMixPanelEvent('Collection - See All', collection));
    customCleverTapEvent('Venues - See All ', { From: seeAll(position), ...collection });
  };

/** A venue in one of the collections' rows on the Venues tab. */
export const collectedVenueOpened = (
  venue: Venue,
  { _id, name, position, region }: VenueCollection,
  spot: number,
) => {
  // At position 0 Mixpanel gets "Collection Type" and no region; at position 2 it gets the region
  // and "Featured Collection" as "No".
  const isFeatured = position === 0;
  const collection = { 'Collection Name': name, 'Collection Position': position };
  // `spot` is the venue's place within the row and `position` that of the whole collection, so the
  // record carries them under separate keys.
  return venueOpened(venue, {
    mixpanel: {
      From: 'Collection Ad Card',
      ...collection,
      ...(isFeatured ? { 'Collection Type': 'Featured' } : { Region: region, 'Featured Collection': 'No' }),
    },
    cleverTap: {
      From: isFeatured ? 'Main Ad Collection' : 'Sub Collection',
      ...collection,
      ...(isFeatured && { 'Collection Type': 'Featured' }),
    },
    record: {
      From: 'Explore Tab',
      Type: 'Collection',
      position: spot,
      collection_spot: spot,
      collectionId: _id,
      collection_name: name,
      collection_position: position,
      ...(isFeatured && { collection_type: 'Primary' }),
      click_type: 'Collection Click',
    },
  });
};

/** A venue on a collection's own page. */
export const listedCollectionVenueOpened = (
  venue: Venue,
  { _id, name, position, region }: VenueCollection,
  spot: number,
) =>
  venueOpened(venue, {
    mixpanel: {
      Region: region,
      From: 'Collection List',
      'Collection Name': name,
      'Collection Position': position,
      'Featured Collection': position === 0 ? 'Yes' : 'No',
    },
    cleverTap: { From: seeAll(position) },
    record: {
      From: 'See more collection',
      Type: 'Collection',
      'Listing Page': 'Collection',
      position: spot,
      collectionId: _id,
      collection_name: name,
      collection_position: position,
      click_type: 'Collection Listing Click',
    },
  });

/**
 * Shared by the "See All" tap and the venues on the page behind it, so that CleverTap sees the
 * same source for both.
 */
const seeAll = (position: number) =>
  position === 0 ? 'See All of Main Ad Collection' : 'See All of Sub Collection';

export const favouriteOpened = (venue: Venue) =>
  venueOpened(venue, {
    mixpanel: { From: 'Your Favourites' },
    cleverTap: { From: 'Your Favourites' },
  });

export const foundVenueOpened = (venue: Venue) =>
  venueOpened(venue, { mixpanel: { From: 'Search' }, cleverTap: { From: 'Search' } });
