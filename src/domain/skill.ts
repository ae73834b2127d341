import type { ColorPair } from './colors';
import type { GameSkillLevel } from './records';

/** From 0 to 5, as a number or as text. Who is unrated is for the caller to find out first. */
export type Rating = number | string;

export interface SkillBand {
  tag: 'Beginner' | 'Intermediate' | 'Advanced' | 'Pro';
  img: 'beginner' | 'intermediate' | 'advanced';
  colors: ColorPair;
  /** Of text. */
  color: string;
}

const beginner: SkillBand = {
  tag: 'Beginner',
  img: 'beginner',
  colors: ['#547B34', '#23390D'],
  color: '#4B6F2D',
};
const intermediate: SkillBand = {
  tag: 'Intermediate',
  img: 'intermediate',
  colors: ['#098491', '#054165'],
  color: '#097E8D',
};
const advanced: SkillBand = {
  tag: 'Advanced',
  img: 'advanced',
  colors: ['#862E7B', '#52195C'],
  color: '#88347E',
};
const pro: SkillBand = { tag: 'Pro', img: 'advanced', colors: ['#892A2A', '#571C1C'], color: '#9A3C3C' };

const bands = [
  { top: 2.5, band: beginner },
  { top: 4, band: intermediate },
  { top: 5, band: advanced },
];

const bandOf = (rating: Rating) => bands.find(({ top }) => Number(rating) <= top);

export const skillLevelImage = (rating: Rating): SkillBand =>
  bandOf(rating)?.band ?? (Number(rating) > 5 ? pro : beginner);

/** The levels that a host can ask for. */
export const gameLevels = {
  Beginner: { min: 0, max: 2.5 },
  Intermediate: { min: 2.5, max: 4 },
  Advanced: { min: 4, max: 5 },
};

/** The same as a game holds them; the lowest has no lower end. */
export const levelsToPick = Object.entries(gameLevels).map(
  ([level, { min, max }]): GameSkillLevel => ({
    level_type: level as GameSkillLevel['level_type'],
    ...(min > 0 && { min_level: min }),
    max_level: max,
    toggle: true,
  }),
);

/** The top of the rating's band, where a skill bar is full. */
export const maxSkillRate = (rating: Rating): number => bandOf(rating)?.top ?? 1;

interface SkillGradient {
  from: number;
  to: number;
  /** Red, green and blue of both ends. */
  start: string;
  end: string;
  locations: [number, number];
  angle: number;
}

/** From the best down: a rating on a border belongs to the upper one. */
const gradients: SkillGradient[] = [
  { from: 4, to: 5, start: '167, 51, 141', end: '61, 17, 72', locations: [0, 1.08], angle: 180 },
  { from: 3, to: 4, start: '84, 123, 52', end: '35, 57, 13', locations: [0.08, 1.27], angle: 178.05 },
  { from: 2, to: 3, start: '38, 117, 142', end: '1, 52, 64', locations: [0.1, 0.98], angle: 182.41 },
  { from: 1.1, to: 2, start: '155, 111, 26', end: '74, 47, 22', locations: [0.1, 0.98], angle: 176.78 },
];

const gradientOf = (rating: Rating) =>
  gradients.find(({ from, to }) => Number(rating) >= from && Number(rating) <= to);

const colorsOf = (rating: Rating, opacity: number): ColorPair => {
  const gradient = gradientOf(rating);
  if (!gradient) return ['#9B6F1A', '#4A2F16'];
  return [`rgba(${gradient.start}, ${opacity})`, `rgba(${gradient.end}, ${opacity})`];
};

export const skillLevelColors = (rating: Rating) => colorsOf(rating, 0.9);

/** The same, opaque. */
export const skillLevelColors1 = (rating: Rating) => colorsOf(rating, 1);

export const skillLevelLocations = (rating: Rating): [number, number] =>
  gradientOf(rating)?.locations ?? [0, 1];

/** In degrees. */
export const skillLevelAngle = (rating: Rating): number => gradientOf(rating)?.angle ?? 180;

/** Waits for a use. Where a player stands among all levels of the app: there is only the first so far. */
export const getLevel = () => ({ value: 1, limit: 501, llimit: 0, level: 1 });
