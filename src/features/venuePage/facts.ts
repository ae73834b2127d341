/*
 * Turns a venue record into short texts and picture names for its court formats, ground and
 * amenities. Ground facts go through two lookups: the sport picks a function from a table, and
 * that function looks up the record's own words in further tables. A word that a table lacks
 * yields undefined, which the final filter in groundFacts removes, so the sport functions may
 * return gaps freely. Amenities come from a fixed table filtered by the venue's feature flags. The
 * tables stand below the exported functions that use them, which works because they are read only
 * when a function is called, after the module has loaded.
 */
import type { SportKey, Venue, VenueFeature, VenueGround, VenueType } from '@/domain/records';

interface CourtCount {
  /** The format on the capsule; a few have none. */
  label: string;
  /**
   * Number and noun in one text: a badminton entry of 3 becomes "3 Courts".
   */
  count: string;
}

export interface Fact {
  /**
   * The name of a picture, which the widgets hand to Picture, not a path.
   */
  picture: string;
  title: string;
  subtitle?: string;
}

/** How many courts, nets, pitches or spots the venue has of each format. */
export const courtCounts = ({ type, configuration }: Venue): CourtCount[] => {
  // Object.entries types its keys as plain strings, hence the cast. A venue without a
  // configuration gives an empty list.
  const sides = Object.entries(configuration?.sides ?? {}) as [VenueType, number][];
  return sides.map(([format, count]) => ({
    label: formatLabels[format] ?? '',
    count: `${count} ${countWord(type, configuration, count)}`,
  }));
};

/** What the ground is like. A fact that the record leaves open, or names by an unknown word, is left out. */
export const groundFacts = ({ type, configuration, game_type = {} }: Venue): Fact[] =>
  (factsBySport[type]?.(game_type, configuration?.base_type) ?? []).filter((fact) => !!fact);

/**
 * One flag of a row is enough: a venue with only phonepe set still gets "UPI Accepted", and one
 * with all three payment flags gets that row once. Without features the list is empty.
 */
export const amenities = ({ features = {} }: Venue): Fact[] =>
  amenityTable.filter(({ any }) => any.some((feature) => features[feature]));

/**
 * The spread builds the keys "5s" to "12s", so "7s" reads "7 v 7". A format that is not listed
 * gets an empty label in courtCounts, but its count is still shown.
 */
const formatLabels: Partial<Record<VenueType, string>> = {
  ...Object.fromEntries([5, 6, 7, 8, 9, 10, 11, 12].map((size) => [`${size}s`, `${size} v ${size}`])),
  semiOlympic: 'Semi-Olympic',
  olympic: 'Olympic',
  mini: 'Mini',
  nonac: 'Non AC',
  ac: 'AC',
  hc: 'Half Court',
  fc: 'Full Court',
  net: 'Net',
  ground: 'Pitch',
};

/**
 * Called only for an entry of sides, so the configuration is sure to exist here. For cricket nets
 * the word follows sides.net and not the count passed in.
 */
const countWord = (sport: SportKey, { base_type, sides }: Venue['configuration'], count: number) => {
  if (sport === 'swimming') return count === 1 ? 'Spot' : 'Spots';
  if (sport !== 'cricket') return count === 1 ? 'Court' : 'Courts';
  if (base_type !== 'net') return 'Pitch';
  return sides.net === 1 ? 'Net' : 'Nets';
};

/** From the word that a record uses to its text and picture. */
type Known = Record<string, Fact | undefined>;

/**
 * The title comes before the picture, and both are strings, so the compiler does not notice when
 * they are swapped.
 */
const fact = (title: string, picture: string, subtitle?: string): Fact => ({ title, picture, subtitle });

/**
 * The keys must match the stored words letter for letter. Both mudground and mudround occur as
 * keys and lead to the same fact.
 */
const footballSurfaces: Known = {
  artificalvesk: fact('Aritificial Football Vesk', 'artificial-football'),
  naturalvesk: fact('Natural Grass Pitch', 'artificial-football'),
  naturalgrass: fact('Natural Grass Pitch', 'natural_ground'),
  mudground: fact('Mud Ground', 'mud_ground'),
  mudround: fact('Mud Ground', 'mud_ground'),
  syntheticvesk: fact('Synthetic Mat', 'synthetic_ground'),
};

