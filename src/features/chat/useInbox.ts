import { useEffect, useEffectEvent } from 'react';
import { joinRoom } from '@/server/rooms';
import { latest } from '@/store/actions/latest';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { deliver } from './actions';
import { inboxMessageCame, loadChannels } from './inbox';
import { untilAnswered } from './untilAnswered';

/** Keeps the lists of chats current for as long as the player is signed in, also under other screens. */
export const useInbox = () => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);
  const hasClubs = useAppSelector(({ messagesReducer }) => !messagesReducer.clubsLoading);

  // What came during a break is on no line: the lists are read anew.
  const catchUp = useEffectEvent(async (isStillIn: () => boolean) => {
    dispatch(deliver());
    untilAnswered(() => dispatch(loadChannels('channels')), isStillIn);
    if (hasClubs) untilAnswered(() => dispatch(loadChannels('clubs')), isStillIn);
  });

  useEffect(() => {
    if (!userId || !token) return;
    const newConnection = latest();
    const room = joinRoom(userId, {
      joined: () => catchUp(newConnection()),
      lost: newConnection,
      message: (message) => dispatch(inboxMessageCame(message)),
    });
    return () => {
      newConnection();
      room.close();
    };
  }, [userId, token]);
};
