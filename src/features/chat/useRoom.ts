import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ChatMessage, IncomingChatMessage, UnsentMessage } from '@/domain/records';
import { emptyThread } from '@/domain/threads';
import { joinRoom, type Room } from '@/server/rooms';
import { latest } from '@/store/actions/latest';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  closeThread,
  deleteMessage,
  deliver,
  loadNewest,
  loadOlder,
  messageCame,
  openThread,
  retryMessage,
} from './actions';
import { newMessage } from './rules';
import { keepUnsent } from './unsent';
import { useReading } from './useReading';

interface RoomOptions {
  /** The player sees the chat, and not another tab of its page. */
  isShown?: boolean;
  isSupport?: boolean;
  /** Something happened to the chat's game or club, or may have happened during a break. */
  onNotice?: (notice?: IncomingChatMessage) => void;
  /** The player is not in this chat any more. */
  onRefused?: () => void;
}

const nothing: UnsentMessage[] = [];

/** An open chat: its messages, with those that are still on their way, and what one can do in it. */
export const useRoom = (
  channelId: string | undefined,
  { isShown = true, isSupport, onNotice, onRefused }: RoomOptions,
) => {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);
  const thread = useAppSelector(({ chatRoomReducer }) => chatRoomReducer.threads[channelId ?? '']);
  const unsent = useAppSelector(({ chatRoomReducer }) => chatRoomReducer.unsent[channelId ?? ''] ?? nothing);
  const [failure, setFailure] = useState('');
  const [older, setOlder] = useState({ isLoading: false, failure: '' });
  const room = useRef<Room>(undefined);
  // What was written during a break goes first.
  const isCaughtUp = useRef(false);
  const [newConnection] = useState(latest);
  const read = useReading(channelId, isShown);

  const load = async () => {
    if (!channelId) return;
    setFailure('');
    const answer = await dispatch(loadNewest(channelId));
    setFailure(answer.ok ? '' : answer.message);
  };

  const catchUp = useEffectEvent(async () => {
    const isStillIn = newConnection();
    await load();
    await dispatch(deliver());
    if (!isStillIn()) return;
    isCaughtUp.current = true;
    read();
    onNotice?.();
  });
  const receive = useEffectEvent((message: IncomingChatMessage) => {
    dispatch(messageCame(message));
    read();
    if (message.type !== 'text') onNotice?.(message);
  });
  const breakOff = () => {
    newConnection();
    isCaughtUp.current = false;
  };
  const leave = useEffectEvent(() => onRefused?.());

  useEffect(() => {
    if (!channelId || !token) return;
    room.current = joinRoom(channelId, {
      joined: () => catchUp(),
      lost: breakOff,
      refused: () => leave(),
      message: (message) => receive(message),
    });
    return () => {
      breakOff();
      room.current?.close();
      dispatch(closeThread(channelId));
    };
  }, [channelId, token]);

  // The same chat may be open twice: whoever closes one of them closes the thread.
  const isOpen = thread !== undefined;
  useEffect(() => {
    if (!channelId || isOpen) return;
    dispatch(openThread(channelId));
    load();
  }, [channelId, isOpen]);

  const { messages, isLoaded, isComplete } = thread ?? emptyThread;
  return {
    arrived: messages,
    unsent,
    isLoaded,
    isComplete,
    /** Why the messages could not be read. */
    failure,
    load,
    older,
    loadOlder: async () => {
      const oldest = messages.at(-1);
      if (!channelId || !oldest || isComplete || older.isLoading) return;
      setOlder({ isLoading: true, failure: '' });
      const answer = await dispatch(loadOlder(channelId, oldest._id));
      setOlder({ isLoading: false, failure: answer.ok ? '' : answer.message });
    },
    send: (text: string) => {
      if (!channelId) return;
      const message = newMessage(user, channelId, text, isSupport);
      const hasLeft = isCaughtUp.current;
      dispatch(keepUnsent({ ...message, hasLeft }));
      const { type, messageId, channel_type } = message;
      if (hasLeft) room.current?.send({ message: message.message, type, messageId, channel_type });
    },
    retry: (message: ChatMessage) =>
      dispatch(retryMessage(message, newMessage(user, message.channel, message.message, isSupport))),
    remove: (message: ChatMessage) => dispatch(deleteMessage(message)),
  };
};

export type ChatRoom = ReturnType<typeof useRoom>;
