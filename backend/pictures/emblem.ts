import { chance } from '../random';
import { svg } from './svg';
import { write } from './words';

/**
 * The shield, then the darker pattern and disc, then the outline and letters.
 */
const colours = [
  ['#2b69d6', '#163b7d', '#ffffff'],
  ['#e2653b', '#7a2c17', '#ffe9c7'],
  ['#1f9d6b', '#0f4a35', '#eafff5'],
  ['#d6a02b', '#6b4a0d', '#201608'],
  ['#8a4fd6', '#3d2069', '#f3e8ff'],
  ['#d63f6a', '#67182f', '#ffe6ee'],
];

/**
 * Strokes that may run past the shield, since drawClub clips them to it.
 */
const patterns = [
  'M100 34v132M66 40v116M134 40v116',
  'M40 70h120M40 104h120M52 138h96',
  'M34 150L150 34M64 166L166 64M34 100L100 34',
  'M100 30L40 170M100 30l60 140',
];

const shield = 'M100 24l62 18v54c0 40-26 66-62 80-36-14-62-40-62-80V42z';

/** A club's crest with its first letters. */
export const drawClub = (name: string): string => {
  // The chance is made from the name, since a club has to keep its crest from one drawing to the
  // next.
  const luck = chance(name);
  const [main, deep, ink] = luck.pick(colours);
  // "river_side_club" gives "RS". Empty parts, as from a double underscore, have to go before
  // their first letter is read, and a name of just "club" leaves the disc empty.
  const letters = name
    .split('_')
    .filter((word) => word && word !== 'club')
    .map((word) => word[0].toUpperCase())
    .slice(0, 2)
    .join('');
  // The outline comes after the pattern, which would otherwise cover its inner half.
  return svg(
    200,
    200,
    `<defs><clipPath id="c"><path d="${shield}"/></clipPath></defs>` +
      `<path fill="#15171c" d="M0 0h200v200H0z"/><path fill="${main}" d="${shield}"/>` +
      `<path clip-path="url(#c)" stroke="${deep}" stroke-width="16" d="${luck.pick(patterns)}"/>` +
      `<path fill="none" stroke="${ink}" stroke-opacity=".9" stroke-width="5" d="${shield}"/>` +
      `<circle cx="100" cy="98" r="38" fill="${deep}" stroke="${ink}" stroke-width="3"/>` +
      `<g fill="${ink}">${write(letters, { x: 100, y: 111, size: 36, isCentred: true })}</g>`,
  );
};

/** Of players who set no photo. */
export const drawAvatar = () =>
  svg(
    200,
    200,
    '<defs><linearGradient id="a" x2="0" y2="1"><stop stop-color="#2b2e33"/><stop offset="1" stop-color="#1d2024"/></linearGradient></defs>' +
      '<path fill="url(#a)" d="M0 0h200v200H0z"/><circle cx="100" cy="78" r="34" fill="#5a6580"/>' +
      '<path fill="#5a6580" d="M24 200a76 64 0 0 1 152 0z"/>',
  );

/** Of the people who answer in support chats: a headset on the app's blue. */
export const drawSupport = () =>
  svg(
    200,
    200,
    '<defs><linearGradient id="a" x2="0" y2="1"><stop stop-color="#5b96ff"/><stop offset="1" stop-color="#1c53b3"/></linearGradient></defs>' +
      '<path fill="url(#a)" d="M0 0h200v200H0z"/>' +
      '<path fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" d="M52 112v-12a48 48 0 0 1 96 0v12M148 124c0 22-16 32-36 32"/>' +
      '<path fill="#fff" d="M44 108a10 10 0 0 1 10-10h8v42h-8a10 10 0 0 1-10-10zM156 108a10 10 0 0 0-10-10h-8v42h8a10 10 0 0 0 10-10z"/><circle cx="106" cy="156" r="9" fill="#fff"/>',
  );

/**
 * The ground has no fill of its own and so is black, as SVG has it by default.
 */
export const drawPlaceholder = () =>
  svg(
    200,
    200,
    `<path d="M0 0h200v200H0z"/><g fill="#fff">${write('NoImage', { x: 100, y: 108, size: 26, isCentred: true })}</g>`,
  );
