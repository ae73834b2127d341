import { useEffect, useState } from 'react';
import type { Answer } from '@/server/ask';
import { latest } from '@/store/actions/latest';
import { useDebounce } from '@/ui/useDebounce';

interface Found<Entry> {
  /** What was searched for. */
  term: string;
  entries: Entry[];
}

/** Searches whenever the player pauses. What was found last stays until there is another answer. */
export const useTermSearch = <Entry>(
  search: (term: string) => Promise<Answer<Entry[]>>,
  term: string,
  delay: number,
) => {
  const rested = useDebounce(term, delay);
  const [found, setFound] = useState<Found<Entry>>();
  const [isSearching, setSearching] = useState(false);
  const [failure, setFailure] = useState('');
  const [newQuestion] = useState(latest);

  const run = async () => {
    const isLast = newQuestion();
    setFailure('');
    if (!rested) return setSearching(false);
    setSearching(true);
    const answer = await search(rested);
    if (!isLast()) return;
    setSearching(false);
    if (answer.ok) setFound({ term: rested, entries: answer.data });
    else setFailure(answer.message);
  };
  useEffect(() => {
    run();
  }, [rested]);

  return { found, isSearching, failure, retry: run };
};
