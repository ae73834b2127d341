import { addUnreadMsg, modifyChannel, msgZero, wasSeen, withArrived } from '@/domain/channels';
import type { Channel, ChannelListPage, IncomingChatMessage } from '@/domain/records';
import { latest } from '@/store/actions/latest';
import { foregroundNotification, setCurrentChannelId } from '@/store/actions/tabs';
import { chatRoomConstants, messagesConstants } from '@/store/actionTypes';
import type { InboxList } from '@/store/slices/messages';
import type { Asking, AskingLatest, Deferred } from '@/store/store';
import { messageCame } from './actions';
import { getChannelPage, markRead } from './requests';
import { chatOfPush, tellsOfParting } from './rules';

const lists = {
  channels: {
    type: undefined,
    request: messagesConstants.CHANNEL_FEED_REQUEST,
    first: messagesConstants.CHANNEL_FEED_MODIFY,
    next: messagesConstants.CHANNEL_FEED_SUCCESS,
    failure: messagesConstants.CHANNEL_FEED_FAILURE,
    question: latest(),
  },
  clubs: {
    type: 'club',
    request: messagesConstants.CLUBS_INFO_REQUEST,
    first: messagesConstants.CLUBS_INFO_MODIFY,
    next: messagesConstants.CLUBS_INFO_SUCCESS,
    failure: messagesConstants.CLUBS_INFO_FAILURE,
    question: latest(),
  },
  games: {
    type: 'game',
    request: messagesConstants.GAME_INFO_REQUEST,
    first: messagesConstants.GAME_INFO_MODIFY,
    next: messagesConstants.GAME_INFO_SUCCESS,
    failure: messagesConstants.GAME_INFO_FAILURE,
    question: latest(),
  },
} as const;

export const inboxLists = Object.keys(lists) as InboxList[];

/** Reads a list anew, as far as it was loaded. */
export const loadChannels = (list: InboxList) => loadPage(list);

export const loadMoreChannels = (list: InboxList) => loadPage(list, true);

const fewest = 20;

/** What has come since a list was asked for anew, until its answer is there. That may lack it. */
const arrived: Partial<Record<InboxList, IncomingChatMessage[]>> = {};

const loadPage =
  (name: InboxList, isNext = false): AskingLatest<ChannelListPage> =>
  async (dispatch, getState) => {
    // The next page would take the place of the whole list.
    if (isNext && arrived[name]) return;
    const list = lists[name];
    const isLast = list.question();
    const came: IncomingChatMessage[] = [];
    if (!isNext) arrived[name] = came;
    const held = () => getState().messagesReducer[name];
    const read = () =>
      dispatch(
        readChannels(
          isNext ? fewest : Math.max(fewest, held().length),
          list.type,
          isNext ? held().at(-1)?._id : undefined,
        ),
      );
    dispatch({ type: list.request });
    const answer = await read();
    if (!isLast()) return;
    delete arrived[name];
    if (answer.ok) {
      const { channels, unread } = answer.data;
      const { chatRoomReducer, commonReducer, loginReducer } = getState();
      // The chat on screen has been read since.
      const onScreen = commonReducer.current_Channel_Id;
      const counted = msgZero(addUnreadMsg(channels, unread), onScreen);
      const isSeen = ({ channel, created_at }: IncomingChatMessage) =>
        channel === onScreen || created_at <= (chatRoomReducer.seen[channel] ?? '');
      const payload = isNext ? counted : withArrived(counted, held(), came, loginReducer.user, isSeen);
      dispatch({ type: isNext ? list.next : list.first, payload });
    } else dispatch({ type: list.failure, payload: answer.message });
    return answer;
  };

/** What the player has seen isn't unread. Where the backend didn't hear of it, it is told once more. */
export const readChannels =
  (...question: Parameters<typeof getChannelPage>): Asking<ChannelListPage> =>
  async (_, getState) => {
    const answer = await getChannelPage(...question);
    if (!answer.ok) return answer;
    const { channels, unread } = answer.data;
    const { seen } = getState().chatRoomReducer;
    const seenSince = new Set(
      channels.filter((channel) => wasSeen(channel, seen[channel._id])).map(({ _id }) => _id),
    );
    const missed = unread.filter(({ channel }) => seenSince.has(channel));
    for (const { channel } of missed) markRead(channel);
    return { ...answer, data: { channels, unread: unread.filter((entry) => !missed.includes(entry)) } };
  };

/** A message of any of the player's chats. */
export const inboxMessageCame =
  (message: IncomingChatMessage): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(messageCame(message));
    // The preview may be of a message that is gone, and the chat may be gone for this player.
    const isStale = message.is_deleted || tellsOfParting(message, getState().loginReducer.user.handle ?? '');
    const findType = () =>
      getState().messagesReducer.channels.find(({ _id }) => _id === message.channel)?.type;
    const typeBefore = findType();
    const bring = async (list: InboxList) => {
      if (isStale || !dispatch(moveUp(list, message))) await dispatch(loadChannels(list));
    };
    await bring('channels');
    const type = typeBefore ?? findType();
    for (const list of inboxLists) if (type && lists[list].type === type) await bring(list);
  };

/** False when the list doesn't hold the chat. */
const moveUp =
  (name: InboxList, message: IncomingChatMessage): Deferred<boolean> =>
  (dispatch, getState) => {
    const { messagesReducer, loginReducer, commonReducer } = getState();
    const channels = modifyChannel(
      messagesReducer[name],
      message,
      loginReducer.user,
      commonReducer.current_Channel_Id,
    );
    if (channels.length === 0) return false;
    arrived[name]?.push(message);
    dispatch({ type: lists[name].first, payload: channels });
    return true;
  };

/** The player looks at a chat: its messages raise no banner, and nothing in it is unread any more. */
export const seeChat =
  (channelId: string): Deferred =>
  (dispatch, getState) => {
    dispatch(setCurrentChannelId(channelId));
    if (chatOfPush(getState().commonReducer.notifcation_data.data) === channelId)
      dispatch(foregroundNotification());
    const isUnread = ({ _id, counter }: Channel) => _id === channelId && Boolean(counter);
    for (const name of inboxLists) {
      const channels = getState().messagesReducer[name];
      if (channels.some(isUnread))
        dispatch({ type: lists[name].first, payload: msgZero(channels, channelId) });
    }
    markRead(channelId);
  };

export const leaveChat =
  (channelId: string): Deferred =>
  (dispatch, getState) => {
    const { commonReducer, chatRoomReducer } = getState();
    const { isLoaded, messages: [newest] = [] } = chatRoomReducer.threads[channelId] ?? {};
    if (isLoaded && newest)
      dispatch({ type: chatRoomConstants.CHAT_SEEN, payload: { channelId, time: newest.created_at } });
    if (commonReducer.current_Channel_Id === channelId) dispatch(setCurrentChannelId(''));
  };
