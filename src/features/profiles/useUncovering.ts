import { useState } from 'react';

const first = 20;
const more = 10;

/** Draws a long list, which is there already, a part at a time: its end uncovers the next ones. */
export const useUncovering = <Entry>(entries: Entry[]) => {
  const [count, setCount] = useState(first);
  const hasMore = count < entries.length;
  return {
    shown: entries.slice(0, count),
    hasMore,
    uncover: () => hasMore && setCount(count + more),
  };
};
