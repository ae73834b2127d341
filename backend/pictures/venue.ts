import type { SportKey } from '@/domain/records';
import { chance } from '../random';
import { type Court, courts, type Prop, type Spot } from './courts';
import { svg } from './svg';

const width = 800;
const height = 500;

export const isSport = (word: string): word is SportKey => Object.hasOwn(courts, word);

/** From behind one end, from a corner, and from the side line. */
const shots = [
  { turn: 0.14, far: 0.92, high: 0.2, fill: 1.5 },
  { turn: 0.7, far: 0.9, high: 0.2, fill: 1.5 },
  { turn: 1.2, far: 0.9, high: 0.24, fill: 1.5 },
];

/** A venue's court in the evening: one floor and one sky in all its pictures, each seen from the next spot. */
export const drawVenue = (sport: SportKey, name: string): string => {
  const court = courts[sport];
  const [, place, number = 1] = /^(.*?)(?:_(\d+))?$/.exec(name) ?? [];
  const own = chance(`${sport} ${place}`);
  const [dusk, night] = own.pick(skies);
  const first = own.whole(0, shots.length - 1);
  const [ground, around] = own.pick(court.floors);
  const luck = chance(name);
  const shot = shots[(first + Number(number) - 1) % shots.length];
  const side = luck.pick([-1, 1]);
  const view = look(court, {
    ...shot,
    turn: side * (shot.turn + luck.whole(-6, 6) / 100) * (court.fence?.kind === 'wall' ? 0.3 : 1),
  });
  const floor = box(court.width / 2 + 0.6, court.length / 2 + 0.6);

  const props = [...(court.props ?? [])]
    .sort((one, other) => view.depth(other.shape) - view.depth(one.shape))
    // What stands right before the camera would only be in the way.
    .filter(({ shape }) => view.depth(shape) > 0.6 * view.depth([[0, 0]]));

  return svg(
    width,
    height,
    `<defs>${gradients(dusk, night, Boolean(court.indoor))}</defs>` +
      `<path fill="url(#s)" d="M0 0H${width}V${height}H0z"/>` +
      (court.indoor ? hall(view) : town(luck, view)) +
      `<path fill="${around}" d="M0 ${view.horizon}H${width}V${height}H0z"/>` +
      `<path fill="url(#g)" d="M0 ${view.horizon}H${width}V${height}H0z"/>` +
      area(view, floor, ground) +
      (court.mown ? stripes(court, view) : '') +
      (court.areas ?? []).map(({ shape, colour }) => area(view, shape, colour)).join('') +
      `<path fill="${court.ink ?? '#f4f7ff'}" d="${court.lines.map((line) => painted(view, line, court.length / 480)).join('')}"/>` +
      `<path fill="url(#p)" d="M0 ${view.horizon}H${width}V${height}H0z"/>` +
      [...fence(court, view), ...props].map((prop) => standing(view, prop)).join('') +
      (court.indoor ? '' : lamps(court, view)) +
      `<path fill="url(#v)" d="M0 0H${width}V${height}H0z"/>`,
  );
};

const skies = [
  ['#2a4a86', '#070b16'],
  ['#43397a', '#0a0918'],
  ['#1f5668', '#061016'],
  ['#5b3766', '#0e0916'],
  ['#e98a4b', '#2b2350'],
  ['#c9628a', '#1d1840'],
];

const gradients = (dusk: string, night: string, indoor: boolean) =>
  `<linearGradient id="s" x2="0" y2="1"><stop stop-color="${indoor ? '#10131c' : night}"/><stop offset=".5" stop-color="${indoor ? '#2c3346' : dusk}"/></linearGradient>` +
  '<linearGradient id="g" x2="0" y2="1"><stop stop-color="#05070c" stop-opacity=".55"/><stop offset="1" stop-color="#05070c" stop-opacity=".15"/></linearGradient>' +
  '<radialGradient id="p" cx=".5" cy=".3" r=".8"><stop stop-color="#fff" stop-opacity=".22"/><stop offset=".5" stop-color="#fff" stop-opacity="0"/></radialGradient><radialGradient id="v" cx=".5" cy=".4" r=".8"><stop offset=".4" stop-color="#05070c" stop-opacity="0"/><stop offset="1" stop-color="#05070c" stop-opacity=".7"/></radialGradient>' +
  '<radialGradient id="l"><stop stop-color="#fff"/><stop offset=".1" stop-color="#e6efff" stop-opacity=".7"/><stop offset=".35" stop-color="#bcd2ff" stop-opacity=".16"/><stop offset="1" stop-color="#bcd2ff" stop-opacity="0"/></radialGradient>';

