/*
 * Turns the keys of courts and sports into labels, player limits and game formats. Two tables
 * carry most of the data: one answers by court, the other by sport with overrides for single
 * courts, and small functions read one field each and put a fallback where it is absent. Callers
 * may pass an unknown key or none. The tables are constants shared by all callers, and some lists
 * are handed out without a copy, so a caller that sorts or extends one changes it for everybody.
 */
import type { GameFormat, SportKey, VenueType } from './records';
import { capitalizeFirstLetter } from './text';

/**
 * A field may be left out, as each reader has its own fallback: the key itself for the label, an
 * empty string for the short label, 4 for the players and undefined for the format.
 */
interface Court {
  label?: string;
  /** On booking summaries, before the word of `sportWiseTypeNames`. */
  shortLabel?: string;
  /** The player limit that a game there starts with. */
  players?: number;
  format?: GameFormat;
}

/**
 * The type demands an entry for each key, so a new court needs at least an empty one, as 'doubles'
 * has.
 */
const courts: Record<VenueType, Court> = {
  '2s': { label: '2 v 2', shortLabel: '2 v 2' },
  '3s': { label: '3 v 3', shortLabel: '3 v 3' },
  '4s': { label: '4 v 4', shortLabel: '4 v 4', players: 8, format: '4 v 4' },
  '5s': { label: '5 v 5', shortLabel: '5 v 5', players: 10, format: '5 v 5' },
  '6s': { label: '6 v 6', shortLabel: '6 v 6', players: 12, format: '6 v 6' },
  '7s': { label: '7 v 7', shortLabel: '7 v 7', players: 14, format: '7 v 7' },
  '8s': { label: '8 v 8', shortLabel: '8 v 8', players: 16, format: '8 v 8' },
  '9s': { label: '9 v 9', shortLabel: '9 v 9', players: 18, format: '9 v 9' },
  '10s': { label: '10 v 10', shortLabel: '10 v 10', players: 20, format: '10 v 10' },
  '11s': { label: '11 v 11', shortLabel: '11 v 11', players: 22, format: '11 v 11' },
  '12s': { players: 24, format: '12 v 12' },
  net: { label: 'Nets', shortLabel: 'Nets', players: 2, format: 'nets' },
  ground: { label: 'Box-Cricket', shortLabel: '5 v 5', players: 10, format: '5 v 5' },
  pitch: { label: 'Box-Cricket', shortLabel: '5 v 5' },
  boxcricket: {},
  ac: { label: 'A/C', format: 'doubles' },
  nonac: { label: 'Non A/C', format: 'doubles' },
  hc: { label: 'Half Court', shortLabel: 'Half Court', players: 3, format: '3 v 3' },
  fc: { label: 'Full Court', shortLabel: 'Full Court', players: 10, format: '5 v 5' },
  singles: { players: 2 },
  doubles: {},
  semiOlympic: { label: 'Semi-Olympic', format: 'Semi-Olympic' },
  mini: { label: 'Mini' },
  olympic: { label: 'Olympic', format: 'Olympic' },
};

/**
 * The cast only lets any string serve as a key. The return type brings back the undefined of a
 * miss, which the callers' optional chaining relies on.
 */
const courtOf = (venueType: string): Court | undefined => courts[venueType as VenueType];

const usualPlayers = 4;

/**
 * An unlisted 'rooftop' is shown as 'rooftop' here, whereas venueTypeName gives an empty string
 * for it.
 */
export const setKeyForSport = (venueType = '') => courtOf(venueType)?.label ?? venueType;

export const venueTypeName = (venueType = '') => courtOf(venueType)?.shortLabel ?? '';

/**
 * getValue divides by this, so a count of 0 in the table would spoil its result.
 */
export const setNoOfPlayers = (venueType = '') => courtOf(venueType)?.players ?? usualPlayers;

/** How many share a court, where that isn't what a game there starts with. */
const sharers: Record<string, number | undefined> = { '3s': 6, net: 4, ac: 2, nonac: 2, hc: 6, pitch: 10 };

/** Waits for a use. What each player pays for a court that is as full as usual. */
export const getValue = (venueType: string, amount: number) =>
  amount / (sharers[venueType] ?? setNoOfPlayers(venueType));

export const setbaseFormat = (venueType = '') => courtOf(venueType)?.format;

/** The player limit that goes with a game's format; a court's key does as well. */
export const setNoOfPlayers1 = (format = ''): number => {
  // The backreference demands the same number on both sides. '10 v 10' gives '10'; '5 v 6' and '17
  // v 17' don't match, and the empty array then leaves teamSize undefined.
  const [, teamSize] = /^([1-9]|1[0-6]) v \1$/.exec(format) ?? [];
  // Both teams count, so '5 v 5' gives 2 × 5 = 10. Other words go to the table: 'singles' gives 2,
  // and 'doubles', which it lacks, the usual 4.
  return teamSize ? 2 * Number(teamSize) : (playersByFormat[format] ?? usualPlayers);
};

/**
 * These counts repeat those in courts, so a change to one belongs in the other too.
 */
const playersByFormat: Record<string, number | undefined> = { singles: 2, hc: 3, fc: 10, ground: 10 };

/**
 * Kept apart from Sport so that an override can't hold overrides of its own.
 */
interface SportTexts {
  courtKinds: string;
  courtCount: string;
  /** Follows the court's label on a booking summary. */
  courtWord: string;
  /** What a host may choose from. */
  formats?: GameFormat[];
}

interface Sport extends SportTexts {
  /** Where some courts differ from the sport's others. */
  at?: Partial<Record<VenueType, Partial<SportTexts>>>;
}

