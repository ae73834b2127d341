import { useEffect } from 'react';
import { joinRoom } from '@/server/rooms';
import { latest } from '@/store/actions/latest';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { loadingFlags } from '@/store/slices/messages';
import type { Deferred } from '@/store/store';
import { deliver } from './actions';
import { inboxLists, inboxMessageCame, loadChannels } from './inbox';
import { untilAnswered } from './untilAnswered';

/** Keeps the lists of chats current for as long as the player is signed in, also under other screens. */
export const useInbox = () => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);

  useEffect(() => {
    if (!userId || !token) return;
    const newConnection = latest();
    const room = joinRoom(userId, {
      joined: () => dispatch(catchUp(newConnection())),
      lost: newConnection,
      message: (message) => dispatch(inboxMessageCame(message)),
    });
    return () => {
      newConnection();
      room.close();
    };
  }, [userId, token]);
};

/** What came during a break is on no line: the lists that are held are read anew. */
const catchUp =
  (isStillIn: () => boolean): Deferred =>
  (dispatch, getState) => {
    dispatch(deliver());
    const { messagesReducer } = getState();
    for (const list of inboxLists)
      if (list === 'channels' || !messagesReducer[loadingFlags[list]])
        untilAnswered(() => dispatch(loadChannels(list)), isStillIn);
  };
