/*
 * Lays a dark fade and the venue's name over its drawn court, for a banner of 800 by 500.
 */
import type { SportKey } from '@/domain/records';
import { inCapitals } from '@/domain/text';
import { svg } from './svg';
import { drawVenue } from './venue';
import { write } from './words';

/** A venue's court with its name on it, as a banner. */
export const drawAd = (sport: SportKey, name: string): string => {
  // "tower_park_turf_1" is written as tower park turf, while drawVenue still gets the whole name,
  // number included.
  const words = inCapitals(name.replace(/_\d+$/, '').replaceAll('_', ' '));
  return svg(
    800,
    500,
    drawVenue(sport, name) +
      '<defs><linearGradient id="ad" x2="0" y2="1"><stop stop-color="#0c0c0d" stop-opacity="0"/><stop offset="1" stop-color="#0c0c0d" stop-opacity=".9"/></linearGradient></defs>' +
      '<path fill="url(#ad)" d="M0 260H800V500H0z"/>' +
      `<g fill="#fff">${write(words, { x: 36, y: 455, size: 50 })}</g>`,
  );
};
