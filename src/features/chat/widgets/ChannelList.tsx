import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { ListHandle } from '@/ui/List';
import { LoadFailed } from '@/ui/LoadFailed';
import { List, Loader, View } from '@/ui/UiKit';
import { type InboxList, loadChannels, loadMoreChannels } from '../inbox';
import { openChannel } from '../openChannel';
import { ChannelRow } from './ChannelRow';
import { ClubItemLoading, rowHeight } from './ClubItem';
import { Gliding } from './Gliding';
import { CreateClub, NoChats, NoClubs } from './NoChannels';

/** A page of the Messages tab. */
export const ChannelList = ({ list }: { list: InboxList }) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const channels = useAppSelector(({ messagesReducer }) => messagesReducer[list]);
  const isLoading = useAppSelector(({ messagesReducer }) => messagesReducer[`${list}Loading`]);
  const [failure, setFailure] = useState('');
  const [hasMore, setMore] = useState(true);
  const rows = useRef<ListHandle>(null);
  const newest = channels[0]?.last_message?._id;

  const load = async () => {
    setFailure('');
    const answer = await dispatch(loadChannels(list));
    if (answer) setFailure(answer.ok ? '' : answer.message);
    if (answer?.ok) setMore(true);
  };
  const loadMore = async () => {
    if (isLoading || !hasMore || channels.length === 0) return;
    const answer = await dispatch(loadMoreChannels(list));
    if (answer?.ok && answer.data.channels.length === 0) setMore(false);
  };

  useEffect(() => {
    if (isFocused) load();
  }, [isFocused]);
  useEffect(() => {
    rows.current?.scrollToOffset({ offset: 0, animated: true });
  }, [newest]);

  if (channels.length === 0) {
    if (failure) return <LoadFailed message={failure} onRetry={load} loading={isLoading} />;
    if (isLoading) return <ChannelsLoading />;
    return list === 'clubs' ? <NoClubs /> : <NoChats />;
  }
  return (
    <List
      ref={rows}
      testID={`list-${list}`}
      data={channels}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item, index }) => (
        <Gliding index={index} height={rowHeight}>
          <ChannelRow channel={item} onPress={() => dispatch(openChannel(item))} />
        </Gliding>
      )}
      headerComponent={list === 'clubs' ? <CreateClub /> : null}
      footerComponent={isLoading ? <Loader center h={60} /> : null}
      onEndReached={loadMore}
      ccStyle={{ paddingTop: 12, paddingBottom: 130 }}
    />
  );
};

const ChannelsLoading = () => (
  <View animate pt={12} testID="chats-loading">
    {Array.from({ length: 10 }, (_, at) => (
      <ClubItemLoading key={at} />
    ))}
  </View>
);
