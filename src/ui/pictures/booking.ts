import { mdiTicketPercent } from '@mdi/js';
import { type Drawing, type Drawings, disc, fade, type Shape, white } from './drawing';

/** What cannot be booked: lines that go on from one cell to the next. */
const taken: Drawing = {
  shapes: [
    {
      d: Array.from({ length: 13 }, (_, at) => `M${at * 8 - 40} 40l40-40`).join(''),
      line: 1,
      paint: '#24272B',
    },
  ],
  box: [64, 40],
};

const clock: Drawing = {
  shapes: [
    { d: disc(18, 18, 18), paint: fade('#4587F7', '#2769DA', 36) },
    { d: 'M18 9v9.5l6 4', line: 3, paint: '#0C0C0D' },
  ],
  box: 36,
};

const coinOf = (x: number, y: number, r: number): Shape[] => [
  { d: disc(x, y, r), paint: fade('#B79BFF', '#6E47D9', y + r) },
  {
    d: `M${x - r * 0.34} ${y - r * 0.45}h${r * 0.7}M${x - r * 0.34} ${y - r * 0.12}h${r * 0.7}M${x - r * 0.34} ${y - r * 0.45}q${r * 0.62} 0 ${r * 0.4} ${r * 0.36}q-${r * 0.1} ${r * 0.14}-${r * 0.4} ${r * 0.12}l${r * 0.5} ${r * 0.5}`,
    line: r * 0.13,
    paint: white,
  },
];

/** One bill that goes to several players. */
const split = (): Shape[] => [
  { d: disc(78, 64, 62), paint: { from: [78, 64], to: 62, colors: ['#7C56E055', '#7C56E000'] } },
  ...[
    [26, 84],
    [78, 98],
    [130, 84],
  ].flatMap(([x, y]): Shape[] => [
    { d: `M78 52Q${x} 52 ${x} ${y - 14}`, line: 2, paint: '#9B7BEA' },
    { d: disc(x, y, 14), paint: fade('#3A3F47', '#24272C', y + 14) },
    { d: `${disc(x, y - 3.5, 4.2)}M${x - 8} ${y + 8.5}a8 6.5 0 0 1 16 0Z`, paint: white },
  ]),
  {
    d: 'M56 10h44v46l-5.5-4-5.5 4-5.5-4-5.5 4-5.5-4-5.5 4-5.5-4-5.5 4Z',
    paint: fade('#F4F5F8', '#C9CDD8', 56),
  },
  { d: 'M64 20h20M64 28h28M64 36h14', line: 3, paint: '#8A91A3' },
  ...coinOf(100, 46, 12),
];

const ticket: Shape[] = [
  { d: disc(60, 60, 60), paint: fade('#1B2433', '#10141B', 120) },
  { d: mdiTicketPercent, paint: fade('#6FA4FF', '#2769DA'), at: [21, 21, 3.25, 0] },
];

/** The slot screen, the carts and what they open. */
export const bookingDrawings: Drawings = {
  slot_taken: taken,
  blueClock: clock,
  split_promo: { shapes: split, box: [156, 116] },
  no_coupons: { shapes: ticket, box: 120 },
};
