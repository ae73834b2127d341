/*
 * Guards the link between picture names, which are plain strings, and the drawings behind them.
 * The first test gathers names from the screens' source text and from the functions that compute
 * them, then expects none to be missing from the merged maps; the second pins which picture a
 * sport resolves to.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { skillLevelImage } from '@/domain/skill';
import { statusIcons } from '@/domain/status';
import * as toasts from '@/domain/toasts';
import * as sportPictures from '../sportPictures';
import { coreDrawings } from './core';
import { restDrawings } from './rest';
import { sportShapes } from './sports';

const drawings = { ...restDrawings, ...coreDrawings };
const undrawn = (names: string[]) => names.filter((name) => !drawings[name]);

test('every picture that a screen or a rule names is drawn', () => {
  // The path is relative, so the tests must run from the project root. The pattern finds literal
  // names written as the first attribute; computed names are covered by the calls further down.
  const written = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.tsx'))
    .flatMap((file) =>
      [...readFileSync(`src/${file}`, 'utf8').matchAll(/<Picture\s+name="([^"]+)"/g)].map(([, name]) => name),
    );
  expect(undrawn(written)).toEqual([]);

  const ofToasts = Object.values(toasts).map((build) => build('').icon ?? '');
  expect(undrawn(ofToasts.filter((icon) => icon !== 'none'))).toEqual([]);

  const statuses = ['booked', 'pending', 'cancelled', 'completed', 'timedout', 'left_the_game'];
  expect(undrawn(statuses.map(statusIcons))).toEqual([]);
  expect(undrawn([1, 3, 5, 6].map((rating) => skillLevelImage(rating).img))).toEqual([]);

  // Whatever remains in bySport is called with a sport's key, so an export taking another argument
  // must be picked out here.
  const { getRupeeIconBasedonColor, getMinhourImage, ...bySport } = sportPictures;
  expect(undrawn(['white_1', 'white_2', 'blue_1', 'white_3_slash'].map(getRupeeIconBasedonColor))).toEqual(
    [],
  );
  expect(undrawn([1, 2, 3, 4, 5, 6].map(getMinhourImage))).toEqual([]);
  for (const picture of Object.values(bySport)) {
    expect(undrawn(Object.keys(sportShapes).map((sport) => picture(sport)))).toEqual([]);
  }
});

test('a sport has one picture, however a record writes it, and a stand-in where it is unknown', () => {
  expect(
    ['padel', 'Padel', 'Pickelball', 'chess', undefined].map(sportPictures.getBlueImageBasedOnSport),
  ).toEqual(['padel_blue', 'padel_blue', 'pickleball_blue', 'football_blue', 'football_blue']);
  expect(sportPictures.loadImage('chess')).toBe('basketball_white');
  expect(sportPictures.getGreySportImage('chess')).toBe('');
});
