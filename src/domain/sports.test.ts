/*
 * Pins down the lookups for courts, sports and player positions with literal words and numbers, so
 * a changed table entry shows up here as a changed label or count. The rows run from known keys
 * through keys whose entry has gaps to unknown and undefined ones, which must get a fallback.
 */
import { expect, test } from 'vitest';
import {
  courtSizeNamesForSport,
  formatTypeForSport,
  getPositionCommon,
  setbaseFormat,
  setKeyForSport,
  setNoOfPlayers,
  setNoOfPlayers1,
  sizeNamesForSport,
  sportWiseTypeNames,
  venueTypeName,
} from './sports';

// For '3s' and 'pitch' the table gives no player count, so the usual 4 steps in. 'rooftop' has no
// entry: its label is the key itself, its short label empty and its format undefined.
test.each([
  ['5s', '5 v 5', '5 v 5', 10, '5 v 5'],
  ['3s', '3 v 3', '3 v 3', 4, undefined],
  ['12s', '12s', '', 24, '12 v 12'],
  ['net', 'Nets', 'Nets', 2, 'nets'],
  ['pitch', 'Box-Cricket', '5 v 5', 4, undefined],
  ['ground', 'Box-Cricket', '5 v 5', 10, '5 v 5'],
  ['hc', 'Half Court', 'Half Court', 3, '3 v 3'],
  ['ac', 'A/C', '', 4, 'doubles'],
  ['singles', 'singles', '', 2, undefined],
  ['mini', 'Mini', '', 4, undefined],
  ['rooftop', 'rooftop', '', 4, undefined],
  [undefined, '', '', 4, undefined],
])('the court "%s"', (venueType, label, shortLabel, players, format) => {
  expect(setKeyForSport(venueType)).toBe(label);
  expect(venueTypeName(venueType)).toBe(shortLabel);
  expect(setNoOfPlayers(venueType)).toBe(players);
  expect(setbaseFormat(venueType)).toBe(format);
});

// A team size counts only when both sides match and lie between 1 and 16.
test.each([
  ['1 v 1', 2],
  ['3 v 3', 6],
  ['10 v 10', 20],
  ['16 v 16', 32],
  ['17 v 17', 4],
  ['5 v 6', 4],
  ['hc', 3],
  ['singles', 2],
  ['doubles', 4],
  ['nets', 4],
  ['Olympic', 4],
])('a game of "%s" has room for %i', (format, players) => {
  expect(setNoOfPlayers1(format)).toBe(players);
});

const pitches = ['4 v 4', '5 v 5', '6 v 6', '7 v 7', '8 v 8', '9 v 9', '10 v 10', '11 v 11'];

// The cricket rows show overrides at work field by field: 'ground' changes the formats and keeps
// the sport's texts, 'net' changes the texts and keeps its formats. Rowing is no known sport, so
// it borrows the racket texts with its own name as the court word.
test.each([
  ['football', '5s', 'PITCH SIZE', 'No. of pitches', 'Pitch', pitches],
  ['cricket', 'net', 'FORMAT', 'No. of Nets', 'cricket', ['nets']],
  ['cricket', 'ground', 'FORMAT', 'No. of pitches', 'Pitches', pitches],
  ['cricket', undefined, 'FORMAT', 'No. of pitches', 'Pitches', ['nets']],
  ['basketball', 'hc', 'COURT SIZE', 'No. of Courts', '', expect.arrayContaining(['3 v 3', '10 v 10'])],
  ['basketball', '5s', 'COURT SIZE', 'No. of Courts', 'basketball', expect.any(Array)],
  ['pickleball', 'ac', 'COURT TYPE', 'No. of Courts', '', ['doubles', 'singles']],
  ['tennis', 'ac', 'COURT TYPE', 'No. of Courts', '', undefined],
  ['swimming', 'mini', 'SIZE', 'No. of Spots', 'Mini', ['Mini']],
  ['swimming', 'olympic', 'SIZE', 'No. of Spots', 'Olympic', ['Olympic']],
  ['swimming', '5s', 'SIZE', 'No. of Spots', 'Olympic', undefined],
  ['rowing', 'ac', 'COURT TYPE', 'No. of Courts', 'rowing', undefined],
])('booking %s on "%s"', (sport, venueType, courtKinds, courtCount, courtWord, formats) => {
  expect(sizeNamesForSport(sport)).toBe(courtKinds);
  expect(courtSizeNamesForSport(sport, venueType)).toBe(courtCount);
  expect(sportWiseTypeNames(sport, venueType)).toBe(courtWord);
  expect(formatTypeForSport(sport, venueType)).toEqual(formats);
});

test('positions are shortened where a code is known', () => {
  const positions = [
    'Point guard',
    'Wicket Keeper/Batsman',
    'Midfield',
    'Righty',
    'Power forward',
    undefined,
  ];
  // Positions match to the letter, so a spelling outside the table comes back unchanged.
  expect(positions.map(getPositionCommon)).toEqual(['PG', 'WK/BAT', 'MID', 'Righty', 'Power forward', '']);
});
