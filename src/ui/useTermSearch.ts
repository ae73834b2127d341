import type { Answer } from '@/server/ask';
import { useDebounce } from './useDebounce';
import { useLoad } from './useLoad';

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
  const {
    data: found,
    failure,
    load,
  } = useLoad(() => (isSearch && isRested ? search(term) : undefined), [term, isSearch], [isRested]);

  return {
    /** There is enough to search for. */
    isSearch,
    isSearching: isSearch && !found && !failure,
    found,
    failure,
    retry: load,
  };
};
