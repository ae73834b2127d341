import { useState } from 'react';
import { wasSeen } from '@/domain/channels';
import { back } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { EmptyRequest } from '@/ui/EmptyRequest';
import { keyboardDismissMode } from '@/ui/keyboard';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchHeader } from '@/ui/SearchHeader';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, List, View } from '@/ui/UiKit';
import { useTermSearch } from '@/ui/useTermSearch';
import { openChannel } from './openChannel';
import { searchChannels } from './requests';
import { ChannelRow } from './widgets/ChannelRow';

/** Finds the player's chats by name. */
const ChannelSearch = () => {
  const dispatch = useAppDispatch();
  const [term, setTerm] = useState('');
  const { found, isSearching, failure, retry } = useTermSearch(searchChannels, term);
  // Some were read since they were found.
  const seen = useAppSelector(({ chatRoomReducer }) => chatRoomReducer.seen);
  const rows = found?.map((channel) =>
    wasSeen(channel, seen[channel._id]) ? { ...channel, counter: 0 } : channel,
  );
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <SearchHeader backAction={() => back()} search={term} onChangeText={setTerm} />
      {isSearching ? (
        <View p={16}>
          <SearchShimmer />
        </View>
      ) : failure ? (
        <LoadFailed message={failure} onRetry={retry} />
      ) : (
        <List
          data={rows}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <ChannelRow channel={item} onPress={() => dispatch(openChannel(item))} />}
          emptyComponent={found ? <EmptyRequest text={term.trim()} /> : null}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={keyboardDismissMode}
          ccStyle={{ paddingBottom: 130 }}
        />
      )}
    </View>
  );
};

export default ChannelSearch;
