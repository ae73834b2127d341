import { wait } from '@/platform/wait';
import { type Answer, isRefused } from '@/server/ask';

/** Between two attempts, in milliseconds. */
export const patience = 5_000;

/** Asks again and again until the backend has answered, or until the answer is needed no more. */
export const untilAnswered = async <Data>(
  ask: () => Promise<Answer<Data> | undefined>,
  isNeeded: () => boolean,
): Promise<void> => {
  for (;;) {
    const answer = await ask();
    if (!answer || answer.ok || isRefused(answer)) return;
    await wait(patience);
    if (!isNeeded()) return;
  }
};
