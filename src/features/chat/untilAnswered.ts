import { wait } from '@/platform/wait';
import type { Answer, Failure } from '@/server/ask';

/** Between two attempts, in milliseconds. */
export const patience = 5_000;

/** Nobody signed in, too slow, too many at once: the same question may be welcome later. */
const notNow = [401, 408, 429];

/** The backend has looked at what it was asked and doesn't want it. */
export const isRefusal = ({ offline, status = 500 }: Failure) =>
  !offline && status < 500 && !notNow.includes(status);

/** Asks again and again until the backend has answered, or until the answer is needed no more. */
export const untilAnswered = async <Data>(
  ask: () => Promise<Answer<Data> | undefined>,
  isNeeded: () => boolean,
): Promise<void> => {
  for (;;) {
    const answer = await ask();
    if (!answer || answer.ok || isRefusal(answer)) return;
    await wait(patience);
    if (!isNeeded()) return;
  }
};
