import { useEffect, useState } from 'react';
import type { Answer } from '@/server/ask';
import { latest } from '@/store/actions/latest';
import { useDebounce } from './useDebounce';

/**
 * Searches whenever whoever types pauses, from so many characters on; a blank counts as one. `found` always answers
 * what stands in the field.
 */
export const useTermSearch = <Found>(
  search: (term: string) => Promise<Answer<Found> | undefined>,
  typed: string,
  shortest = 1,
) => {
  const term = typed.trim();
  const isSearch = typed.length >= shortest && term !== '';
  const isRested = useDebounce(term) === term;
  const [newQuestion] = useState(latest);
  const [answer, setAnswer] = useState<{ term: string; found?: Found; failure: string }>();

  const run = async () => {
    const isLast = newQuestion();
    setAnswer(undefined);
    const reply = await search(term);
    if (!reply || !isLast()) return;
    setAnswer(reply.ok ? { term, found: reply.data, failure: '' } : { term, failure: reply.message });
  };
  useEffect(() => {
    if (isSearch && isRested) run();
  }, [term, isSearch, isRested]);

  const current = isSearch && answer?.term === term ? answer : undefined;
  return {
    /** There is enough to search for. */
    isSearch,
    isSearching: isSearch && !current,
    found: current?.found,
    failure: current?.failure ?? '',
    retry: run,
  };
};
