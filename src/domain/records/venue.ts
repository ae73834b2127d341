import type { Coupon, Offer } from './offer';
import type { SportKey, VenueType } from './sport';

/** A court that has a name of its own. */
export interface Court {
  value: string;
}

/** One place for one sport. The place itself is `venue.venue`. */
export interface Venue {
  _id: string;
  /** The sport. */
  type: SportKey;
  /** Takes bookings. */
  status: boolean;
  venue_city: string;
  /** The zone of the city. */
  region: string;
  locality: string;
  venue: VenuePlace;
  configuration: VenueConfiguration;
  offers: Offer[];
  coupons: Coupon[];
  ratings_and_reviews: {
    /** 0 for none yet. */
    rating?: number;
    total_ratings?: number;
  };
  /** Days after today; 15 when missing. */
  booking_window?: number;
  /** Hours before the start, fractions allowed. */
  cancellation_time: number;
  /** Takes payments in the app; else the host cannot split the bill. */
  payments?: boolean;
  /** Bookings name their courts. */
  court_allocation?: boolean;
  court_data?: Court[];
  venue_rules?: string[];
  features?: Partial<Record<VenueFeature, boolean>>;
  game_type?: VenueGround;
  /** Kilometres, in lists. */
  distance?: number;
  /** The sort key of a list sorted by price. */
  price?: number;
  /** A paid placement. */
  ad?: boolean;
  venueAdId?: string;
  /** The spot of a paid placement in its list, from 0. */
  position?: number;
}

export interface VenuePlace {
  name: string;
  area: string;
  address: string;
  /** The phone number to dial. */
  contact: string;
  latLong: [latitude: number | string, longitude: number | string];
  venue_cover_picture: string[];
  venue_display_picture?: string;
  /** Preferred to the first cover picture. */
  spotlight_picture?: string;
  /** Whole hours only, despite its name. */
  half_hour?: boolean;
  /** The full amount only, no advance. */
  full_payment?: boolean;
}

/** Under each `VenueType`: the most courts in one booking, 1 when missing. */
export interface VenueConfiguration extends Partial<Record<VenueType, number>> {
  /** What can be booked; the first is the opening choice. */
  types: VenueType[];
  base_type: VenueType;
  /** Courts that the venue has. */
  sides: Partial<Record<VenueType, number>>;
  /** Rupees an hour. */
  avg_price: number;
}

export type VenueFeature =
  | 'paytm'
  | 'phonepe'
  | 'googlePay'
  | 'card'
  | 'toilet'
  | 'dressing_rooms'
  | 'parking'
  | 'bibs'
  | 'showers'
  | 'raquets';

export type TurfSurface =
  'artificalvesk' | 'naturalvesk' | 'naturalgrass' | 'mudground' | 'mudround' | 'syntheticvesk';

/** What the ground is like; which fields are filled depends on the sport. */
export interface VenueGround {
  surface?: TurfSurface;
  /** "Caged", "withouts" or other. */
  outs?: string;
  roof?: boolean;
  /** "wooden", "synthetic", "concrete", "wooden&synthetic", or a text to show as it is. */
  floor?: string;
  shoes?: 'nonmarkingshoes' | 'norestictionfooter';
  equipment?: boolean;
  hoops?: 'adjustablehoops' | 'nohoops';
  bowlingmachine?: boolean;
  netsequipment?: boolean;
  netssurface?: { value: 'artificalvesk' | 'naturalwicket' | 'cement' | 'coyormat' }[];
  pitchequipment?: boolean;
  pitchsurface?: TurfSurface;
  purification?: 'ozone' | 'chlorine' | 'chlorin';
  /** Open to the sky. */
  out_door?: boolean;
}

export interface VenueCollection {
  _id: string;
  name: string;
  region: string;
  /** 0 is the featured collection. */
  position: number;
  collection_cover_pic?: string;
  venues: CollectedVenue[];
}

export interface CollectedVenue {
  /** The whole venue, despite its name. */
  venue_id: Venue;
  position: number;
  /** The banner in the featured collection. */
  venue_ad?: { image: string };
}

export interface VenueAd {
  image: string;
  /** A list; a tap opens the first. */
  venue: Venue[];
}

/** A filter chip of the venue list. */
export interface SportFormatOption {
  key: VenueType | 'price' | 'courts';
  label: string;
}

export interface FavouriteVenue {
  venue: Venue;
  modified_at: string;
}

export interface VenueListPage {
  venues: Venue[];
  ads: VenueAd[];
}

export interface FilteredVenues {
  venues: Venue[];
  /** Where the next page starts. */
  skip: number;
}
