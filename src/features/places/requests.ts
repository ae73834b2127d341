import type {
  ApiReply,
  Area,
  City,
  LatLong,
  LinkedPlace,
  LocateMeResult,
  UserLocation,
} from '@/domain/records';
import { ask } from '@/server/ask';
import { fields, listOrNone, optional } from '@/server/needs';

/** Finds a city, or an area of it, by the words of the website's addresses; null for an unknown one. */
export const getLinkLocation = (city: string, area: string | null) =>
  ask('post', 'v2/venue/get_location', { city, area }, { needs: optional(fields<LinkedPlace | City>()) });

/** What the place at a position is called; nothing where that cannot be told. */
export const reverseGeoCoding = async ([lat, lng]: LatLong) => {
  const answer = await ask('post', 'v2/venue/locate_me', { lat, lng });
  if (!answer.ok) return;
  const { results = [] } = answer.reply as ApiReply & Partial<LocateMeResult>;
  return results[0];
};

/** The player's place goes with these questions. */
type Asker = Partial<UserLocation>;

export const getActiveCities = (place: Asker) =>
  ask('post', 'v2/venue/active_cities', place, { needs: listOrNone<City>() });

export const getPopularAreas = (place: Asker) =>
  ask('post', 'v2/venue/city_popular_areas', place, { needs: listOrNone<Area>() });

export const searchArea = (area: string, city: Asker) =>
  ask('post', 'v2/venue/app_search_city_and_area', { area, city }, { needs: listOrNone<Area>() });
