import type { Channel, ChatMessage, ChatStart, IncomingChatMessage, UnsentMessage } from '@/domain/records';
import {
  beginningWith,
  emptyThread,
  pageSize,
  type Thread,
  withMessages,
  withNewest,
  withNext,
  withOlder,
} from '@/domain/threads';
import { isRefused } from '@/server/ask';
import { chatRoomConstants } from '@/store/actionTypes';
import type { Asking, Deferred, RootState } from '@/store/store';
import { clearMessage, getNewestMessages, getOlderMessages, sendAgain, startConversation } from './requests';
import { dropUnsent, keepUnsent, markUnsent, moveUnsent } from './unsent';

export const openThread = (channelId: string) => keepThread(channelId, emptyThread);

export const closeThread = (channelId: string) => keepThread(channelId, undefined);

const keepThread = (channelId: string, thread: Thread | undefined) => ({
  type: chatRoomConstants.THREAD_CHANGED,
  payload: { channelId, thread },
});

const threadOf = ({ chatRoomReducer }: RootState, channelId: string) => chatRoomReducer.threads[channelId];

/** After a break: many may have come, and of those that are held some may have been deleted. */
const longPage = 100;

/** Reads the newest messages: at first, and whenever some may have been missed. */
export const loadNewest =
  (channelId: string): Asking<ChatMessage[]> =>
  async (dispatch, getState) => {
    const atQuestion = threadOf(getState(), channelId) ?? emptyThread;
    const size = atQuestion.isLoaded ? longPage : pageSize;
    const answer = await getNewestMessages(channelId, size);
    const thread = threadOf(getState(), channelId);
    if (answer.ok && thread)
      dispatch(keepThread(channelId, withNewest(thread, atQuestion, answer.data, size)));
    if (answer.ok) dispatch(settle(channelId, answer.data));
    if (answer.ok && size > pageSize && answer.data.length === pageSize)
      dispatch(findBeginning(channelId, answer.data[pageSize - 1]));
    return answer;
  };

/** A page of the usual size may be the whole chat, or all that the backend gives at once. */
const findBeginning =
  (channelId: string, oldest: ChatMessage): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    // Nothing older is held that might be gone.
    if (threadOf(getState(), channelId)?.messages.at(-1)?._id === oldest._id) return;
    const answer = await getOlderMessages(channelId, oldest._id);
    const thread = threadOf(getState(), channelId);
    if (answer.ok && answer.data.length === 0 && thread)
      dispatch(keepThread(channelId, beginningWith(thread, oldest)));
  };

export const loadOlder =
  (channelId: string, oldestId: string): Asking<ChatMessage[]> =>
  async (dispatch, getState) => {
    const answer = await getOlderMessages(channelId, oldestId);
    const thread = threadOf(getState(), channelId);
    // After a gap the thread has started anew, and the page would not follow it.
    if (answer.ok && thread?.messages.at(-1)?._id === oldestId)
      dispatch(keepThread(channelId, withOlder(thread, answer.data)));
    if (answer.ok) dispatch(settle(channelId, answer.data));
    return answer;
  };

/** Messages come from the chat's own room, the player's room and the replies, each possibly more than once. */
const messagesArrived =
  (channelId: string, messages: ChatMessage[], add = withMessages): Deferred =>
  (dispatch, getState) => {
    const thread = threadOf(getState(), channelId);
    if (thread) dispatch(keepThread(channelId, add(thread, messages)));
    dispatch(settle(channelId, messages));
  };

/** `isNext`: over a line that has brought all before it. */
export const messageCame = (incoming: IncomingChatMessage, isNext = false) =>
  messagesArrived(incoming.channel, [readIncoming(incoming)], isNext ? withNext : withMessages);

const readIncoming = ({
  author,
  name,
  handle,
  profile_picture,
  is_deleted = false,
  ...message
}: IncomingChatMessage): ChatMessage => ({
  ...message,
  author: { _id: author, name, handle, profile_picture },
  is_deleted,
  _v: 0,
});

/** What has come back is unsent no longer. If the player has deleted it meanwhile, that can be done now. */
const settle =
  (channelId: string, messages: ChatMessage[]): Deferred =>
  (dispatch, getState) => {
    const { chatRoomReducer, loginReducer } = getState();
    for (const unsent of chatRoomReducer.unsent[channelId] ?? []) {
      const { messageId, is_deleted } = unsent;
      const back = messages.find(
        (message) => message.messageId === messageId && message.author._id === loginReducer.user._id,
      );
      if (!back) continue;
      if (is_deleted && !back.is_deleted) dispatch(deleteArrived(back, messageId));
      else dispatch(dropUnsent(channelId, messageId));
    }
  };

const deleteArrived =
  (message: ChatMessage, messageId: string): Deferred<Promise<void>> =>
  async (dispatch) => {
    const answer = await dispatch(deleteDelivered(message));
    if (answer.ok || isRefused(answer)) dispatch(dropUnsent(message.channel, messageId));
  };

const deleteDelivered =
  (message: ChatMessage): Asking<null> =>
  async (dispatch, getState) => {
    const answer = await clearMessage(message._id);
    const thread = threadOf(getState(), message.channel);
    if (answer.ok && thread)
      dispatch(keepThread(message.channel, withMessages(thread, [{ ...message, is_deleted: true }])));
    return answer;
  };

