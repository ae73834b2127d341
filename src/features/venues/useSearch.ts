import { useEffect, useState } from 'react';
import { getUserRecentSearches, loadSearchResultsForVenuesAndEvents } from '@/store/actions/search';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useDebounce } from '@/ui/useDebounce';

const shortest = 2;

/** Searches whenever the player pauses; while there is too little text, it loads what was opened earlier. */
export const useSearch = (text: string) => {
  const dispatch = useAppDispatch();
  const playerId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const hasRecent = useAppSelector(({ userReducer }) => userReducer.recent_search.length > 0);
  const [answered, setAnswered] = useState({ term: '', failure: '' });
  const [recentFailure, setRecentFailure] = useState('');
  const term = text.trim();
  const rested = useDebounce(term);
  const isSearch = term.length >= shortest;

  const search = async () => {
    setAnswered({ term: '', failure: '' });
    const answer = await dispatch(loadSearchResultsForVenuesAndEvents(term));
    if (answer) setAnswered({ term, failure: answer.ok ? '' : answer.message });
  };

  const loadRecent = async () => {
    setRecentFailure('');
    const answer = await dispatch(getUserRecentSearches(playerId));
    if (answer && !answer.ok && !hasRecent) setRecentFailure(answer.message);
  };

  useEffect(() => {
    if (isSearch && rested === term) search();
  }, [isSearch, rested]);

  useEffect(() => {
    if (!isSearch) loadRecent();
  }, [isSearch]);

  const isSearching = answered.term !== term;
  const searchFailure = isSearching ? '' : answered.failure;
  return {
    isSearch,
    isSearching,
    failure: isSearch ? searchFailure : recentFailure,
    retry: isSearch ? search : loadRecent,
  };
};
