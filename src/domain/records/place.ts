import type { UserLocation } from './user';

/** Latitude first, everywhere. */
export type LatLong = [latitude: number, longitude: number];

export interface AreaCoordinates {
  coordinates: LatLong;
}

/** A served city. */
export interface City {
  _id: string;
  city: string;
  /** The locality that stands for the whole city. */
  locality_name: string;
  coordinates: AreaCoordinates;
  zone?: string;
  zones?: string;
}

/** A locality of a city. It never has a `city` of its own: that field tells cities from areas. */
export interface Area {
  _id: string;
  locality_name: string;
  cityId: Pick<City, '_id' | 'city'>;
  coordinates: AreaCoordinates;
  zone: string;
  zoneId?: string;
  popular_area?: boolean;
  status?: boolean;
  __v?: number;
}

/** An area as the look-up of a web link's place answers it. */
export type LinkedArea = Omit<Area, 'cityId'> & { cityId: string };

export interface LocationBoundsResult {
  out_of_bounds: boolean;
  /** Present in bounds. */
  venue_city?: Pick<City, '_id' | 'city'>;
  region?: string;
}

/** The addresses of a point, best first. They stand beside `data` in the reply. */
export interface LocateMeResult {
  results: { city: string; locality: string; subDistrict: string }[];
}

/** A place picked from the outside place search. */
export interface PlacePick {
  /** The place service's code. */
  eLoc: string;
  placeName: string;
  placeAddress: string;
  latitude: number;
  longitude: number;
}

/** The history of the location search holds picks of both location pickers. */
export type RecentPlace = UserLocation | PlacePick;

export type PlaceSuggestion = Pick<PlacePick, 'eLoc' | 'placeName' | 'placeAddress'>;

export type PlaceDetails = Pick<PlacePick, 'latitude' | 'longitude'>;

/** Waits for a use. */
export interface GeocodedPlace {
  lat: number;
  lng: number;
  locality: string;
  subDistrict: string;
}

/** What a web link's place stands for when it names an area; else the answer is a `City` alone. */
export interface LinkedPlace {
  city: City;
  locality: LinkedArea;
}
