/** "football" → "Football". */
export const capitalizeFirstLetter = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** "booked out" → "Booked Out". */
export const inCapitals = (words: string): string => words.split(' ').map(capitalizeFirstLetter).join(' ');

/** "1 player", "5 players". */
export const inPlayers = (count: number): string => `${count} ${count === 1 ? 'player' : 'players'}`;

/** Control characters and those that nobody sees, with which two names could look alike. */
export const hasInvisible = (text: string): boolean =>
  [...text].some((character) => {
    const code = character.codePointAt(0) ?? 0;
    return invisible.some(([first, last = first]) => first <= code && code <= last);
  });

const invisible: [first: number, last?: number][] = [
  [0x00, 0x1f],
  [0x7f, 0x9f],
  [0xad],
  [0x034f],
  [0x061c],
  [0x115f, 0x1160],
  [0x17b4, 0x17b5],
  [0x180b, 0x180f],
  [0x200b, 0x200f],
  [0x2028, 0x202e],
  [0x2060, 0x206f],
  [0x2800],
  [0x3164],
  [0xfe00, 0xfe0f],
  [0xfeff],
  [0xffa0],
  [0xfff0, 0xfffb],
  [0xe0000, 0xe0fff],
];
