export type SportKey =
  | 'football'
  | 'cricket'
  | 'basketball'
  | 'badminton'
  | 'swimming'
  | 'pickleball'
  | 'padel'
  | 'tennis'
  | 'squash';

/** The kind of court, pitch, net or pool that is booked. */
export type VenueType =
  | '2s'
  | '3s'
  | '4s'
  | '5s'
  | '6s'
  | '7s'
  | '8s'
  | '9s'
  | '10s'
  | '11s'
  | '12s'
  | 'net'
  | 'ground'
  | 'pitch'
  | 'boxcricket'
  | 'ac'
  | 'nonac'
  | 'hc'
  | 'fc'
  | 'singles'
  | 'doubles'
  | 'semiOlympic'
  | 'mini'
  | 'olympic';

type TeamSize = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15 | 16;

type EvenTeams = { [Size in TeamSize]: `${Size} v ${Size}` }[TeamSize];

/** How a game is played, as its host chose it. */
export type GameFormat = EvenTeams | 'nets' | 'singles' | 'doubles' | 'Semi-Olympic' | 'Olympic' | 'Mini';

/** From 0 to 5; -1000 or no entry means unrated. */
export type SkillRating = Partial<Record<SportKey, number>>;

export interface SportInterest {
  sport: SportKey;
  /** The label of the position as the player picked it, such as "Midfield" or "Lefty". */
  position?: string;
}
