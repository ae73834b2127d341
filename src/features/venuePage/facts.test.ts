import { expect, test } from 'vitest';
import type { SportKey, Venue, VenueGround, VenueType } from '@/domain/records';
import { coreDrawings } from '@/ui/pictures/core';
import { restDrawings } from '@/ui/pictures/rest';
import { amenities, courtCounts, groundFacts } from './facts';

type Sides = Partial<Record<VenueType, number>>;

const venueOf = (type: SportKey, sides: Sides, game_type?: VenueGround) => {
  const [base_type] = Object.keys(sides);
  return { type, configuration: { base_type, sides }, game_type } as Venue;
};

test.each<[SportKey, Sides, string[]]>([
  ['football', { '5s': 2, '7s': 1 }, ['5 v 5: 2 Courts', '7 v 7: 1 Court']],
  ['basketball', { hc: 2, fc: 1 }, ['Half Court: 2 Courts', 'Full Court: 1 Court']],
  ['swimming', { olympic: 1, mini: 2 }, ['Olympic: 1 Spot', 'Mini: 2 Spots']],
  ['cricket', { net: 1 }, ['Net: 1 Net']],
  ['cricket', { net: 4 }, ['Net: 4 Nets']],
  ['cricket', { ground: 2 }, ['Pitch: 2 Pitch']],
  ['pickleball', { ac: 3 }, ['AC: 3 Courts']],
  ['tennis', { doubles: 1 }, [': 1 Court']],
])('the courts of a %s venue with %o', (sport, sides, shown) => {
  expect(courtCounts(venueOf(sport, sides)).map(({ label, count }) => `${label}: ${count}`)).toEqual(shown);
});

const purified = 'Purification technique';
const bought = 'Available For Purchase';

test.each<[SportKey, VenueType, VenueGround | undefined, string[]]>([
  [
    'football',
    '5s',
    { surface: 'naturalvesk', outs: 'Caged', roof: true },
    ['Natural Grass Pitch', 'Caged, With rebound walls', 'Closed, Playable In Heavy Rain'],
  ],
  [
    'football',
    '5s',
    { outs: 'withouts', roof: false },
    ['With Outs, No rebound walls', 'Open To Sky, No Protection From Rain'],
  ],
  ['football', '5s', undefined, ['With Outs, With rebound walls']],
  [
    'badminton',
    'ac',
    { floor: 'wooden&synthetic', shoes: 'nonmarkingshoes', equipment: true },
    ['Wooden & Synthetic', 'Non Marking Shoes Only', `Equipment Provided, ${bought}`],
  ],
  ['badminton', 'ac', {}, [`Bring Your Equipment, ${bought}`]],
  ['pickleball', 'ac', { floor: 'wooden', equipment: true }, ['Wooden Flooring']],
  [
    'basketball',
    'fc',
    { floor: 'concrete', hoops: 'nohoops' },
    ['Concrete Flooring', 'Non Adjustable Hoops'],
  ],
  [
    'basketball',
    'fc',
    { shoes: 'norestictionfooter', hoops: 'adjustablehoops' },
    ['No Restrictions', 'Adjustable Hoops'],
  ],
  ['swimming', 'mini', { purification: 'chlorin' }, [`Chlorine Purified, ${purified}`]],
  ['swimming', 'mini', { purification: 'ozone' }, [`Ozone Purified, ${purified}`]],
  [
    'cricket',
    'net',
    { bowlingmachine: true, netsequipment: true, netssurface: [{ value: 'coyormat' }, { value: 'cement' }] },
    ['Bowling Machine, Available', 'Equipment Provided', 'Coyor Mat'],
  ],
  ['cricket', 'net', { netssurface: [] }, ['Bring Your Equipment']],
  ['cricket', 'ground', { pitchsurface: 'mudround' }, ['Bring Your Equipment', 'Mud Ground']],
  ['cricket', 'boxcricket', { pitchsurface: 'mudground' }, []],
  ['squash', 'ac', { floor: 'wooden court' }, ['Wooden Court', 'Glass Back Wall']],
  ['padel', 'ac', {}, []],
  ['tennis', 'ac', { floor: 'red clay', out_door: true }, ['Red Clay', 'Open To Sky']],
  ['tennis', 'ac', undefined, ['Roofed']],
])('the facts of a %s venue (%s) with %o', (sport, base, ground, shown) => {
  const facts = groundFacts(venueOf(sport, { [base]: 1 }, ground));
  expect(facts.map(({ title, subtitle }) => [title, subtitle].filter(Boolean).join(', '))).toEqual(shown);
});

test('every surface and floor that a record may name has its text and its drawing', () => {
  const turfs = ['artificalvesk', 'naturalvesk', 'naturalgrass', 'mudground', 'mudround', 'syntheticvesk'];
  const nets = ['artificalvesk', 'naturalwicket', 'cement', 'coyormat'];
  const floors = ['wooden', 'synthetic', 'concrete', 'wooden&synthetic'];
  const grounds: [SportKey, VenueType, object[]][] = [
    ['football', '5s', turfs.map((surface) => ({ surface }))],
    ['cricket', 'ground', [...turfs, ...nets].map((pitchsurface) => ({ pitchsurface }))],
    ['cricket', 'net', nets.map((value) => ({ netssurface: [{ value }] }))],
    ['badminton', 'ac', floors.map((floor) => ({ floor }))],
    ['basketball', 'fc', floors.map((floor) => ({ floor }))],
    ['tennis', 'ac', ['Natural Grass', 'Clay surface', 'Acrylic surface'].map((floor) => ({ floor }))],
    ['padel', 'ac', ['Standard Court', 'Panoramic Court', 'Acrylic Surface'].map((floor) => ({ floor }))],
  ];
  const drawings = { ...coreDrawings, ...restDrawings };
  for (const [sport, base, records] of grounds) {
    const without = groundFacts(venueOf(sport, { [base]: 1 })).length;
    for (const ground of records) {
      const facts = groundFacts(venueOf(sport, { [base]: 1 }, ground));
      expect(facts, JSON.stringify(ground)).toHaveLength(without + 1);
      expect(facts.filter(({ picture }) => !drawings[picture])).toEqual([]);
    }
  }
});

test('amenities stand in their own order, and any wallet stands for UPI', () => {
  const shown = (features?: Venue['features']) => amenities({ features } as Venue).map(({ title }) => title);
  expect(shown()).toEqual([]);
  expect(shown({ raquets: true, card: false, phonepe: true, paytm: true, toilet: true })).toEqual([
    'UPI Accepted',
    'Toilets',
    'Raquets Available',
  ]);
});
