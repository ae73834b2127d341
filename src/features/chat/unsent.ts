import type { UnsentMessage, UnsentMessageStore } from '@/domain/records';
import { getData, storeData } from '@/platform/storage';
import { chatRoomConstants } from '@/store/actionTypes';
import type { Deferred } from '@/store/store';

// The one keeper of what was sent and has not come back. Each change concerns a single message, so that two chats, or
// two windows of a browser, never write over one another's.

const key = 'unsentMessage';

/** Kept already, it is not kept twice. */
export const keepUnsent = (message: UnsentMessage) =>
  changeUnsent(message.channel, (held) => [...without(held, message.messageId), message]);

export const dropUnsent = (channel: string, messageId: string) =>
  changeUnsent(channel, (held) => without(held, messageId));

const without = (held: UnsentMessage[], messageId: string) =>
  held.filter((message) => message.messageId !== messageId);

export const markUnsent = (
  { channel, messageId }: UnsentMessage,
  marks: Pick<Partial<UnsentMessage>, 'failed' | 'failure' | 'hasLeft' | 'is_deleted'>,
) =>
  changeUnsent(channel, (held) =>
    held.map((message) => (message.messageId === messageId ? { ...message, ...marks } : message)),
  );

/** Whatever kept the chat from starting doesn't keep the message from it. */
const startingOver = { opens: undefined, failed: undefined, failure: undefined };

/** What was written before there was a chat becomes messages of it like any other. */
export const moveUnsent =
  (name: string, channel: string): Deferred =>
  (dispatch, getState) => {
    for (const message of getState().chatRoomReducer.unsent[name] ?? []) {
      // In this order, because the app may end in between.
      dispatch(keepUnsent({ ...message, channel, ...startingOver }));
      dispatch(dropUnsent(name, message.messageId));
    }
  };

type Change = (held: UnsentMessage[]) => UnsentMessage[];

const changeUnsent =
  (channel: string, change: Change): Deferred =>
  (dispatch, getState) => {
    dispatch(setUnsent(changed(getState().chatRoomReducer.unsent, channel, change)));
    writing = writing.then(async () => {
      const stored = (await getData<UnsentMessageStore>(key)) ?? {};
      await storeData(key, changed(stored, channel, change));
    });
  };

const changed = (store: UnsentMessageStore, channel: string, change: Change): UnsentMessageStore => {
  const { [channel]: held = [], ...others } = store;
  const messages = change(held);
  return messages.length > 0 ? { ...others, [channel]: messages } : others;
};

let writing: Promise<unknown> = Promise.resolve();

/** Takes up what was left unsent when the app was closed. Another player's stays where it is. */
export const restoreUnsent = (): Deferred<Promise<void>> => async (dispatch, getState) => {
  const stored = (await getData<UnsentMessageStore>(key)) ?? {};
  const { loginReducer, chatRoomReducer } = getState();
  const held = { ...chatRoomReducer.unsent };
  for (const [channel, messages] of Object.entries(stored)) {
    const known = new Set(held[channel]?.map(({ messageId }) => messageId));
    const own = messages.filter(
      ({ author, messageId }) => author._id === loginReducer.user._id && !known.has(messageId),
    );
    if (own.length > 0) held[channel] = [...own, ...(held[channel] ?? [])];
  }
  dispatch(setUnsent(held));
};

const setUnsent = (payload: UnsentMessageStore) => ({ type: chatRoomConstants.UNSENT_CHANGED, payload });