type View = ReturnType<typeof look>;
type Vector = [number, number, number];

const dot = (one: Vector, other: Vector) => one[0] * other[0] + one[1] * other[1] + one[2] * other[2];

/** A camera that looks at the middle of the court and shows as much of it as the picture is wide. */
const look = (court: Court, { turn, far, high, fill }: (typeof shots)[number]) => {
  const reach = Math.hypot(court.width * Math.sin(turn), court.length * Math.cos(turn)) * far;
  const eye: Vector = [Math.sin(turn) * reach, -Math.cos(turn) * reach, reach * high];
  const pitch = Math.atan2(eye[2], reach);
  const ahead: Vector = [
    -Math.sin(turn) * Math.cos(pitch),
    Math.cos(turn) * Math.cos(pitch),
    -Math.sin(pitch),
  ];
  const right: Vector = [Math.cos(turn), Math.sin(turn), 0];
  const over: Vector = [-Math.sin(turn) * Math.sin(pitch), Math.cos(turn) * Math.sin(pitch), Math.cos(pitch)];
  const from = ([x, y, up = 0]: Spot): Vector => [x - eye[0], y - eye[1], up - eye[2]];

  const flat = box(court.width / 2, court.length / 2).map(
    (spot) => dot(from(spot), right) / dot(from(spot), ahead),
  );
  const zoom = (fill * width) / (Math.max(...flat) - Math.min(...flat));
  const middle = height * 0.56;
  const scale = (spot: Spot) => zoom / Math.max(0.5, dot(from(spot), ahead));
  return {
    eye,
    scale,
    place: (spot: Spot) => [
      Math.round(width / 2 + dot(from(spot), right) * scale(spot)),
      Math.round(middle - dot(from(spot), over) * scale(spot)),
    ],
    depth: (shape: Spot[]) => shape.reduce((sum, spot) => sum + dot(from(spot), ahead), 0) / shape.length,
    horizon: Math.round(middle - Math.tan(pitch) * zoom),
  };
};

const box = (right: number, away: number): Spot[] => [
  [-right, -away],
  [right, -away],
  [right, away],
  [-right, away],
];

const path = ({ place }: View, shape: Spot[]) => `M${shape.map((spot) => place(spot).join(' ')).join('L')}`;

const area = (view: View, shape: Spot[], colour: string) =>
  `<path fill="${colour}" d="${path(view, shape)}"/>`;

/** A line on the floor is a flat stripe, so that it narrows with the distance. */
const painted = (view: View, line: Spot[], half: number) =>
  line
    .slice(1)
    .map((to, at) => {
      const from = line[at];
      const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
      const [x, y] = [(half * (to[0] - from[0])) / length, (half * (to[1] - from[1])) / length];
      return `${path(view, [
        [from[0] - x - y, from[1] - y + x],
        [to[0] + x - y, to[1] + y + x],
        [to[0] + x + y, to[1] + y - x],
        [from[0] - x + y, from[1] - y - x],
      ])}Z`;
    })
    .join('');

const stripes = ({ width: wide, length }: Court, view: View) => {
  const step = length / 9;
  const bands = [0, 2, 4, 6, 8].map((at) => {
    const near = -length / 2 + at * step;
    return path(view, [
      [-wide / 2, near],
      [wide / 2, near],
      [wide / 2, near + step],
      [-wide / 2, near + step],
    ]);
  });
  return `<path fill="#fff" fill-opacity=".07" d="${bands.join('')}"/>`;
};

