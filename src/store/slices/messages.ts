import { followedBy } from '@/domain/pages';
import type { Channel } from '@/domain/records';
import { messagesConstants } from '../actionTypes';
import { slice } from '../slice';

/** The lists of the Messages tab, newest first. */
interface ChatLists {
  /** All of the player's chats. */
  channels: Channel[];
  clubs: Channel[];
  games: Channel[];
}

export type InboxList = keyof ChatLists;

/** Whether a list is being read. All begin so: they are never there at once. */
export const loadingFlags = {
  channels: 'channelsLoading',
  clubs: 'clubsLoading',
  games: 'gameInfoLoading',
} as const;

export interface MessagesState extends ChatLists, Record<(typeof loadingFlags)[InboxList], boolean> {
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

type ListEvent = 'REQUEST' | 'SUCCESS' | 'MODIFY' | 'FAILURE';

/** What changes one of the lists: `SUCCESS` brings its next page, `MODIFY` the list as it is now. */
const changesOf = (list: InboxList, prefix: 'CHANNEL_FEED' | 'CLUBS_INFO' | 'GAME_INFO') => {
  const typeOf = (event: ListEvent) => messagesConstants[`${prefix}_${event}`];
  const ended = ({ failures }: MessagesState, changed: Partial<ChatLists>, failure?: string) =>
    ({ ...changed, [loadingFlags[list]]: false, failures: { ...failures, [list]: failure } }) as const;
  return {
    [typeOf('REQUEST')]: () => ({ [loadingFlags[list]]: true }),
    [typeOf('SUCCESS')]: (page: Channel[], state: MessagesState) =>
      ended(state, { [list]: followedBy(state[list], page) }),
    [typeOf('MODIFY')]: (chats: Channel[], state: MessagesState) => ended(state, { [list]: chats }),
    [typeOf('FAILURE')]: (failure: string, state: MessagesState) => ended(state, {}, failure),
  };
};

export const messagesReducer = slice<MessagesState>(initial, {
  ...changesOf('channels', 'CHANNEL_FEED'),
  ...changesOf('clubs', 'CLUBS_INFO'),
  ...changesOf('games', 'GAME_INFO'),
});
