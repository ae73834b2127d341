import { chance } from '../random';
import { svg } from './svg';

const skins = ['#8d5a3b', '#a56b46', '#c08a5e', '#d7a679', '#6f4630'];
const hairs = ['#15110f', '#2a1c16', '#1d1a24', '#4a2f20'];
const shirts = ['#2b69d6', '#e2653b', '#1f9d6b', '#d6a02b', '#8a4fd6', '#d63f6a', '#2ba6c9', '#dfe3ea'];
const walls = [
  ['#31456f', '#182036'],
  ['#5b3b6b', '#241a30'],
  ['#2f5f5b', '#142624'],
  ['#6b4a33', '#2a1c14'],
  ['#3f4658', '#1a1d26'],
];

const hairstyles = [
  // Short, with a parting.
  'M62 92C58 52 80 38 101 38c24 0 42 16 37 54-4-14-8-22-14-26-16 6-36 4-46-2-8 6-12 14-16 28z',
  // Curly.
  'M60 96c-10-12-4-26 2-30-2-14 10-24 20-22 6-10 26-10 32-2 12-4 24 6 22 20 8 6 10 22 2 34-2-14-8-24-16-28-14 6-34 6-46 0-8 6-14 14-16 28z',
  // Long, over the shoulders.
  'M56 152C46 118 50 40 100 38c50 2 54 80 44 114-8 6-18 6-24 2 10-22 12-56 6-82-14 6-38 6-52 0-6 26-4 60 6 82-6 4-16 4-24-2z',
  // A bun.
  'M62 92C58 54 78 44 90 42c-6-18 26-18 20 0 14 2 32 14 28 50-4-14-10-22-16-26-14 4-32 4-44 0-6 4-12 12-16 26z',
  // Shaved.
  'M63 88c-2-34 16-48 37-48s39 14 37 48c-4-18-14-30-37-30S67 70 63 88z',
];

/** A player from the chest up, in a shirt of their colour. */
export const drawPlayer = (name: string, hairLength?: string): string => {
  const luck = chance(name);
  const skin = luck.pick(skins);
  const hair = luck.pick(hairs);
  const shirt = luck.pick(shirts);
  const [light, dark] = luck.pick(walls);
  const style = luck.pick(hairLength === 'long' ? [2, 2, 3] : [0, 1, 4]);
  const long = style === 2;
  const beard = hairLength !== 'long' && luck.happens(0.35);
  const glasses = luck.happens(0.2);
  return svg(
    200,
    200,
    `<defs><linearGradient id="w" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>` +
      '<path fill="url(#w)" d="M0 0h200v200H0z"/>' +
      (long ? `<path fill="${hair}" d="${hairstyles[style]}"/>` : '') +
      `<path fill="${shirt}" d="M24 200c2-36 28-48 58-52h36c30 4 56 16 58 52z"/>` +
      `<path fill="#000" fill-opacity=".18" d="M40 200l4-30 8 30zM160 200l-4-30-8 30z"/>` +
      `<path fill="${skin}" d="M84 124h32v26c-8 12-24 12-32 0z"/><path fill="#000" fill-opacity=".16" d="M84 130c10 10 22 10 32 0v8c-10 8-22 8-32 0z"/>` +
      `<path fill="${skin}" d="M66 84c0-26 14-38 34-38s34 12 34 38c0 30-14 52-34 52S66 114 66 84z"/>` +
      (beard
        ? `<path fill="${hair}" fill-opacity=".85" d="M67 94c4 6 8 10 14 10 10-6 28-6 38 0 6 0 10-4 14-10-2 26-14 44-33 44S69 120 67 94z"/>`
        : '') +
      '<path fill="#1b1413" d="M85 86a3.5 4 0 1 0 .1 0zM115 86a3.5 4 0 1 0 .1 0z"/>' +
      `<path fill="none" stroke="${beard ? '#e9c9b0' : '#5a2e22'}" stroke-width="3" stroke-linecap="round" d="M91 113c6 5 12 5 18 0"/>` +
      (glasses
        ? '<path fill="none" stroke="#11141b" stroke-width="3" d="M74 84h22v12H74zM104 84h22v12h-22zM96 88h8"/>'
        : '') +
      (long
        ? `<path fill="${hair}" d="M64 92c-4-40 16-52 36-52s40 12 36 52c-4-16-12-26-20-30-14 6-26 6-36 0-8 6-12 14-16 30z"/>`
        : `<path fill="${hair}" d="${hairstyles[style]}"/>`),
  );
};
