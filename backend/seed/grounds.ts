/*
 * Makes up what a venue offers for its sport from a source of luck and a price. Each entry of
 * `grounds` decides how many sides of each type there are and hands the counts to `configure`,
 * which derives the bookable configuration; the surface and equipment are drawn beside it. The
 * draws come from one `luck` in turn, so a draw added or moved changes the ones after it.
 */
import type { SportKey, Venue, VenueConfiguration, VenueGround, VenueType } from '@/domain/records';
import type { chance } from '../random';

type Luck = ReturnType<typeof chance>;

/** What can be booked at a venue of each sport, and what its ground is like. */
export const grounds: Record<
  SportKey,
  (luck: Luck, price: number) => Pick<Venue, 'configuration' | 'game_type'>
> = {
  // Each large pitch counts as two small ones. With two pitches and a draw of `7s`, the sides are
  // four `5s` and two `7s`. `5s` stands first and so becomes the base type.
  football: (luck, price) => {
    const large = luck.pick<VenueType>(['7s', '8s', '9s']);
    const pitches = luck.whole(1, 2);
    return {
      configuration: configure(price, { '5s': pitches * 2, [large]: pitches }),
      game_type: {
        surface: luck.pick(['artificalvesk', 'artificalvesk', 'naturalgrass', 'syntheticvesk']),
        outs: luck.pick(['Caged', 'withouts']),
        roof: luck.happens(0.3),
      },
    };
  },
  // The price decides the kind of venue: at 799 it has several nets, from 800 on it is one whole
  // ground. Only the chosen branch draws from `luck`.
  cricket: (luck, price) =>
    price < 800
      ? {
          configuration: configure(price, { net: luck.whole(2, 5) }),
          game_type: {
            bowlingmachine: luck.happens(0.6),
            netsequipment: luck.happens(0.7),
            netssurface: [{ value: luck.pick(['artificalvesk', 'cement', 'coyormat'] as const) }],
          },
        }
      : {
          configuration: configure(price, { ground: 1 }),
          game_type: { pitchequipment: luck.happens(0.7), pitchsurface: 'artificalvesk' },
        },
  basketball: (luck, price) => ({
    configuration: configure(price, { fc: 1, hc: 2 }),
    game_type: {
      floor: luck.pick(['synthetic', 'concrete']),
      shoes: 'norestictionfooter',
      hoops: luck.pick(['adjustablehoops', 'nohoops']),
    },
  }),
  // `nonac` comes first in both cases, so it stays the base type even where there are courts with
  // `ac`.
  badminton: (luck, price) => ({
    configuration: configure(
      price,
      luck.happens(0.4) ? { nonac: luck.whole(3, 6), ac: 2 } : { nonac: luck.whole(2, 6) },
    ),
    game_type: indoorFloor(luck),
  }),
  pickleball: (luck, price) => ({
    configuration: configure(price, { nonac: luck.whole(2, 4) }),
    game_type: indoorFloor(luck),
  }),
  tennis: (luck, price) => ({
    configuration: configure(price, { nonac: luck.whole(2, 4) }),
    game_type: { floor: luck.pick(['Clay surface', 'Acrylic surface']), out_door: luck.happens(0.8) },
  }),
  padel: (luck, price) => ({
    configuration: configure(price, { nonac: luck.whole(1, 3) }),
    game_type: { floor: luck.pick(['Panoramic Court', 'Artificial Vesk']) },
  }),
  squash: (luck, price) => ({
    configuration: configure(price, { ac: luck.whole(1, 3) }),
    game_type: { floor: 'Wooden Court' },
  }),
  // The one type is drawn, hence the computed key. The counts go beyond the limit in `configure`:
  // 14 stays 14 in `sides`, but a booking takes at most 6.
  swimming: (luck, price) => ({
    configuration: configure(price, {
      [luck.pick<VenueType>(['semiOlympic', 'olympic'])]: luck.whole(10, 20),
    }),
    game_type: { purification: luck.pick(['ozone', 'chlorine']) },
  }),
};

/**
 * Defined after `grounds`, which works as long as no entry is called before the module has loaded.
 */
const indoorFloor = (luck: Luck): VenueGround => ({
  floor: luck.pick(['wooden', 'synthetic', 'wooden&synthetic']),
  shoes: 'nonmarkingshoes',
  equipment: luck.happens(0.6),
});

/** Every court may go into one booking, up to six. */
const configure = (avg_price: number, sides: Partial<Record<VenueType, number>>): VenueConfiguration => {
  // Keys keep the order in which they were written, and the first becomes `base_type`. Callers
  // therefore put the base first and pass at least one type.
  const types = Object.keys(sides) as VenueType[];
  const most = Object.fromEntries(types.map((type) => [type, Math.min(6, sides[type] ?? 1)]));
  return { ...most, types, base_type: types[0], sides, avg_price };
};
