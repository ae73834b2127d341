import { useEffect, useState } from 'react';
import { back } from '@/platform/navigation';
import { clubInivtes } from '@/store/actions/clubInvites';
import { userShareSearch } from '@/store/actions/sharing';
import { useAppDispatch } from '@/store/hooks';
import { EmptyRequest } from '@/ui/EmptyRequest';
import { keyboardDismissMode } from '@/ui/keyboard';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchHeader } from '@/ui/SearchHeader';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, List, View } from '@/ui/UiKit';
import { useTermSearch } from '@/ui/useTermSearch';
import { useLoadedClub } from './clubInfo';
import { ClubInviteRow } from './widgets/ClubInviteRow';
import { Gap } from './widgets/Gap';

const shortest = 3;
const most = 50;

/** Invites any player, found by name. */
const InviteSearch = () => {
  const dispatch = useAppDispatch();
  const { club, news } = useLoadedClub();
  const [typed, setTyped] = useState('');
  const { isSearching, found, failure, retry } = useTermSearch(
    (searchTerm) => userShareSearch({ searchTerm }),
    typed,
    shortest,
  );

  // Who was invited meanwhile, also by others.
  useEffect(() => {
    dispatch(clubInivtes(club._id));
  }, [news]);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <SearchHeader search={typed} onChangeText={setTyped} backAction={() => back()} />
      {isSearching && (
        <View ph={16}>
          <SearchShimmer />
        </View>
      )}
      {failure ? <LoadFailed message={failure} onRetry={retry} /> : null}
      {found?.users.length === 0 && <EmptyRequest text={typed.trim()} />}
      {found && found.users.length > 0 && (
        <List
          data={found.users.slice(0, most)}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <ClubInviteRow player={item} />}
          separatorComponent={Gap}
          footerComponent={Gap}
          keyboardShouldPersistTaps="always"
          keyboardDismissMode={keyboardDismissMode}
        />
      )}
    </View>
  );
};

export default InviteSearch;
