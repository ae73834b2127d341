import { letters } from './letters';

interface Writing {
  /** Where the first letter stands, on the line. */
  x: number;
  y: number;
  size: number;
  /** `x` is the middle of the words. */
  isCentred?: boolean;
  isSlanted?: boolean;
}

/** Writes in the app's own letters; what is no letter or digit takes no place. */
export const write = (words: string, { x, y, size, isCentred, isSlanted }: Writing): string => {
  let width = 0;
  const outlines = [...words].map((sign) => {
    const [wide, outline] = letters[sign] ?? [0, ''];
    const from = width;
    width += wide;
    return outline && `<path d="M${from} 0${outline}"/>`;
  });
  const scale = size / 200;
  const left = isCentred ? x - (width * scale) / 2 : x;
  const slant = isSlanted ? ' skewX(-10)' : '';
  return `<g transform="translate(${left} ${y}) scale(${scale})${slant}">${outlines.join('')}</g>`;
};
