import { followedBy } from '@/domain/pages';
import type { Channel } from '@/domain/records';
import { messagesConstants } from '../actionTypes';
import { slice } from '../slice';

/** The lists of the Messages tab. */
export interface MessagesState {
  /** Chats with one player, and with support. */
  channels: Channel[];
  games: Channel[];
  clubs: Channel[];
  channelsLoading: boolean;
  gameInfoLoading: boolean;
  clubsLoading: boolean;
}

const initial: MessagesState = {
  channels: [],
  games: [],
  clubs: [],
  channelsLoading: true,
  gameInfoLoading: true,
  clubsLoading: true,
};

const stopLoading = () => ({ channelsLoading: false, gameInfoLoading: false, clubsLoading: false });

/** A page of channels, a single one, or nothing. */
type More = Channel[] | Channel | undefined;

const withMore = (held: Channel[], more: More) => followedBy(held, more && [more].flat());

export const messagesReducer = slice<MessagesState>(initial, {
  [messagesConstants.CHANNEL_FEED_REQUEST]: () => ({ channelsLoading: true }),
  [messagesConstants.CHANNEL_FEED_SUCCESS]: (more: More, { channels }) => ({
    channels: withMore(channels, more),
    channelsLoading: false,
  }),
  [messagesConstants.CHANNEL_FEED_MODIFY]: (channels: Channel[]) => ({ channels, channelsLoading: false }),
  [messagesConstants.CHANNEL_FEED_CLEAR]: () => ({ channels: [] }),
  [messagesConstants.CHANNEL_FEED_FAILURE]: stopLoading,

  [messagesConstants.GAME_INFO_REQUEST]: () => ({ gameInfoLoading: true }),
  [messagesConstants.GAME_INFO_SUCCESS]: (more: More, { games }) => ({
    games: withMore(games, more),
    gameInfoLoading: false,
  }),
  [messagesConstants.GAME_INFO_MODIFY]: (games: Channel[]) => ({ games, gameInfoLoading: false }),
  [messagesConstants.GAME_INFO_CLEAR]: () => ({ games: [] }),
  [messagesConstants.GAME_INFO_FAILURE]: stopLoading,

  [messagesConstants.CLUBS_INFO_REQUEST]: () => ({ clubsLoading: true }),
  [messagesConstants.CLUBS_INFO_SUCCESS]: (more: More, { clubs }) => ({
    clubs: withMore(clubs, more),
    clubsLoading: false,
  }),
  [messagesConstants.CLUBS_INFO_MODIFY]: (clubs: Channel[]) => ({ clubs, clubsLoading: false }),
  [messagesConstants.CLUBS_INFO_CLEAR]: () => ({ clubs: [] }),
  [messagesConstants.CLUBS_INFO_FAILURE]: stopLoading,
});
