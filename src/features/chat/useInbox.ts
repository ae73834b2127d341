import { useEffect, useEffectEvent } from 'react';
import { joinRoom } from '@/server/rooms';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { deliver } from './actions';
import { inboxMessageCame, loadChannels } from './inbox';

/** Keeps the lists of chats current for as long as the player is signed in, also under other screens. */
export const useInbox = () => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);
  const hasClubs = useAppSelector(({ messagesReducer }) => !messagesReducer.clubsLoading);

  // What came during a break is on no line: the lists are read anew.
  const catchUp = useEffectEvent(async () => {
    await Promise.all([
      dispatch(loadChannels('channels')),
      hasClubs ? dispatch(loadChannels('clubs')) : undefined,
    ]);
    await dispatch(deliver());
  });

  useEffect(() => {
    if (!userId || !token) return;
    const room = joinRoom(userId, {
      joined: () => catchUp(),
      message: (message) => dispatch(inboxMessageCame(message)),
    });
    return room.close;
  }, [userId, token]);
};
