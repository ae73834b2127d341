import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ChatMessage, IncomingChatMessage, UnsentMessage } from '@/domain/records';
import { emptyThread } from '@/domain/threads';
import { announce } from '@/platform/announce';
import type { Answer } from '@/server/ask';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { closeThread, deleteMessage, loadNewest, loadOlder, openThread, retryMessage } from './actions';
import { enterRoom, type OpenRoom } from './room';
import { isText, newMessage } from './rules';
import { useReading } from './useReading';

interface RoomOptions {
  /** The player sees the chat, and not another tab of its page. */
  isShown?: boolean;
  isSupport?: boolean;
  /** Something happened to the chat's game or club, or may have happened while there was no connection. */
  onNotice?: (notice?: IncomingChatMessage) => void;
  /** The player is not in this chat any more. */
  onRefused?: () => void;
}

/** How it stands with the next older messages. */
export type OlderMessages = '' | 'loading' | { failure: string };

const nothing: UnsentMessage[] = [];

/** An open chat: its messages, with those that are still on their way, and what one can do in it. */
export const useRoom = (
  channelId: string | undefined,
  { isShown = true, isSupport, onNotice, onRefused }: RoomOptions,
) => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const token = useAppSelector(({ loginReducer }) => loginReducer.token);
  const thread = useAppSelector(({ chatRoomReducer }) => chatRoomReducer.threads[channelId ?? '']);
  const unsent = useAppSelector(({ chatRoomReducer }) => chatRoomReducer.unsent[channelId ?? ''] ?? nothing);
  const [failure, setFailure] = useState('');
  const [older, setOlder] = useState<OlderMessages>('');
  const isLoadingOlder = useRef(false);
  const room = useRef<OpenRoom>(undefined);
  const read = useReading(channelId, isShown);

  const showAnswer = (answer: Answer<ChatMessage[]>) => setFailure(answer.ok ? '' : answer.message);
  const load = async () => {
    setFailure('');
    if (channelId) showAnswer(await dispatch(loadNewest(channelId)));
  };

  const catchUp = useEffectEvent(() => {
    read();
    onNotice?.();
  });
  const receive = useEffectEvent((message: IncomingChatMessage) => {
    const { author, handle, message: text, is_deleted } = message;
    // The support has no handle.
    const words = isText(message) && handle ? `${handle}: ${text}` : text;
    if (read() && author !== user._id && !is_deleted) announce(words);
    if (!isText(message)) onNotice?.(message);
  });
  const leave = useEffectEvent(() => onRefused?.());

  const failed = unsent.filter((message) => message.failed).length;
  const knownFailed = useRef(failed);
  useEffect(() => {
    // Fewer have failed as soon as one of them goes out again.
    if (failed > knownFailed.current) announce('Message not delivered');
    knownFailed.current = failed;
  }, [failed]);

  useEffect(() => {
    if (!channelId || !token) return;
    room.current = dispatch(
      enterRoom(channelId, {
        loaded: showAnswer,
        caughtUp: () => catchUp(),
        message: (message) => receive(message),
        refused: () => leave(),
      }),
    );
    return () => {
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
      if (!channelId || !oldest || isComplete || isLoadingOlder.current) return;
      isLoadingOlder.current = true;
      // Most pages are there sooner, and drawing anything anew would hold up the scrolling.
      const waiting = setTimeout(() => setOlder('loading'), 300);
      const answer = await dispatch(loadOlder(channelId, oldest._id));
      clearTimeout(waiting);
      isLoadingOlder.current = false;
      setOlder(answer.ok ? '' : { failure: answer.message });
    },
    send: (text: string) => room.current?.send(newMessage(user, channelId ?? '', text, isSupport)),
    retry: (message: ChatMessage) =>
      dispatch(retryMessage(message, newMessage(user, message.channel, message.message, isSupport))),
    remove: (message: ChatMessage) => dispatch(deleteMessage(message)),
  };
};

export type ChatRoom = ReturnType<typeof useRoom>;
