import type { KeyValueStorage } from './services';

/** Bytes under one key: some phones refuse more than 2048. */
const limit = 2000;

/**
 * Lets a storage for short texts keep long ones. Under the text's own key stands which pieces make it up.
 * A new text never overwrites the pieces of the old one, so a write that is cut short loses nothing.
 */
export const inPieces = (entries: KeyValueStorage): KeyValueStorage => {
  let last: Promise<unknown> = Promise.resolve();
  const inTurn = <Result>(job: () => Promise<Result>) => {
    const result = last.then(job, job);
    last = result;
    return result;
  };

  const piecesOf = async (key: string) => {
    const [set, count] = (await entries.getItem(key))?.split(' ') ?? [];
    return pieceKeys(key, set, Number(count ?? 0));
  };
  const removeAll = (keys: string[]) => Promise.all(keys.map((key) => entries.removeItem(key)));

  return {
    getItem: (key) =>
      inTurn(async () => {
        const pieces = await Promise.all((await piecesOf(key)).map((piece) => entries.getItem(piece)));
        return pieces.length && !pieces.includes(null) ? pieces.join('') : null;
      }),

    setItem: (key, text) =>
      inTurn(async () => {
        const before = await piecesOf(key);
        const set = before[0]?.startsWith(`${key}.a`) ? 'b' : 'a';
        const pieces = cut(text);
        const keys = pieceKeys(key, set, pieces.length);
        await Promise.all(keys.map((piece, at) => entries.setItem(piece, pieces[at])));
        await entries.setItem(key, `${set} ${pieces.length}`);
        await removeAll(before);
      }),

    removeItem: (key) =>
      inTurn(async () => {
        const before = await piecesOf(key);
        await entries.removeItem(key);
        await removeAll(before);
      }),
  };
};

const pieceKeys = (key: string, set: string, count: number) =>
  Array.from({ length: count }, (_, at) => `${key}.${set}${at}`);

/** Never inside a character: half of one would not survive the storage. */
const cut = (text: string) => {
  const pieces = [''];
  let size = 0;
  for (const character of text) {
    const bytes = character < '\x80' ? 1 : 4;
    if (size + bytes > limit) {
      pieces.push('');
      size = 0;
    }
    pieces[pieces.length - 1] += character;
    size += bytes;
  }
  return pieces;
};
