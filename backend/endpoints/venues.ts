import type {
  FilteredVenues,
  LatLong,
  SportFormatOption,
  SportKey,
  Venue,
  VenueAd,
  VenueCollection,
  VenueListPage,
  VenueType,
} from '@/domain/records';
import { setKeyForSport } from '@/domain/sports';
import { count, pageOf, text, texts } from '../checks';
import type { Call, Endpoints } from '../endpoint';
import { freeCourts, isHalfHour, readDay } from '../slots';
import type { State } from '../state';
import { kilometres, position, servingArea } from './places';

const usualPage = 5;

export const venues: Endpoints = {
  'POST v2/venue/venues_around_you': (call): Venue[] => {
    const sports = texts(call.body.sport);
    return page(call, sports.length > 0 ? venuesOf(call, sports) : venuesNear(call));
  },
  'POST v2/venue/venues_around_you_unpreferred': (call): Venue[] => {
    const others = texts(call.body.sport);
    return page(
      call,
      venuesNear(call).filter(({ type }) => !others.includes(type)),
    );
  },
  'POST v2/venue/city_wise_sports': (call): SportKey[] => [
    ...new Set(venuesNear(call).map(({ type }) => type)),
  ],

  'POST v2/venue/fetch_collection_based_on_loc': (call): VenueCollection[] => {
    const near = new Map(venuesNear(call).map((venue) => [venue._id, venue]));
    return Object.values(call.state.collections)
      .sort((one, other) => one.position - other.position)
      .map((collection) => ({
        ...collection,
        venues: collection.venues.flatMap((entry) => {
          const venue = near.get(entry.venue_id);
          return venue ? [{ ...entry, venue_id: venue }] : [];
        }),
      }));
  },
  'POST v2/venue/collection_of_venues': (call): Venue[] => {
    const place = askedPlace(call);
    return texts(call.body.id).flatMap((id) => {
      const venue = call.state.venues[id];
      return venue ? [listed(venue, place)] : [];
    });
  },

  'POST v2/venue/venue_list_with_ads': (call): VenueListPage => ({
    venues: page(call, sportVenues(call)),
    ads: adsOf(call),
  }),
  'POST v2/venue/get_more_venue_list': (call): Venue[] => page(call, sportVenues(call)),
  'POST v2/venue/venue_sport_format': (call): SportFormatOption[] => {
    const venues = venuesOf(call, [text(call.body.sport)]);
    const kinds = new Set(venues.flatMap(({ configuration }) => configuration.types));
    const formats = [...kinds].sort((one, other) => one.localeCompare(other, 'en', { numeric: true }));
    return [{ key: 'price', label: 'Price' }, ...formats.map((key) => ({ key, label: setKeyForSport(key) }))];
  },
  'POST v2/venue/filter_venues': (call): FilteredVenues => {
    const { state, body, now } = call;
    const day = readDay(body.booking_date);
    const times = [...new Set(texts(body.slot_time))].filter(isHalfHour);
    const courts = count(body.number_of_courts, 1);
    const hasCourts = (venue: Venue, kind: VenueType) =>
      times.every((time) => (freeCourts(state, venue, day, time, now)[kind] ?? 0) >= courts);
    const isFree = (venue: Venue) =>
      venue.configuration.types
        .filter((kind) => !body.category || kind === body.category)
        .some((kind) => hasCourts(venue, kind));
    const all = venuesOf(call, [text(body.sport)]);
    const free: Venue[] = [];
    let skip = count(body.skip, 0);
    for (; skip < all.length && free.length < (count(body.limit, 0) || usualPage); skip += 1)
      if (all[skip].status && isFree(all[skip])) free.push(all[skip]);
    return { venues: free, skip };
  },
};

/** The served city's venues, nearest first; none for a place that no city serves. */
const venuesNear = (call: Call): Venue[] => {
  const place = askedPlace(call);
  return Object.values(call.state.venues)
    .filter(servedFrom(call.state, place))
    .map((venue) => listed(venue, place))
    .sort((one, other) => (one.distance ?? 0) - (other.distance ?? 0));
};

/** Tells the venues of the city that serves a place; as long as there is no place, all of them. */
export const servedFrom = (state: State, place?: LatLong) => {
  const city = place && servingArea(state, place)?.cityId.city;
  return ({ venue_city }: Venue) => !place || venue_city === city;
};

const venuesOf = (call: Call, sports: string[]) =>
  venuesNear(call).filter(({ type }) => sports.includes(type));

/** The place that is asked about, or the one saved for the player. */
export const askedPlace = ({ me, body }: Call): LatLong | undefined => {
  const asked = [body.latLong, body.loc].find((pair) => Array.isArray(pair) && pair.length > 0);
  const { lat, lng } = me.location ?? {};
  if (asked) return position(asked);
  return lat !== undefined && lng !== undefined ? [lat, lng] : undefined;
};

const listed = (venue: Venue, place?: LatLong): Venue => ({
  ...venue,
  price: venue.configuration.avg_price,
  ad: Boolean(venue.venueAdId),
  distance: place && kilometres(place, venue.venue.latLong),
});

const sportVenues = (call: Call): Venue[] => {
  const wanted = texts(call.body.venue_type);
  const kinds = wanted.filter((kind) => kind !== 'price');
  const venues = venuesOf(call, [text(call.body.sport)]).filter(
    ({ configuration }) => kinds.length === 0 || configuration.types.some((kind) => kinds.includes(kind)),
  );
  const isByPrice = call.body.price_filter === true || wanted.includes('price');
  return isByPrice ? venues.sort((one, other) => (one.price ?? 0) - (other.price ?? 0)) : venues;
};

/** The banners of the featured collection that belong to the sport. */
const adsOf = (call: Call): VenueAd[] => {
  const featured = Object.values(call.state.collections).find(({ position }) => position === 0);
  return venuesOf(call, [text(call.body.sport)]).flatMap((venue) => {
    const image = featured?.venues.find(({ venue_id }) => venue_id === venue._id)?.venue_ad?.image;
    return image ? [{ image, venue: [venue] }] : [];
  });
};

/** `position` counts within the whole list. */
const page = ({ body }: Call, venues: Venue[]): Venue[] =>
  pageOf(
    venues.map((venue, position) => ({ ...venue, position })),
    body,
    usualPage,
  );
