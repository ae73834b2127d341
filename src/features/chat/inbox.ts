import { addUnreadMsg, modifyChannel, msgZero } from '@/domain/channels';
import type { Channel, ChannelListPage, IncomingChatMessage } from '@/domain/records';
import { latest } from '@/store/actions/latest';
import { setCurrentChannelId } from '@/store/actions/tabs';
import { messagesConstants } from '@/store/actionTypes';
import type { AskingLatest, Deferred } from '@/store/store';
import { messageCame } from './actions';
import { getChannelPage, markRead } from './requests';
import { mayTellOfEnd, tellsOfParting } from './rules';

export type InboxList = 'channels' | 'clubs';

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
} as const;

/** Reads a list anew, as far as it was loaded. */
export const loadChannels = (list: InboxList) => loadPage(list);

export const loadMoreChannels = (list: InboxList) => loadPage(list, true);

const fewest = 20;

const loadPage =
  (name: InboxList, isNext = false): AskingLatest<ChannelListPage> =>
  async (dispatch, getState) => {
    const list = lists[name];
    const isLast = list.question();
    const held = getState().messagesReducer[name];
    dispatch({ type: list.request });
    const answer = await getChannelPage(
      isNext ? fewest : Math.max(fewest, held.length),
      list.type,
      isNext ? held.at(-1)?._id : undefined,
    );
    if (!isLast()) return;
    if (answer.ok) {
      const { channels, unread } = answer.data;
      // The chat on screen has been read since.
      const counted = msgZero(addUnreadMsg(channels, unread), getState().commonReducer.current_Channel_Id);
      dispatch({ type: isNext ? list.next : list.first, payload: counted });
    } else dispatch({ type: list.failure });
    return answer;
  };

/** A message of any of the player's chats. */
export const inboxMessageCame =
  (message: IncomingChatMessage): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(messageCame(message));
    // The preview may be of a message that is gone, and the chat may be gone for this player, or for all.
    const isStale =
      message.is_deleted ||
      mayTellOfEnd(message) ||
      tellsOfParting(message, getState().loginReducer.user.handle ?? '');
    const isClub = () =>
      getState().messagesReducer.channels.some(({ _id, type }) => _id === message.channel && type === 'club');
    const wasClub = isClub();
    if (isStale || !dispatch(moveUp('channels', message))) await dispatch(loadChannels('channels'));
    if ((wasClub || isClub()) && (isStale || !dispatch(moveUp('clubs', message))))
      await dispatch(loadChannels('clubs'));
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
    dispatch({ type: lists[name].first, payload: channels });
    return true;
  };

/** The player looks at a chat: its messages raise no banner, and nothing in it is unread any more. */
export const seeChat =
  (channelId: string): Deferred =>
  (dispatch, getState) => {
    dispatch(setCurrentChannelId(channelId));
    const isUnread = ({ _id, counter }: Channel) => _id === channelId && Boolean(counter);
    for (const name of ['channels', 'clubs'] as const) {
      const channels = getState().messagesReducer[name];
      if (channels.some(isUnread))
        dispatch({ type: lists[name].first, payload: msgZero(channels, channelId) });
    }
    markRead(channelId);
  };

export const leaveChat =
  (channelId: string): Deferred =>
  (dispatch, getState) => {
    if (getState().commonReducer.current_Channel_Id === channelId) dispatch(setCurrentChannelId(''));
  };
