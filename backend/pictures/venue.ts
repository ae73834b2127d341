import type { SportKey } from '@/domain/records';
import { chance } from '../seed/random';

const width = 800;
const height = 500;

/** Across from -1 to 1, away from the viewer from 0 to 1. */
type Spot = [across: number, away: number];

interface Court {
  /** Half the width and the depth of the floor around the lines. */
  floor: string;
  around: string;
  indoor?: true;
  lines: Spot[][];
  /** Drawn upright between two spots, with its height. */
  nets?: [from: Spot, to: Spot, high: number][];
  filled?: { shape: Spot[]; colour: string }[];
}

const box = (left: number, near: number, right: number, far: number): Spot[] => [
  [left, near],
  [right, near],
  [right, far],
  [left, far],
  [left, near],
];

const arc = (across: number, away: number, wide: number, deep: number, from = 0, to = 2): Spot[] =>
  Array.from({ length: 25 }, (_, step) => {
    const angle = Math.PI * (from + ((to - from) * step) / 24);
    return [across + wide * Math.cos(angle), away + deep * Math.sin(angle)];
  });

const line = (left: number, near: number, right: number, far: number): Spot[] => [
  [left, near],
  [right, far],
];

const courts: Record<SportKey, Court> = {
  football: {
    floor: '#1f8a4c',
    around: '#14532d',
    lines: [
      box(-1, 0, 1, 1),
      line(-1, 0.5, 1, 0.5),
      arc(0, 0.5, 0.28, 0.12),
      box(-0.5, 0.82, 0.5, 1),
      box(-0.5, 0, 0.5, 0.16),
      arc(0, 0.82, 0.2, 0.05, 1, 2),
    ],
    nets: [[[-0.22, 1], [0.22, 1], 34]],
  },
  cricket: {
    floor: '#2f8f46',
    around: '#1d5a2d',
    lines: [
      arc(0, 0.5, 1.05, 0.5),
      box(-0.16, 0.12, 0.16, 0.86),
      line(-0.2, 0.2, 0.2, 0.2),
      line(-0.2, 0.78, 0.2, 0.78),
    ],
    filled: [{ shape: box(-0.16, 0.12, 0.16, 0.86), colour: '#b58a55' }],
    nets: [[[-0.04, 0.84], [0.04, 0.84], 40]],
  },
  basketball: {
    floor: '#b8662f',
    around: '#27406b',
    lines: [
      box(-1, 0, 1, 1),
      line(-1, 0.4, 1, 0.4),
      arc(0, 0.4, 0.26, 0.1),
      box(-0.3, 0.74, 0.3, 1),
      arc(0, 0.74, 0.3, 0.08, 1, 2),
      arc(0, 0.97, 0.82, 0.44, 1, 2),
    ],
    filled: [{ shape: box(-0.3, 0.74, 0.3, 1), colour: '#27406b' }],
    nets: [[[-0.13, 1], [0.13, 1], 120]],
  },
  badminton: {
    floor: '#1c7a63',
    around: '#8a5a34',
    indoor: true,
    lines: [
      box(-0.8, 0, 0.8, 1),
      box(-0.68, 0, 0.68, 1),
      line(-0.8, 0.36, 0.8, 0.36),
      line(-0.8, 0.64, 0.8, 0.64),
      line(0, 0, 0, 0.36),
      line(0, 0.64, 0, 1),
    ],
    nets: [[[-0.86, 0.5], [0.86, 0.5], 70]],
  },
  tennis: {
    floor: '#2f62a8',
    around: '#1f7a57',
    lines: [
      box(-0.85, 0, 0.85, 1),
      box(-0.64, 0, 0.64, 1),
      line(-0.64, 0.26, 0.64, 0.26),
      line(-0.64, 0.74, 0.64, 0.74),
      line(0, 0.26, 0, 0.74),
    ],
    nets: [[[-0.95, 0.5], [0.95, 0.5], 46]],
  },
  pickleball: {
    floor: '#3467c4',
    around: '#3f4f75',
    lines: [
      box(-0.75, 0, 0.75, 1),
      line(-0.75, 0.34, 0.75, 0.34),
      line(-0.75, 0.66, 0.75, 0.66),
      line(0, 0, 0, 0.34),
      line(0, 0.66, 0, 1),
    ],
    filled: [{ shape: box(-0.75, 0.34, 0.75, 0.66), colour: '#d0603a' }],
    nets: [[[-0.82, 0.5], [0.82, 0.5], 42]],
  },
  padel: {
    floor: '#2a6fd1',
    around: '#1b2b4a',
    lines: [
      box(-0.9, 0, 0.9, 1),
      line(-0.9, 0.16, 0.9, 0.16),
      line(-0.9, 0.84, 0.9, 0.84),
      line(0, 0.16, 0, 0.84),
    ],
    nets: [
      [[-0.9, 0.5], [0.9, 0.5], 42],
      [[-0.9, 1], [0.9, 1], 130],
    ],
  },
  squash: {
    floor: '#c99a62',
    around: '#c99a62',
    indoor: true,
    lines: [
      line(-1.2, 0.45, 1.2, 0.45),
      line(0, 0, 0, 0.45),
      box(-1.2, 0.3, -0.7, 0.45),
      box(0.7, 0.3, 1.2, 0.45),
    ],
    nets: [[[-1.3, 1], [1.3, 1], 60]],
  },
  swimming: {
    floor: '#1590b8',
    around: '#8fa3b5',
    lines: [-0.75, -0.5, -0.25, 0, 0.25, 0.5, 0.75].map((lane) => line(lane, 0, lane, 1)),
  },
};

