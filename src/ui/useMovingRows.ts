import { useEffect, useState } from 'react';

/** A row of a list that changes before the player's eyes, for a `MovingRow`. */
export interface Moving<Row> {
  row: Row;
  motion?: 'comes' | 'goes';
}

/** How long a row needs to come or to go, in milliseconds. */
export const rowMotion = 500;

/**
 * The rows of a list, with those that have just left it until they are out of sight. The first rows and those at the end
 * come without motion: they were there before.
 */
export const useMovingRows = <Row extends { _id: string }>(rows: readonly Row[]): Moving<Row>[] => {
  const ids = rows.map(({ _id }) => _id).join();
  const [held, setHeld] = useState(() => ({ ids, shown: rows.map((row): Moving<Row> => ({ row })) }));
  let { shown } = held;
  if (held.ids !== ids) {
    shown = movingRows(shown, rows);
    setHeld({ ids, shown });
  }

  useEffect(() => {
    if (!shown.some(({ motion }) => motion)) return;
    const timer = setTimeout(() => setHeld({ ids, shown: rows.map((row) => ({ row })) }), rowMotion);
    return () => clearTimeout(timer);
  }, [ids]);

  const current = new Map(rows.map((row) => [row._id, row]));
  return shown.map(({ row, motion }) => ({ row: current.get(row._id) ?? row, motion }));
};

export const movingRows = <Row extends { _id: string }>(
  before: Moving<Row>[],
  rows: readonly Row[],
): Moving<Row>[] => {
  const [known, there] = [before.map(({ row }) => row._id), rows.map(({ _id }) => _id)].map(
    (ids) => new Set(ids),
  );
  const end = rows.map(({ _id }) => known.has(_id)).lastIndexOf(true);
  const shown = rows.map(
    (row, at): Moving<Row> => (known.has(row._id) || at > end ? { row } : { row, motion: 'comes' }),
  );
  for (const [at, { row }] of before.entries()) {
    if (there.has(row._id)) continue;
    const previous = before[at - 1]?.row._id;
    shown.splice(shown.findIndex((other) => other.row._id === previous) + 1, 0, { row, motion: 'goes' });
  }
  return shown;
};
