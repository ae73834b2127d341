import { useEffect, useState } from 'react';
import type { ShareSearchResult } from '@/domain/records';
import { userShareSearch } from '@/store/actions/sharing';
import { useDebounce } from './useDebounce';

/**
 * Looks for players and clubs whenever whoever types pauses, from the third character on, if nothing else is
 * said; a blank counts as one. `found` always answers what stands in the field.
 */
export const useShareSearch = (typed: string, shortest = 3) => {
  const term = typed.trim();
  const isSearch = typed.length >= shortest && term !== '';
  const isRested = useDebounce(term) === term;
  const [answer, setAnswer] = useState<{ term: string; found?: ShareSearchResult; failure: string }>();

  const search = async () => {
    setAnswer(undefined);
    const reply = await userShareSearch({ searchTerm: term });
    if (reply?.ok) setAnswer({ term, found: reply.data, failure: '' });
    else if (reply) setAnswer({ term, failure: reply.message });
  };
  useEffect(() => {
    if (isSearch && isRested) search();
  }, [term, isSearch, isRested]);

  const current = isSearch && answer?.term === term ? answer : undefined;
  return {
    isSearching: isSearch && !current,
    found: current?.found,
    failure: current?.failure ?? '',
    retry: search,
  };
};
