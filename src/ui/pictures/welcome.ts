import { mdiHandWave, mdiHeart, mdiTrophy } from '@mdi/js';
import { amber, blue, type Drawing, type Drawings, disc, fade, type Shape, white } from './drawing';
import { badge, confetti, glow, gold, icon, lettering, ring } from './scene';
import { sportShapes } from './sports';

const dark: [string, string] = ['#2A3343', '#171C26'];
const blues: [string, string] = ['#5B96FF', '#1C53B3'];
const scene = (...shapes: Shape[]): Drawing => ({ shapes, box: 360 });

/** Everything turns around the ball. */
const sports = scene(
  glow(180, 180, 170, '#3F7DF0'),
  ring(180, 180, 92),
  ring(180, 180, 146),
  { d: disc(180, 180, 62), paint: { from: [160, 150], to: 100, colors: blues } },
  icon(sportShapes.football, 180, 180, 148, '#fff'),
  ...badge(180, 88, 24, sportShapes.cricket, dark, '#8DE870'),
  ...badge(98, 222, 24, sportShapes.badminton, dark, '#F5969E'),
  ...badge(262, 222, 24, sportShapes.basketball, dark, '#F2A65A'),
  ...badge(63, 93, 28, sportShapes.tennis, dark, '#73DD9B'),
  ...badge(297, 93, 28, sportShapes.padel, dark, '#F58FB5'),
  ...badge(180, 326, 28, sportShapes.swimming, dark, '#7FD9F2'),
);

const pin = (x: number, y: number, size: number, sport: string, colours: [string, string]): Shape[] => [
  { d: 'M-9 0a9 3 0 1 0 18 0a9 3 0 1 0-18 0Z', paint: '#000', opacity: 0.35, at: [x, y, size / 40] },
  {
    d: 'M0 0C-12-15-20-23-20-35a20 20 0 0 1 40 0C20-23 12-15 0 0Z',
    paint: { from: [0, -55], to: [0, 0], colors: colours },
    at: [x, y, size / 40],
  },
  icon(sport, x, y - size * 0.88, size * 0.62, '#fff'),
];

/** A part of the city, the player in its middle, a game at every corner. */
const around = scene(
  { d: disc(180, 180, 160), paint: fade('#1B2331', '#11151D', 360) },
  { d: 'M60 120C120 150 150 60 240 66S296 128 316 152', line: 26, paint: '#17304F' },
  {
    d: 'M34 240L330 150M88 68L200 338M250 36L130 330M30 170L300 286M300 76L238 328',
    line: 7,
    paint: '#2A3547',
  },
  { d: 'M96 196l40 17-14 34-42-18ZM214 206l40 17-16 44-42-20Z', paint: '#1F4432' },
  glow(180, 196, 62, '#5B96FF'),
  { d: disc(180, 196, 11), paint: '#fff' },
  { d: disc(180, 196, 7.5), paint: blue },
  ...pin(98, 150, 46, sportShapes.badminton, ['#F27C86', '#B23540']),
  ...pin(264, 136, 54, sportShapes.football, blues),
  ...pin(112, 286, 50, sportShapes.basketball, ['#F7A857', '#BE6A1C']),
  ...pin(262, 282, 42, sportShapes.cricket, ['#7CC95F', '#3D8427']),
);

const player = (x: number, y: number, size: number, skin: string, top: string, bottom: string): Shape[] => [
  { d: 'M-26 4a26 7 0 1 0 52 0a26 7 0 1 0-52 0Z', paint: '#000', opacity: 0.3, at: [x, y, size] },
  {
    d: 'M-22 2V-26a22 22 0 0 1 44 0V2a22 5 0 0 1-44 0Z',
    paint: { from: [0, -48], to: [0, 6], colors: [top, bottom] },
    at: [x, y, size],
  },
  { d: disc(0, -66, 16), paint: skin, at: [x, y, size] },
  { d: 'M-16-67a16 16 0 0 1 32 0c-9 1-12-3-15-6-4 5-10 7-17 6Z', paint: '#2B1D18', at: [x, y, size] },
];

/** Three players on one court. */
const friends = scene(
  glow(180, 150, 150, '#7B5CF0'),
  { d: 'M92 190H268L350 320H10Z', paint: fade('#2A6FD6', '#163E80', 360) },
  { d: 'M104 198H256L326 310H34ZM180 198V310M72 249H288', line: 3, paint: '#fff', opacity: 0.75 },
  ...player(104, 246, 1, '#B97B4E', '#FFC766', '#D78B23'),
  ...player(256, 246, 1, '#D9A074', '#F27C86', '#B23540'),
  ...player(180, 282, 1.25, '#8F5A38', '#8FB8FF', '#2F66C9'),
  ...badge(62, 118, 24, mdiHandWave, dark, amber),
  ...badge(298, 118, 24, mdiHeart, dark, '#ED4A6B'),
  ...badge(180, 104, 22, sportShapes.badminton, dark, white),
);

const coin = (x: number, y: number, r: number): Shape[] => [
  { d: disc(x, y, r), paint: { from: [x, y - r], to: [x, y + r], colors: ['#FFE29A', '#C87F1F'] } },
  { d: disc(x, y, r * 0.78), line: r * 0.09, paint: '#fff', opacity: 0.55 },
  { d: 'M-5-6H5L-5 6H5', line: 3, paint: '#7A4A0C', at: [x, y, r / 14] },
];

const rewards = scene(
  glow(180, 170, 165, amber),
  ring(180, 170, 120, 0.35),
  icon(mdiTrophy, 180, 168, 190, gold),
  {
    d: 'M180 106l8.5 17.5 19 2.7-13.8 13.4 3.3 19-17-9-17 9 3.3-19-13.8-13.4 19-2.7Z',
    paint: '#fff',
    opacity: 0.9,
  },
  ...coin(70, 236, 28),
  ...coin(292, 226, 34),
  ...coin(112, 296, 22),
  ...coin(246, 304, 24),
  ...confetti(
    [70, 92, 30, '#5B96FF'],
    [110, 46, -40, '#F27C86'],
    [180, 30, 10, '#7CC95F'],
    [248, 48, 50, '#FFBE43'],
    [298, 98, -20, '#9B7BEA'],
    [322, 160, 70, '#7CC95F'],
    [40, 166, -60, '#FFBE43'],
    [30, 292, 20, '#9B7BEA'],
    [330, 296, -35, '#5B96FF'],
  ),
);

/** The first screens of all: the logo and the four slides that introduce the app. */
export const welcomeDrawings: Drawings = {
  logo: { shapes: [{ d: lettering('ZENDARO', 3, 3), line: 4.2 }], box: [162, 26] },
  welcome_background: {
    shapes: [
      glow(195, 40, 420, '#2B69D6'),
      {
        d: 'M-40 560H430L560 900H-170ZM195 560V900M-88 680H478',
        line: 1.5,
        paint: { from: [0, 560], to: [0, 844], colors: ['#2B69D6', '#2B69D600'] },
        opacity: 0.35,
      },
    ],
    box: [390, 844],
  },
  welcome_1: sports,
  welcome_2: around,
  welcome_3: friends,
  welcome_4: rewards,
};
