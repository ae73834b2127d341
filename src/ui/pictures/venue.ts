import {
  mdiBaseballBat,
  mdiBasketballHoop,
  mdiBullseye,
  mdiCar,
  mdiCreditCard,
  mdiFlask,
  mdiHanger,
  mdiHeart,
  mdiHeartOutline,
  mdiHumanMaleFemale,
  mdiPhone,
  mdiQrcode,
  mdiSale,
  mdiShareVariant,
  mdiShoeCleat,
  mdiShoeSneaker,
  mdiShowerHead,
  mdiStar,
  mdiStarOutline,
  mdiTicketPercent,
  mdiTrashCanOutline,
  mdiTshirtCrew,
  mdiWater,
  mdiWeatherSunny,
} from '@mdi/js';
import {
  amber,
  blue,
  box,
  type Drawing,
  type Drawings,
  disc,
  fade,
  green,
  grey,
  inColours,
  inOneColour,
  red,
  type Shape,
  white,
} from './drawing';
import { sportShapes } from './sports';

const tile = (top: string, bottom: string, ...shapes: Shape[]): Drawing => ({
  shapes: [{ d: box(0, 0, 36, 36, 8), paint: fade(top, bottom, 36) }, ...shapes],
  box: 36,
});

const specks = [4, 9, 14, 19, 24, 29].flatMap((x, column) =>
  [6, 13, 20, 27].map((y, row) =>
    disc(x + (row % 2) * 3, y + (column % 3) * 1.5, 0.4 + ((column + row) % 3) * 0.3),
  ),
);
const tufts = [5, 13, 21, 29].flatMap((x, column) =>
  [9, 17, 25, 33].map(
    (y) =>
      `M${x + (column % 2)} ${y - (column % 2) * 3}l-1.5-4M${x + (column % 2)} ${y - (column % 2) * 3}l1.5-4.5`,
  ),
);

/** What lies under the players' feet. */
const ground = {
  turf: tile('#3F9C5A', '#1F6B3B', { d: 'M6 0h6v36H6ZM18 0h6v36h-6Z', paint: '#fff', opacity: 0.1 }),
  grass: tile('#6CA644', '#3D7427', { d: tufts.join(''), line: 1, paint: '#CBE8A0', opacity: 0.5 }),
  mud: tile('#A97748', '#6E4728', { d: specks.join(''), paint: '#3D2412', opacity: 0.6 }),
  clay: tile('#D4703F', '#98431F', { d: specks.join(''), paint: '#fff', opacity: 0.3 }),
  cement: tile('#9AA0AB', '#666B75', { d: specks.join(''), paint: '#2B2E33', opacity: 0.5 }),
  mat: tile('#3E7FE0', '#1F4F9F'),
  acrylic: tile('#2C97B8', '#185B7A'),
  coir: tile('#BF9756', '#876130', {
    d: 'M2 8h32M2 14h32M2 20h32M2 26h32M8 2v32M14 2v32M20 2v32M26 2v32',
    line: 1.2,
    paint: '#5E401B',
    opacity: 0.45,
  }),
  wood: tile('#D69C5B', '#9C672F', {
    d: 'M9 0v36M18 0v36M27 0v36M0 12h9M9 24h9M18 9h9M27 21h9',
    line: 1,
    paint: '#5E3A14',
    opacity: 0.55,
  }),
  glass: tile('#2E4A63', '#1B2B3B'),
};

const lines = (d: string, opacity = 0.95): Shape => ({ d, line: 1.3, paint: '#fff', opacity });
const glassCorners: Shape = { d: 'M9 12V6h18v6M9 24v6h18v-6', line: 2.4, paint: '#fff' };
const marks = {
  pitch: lines('M5 5h26v26H5ZM5 18h26M13 18a5 5 0 1 0 10 0a5 5 0 1 0-10 0'),
  wicket: lines('M12 4v28M24 4v28M9 9h18M9 27h18M16 6v3M18 6v3M20 6v3M16 27v3M18 27v3M20 27v3'),
  nets: lines('M5 30V6h26v24M5 12h26M5 18h26M5 24h26M11.5 6v24M18 6v24M24.5 6v24', 0.75),
  court: lines('M9 5h18v26H9ZM5 18h26M18 5v26'),
  tennis: lines('M8 5h20v26H8ZM8 12h20M8 24h20M18 12v12M5 18h26'),
  squash: lines('M8 5h20v26H8ZM8 18h20M18 18v13M8 24h5v-6M28 24h-5v-6'),
  padel: [lines('M9 6h18v24H9ZM9 18h18M18 10v16'), glassCorners],
  pane: lines('M9 6h18v24H9ZM13 16l6-6M13 22l10-10', 0.85),
};

const on = (floor: Drawing, mark: Shape | Shape[]): Drawing => ({
  ...floor,
  shapes: [floor.shapes as Shape[], mark].flat(),
});

const half: Shape = { d: 'M18 0h10a8 8 0 0 1 8 8v20a8 8 0 0 1-8 8H18Z', paint: '#2F6FD0' };
const woodAndMat = on(on(ground.wood, half), marks.court);

/** A fact of the place: its sign on a dark tile. */
const fact = (d: string, paint: string): Drawing =>
  tile('#232830', '#191C21', { d, paint, at: [6.6, 6.6, 0.95] });
const drawnFact = (d: string, paint: string): Drawing => tile('#232830', '#191C21', { d, paint, line: 2 });

const roof = drawnFact('M7 18L18 9l11 9M11 17v10h14V17', blue);
const sky = fact(mdiWeatherSunny, amber);