/**
 * For cricket venues whose base type is ground, looked up by pitchsurface; nets have a table of
 * their own with other pictures.
 */
const cricketGrounds: Known = {
  artificalvesk: fact('Artificial Vesk', 'artificial_ground_vesk'),
  naturalvesk: fact('Natural Grass Pitch', 'natural_ground_vesk'),
  naturalwicket: fact('Natural Vesk', 'natural_ground_vesk'),
  naturalgrass: fact('Natural Grass Pitch', 'natural_ground_vesk'),
  mudground: fact('Mud Ground', 'mud_ground_vesk'),
  mudround: fact('Mud Ground', 'mud_ground_vesk'),
  syntheticvesk: fact('Synthetic Vesk', 'synthetic_ground_vesk'),
  cement: fact('Cement Vesk', 'cement-net'),
  coyormat: fact('Coyor Mat', 'coyor-net'),
};

const cricketNets: Known = {
  artificalvesk: fact('Artificial Vesk', 'natural_cricket_net'),
  naturalwicket: fact('Natural Vesk', 'natural-vesk-net'),
  cement: fact('Cement Vesk', 'cement-net'),
  coyormat: fact('Coyor Mat', 'coyor-net'),
};

/**
 * Serves badminton and pickleball directly, and basketball as the base of its own table, so a new
 * floor here appears for all three.
 */
const badmintonFloors: Known = {
  wooden: fact('Wooden Flooring', 'wooden-court'),
  synthetic: fact('Synthetic Flooring', 'synthetic-court'),
  concrete: fact('Concrete Flooring', 'concerete_badminton'),
  'wooden&synthetic': fact('Wooden & Synthetic', 'wooden_sy_badminton'),
};

/**
 * The spread has to come first: the two entries after it replace the badminton pictures, while
 * wooden and synthetic are taken over unchanged.
 */
const basketballFloors: Known = {
  ...badmintonFloors,
  concrete: fact('Concrete Flooring', 'concerete_vesk'),
  'wooden&synthetic': fact('Wooden & Synthetic', 'wooden_synthetic'),
};

const shoeRules: Known = {
  nonmarkingshoes: fact('Non Marking Shoes Only', 'non-marking-shoes'),
  norestictionfooter: fact('No Restrictions', 'no-shoe'),
};

/**
 * One fact under two keys, so that both spellings show the same text and picture.
 */
const chlorine = fact('Chlorine Purified', 'chlorin', 'Purification technique');
const purifications: Known = {
  ozone: fact('Ozone Purified', 'ozone', 'Purification technique'),
  chlorine,
  chlorin: chlorine,
};

const walls: Known = {
  Caged: fact('Caged', 'caged', 'With rebound walls'),
  withouts: fact('With Outs', 'sideline', 'No rebound walls'),
};

const hoopKinds: Known = {
  adjustablehoops: fact('Adjustable Hoops', 'basketball_hoop'),
  nohoops: fact('Non Adjustable Hoops', 'basketball_hoop'),
};

/** These floors are stored as the text to show; only the picture is looked up. */
const tennisFloors: Record<string, string | undefined> = {
  'Natural Grass': 'natural_tennis_grass',
  'Clay surface': 'clay_tennis_grass',
  'Artificial grass': 'artificial_tennis_grass',
  'Acrylic surface': 'acrylic_surface',
};
/**
 * Looked up by the stored text before it is capitalised, so case counts: this table has "Acrylic
 * Surface", the tennis one "Acrylic surface".
 */
const padelFloors: Record<string, string | undefined> = {
  'Standard Court': 'standard_padel_court',
  'Panoramic Court': 'panoramic_court',
  'Artificial Vesk': 'artificial_padel_vesk',
  'Acrylic Surface': 'acrylic_surface',
};

/**
 * Capitalises each word, so "Clay surface" is shown as "Clay Surface". An empty or missing floor
 * is returned as it is and filtered out later.
 */
