import type { ApiReply, City, LatLong, LinkedPlace, LocateMeResult } from '@/domain/records';
import { ask } from '@/server/ask';

/** Finds a city, or an area of it, by the words of the website's addresses; null for an unknown one. */
export const getLinkLocation = (city: string, area: string | null) =>
  ask<LinkedPlace | City | null>('post', 'v2/venue/get_location', { city, area });

/** What the place at a position is called; nothing where that cannot be told. */
export const reverseGeoCoding = async ([lat, lng]: LatLong) => {
  const answer = await ask('post', 'v2/venue/locate_me', { lat, lng });
  if (!answer.ok) return;
  const { results = [] } = answer.reply as ApiReply & Partial<LocateMeResult>;
  return results[0];
};