/** The badge at the left edge of an offer: how many hours one has to book. */
const digits: Record<string, string> = {
  min_2: 'M9 16a4 4 0 0 1 8 0c0 4-8 5-8 10h8',
  min_3: 'M9 12h8l-4.5 5.5a4.3 4.3 0 1 1-4 6.5',
  min_4: 'M15 26V12L8.5 22H18',
  min_5: 'M17 12h-7l-.5 6a4.3 4.3 0 1 1-.8 6.8',
};
const tab = (top: string, bottom: string, ...shapes: Shape[]): Drawing => ({
  shapes: [{ d: 'M0 0h18a8 8 0 0 1 8 8v40a8 8 0 0 1-8 8H0Z', paint: fade(top, bottom, 56) }, ...shapes],
  box: [26, 56],
});
const hours = (digit: string) =>
  tab(
    '#3573DC',
    '#1C53B3',
    { d: digit, line: 2.2 },
    { d: 'M7 34v9M7 39.5a2.5 2.5 0 0 1 5 0V43M16 39h5M18.5 36.5v5', line: 1.6 },
  );

/** Venue pages, offers and reviews. */
export const venueDrawings: Drawings = {
  'artificial-football': on(ground.turf, marks.pitch),
  natural_ground: on(ground.grass, marks.pitch),
  mud_ground: on(ground.mud, marks.pitch),
  synthetic_ground: on(ground.mat, marks.pitch),

  artificial_ground_vesk: on(ground.turf, marks.wicket),
  natural_ground_vesk: on(ground.grass, marks.wicket),
  mud_ground_vesk: on(ground.mud, marks.wicket),
  synthetic_ground_vesk: on(ground.mat, marks.wicket),
  natural_cricket_net: on(ground.turf, marks.nets),
  'natural-vesk-net': on(ground.grass, marks.nets),
  'cement-net': on(ground.cement, marks.nets),
  'coyor-net': on(ground.coir, marks.nets),

  'wooden-court': on(ground.wood, marks.court),
  'synthetic-court': on(ground.mat, marks.court),
  concerete_badminton: on(ground.cement, marks.court),
  concerete_vesk: on(ground.cement, marks.court),
  wooden_sy_badminton: woodAndMat,
  wooden_synthetic: woodAndMat,

  natural_tennis_grass: on(ground.grass, marks.tennis),
  artificial_tennis_grass: on(ground.turf, marks.tennis),
  clay_tennis_grass: on(ground.clay, marks.tennis),
  acrylic_surface: on(ground.acrylic, marks.tennis),
  standard_padel_court: on(ground.mat, marks.padel),
  panoramic_court: on(ground.acrylic, marks.padel),
  artificial_padel_vesk: on(ground.turf, marks.padel),
  squash_wooden_court: on(ground.wood, marks.squash),
  glass_wall: on(ground.glass, marks.pane),

  'close-roof': roof,
  roofed: roof,
  'open-roof': sky,
  out_door: sky,
  caged: drawnFact('M8 28V9h20v19M8 15.5h20M8 22h20M14.7 9v19M21.3 9v19', white),
  sideline: drawnFact('M8 28h20M13 28V9l10 4.5-10 4.5', white),
  shuttle: fact(sportShapes.badminton, white),
  basketball_hoop: fact(mdiBasketballHoop, '#F08A4B'),
  bowling_machine: fact(mdiBullseye, '#F08A4B'),
  cricket_equipment: fact(mdiBaseballBat, white),
  'non-marking-shoes': fact(mdiShoeSneaker, white),
  'no-shoe': fact(mdiShoeCleat, white),
  ozone: fact(mdiWater, blue),
  chlorin: fact(mdiFlask, green),

  ...inOneColour('#C7C7C7', {
    upi1: mdiQrcode,
    card: mdiCreditCard,
    toilet1: mdiHumanMaleFemale,
    dressingroom1: mdiHanger,
    parking1: mdiCar,
    bibs1: mdiTshirtCrew,
    shower1: mdiShowerHead,
    raquets1: sportShapes.tennis,
  }),

  ...inColours(mdiSale, { [blue]: 'Offer Offer1', [amber]: 'special-offer', [grey]: 'offer_grey' }),
  'coupon-discount-card': { shapes: mdiTicketPercent, tint: '#2BA78D' },
  ...Object.fromEntries(Object.entries(digits).map(([name, digit]) => [name, hours(digit)])),
  for_you_offer: tab('#E0A63A', '#A8701C', { d: mdiStar, at: [4, 19, 0.75] }),

  Call: { shapes: mdiPhone },
  'venue-share-new': { shapes: mdiShareVariant },
  'delete-icon': { shapes: mdiTrashCanOutline, tint: red },
  'star-white-blank': { shapes: mdiStarOutline, tint: grey },
  ...inOneColour('#ED4A6B', {
    heart: mdiHeart,
    'heart-left-half':
      'M12 21.35l-1.45-1.32C5.4 15.36 2 12.27 2 8.5 2 5.41 4.42 3 7.5 3c1.74 0 3.41.81 4.5 2.08L10 9l3.5 3-3 3.5Z',
    'heart-right-half':
      'M12 21.35l1.45-1.32C18.6 15.36 22 12.27 22 8.5 22 5.41 19.58 3 16.5 3c-1.74 0-3.41.81-4.5 2.08L10 9l3.5 3-3 3.5Z',
  }),
  'heart-outline': { shapes: mdiHeartOutline, tint: '#fff' },
};
