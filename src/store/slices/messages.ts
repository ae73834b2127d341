import { followedBy } from '@/domain/pages';
import type { Channel } from '@/domain/records';
import { messagesConstants } from '../actionTypes';
import { slice } from '../slice';

/** The lists of the Messages tab, newest first. */
export interface MessagesState {
  /** All of the player's chats. */
  channels: Channel[];
  clubs: Channel[];
  channelsLoading: boolean;
  clubsLoading: boolean;
}

const initial: MessagesState = { channels: [], clubs: [], channelsLoading: true, clubsLoading: true };

export const messagesReducer = slice<MessagesState>(initial, {
  [messagesConstants.CHANNEL_FEED_REQUEST]: () => ({ channelsLoading: true }),
  [messagesConstants.CHANNEL_FEED_SUCCESS]: (page: Channel[], { channels }) => ({
    channels: followedBy(channels, page),
    channelsLoading: false,
  }),
  [messagesConstants.CHANNEL_FEED_MODIFY]: (channels: Channel[]) => ({ channels, channelsLoading: false }),
  [messagesConstants.CHANNEL_FEED_FAILURE]: () => ({ channelsLoading: false }),

  [messagesConstants.CLUBS_INFO_REQUEST]: () => ({ clubsLoading: true }),
  [messagesConstants.CLUBS_INFO_SUCCESS]: (page: Channel[], { clubs }) => ({
    clubs: followedBy(clubs, page),
    clubsLoading: false,
  }),
  [messagesConstants.CLUBS_INFO_MODIFY]: (clubs: Channel[]) => ({ clubs, clubsLoading: false }),
  [messagesConstants.CLUBS_INFO_FAILURE]: () => ({ clubsLoading: false }),
});
