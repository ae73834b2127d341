import type { LatLong, PlaceDetails, PlaceSuggestion } from '@/domain/records';
import { settings } from '@/domain/settings';
import { type Answer, ask } from '@/server/ask';
import { filled, listOrNone } from '@/server/needs';
import type { PlaceNames } from '@/store/actions/places';
import { reverseGeoCoding } from './requests';

/** Finds places anywhere, by their names and positions. */
interface GeocoderClient {
  atlas_auto: (query: string) => Promise<Answer<PlaceSuggestion[]>>;
  place_details: (eLoc: string) => Promise<Answer<Partial<PlaceDetails>>>;
  rev_geocode: (at: LatLong) => Promise<PlaceNames | undefined>;
}

/** The app has no contract with a place search of its own; a local backend stands in for one. */
export const reverseGeoCodeing = (origin: string = settings.backendOrigin): GeocoderClient | undefined =>
  origin === settings.productionBackendOrigin ? undefined : localSearch;

const localSearch: GeocoderClient = {
  atlas_auto: (query) =>
    ask('post', 'places/suggestions', { query, pod: 'LC' }, { needs: listOrNone<PlaceSuggestion>() }),
  place_details: (eLoc) =>
    ask('post', 'places/details', { eLoc }, { needs: filled<Partial<PlaceDetails>>({}) }),
  rev_geocode: reverseGeoCoding,
};
