import { getUserRecentSearches, loadSearchResultsForVenuesAndEvents } from '@/store/actions/search';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { useDebounce } from '@/ui/useDebounce';
import { useLoad } from '@/ui/useLoad';

const shortest = 2;

/** Searches whenever the player pauses; while there is too little text, it loads what was opened earlier. */
export const useSearch = (text: string) => {
  const dispatch = useAppDispatch();
  const playerId = useUserId();
  const hasRecent = useAppSelector(({ userReducer }) => userReducer.recent_search.length > 0);
  const term = text.trim();
  const isRested = useDebounce(term) === term;
  const isSearch = term.length >= shortest;

  const search = useLoad(
    () => (isSearch && isRested ? dispatch(loadSearchResultsForVenuesAndEvents(term)) : undefined),
    [term],
    [isRested],
  );
  const readRecent = async () => {
    const answer = await dispatch(getUserRecentSearches(playerId));
    // A list that can't be loaded anew stays.
    return answer?.ok || !hasRecent ? answer : undefined;
  };
  const recent = useLoad(() => (isSearch ? undefined : readRecent()), [], [isSearch]);

  return {
    isSearch,
    isSearching: search.data === undefined && !search.failure,
    failure: isSearch ? search.failure : recent.failure,
    retry: isSearch ? search.load : recent.load,
  };
};
