import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { PlayerSummary } from '@/domain/records';
import { openChat } from '@/doors/chat';
import { back } from '@/platform/navigation';
import { followFollowings } from '@/store/actions/profiles';
import { EmptyRequest } from '@/ui/EmptyRequest';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { keyboardDismissMode } from '@/ui/keyboard';
import { LoadFailed } from '@/ui/LoadFailed';
import { PlayerRequestItem } from '@/ui/PlayerRequestItem';
import { SearchBar } from '@/ui/SearchBar';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, List, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useTermSearch } from '@/ui/useTermSearch';
import { searchPlayers } from './requests';

const shortest = 3;
const most = 100;

/** Picks a player to write to: somebody the player follows or is followed by, or anybody by name. */
const NewMessages = () => {
  const [term, setTerm] = useState('');
  const { data: friends, ...loading } = useLoad(followFollowings);
  const { isSearch, isSearching, found, failure, retry } = useTermSearch(searchPlayers, term, shortest);

  const open = (selectedUser: PlayerSummary) => {
    Keyboard.dismiss();
    openChat({ selectedUser, newChat: true });
  };

  const complaint = isSearch ? failure : loading.failure;
  const isWaiting = isSearch ? isSearching : loading.isLoading;
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="New message" onPress={() => back()} />
      <View mh={16} mt={20} mb={12}>
        <SearchBar
          focused
          placeholder="Search for lumoies"
          testID="search-players"
          value={term}
          onChangeText={setTerm}
          handleClear={() => setTerm('')}
        />
      </View>
      {complaint ? (
        <LoadFailed message={complaint} onRetry={isSearch ? retry : loading.load} />
      ) : isWaiting ? (
        <View ph={16} pt={12}>
          <SearchShimmer />
        </View>
      ) : (
        <List
          data={(isSearch ? found : friends)?.slice(0, most)}
          initialNumToRender={11}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => (
            <View onPress={() => open(item)} testID={`write-${item.handle}`} ph={16} pv={8}>
              <View pointerEvents="none">
                <PlayerRequestItem
                  imageUrl={item.profile_picture}
                  nickName={item.handle}
                  name={item.name}
                  disable
                  mb={0}
                />
              </View>
            </View>
          )}
          emptyComponent={isSearch ? <EmptyRequest text={term.trim()} /> : null}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={keyboardDismissMode}
          ccStyle={{ paddingBottom: 60 }}
        />
      )}
    </View>
  );
};

export default NewMessages;
