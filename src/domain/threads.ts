import type { ChatMessage } from './records';

/** The messages of an open chat that the backend is known to have. */
export interface Thread {
  /** Newest first. */
  messages: ChatMessage[];
  /** The newest ones are there. */
  isLoaded: boolean;
  /** There are no older ones. */
  isComplete: boolean;
}

export const pageSize = 20;

export const emptyThread: Thread = { messages: [], isLoaded: false, isComplete: false };

/**
 * The thread after its newest messages were read anew. What came in since the question stays; after a gap, which nobody
 * could fill, the thread starts from the page.
 */
export const withNewest = (now: Thread, atQuestion: Thread, page: ChatMessage[]): Thread => {
  const isWhole = page.length < pageSize;
  const asked = idsOf(atQuestion.messages);
  const held = idsOf(now.messages);
  const paged = idsOf(page);
  const hasGap = !isWhole && !page.some(({ _id }) => asked.has(_id));
  const oldest = page.at(-1)?.created_at ?? '';
  const kept = now.messages.filter(({ _id, created_at }) => {
    if (paged.has(_id)) return false;
    // Held before, but not on the page any more: deleted, unless it lies further back.
    return asked.has(_id) ? !hasGap && !isWhole && created_at < oldest : true;
  });
  return {
    // What went while the page was on its way stays away.
    messages: inOrder([...page.filter(({ _id }) => held.has(_id) || !asked.has(_id)), ...kept]),
    isLoaded: true,
    isComplete: isWhole || (!hasGap && now.isComplete),
  };
};

/** The thread with the next page of older messages behind it. */
export const withOlder = (thread: Thread, page: ChatMessage[]): Thread => ({
  ...withMessages(thread, page),
  isComplete: page.length < pageSize,
});

/** Adds what has arrived, each message once and in the order of the backend's times; what was deleted goes. */
export const withMessages = (thread: Thread, arrived: ChatMessage[]): Thread => {
  const gone = idsOf(arrived.filter(({ is_deleted }) => is_deleted));
  const held = idsOf(thread.messages);
  const fresh = arrived.filter(({ _id }) => !held.has(_id) && !gone.has(_id));
  const left = gone.size ? thread.messages.filter(({ _id }) => !gone.has(_id)) : thread.messages;
  return { ...thread, messages: fresh.length ? inOrder([...fresh, ...left]) : left };
};

const idsOf = (messages: ChatMessage[]) => new Set(messages.map(({ _id }) => _id));

const inOrder = (messages: ChatMessage[]) =>
  messages.sort((one, other) =>
    one.created_at < other.created_at ? 1 : one.created_at > other.created_at ? -1 : 0,
  );