/**
 * The ascending order matters: gameFormats cuts the list by position.
 */
const pitchFormats: GameFormat[] = [
  '4 v 4',
  '5 v 5',
  '6 v 6',
  '7 v 7',
  '8 v 8',
  '9 v 9',
  '10 v 10',
  '11 v 11',
];
/**
 * Also stands in for unknown sports. It has no formats, so tennis, padel and squash yield
 * undefined, not an empty list.
 */
const racketSport: Sport = { courtKinds: 'COURT TYPE', courtCount: 'No. of Courts', courtWord: '' };

const sports: Record<SportKey, Sport> = {
  football: {
    courtKinds: 'PITCH SIZE',
    courtCount: 'No. of pitches',
    courtWord: 'Pitch',
    formats: pitchFormats,
  },
  cricket: {
    courtKinds: 'FORMAT',
    courtCount: 'No. of pitches',
    courtWord: 'Pitches',
    formats: ['nets'],
    at: {
      net: { courtCount: 'No. of Nets', courtWord: 'cricket' },
      ground: { formats: pitchFormats },
    },
  },
  basketball: {
    courtKinds: 'COURT SIZE',
    courtCount: 'No. of Courts',
    courtWord: 'basketball',
    formats: ['3 v 3', '4 v 4', '5 v 5', '6 v 6', '7 v 7', '8 v 8', '9 v 9', '10 v 10'],
    at: { hc: { courtWord: '' }, fc: { courtWord: '' } },
  },
  badminton: { ...racketSport, formats: ['doubles', 'singles'] },
  pickleball: { ...racketSport, formats: ['doubles', 'singles'] },
  padel: racketSport,
  tennis: racketSport,
  squash: racketSport,
  swimming: {
    courtKinds: 'SIZE',
    courtCount: 'No. of Spots',
    courtWord: 'Olympic',
    at: {
      semiOlympic: { courtWord: 'Semi-Olympic', formats: ['Semi-Olympic'] },
      mini: { courtWord: 'Mini', formats: ['Mini'] },
      olympic: { formats: ['Olympic'] },
    },
  },
};

/**
 * Asking for own keys keeps inherited names such as 'toString' from passing as sports.
 */
export const isSport = (word: unknown): word is SportKey =>
  typeof word === 'string' && Object.hasOwn(sports, word);

const textsOf = (sport: string, venueType = ''): SportTexts => {
  // Taking `at` out keeps the overrides from the result. An unknown 'rowing' gets the racket texts
  // with 'rowing' as its court word.
  const { at, ...texts }: Sport = isSport(sport) ? sports[sport] : { ...racketSport, courtWord: sport };
  // The later spread wins: cricket on 'net' starts with 'Pitches' and ends with 'cricket'.
  // Spreading undefined adds nothing, which covers sports without overrides and courts without an
  // entry.
  return { ...texts, ...at?.[venueType as VenueType] };
};

/** The heading over the choice of a court's kind. */
export const sizeNamesForSport = (sport = '') => textsOf(sport).courtKinds;

/** The heading over the choice of how many courts. */
export const courtSizeNamesForSport = (sport = '', venueType?: string) =>
  textsOf(sport, venueType).courtCount;

export const sportWiseTypeNames = (sport = '', venueType?: string) => textsOf(sport, venueType).courtWord;

export const formatTypeForSport = (sport = '', venueType?: string) => textsOf(sport, venueType).formats;

/** What a hosted game can be changed to. */
export const gameFormats = (sport: string): GameFormat[] => {
  // The slice is a copy without the eighth format, '11 v 11'.
  if (sport === 'football' || sport === 'cricket') return pitchFormats.slice(0, 7);
  if (sport === 'basketball') return ['3 v 3', '4 v 4', '5 v 5'];
  return isRacketSport(sport) ? ['singles', 'doubles'] : [];
};

/**
 * A new racket sport has to be added here as well as in the table, or gameFormats offers nothing
 * for it.
 */
export const isRacketSport = (sport: string) =>
  ['badminton', 'pickleball', 'padel', 'tennis', 'squash'].includes(sport);

/** "doubles" → "Doubles", but "5 v 5" as it stands. */
export const formatLabel = (format: string, sport: string, venueType?: string) =>
  isRacketSport(sport) || venueType === 'net' ? capitalizeFirstLetter(format) : format;

/**
 * The lookup is exact, hence the pairs that differ in one capital alone.
 */
const positionCodes: Record<string, string | undefined> = {
  'Point Guard': 'PG',
  'Point guard': 'PG',
  'Shooting Guard': 'SG',
  'Shooting guard': 'SG',
  'Small Forward': 'SF',
  'Small forward': 'SF',
  'Power Forward': 'PF',
  Center: 'C',
  Forward: 'FW',
  Midfield: 'MID',
  Defence: 'DEF',
  Goalkeeper: 'GK',
  Batsman: 'BAT',
  'Spin Bowler': 'SB',
  'Pace Bowler': 'PB',
  'Wicket Keeper/Batsman': 'WK/BAT',
};

export const getPositionCommon = (position = '') => positionCodes[position] ?? position;

/**
 * The fallback in setColorBasedOnSport repeats football's colour, so an unlisted sport looks like
 * football.
 */
const accents: Record<string, string | undefined> = {
  football: '#ffbe43',
  cricket: '#46d11b',
  basketball: '#eb1dd3',
  badminton: '#ff4350',
};

/** Waits for a use. */
export const setColorBasedOnSport = (sport = '') => accents[sport] ?? '#ffbe43';
