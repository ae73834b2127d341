import type { City, LinkedPlace } from '@/domain/records';
import { ask } from '@/server/ask';

/** Finds a city, or an area of it, by the words of the website's addresses; null for an unknown one. */
export const getLinkLocation = (city: string, area: string | null) =>
  ask<LinkedPlace | City | null>('post', 'v2/venue/get_location', { city, area });
