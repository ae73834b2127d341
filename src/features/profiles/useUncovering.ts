import { useState } from 'react';

const first = 20;
const more = 10;

/** Draws a long list, which is there already, a part at a time: its end uncovers the next ones. */
export const useUncovering = <Entry extends { _id: string }>(list: Entry[]) => {
  const [count, setCount] = useState(first);
  // A player who is gone may leave a gap.
  const entries = list.filter((entry) => entry?._id);
  const hasMore = count < entries.length;
  return {
    shown: entries.slice(0, count),
    hasMore,
    uncover: () => hasMore && setCount(count + more),
  };
};
