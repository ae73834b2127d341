/*
 * Draws the pictures of a game drop from a table of scenes, each with its words, colours and sign.
 * drawDrop looks up the scene and picks the layout by the part asked for: the sign alone, a wide
 * card or a tall screen top. Signs are drawn around 0, 0 and put in place by `at`. A drop that
 * isn't in the table gets the placeholder.
 */
import { drawPlaceholder } from './emblem';
import { svg } from './svg';
import { write } from './words';

/**
 * `sky` goes from top to bottom. A sign may fill with url(#l), a glow that drawDrop has to define
 * in every picture it puts the sign in.
 */
interface Scene {
  words: [string, string];
  hint: string;
  sky: [string, string];
  /** Around 0, 0, about 200 across. */
  sign: string;
}

const rays = (count: number, from: number, to: number) =>
  Array.from({ length: count }, (_, at) => {
    // Twelve rays stand 30 degrees apart: from 76 to 102 the second is "M66 38L88 51".
    const angle = (at * 2 * Math.PI) / count;
    const end = (far: number) => `${Math.round(far * Math.cos(angle))} ${Math.round(far * Math.sin(angle))}`;
    return `M${end(from)}L${end(to)}`;
  }).join('');

const lamp = (x: number) =>
  `<path stroke="#fff" stroke-opacity=".5" stroke-width="5" d="M${x} -50V92"/>` +
  `<circle cx="${x}" cy="-60" r="92" fill="url(#l)"/>` +
  `<rect x="${x - 30}" y="-78" width="60" height="34" rx="6" fill="#fff"/>`;

/**
 * rays and lamp run while this table is being built, so they have to be declared above it.
 */
const scenes: Record<string, Scene | undefined> = {
  last_call: {
    words: ['Last', 'call'],
    hint: 'One or two spots left',
    sky: ['#dd3939', '#5a1018'],
    sign:
      '<circle r="84" fill="none" stroke="#fff" stroke-opacity=".28" stroke-width="16"/>' +
      '<path fill="none" stroke="#fff" stroke-width="16" stroke-linecap="round" d="M0 -84A84 84 0 1 1 -73 -42"/>' +
      '<path fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" d="M0 -46V0L30 22"/>',
  },
  early_birds: {
    words: ['Early', 'birds'],
    hint: 'Played before nine',
    sky: ['#f0934e', '#7a2f16'],
    sign:
      '<circle r="150" fill="url(#l)"/><circle r="56" fill="#ffe3b0"/>' +
      `<path stroke="#ffe3b0" stroke-width="10" stroke-linecap="round" d="${rays(12, 76, 102)}"/>`,
  },
  under_lights: {
    words: ['Under', 'lights'],
    hint: 'From seven on',
    sky: ['#7b45ee', '#1d0a3d'],
    sign: lamp(-62) + lamp(62),
  },
};

/** The pictures of a game drop: a wide card, the top of its screen, and its sign alone. */
export const drawDrop = (drop: string, part: string): string => {
  // Without the check for an own key, a name such as "constructor" would find what every object
  // inherits.
  const scene = Object.hasOwn(scenes, drop) && scenes[drop];
  if (!scene) return drawPlaceholder();
  const light =
    '<radialGradient id="l"><stop stop-color="#fff" stop-opacity=".55"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>';
  if (part === 'icon') return svg(240, 240, `<defs>${light}</defs>${at(120, 120, 1, scene.sign)}`);

  // Any part besides "icon" and "outside" gets the tall picture.
  const isCard = part === 'outside';
  const [wide, high] = isCard ? [718, 312] : [780, 854];
  const [top, bottom] = scene.sky;
  const size = isCard ? 74 : 116;
  const left = isCard ? 44 : 56;
  // The first line's baseline; the others follow from it. On the card they are 128, 202 and 254 of
  // 312, on the tall one 590, 706 and 778 of 854.
  const base = isCard ? 128 : 590;
  // `high` is the letters' size here, not the picture's height.
  const line = (words: string, y: number, high = size) =>
    write(words, { x: left, y, size: high, isSlanted: true });
  return svg(
    wide,
    high,
    `<defs><linearGradient id="s" x2=".4" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>${light}</defs>` +
      `<path fill="url(#s)" d="M0 0H${wide}V${high}H0z"/>` +
      court(wide, high) +
      (isCard ? at(560, 150, 1, scene.sign) : at(390, 300, 1.7, scene.sign)) +
      '<g fill="#fff">' +
      line(scene.words[0], base) +
      line(scene.words[1], base + size) +
      `<g fill-opacity=".8">${line(scene.hint, base + size + (isCard ? 52 : 72), isCard ? 26 : 38)}</g></g>`,
  );
};

/**
 * The content is scaled around its own 0, 0 before it is moved, so x and y stay in the picture's
 * units.
 */
const at = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/** The lines of a court, seen from a corner. */
const court = (wide: number, high: number) =>
  `<g fill="none" stroke="#fff" stroke-opacity=".14" stroke-width="5"><path d="M${-0.1 * wide} ${high}L${0.34 * wide} ${0.62 * high}H${1.1 * wide}M${0.5 * wide} ${high}L${0.72 * wide} ${0.62 * high}"/><ellipse cx="${0.62 * wide}" cy="${0.86 * high}" rx="${0.2 * wide}" ry="${0.1 * high}"/></g>`;