/** Deletes one's own message for everyone. */
export const deleteMessage =
  (message: ChatMessage): Deferred<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const unsent = findUnsent(getState(), message);
    if (!unsent) {
      // It may have arrived while the player made up their mind.
      const back = threadOf(getState(), message.channel)?.messages.find((other) => isSame(other, message));
      const answer = await dispatch(deleteDelivered(back ?? message));
      return answer.ok ? undefined : answer.message;
    }
    if (unsent.hasLeft && !unsent.failed) dispatch(markUnsent(unsent, { is_deleted: true }));
    else dispatch(dropUnsent(unsent.channel, unsent.messageId));
  };

const isSame = (one: ChatMessage, other: ChatMessage) =>
  one._id === other._id ||
  (other.messageId !== undefined && one.messageId === other.messageId && one.author._id === other.author._id);

const findUnsent = ({ chatRoomReducer }: RootState, { channel, messageId }: ChatMessage) =>
  chatRoomReducer.unsent[channel]?.find((unsent) => unsent.messageId === messageId);

/** Sends a message that the backend calls undelivered once more, now as the newest one. */
export const retryMessage =
  (message: ChatMessage, anew: UnsentMessage): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    const { channel, _id } = message;
    dispatch(keepUnsent({ ...anew, failed_message: _id }));
    const thread = threadOf(getState(), channel);
    if (thread) dispatch(keepThread(channel, withMessages(thread, [{ ...message, is_deleted: true }])));
    await dispatch(deliver(channel));
  };

/** What a chat is called until it is there. */
export const nameOf = (start: ChatStart) => ['new', ...Object.values(start)].filter(Boolean).join(' ');

/** Finds the chat with somebody, or starts it. */
export const startChat =
  (start: ChatStart): Asking<Channel> =>
  async (dispatch) => {
    const answer = await startConversation(start);
    if (answer.ok) {
      const name = nameOf(start);
      dispatch({ type: chatRoomConstants.CHAT_STARTED, payload: { name, channel: answer.data } });
      dispatch(moveUnsent(name, answer.data._id));
    }
    return answer;
  };

/** Hands over whatever has not come back, in one chat or in all. None waits for another chat. */
export const deliver =
  (chat?: string): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    const chats = chat === undefined ? Object.keys(getState().chatRoomReducer.unsent) : [chat];
    await Promise.all(chats.map((each) => dispatch(deliverOnce(each))));
  };

/** One run for each chat: a second call waits for the first, which also takes what was written meanwhile. */
const deliverOnce =
  (chat: string): Deferred<Promise<void>> =>
  (dispatch) => {
    const run =
      running.get(chat) ??
      dispatch(deliverChat(chat)).finally(() => {
        running.delete(chat);
      });
    running.set(chat, run);
    return run;
  };

const running = new Map<string, Promise<void>>();

/** Oldest first. What fails stays before all later ones until the next run, unless the backend refuses it. */
const deliverChat =
  (chat: string): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    const tried = new Set<string>();
    for (;;) {
      const { chatRoomReducer, loginReducer } = getState();
      const next = chatRoomReducer.unsent[chat]?.find(
        (message) =>
          message.author._id === loginReducer.user._id && isWaiting(message) && !tried.has(message.messageId),
      );
      if (!next) return;
      tried.add(next.messageId);
      const answer = next.opens ? await dispatch(openFor(next.opens)) : await dispatch(handOver(next));
      if (answer.ok) continue;
      if (isRefused(answer)) dispatch(refuse(next, answer.message));
      // Nobody waits for one that is only to be deleted.
      else if (!next.is_deleted) return;
    }
  };

/** The message becomes one of the chat, and goes out there. */
const openFor =
  (opens: ChatStart): Asking<Channel> =>
  async (dispatch) => {
    const answer = await dispatch(startChat(opens));
    if (answer.ok) await dispatch(deliver(answer.data._id));
    return answer;
  };

const handOver =
  (message: UnsentMessage): Asking<ChatMessage[]> =>
  async (dispatch, getState) => {
    const { channel, messageId } = message;
    if (!message.hasLeft) dispatch(markUnsent(message, { hasLeft: true }));
    const answer = await sendAgain(message);
    if (!answer.ok) return answer;
    dispatch(messagesArrived(channel, answer.data));
    // Where the answer doesn't bring it back, it is among the newest: until these are read, only the unsent one shows.
    const back = answer.data.length > 0 ? answer : await dispatch(loadNewest(channel));
    if (!back.ok && !isRefused(back)) return back;
    // The backend has it, even if it does not say more. One that is to be deleted stays until that is done.
    const isBack = back.ok && back.data.some((other) => isSame(other, message));
    const held = findUnsent(getState(), message);
    if (held && !(held.is_deleted && isBack)) dispatch(dropUnsent(channel, messageId));
    return answer;
  };

const refuse = (message: UnsentMessage, failure: string) =>
  message.is_deleted
    ? dropUnsent(message.channel, message.messageId)
    : markUnsent(message, { failed: true, failure });

/** Neither refused nor back. One that is to be deleted is sent again, too: only so its true id becomes known. */
export const isWaiting = ({ failed }: UnsentMessage) => !failed;
