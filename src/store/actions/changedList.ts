import { orAsItStands } from '@/server/asItStands';
import type { Answer } from '@/server/ask';

interface List<Entry> {
  keep: (entries: Entry[]) => void;
  /** Reads it anew, and keeps it. */
  read: () => Promise<Answer<Entry[]>>;
  isDone: (entries: Entry[]) => boolean;
}

/**
 * The end of a change that is answered with the whole list. Some backends leave the list out. And where somebody else
 * was faster, or only the answer got lost, the list tells whether it is done.
 */
export const changedList = async <Entry>(
  answer: Answer<Entry[]>,
  { keep, read, isDone }: List<Entry>,
): Promise<Answer<Entry[]>> => {
  if (answer.ok && answer.data.length > 0) keep(answer.data);
  else if (answer.ok) await read();
  const look = async () => {
    const stands = await read();
    return stands.ok && isDone(stands.data) ? stands : undefined;
  };
  return orAsItStands(answer, look, 404);
};
