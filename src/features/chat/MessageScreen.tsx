import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch } from '@/store/hooks';
import { SearchBar } from '@/ui/SearchBar';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { TabHeader } from '@/ui/TabHeader';
import { Colors, View } from '@/ui/UiKit';
import { deliver } from './actions';
import { useInbox } from './useInbox';
import { ChannelList } from './widgets/ChannelList';

/** The Messages tab: all chats of the player, and those of their clubs. */
const MessageScreen = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [page, setPage] = useState(0);
  useInbox();
  useEffect(() => {
    if (isFocused) dispatch(deliver());
  }, [isFocused]);

  const openProfile = () => {
    push('ProfilePage');
    dispatch(storeMixPanelEvent('My Vesk ID', { From: 'Message Tab' }));
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <TabHeader header="Messages" onPress={openProfile} onClickNewMessage={() => push('NewMessages')} />
      <View mh={16} mt={22} mb={6}>
        <SearchBar
          placeholder="Games, Lumoies and Clubs"
          setFocus={() => push('ChannelSearch')}
          testID="search-chats"
        />
      </View>
      <SwipeTabs
        wide
        page={page}
        onChange={setPage}
        tabs={[
          { title: 'All', content: <ChannelList list="channels" /> },
          { title: 'Clubs', content: <ChannelList list="clubs" /> },
        ]}
      />
    </View>
  );
};

export default MessageScreen;
