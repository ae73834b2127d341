import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { Channel } from '@/domain/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { InboxList } from '@/store/slices/messages';
import type { ListHandle } from '@/ui/List';
import { LoadFailed } from '@/ui/LoadFailed';
import { Device, List, Loader, View } from '@/ui/UiKit';
import { loadChannels, loadMoreChannels } from '../inbox';
import { openChannel } from '../openChannel';
import { ChannelRow } from './ChannelRow';
import { ClubItemLoading, rowHeight } from './ClubItem';
import { Gliding } from './Gliding';
import { CreateClub, NoChats, NoClubs } from './NoChannels';
import { SlideIn } from './SlideIn';

/** A page of the Messages tab. */
export const ChannelList = ({ list }: { list: Exclude<InboxList, 'games'> }) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const channels = useAppSelector(({ messagesReducer }) => messagesReducer[list]);
  const isLoading = useAppSelector(({ messagesReducer }) => messagesReducer[`${list}Loading`]);
  const failure = useAppSelector(({ messagesReducer }) => messagesReducer.failures[list]);
  const [more, setMore] = useState<NextPage>('');
  const [shown, setShown] = useState<Channel[]>([]);
  const rows = useRef<ListHandle>(null);
  const newest = channels[0]?.last_message?._id;

  const load = async () => {
    const answer = await dispatch(loadChannels(list));
    if (answer?.ok) setMore('');
  };
  const loadMore = async () => {
    if (isLoading || more === 'none' || channels.length === 0) return;
    setMore('');
    const answer = await dispatch(loadMoreChannels(list));
    if (answer && !answer.ok) setMore({ failure: answer.message });
    else if (answer?.data.channels.length === 0) setMore('none');
  };

  useEffect(() => {
    if (isFocused) load();
  }, [isFocused]);
  useEffect(() => {
    rows.current?.scrollToOffset({ offset: 0, animated: true });
    // A chat that is new to the list may have pushed out the last one.
    setMore('');
  }, [newest]);
  useEffect(() => setShown(channels), [channels]);
  // With its new message a chat comes from the left.
  const entranceOf = ({ _id }: Channel, index: number) => {
    if (list !== 'channels' || shown.length === 0 || shown.some((other) => other._id === _id)) return;
    return index === 0 ? { x: -Device.width, delay: 350, duration: 400 } : { delay: 200 };
  };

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
          <SlideIn from={entranceOf(item, index)}>
            <ChannelRow channel={item} onPress={() => dispatch(openChannel(item))} />
          </SlideIn>
        </Gliding>
      )}
      headerComponent={list === 'clubs' ? <CreateClub /> : null}
      footerComponent={
        typeof more === 'object' ? (
          <LoadFailed message={more.failure} onRetry={loadMore} />
        ) : isLoading ? (
          <Loader center h={60} />
        ) : null
      }
      onEndReached={() => {
        if (typeof more === 'string') loadMore();
      }}
      ccStyle={{ paddingTop: 12, paddingBottom: 130 }}
    />
  );
};

/** How it stands with the chats after those in the list. */
type NextPage = '' | 'none' | { failure: string };

const ChannelsLoading = () => (
  <View animate pt={12} testID="chats-loading">
    {Array.from({ length: 10 }, (_, at) => (
      <ClubItemLoading key={at} />
    ))}
  </View>
);
