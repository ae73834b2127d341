import { useState } from 'react';
import { Keyboard } from 'react-native';
import { openClub } from '@/doors/club';
import { back, go } from '@/platform/navigation';
import { addSearchHistory } from '@/store/actions/search';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchHeader } from '@/ui/SearchHeader';
import { Colors, View } from '@/ui/UiKit';
import { getVenueInfo } from './actions/venuePage';
import { foundVenueOpened } from './events';
import type { SearchRow } from './searchRows';
import { useSearch } from './useSearch';
import { RecentSearchList } from './widgets/RecentSearchList';
import { SearchResults } from './widgets/SearchResults';

/** Finds players, venues and clubs by name. */
const Search = () => {
  const dispatch = useAppDispatch();
  const playerId = useUserId();
  const [text, setText] = useState('');
  const { isSearch, isSearching, failure, retry } = useSearch(text);

  const open = ({ kind, entry }: SearchRow) => {
    if (entry._id === playerId) return;
    Keyboard.dismiss();
    if (kind === 'player') go('UserProfile', { user_id: entry._id });
    if (kind === 'club') openClub({ club: entry });
    if (kind === 'venue') {
      dispatch(getVenueInfo(entry));
      dispatch(foundVenueOpened(entry));
    }
    addSearchHistory({ user_id: playerId, history: entry });
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <SearchHeader
        testID="search-input"
        placeholder="Search for players and clubs "
        maxLength={undefined}
        search={text}
        onChangeText={setText}
        backAction={back}
      />
      {failure ? (
        <LoadFailed message={failure} onRetry={retry} />
      ) : isSearch ? (
        <SearchResults text={text} isSearching={isSearching} onOpen={open} />
      ) : (
        <RecentSearchList onOpen={open} />
      )}
    </View>
  );
};

export default Search;