const namedFloor = (floor: string | undefined, picture: string) =>
  floor &&
  fact(
    floor.replace(/(^|\s)\S/g, (start) => start.toUpperCase()),
    picture,
  );

/**
 * Always gives a fact: a record that says nothing about equipment reads the same as one that says
 * no.
 */
const equipment = (isProvided: boolean | undefined, picture: string, subtitle?: string) =>
  fact(isProvided ? 'Equipment Provided' : 'Bring Your Equipment', picture, subtitle);

/**
 * The falsy members of the union let a sport write "condition && fact(...)"; groundFacts drops
 * whatever is not a fact.
 */
type Facts = (ground: VenueGround, base?: VenueType) => (Fact | undefined | false | '')[];

/**
 * The Record type makes the compiler ask for an entry whenever a sport is added to SportKey.
 */
const factsBySport: Record<SportKey, Facts> = {
  swimming: ({ purification = '' }) => [purifications[purification]],
  // The roof has three states: true gives "Closed", false gives "Open To Sky", and a missing value
  // gives no fact, which is why false is compared explicitly.
  football: ({ surface = '', outs = '', roof }) => [
    footballSurfaces[surface],
    walls[outs] ?? fact('With Outs', 'sideline', 'With rebound walls'),
    roof
      ? fact('Closed', 'close-roof', 'Playable In Heavy Rain')
      : roof === false && fact('Open To Sky', 'open-roof', 'No Protection From Rain'),
  ],
  badminton: ({ floor = '', shoes = '', equipment: isProvided }) => [
    badmintonFloors[floor],
    shoeRules[shoes],
    equipment(isProvided, 'shuttle', 'Available For Purchase'),
  ],
  pickleball: ({ floor = '', shoes = '' }) => [badmintonFloors[floor], shoeRules[shoes]],
  basketball: ({ floor = '', shoes = '', hoops = '' }) => [
    basketballFloors[floor],
    shoeRules[shoes],
    hoopKinds[hoops],
  ],
  cricket: (ground, base) => {
    // The surface of the nets is a list, of which only the first entry is shown; an absent or
    // empty list gives no surface fact.
    if (base === 'net')
      return [
        ground.bowlingmachine && fact('Bowling Machine', 'bowling_machine', 'Available'),
        equipment(ground.netsequipment, 'cricket_equipment'),
        cricketNets[ground.netssurface?.[0]?.value ?? ''],
      ];
    if (base === 'ground')
      return [
        equipment(ground.pitchequipment, 'cricket_equipment'),
        cricketGrounds[ground.pitchsurface ?? ''],
      ];
    // Any other base type, or none, leaves the list empty, since equipment and surface are stored
    // under different fields for nets and grounds.
    return [];
  },
  squash: ({ floor }) => [namedFloor(floor, 'squash_wooden_court'), fact('Glass Back Wall', 'glass_wall')],
  padel: ({ floor = '' }) => [namedFloor(floor, padelFloors[floor] ?? 'standard_padel_court')],
  tennis: ({ floor = '', out_door }) => [
    namedFloor(floor, tennisFloors[floor] ?? 'natural_tennis_grass'),
    out_door ? fact('Open To Sky', 'out_door') : fact('Roofed', 'roofed'),
  ],
};

/**
 * The order here is the order on the page. Titles must stay unique, because AmenitiesSection uses
 * them as keys.
 */
const amenityTable: (Fact & { any: VenueFeature[] })[] = [
  { any: ['paytm', 'phonepe', 'googlePay'], picture: 'upi1', title: 'UPI Accepted' },
  { any: ['card'], picture: 'card', title: 'Card Accepted' },
  { any: ['toilet'], picture: 'toilet1', title: 'Toilets' },
  { any: ['dressing_rooms'], picture: 'dressingroom1', title: 'Changing Rooms' },
  { any: ['parking'], picture: 'parking1', title: 'Free Parking' },
  { any: ['bibs'], picture: 'bibs1', title: 'Bibs Available' },
  { any: ['showers'], picture: 'shower1', title: 'Showers' },
  { any: ['raquets'], picture: 'raquets1', title: 'Raquets Available' },
];