const standing = (view: View, { shape, fill = 'none', edge, thick = 0 }: Prop) => {
  const middle = shape[Math.floor(shape.length / 2)];
  const line = Math.max(0.8, thick * view.scale(middle)).toFixed(1);
  const stroke = edge
    ? ` stroke="${edge}" stroke-width="${line}" stroke-linejoin="round" stroke-linecap="round"`
    : '';
  return `<path fill="${fill}"${stroke} d="${path(view, shape)}"/>`;
};

const fences = {
  mesh: { fill: 'rgba(160,190,230,.07)', edge: 'rgba(190,210,240,.35)' },
  glass: { fill: 'rgba(120,180,255,.14)', edge: 'rgba(210,230,255,.75)' },
  wall: { fill: '#c9cfdb', edge: '#8f97a8' },
};

/** Only the sides that the court lies before. */
const fence = ({ fence: kind, width: wide, length }: Court, { eye }: View): Prop[] => {
  if (!kind) return [];
  const { fill, edge } = fences[kind.kind];
  const gap = kind.kind === 'wall' ? 0 : 0.6;
  const [x, y] = [wide / 2 + gap, length / 2 + gap];
  const sides: [from: Spot, to: Spot][] = [
    [
      [-x, y],
      [x, y],
    ],
  ];
  if (eye[0] < x)
    sides.push([
      [x, -y],
      [x, y],
    ]);
  if (eye[0] > -x)
    sides.push([
      [-x, -y],
      [-x, y],
    ]);
  return sides.flatMap(([from, to]) => {
    const parts = kind.kind === 'wall' ? 1 : 6;
    const at = (part: number, up: number): Spot => [
      from[0] + ((to[0] - from[0]) * part) / parts,
      from[1] + ((to[1] - from[1]) * part) / parts,
      up,
    ];
    return Array.from({ length: parts }, (_, part) => ({
      shape: [at(part, 0), at(part, kind.high), at(part + 1, kind.high), at(part + 1, 0)],
      fill,
      edge,
      thick: 0.05,
    }));
  });
};

const lamps = ({ width: wide, length }: Court, view: View) => {
  const masts = [-1, 1].flatMap((side) =>
    [0, 1].map((end): Spot => [side * (wide / 2 + 1.5), end * (length / 2)]),
  );
  return masts
    .filter((mast) => view.depth([mast]) > view.depth([[0, 0]]))
    .map(([right, away]) => {
      const top: Spot = [right, away, length / 3.4];
      const [x, y] = view.place(top);
      const size = Math.round(view.scale(top) * 5 + 60);
      return `${standing(view, { shape: [[right, away], top], edge: '#47536e', thick: 0.2 })}<circle cx="${x}" cy="${y}" r="${size}" fill="url(#l)"/>`;
    })
    .join('');
};

/** Houses with a few lit windows along the horizon. */
const town = (luck: ReturnType<typeof chance>, { horizon }: View) => {
  let x = -20;
  let houses = `M-20 ${horizon}`;
  let windows = '';
  while (x < width) {
    const wide = luck.whole(36, 96);
    const roof = horizon - luck.whole(14, 74);
    houses += `V${roof}H${x + wide}`;
    for (let at = x + 8; at < x + wide - 8; at += 12)
      if (luck.happens(0.35)) windows += `M${at} ${luck.whole(roof + 6, horizon)}h4v5h-4z`;
    x += wide;
  }
  return `<path fill="#070a12" fill-opacity=".75" d="${houses}V${horizon}z"/><path fill="#ffd9a0" fill-opacity=".45" d="${windows}"/>`;
};

/** The far wall of a hall, with the light coming from rows under its roof. */
const hall = ({ horizon }: View) =>
  `<path stroke="#dfe9ff" stroke-opacity=".5" stroke-width="5" stroke-linecap="round" d="${[
    0.14, 0.38, 0.62, 0.86,
  ]
    .map(
      (share) =>
        `M${width * share} ${horizon * 0.16}L${width * (0.5 + (share - 0.5) * 0.55)} ${horizon * 0.62}`,
    )
    .join('')}"/>`;
