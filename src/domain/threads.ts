import type { ChatMessage } from './records';

/** The messages of an open chat that the backend is known to have. */
export interface Thread {
  /** Newest first. */
  messages: ChatMessage[];
  /** The newest ones are there. */
  isLoaded: boolean;
  /** There are no older ones. */
  isComplete: boolean;
  /** None is missing up to this time. Those after it may have come past a gap. */
  wholeUntil: string;
  /** Deleted since the chat was opened. An answer that was on its way then still brings them. */
  gone: ReadonlySet<string>;
}

export const pageSize = 20;

export const emptyThread: Thread = {
  messages: [],
  isLoaded: false,
  isComplete: false,
  wholeUntil: '',
  gone: new Set(),
};

/**
 * The thread after its newest messages were read anew. What came in since the question stays; where the page doesn't
 * reach what was whole before, nobody could fill the gap, and the thread starts from the page. A page that holds fewer
 * than were `asked` for is the whole chat, unless it is one of the usual size: the backend may give no longer ones.
 */
export const withNewest = (
  now: Thread,
  atQuestion: Thread,
  page: ChatMessage[],
  asked = pageSize,
): Thread => {
  const hasMovedOn = now.wholeUntil > atQuestion.wholeUntil;
  // A later question was answered first, and behind a gap the thread began anew: this page lies before the gap.
  if (hasMovedOn && (page[0]?.created_at ?? '') < oldestOf(now.messages)) return now;
  const isWhole = page.length < asked && page.length !== pageSize;
  const known = idsOf(atQuestion.messages);
  const paged = idsOf(page);
  const oldest = oldestOf(page);
  const followsOn = !isWhole && oldest <= now.wholeUntil;
  const kept = now.messages.filter(({ _id, created_at }) => {
    if (paged.has(_id)) return false;
    // Held before and newer than the page's oldest, but not on the page any more: deleted.
    return created_at < oldest ? followsOn : !known.has(_id);
  });
  return {
    ...now,
    messages: inOrder([...page.filter(({ _id }) => !now.gone.has(_id)), ...kept]),
    isLoaded: true,
    isComplete: isWhole || (followsOn && now.isComplete),
    wholeUntil: latestOf(now.wholeUntil, page[0]?.created_at),
  };
};

/** The thread with the next page of older messages behind it. */
export const withOlder = (thread: Thread, page: ChatMessage[]): Thread => ({
  ...merged(thread, page),
  isComplete: page.length < pageSize,
});

/** The thread once nothing is known to stand before this message: what is held of an earlier time was deleted. */
export const beginningWith = (thread: Thread, { _id, created_at }: ChatMessage): Thread =>
  thread.messages.some((message) => message._id === _id)
    ? {
        ...thread,
        messages: thread.messages.filter((message) => message.created_at >= created_at),
        isComplete: true,
      }
    : thread;

/** Adds what has arrived, each message once and in the order of the backend's times; what was deleted goes. */
export const withMessages = (thread: Thread, arrived: ChatMessage[]): Thread => {
  const oldest = oldestOf(thread.messages);
  const isInReach = ({ created_at, is_deleted }: ChatMessage) =>
    // Before the oldest one others may be missing: it comes with its page.
    is_deleted || !thread.isLoaded || thread.isComplete || created_at >= oldest;
  return merged(thread, arrived.filter(isInReach));
};

/** The same for what comes as the next one: none between it and those before is missing. */
export const withNext = (thread: Thread, arrived: ChatMessage[]): Thread => ({
  ...withMessages(thread, arrived),
  wholeUntil: thread.isLoaded ? latestOf(thread.wholeUntil, arrived.at(-1)?.created_at) : '',
});

const merged = (thread: Thread, arrived: ChatMessage[]): Thread => {
  const deleted = idsOf(arrived.filter(({ is_deleted }) => is_deleted));
  const gone = deleted.size ? new Set([...thread.gone, ...deleted]) : thread.gone;
  const held = idsOf(thread.messages);
  const fresh = arrived.filter(({ _id }) => !held.has(_id) && !gone.has(_id));
  const left = deleted.size ? thread.messages.filter(({ _id }) => !deleted.has(_id)) : thread.messages;
  return { ...thread, gone, messages: fresh.length ? inOrder([...fresh, ...left]) : left };
};

const latestOf = (one: string, other = '') => (one > other ? one : other);

const oldestOf = (messages: ChatMessage[]) => messages.at(-1)?.created_at ?? '';

const idsOf = (messages: ChatMessage[]) => new Set(messages.map(({ _id }) => _id));

const inOrder = (messages: ChatMessage[]) =>
  messages.sort((one, other) =>
    one.created_at < other.created_at ? 1 : one.created_at > other.created_at ? -1 : 0,
  );
