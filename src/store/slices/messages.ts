/*
 * Keeps three lists of chats, each with its own loading flag and failure reason. A request raises
 * the flag; then a page is appended, the whole list is replaced or a failure is noted, and each of
 * these endings lowers the flag again. The handlers are built per list name, so one list's load
 * leaves the other two alone.
 */
import { followedBy } from '@/domain/pages';
import type { Channel } from '@/domain/records';
import { messagesConstants } from '../actionTypes';
import { sliceOf } from '../slice';

/** The lists of the Messages tab, newest first. */
interface ChatLists {
  /** All of the player's chats. */
  channels: Channel[];
  clubs: Channel[];
  games: Channel[];
}

/**
 * A list added above needs an entry in loadingFlags too, or the lookup in MessagesState does not
 * compile.
 */
export type InboxList = keyof ChatLists;

/** Whether a list is being read. All begin so: they are never there at once. */
export const loadingFlags = {
  channels: 'channelsLoading',
  clubs: 'clubsLoading',
  games: 'gameInfoLoading',
} as const;

interface MessagesState extends ChatLists, Record<(typeof loadingFlags)[InboxList], boolean> {
  /** Why a list could not be read the last time. */
  failures: Partial<Record<InboxList, string>>;
}

const initial: MessagesState = {
  channels: [],
  clubs: [],
  games: [],
  channelsLoading: true,
  clubsLoading: true,
  gameInfoLoading: true,
  failures: {},
};

const { slice } = sliceOf<MessagesState>();

/**
 * Without a failure the list's entry becomes undefined, so a success wipes the reason left by an
 * earlier try.
 */
const ended = (list: InboxList, { failures }: MessagesState, failure?: string) => ({
  [loadingFlags[list]]: false,
  failures: { ...failures, [list]: failure },
});

/**
 * The last failure's reason stays until the new load ends.
 */
const begun = (list: InboxList) => () => ({ [loadingFlags[list]]: true });

const grown = (list: InboxList) => (page: Channel[], state: MessagesState) => ({
  [list]: followedBy(state[list], page),
  ...ended(list, state),
});

/** As it is now. */
const changed = (list: InboxList) => (chats: Channel[], state: MessagesState) => ({
  [list]: chats,
  ...ended(list, state),
});

/**
 * The chats held so far stay, as only the flag and the reason change.
 */
const failed = (list: InboxList) => (failure: string, state: MessagesState) => ended(list, state, failure);

export const messagesReducer = slice(initial, {
  [messagesConstants.CHANNEL_FEED_REQUEST]: begun('channels'),
  [messagesConstants.CHANNEL_FEED_SUCCESS]: grown('channels'),
  [messagesConstants.CHANNEL_FEED_MODIFY]: changed('channels'),
  [messagesConstants.CHANNEL_FEED_FAILURE]: failed('channels'),

  [messagesConstants.CLUBS_INFO_REQUEST]: begun('clubs'),
  [messagesConstants.CLUBS_INFO_SUCCESS]: grown('clubs'),
  [messagesConstants.CLUBS_INFO_MODIFY]: changed('clubs'),
  [messagesConstants.CLUBS_INFO_FAILURE]: failed('clubs'),

  [messagesConstants.GAME_INFO_REQUEST]: begun('games'),
  [messagesConstants.GAME_INFO_SUCCESS]: grown('games'),
  [messagesConstants.GAME_INFO_MODIFY]: changed('games'),
  [messagesConstants.GAME_INFO_FAILURE]: failed('games'),
});