export const isSport = (word: string): word is SportKey => Object.hasOwn(courts, word);

/** A ground under floodlights, seen from behind one end. */
export const drawVenue = (sport: SportKey, name: string): string => {
  const luck = chance(name);
  const { floor, around, indoor, lines, nets = [], filled = [] } = courts[sport];
  const horizon = luck.whole(170, 215);
  const middle = width / 2 + luck.whole(-110, 110);
  const slant = luck.whole(-90, 90);

  const place = ([across, away]: Spot) => {
    const near = 1 / (1 + 2.1 * away);
    return [
      middle + across * 470 * near + slant * (1 - near),
      horizon + (height + 30 - horizon) * (near * 1.2 - 0.2),
    ];
  };
  const path = (spots: Spot[]) => `M${spots.map((spot) => place(spot).map(Math.round).join(' ')).join('L')}`;
  const upright = ([from, to, high]: [Spot, Spot, number]) => {
    const [left, right] = [place(from), place(to)];
    const top = high * (1 / (1 + 2.1 * from[1])) * 1.9;
    const corners = [left, right, [right[0], right[1] - top], [left[0], left[1] - top]];
    return `M${corners.map((corner) => corner.map(Math.round).join(' ')).join('L')}Z`;
  };

  const ground = Math.round(place([0, 1])[1] - 14);
  const lamps = [0.12, 0.37, 0.63, 0.88].map((share) => Math.round(width * share + luck.whole(-20, 20)));
  const lampHeight = ground - luck.whole(95, 125);
  const [dusk, night] = luck.pick([
    ['#28406e', '#0a1020'],
    ['#3d3566', '#0d0c1e'],
    ['#1f4a5c', '#08141c'],
    ['#5a3550', '#130c1c'],
  ]);

  return svg(
    width,
    height,
    `<defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="${night}"/><stop offset="1" stop-color="${indoor ? '#2b2f3d' : dusk}"/></linearGradient>` +
      '<linearGradient id="d" x2="0" y2="1"><stop stop-color="#0c0c0d" stop-opacity=".45"/><stop offset=".35" stop-color="#0c0c0d" stop-opacity="0"/><stop offset="1" stop-color="#0c0c0d" stop-opacity=".5"/></linearGradient>' +
      '<radialGradient id="l"><stop stop-color="#fff" stop-opacity=".9"/><stop offset=".15" stop-color="#dfeaff" stop-opacity=".4"/><stop offset="1" stop-color="#dfeaff" stop-opacity="0"/></radialGradient></defs>' +
      `<path fill="url(#s)" d="M0 0H${width}V${height}H0z"/>` +
      (indoor
        ? `<path stroke="#fff" stroke-opacity=".07" stroke-width="5" fill="none" d="${lamps.map((x) => `M${x} 0L${Math.round(middle + (x - middle) * 0.4)} ${ground}`).join('')}"/>`
        : `<path fill="#05070c" fill-opacity=".6" d="M0 ${ground - 24}L${lamps[1]} ${ground - 40}L${lamps[2]} ${ground - 22}L${width} ${ground - 44}V${ground + 20}H0z"/>` +
          `<path stroke="#39435a" stroke-width="4" d="${lamps.map((x) => `M${x} ${lampHeight}V${ground}`).join('')}"/>`) +
      `<path fill="${around}" d="M0 ${ground}H${width}V${height}H0z"/>` +
      `<path fill="${floor}" d="${path(box(sport === 'swimming' ? -0.9 : -1.08, -0.1, sport === 'swimming' ? 0.9 : 1.08, 1.02))}"/>` +
      filled.map(({ shape, colour }) => `<path fill="${colour}" d="${path(shape)}"/>`).join('') +
      `<path fill="none" stroke="#fff" stroke-opacity=".85" stroke-width="4"${sport === 'swimming' ? ' stroke-dasharray="14 9"' : ''} d="${lines.map(path).join('')}"/>` +
      nets
        .map(
          (net) =>
            `<path fill="#fff" fill-opacity=".16" stroke="#fff" stroke-opacity=".8" stroke-width="3" d="${upright(net)}"/>`,
        )
        .join('') +
      lamps
        .map(
          (x) =>
            `<circle cx="${x}" cy="${indoor ? 40 : lampHeight}" r="${indoor ? 90 : 120}" fill="url(#l)"/>`,
        )
        .join('') +
      `<path fill="url(#d)" d="M0 0H${width}V${height}H0z"/>`,
  );
};

export const svg = (wide: number, high: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${high}" viewBox="0 0 ${wide} ${high}">${content}</svg>`;
