import { type Answer, inTime, mayBeDone } from './ask';

/**
 * Reads a record that changes may overtake: if `held` is another one by the time the answer arrives, that answer is
 * older than what the app shows, and is asked for again.
 */
export const readUnlessOvertaken = async <T>(
  held: () => unknown,
  read: () => Promise<Answer<T>>,
): Promise<Answer<T>> => {
  for (;;) {
    const before = held();
    const answer = await read();
    if (!answer.ok || held() === before) return answer;
  }
};

/**
 * Saves a change that has to be sent with all that others may change, too: `save` lays it over how it stands now. Whoever
 * was overtaken in between is refused with 409, and does both once more.
 */
export const saveOverNow = async <Now, Saved>(
  read: () => Promise<Answer<Now>>,
  save: (now: Now) => Promise<Answer<Saved>>,
): Promise<Answer<Saved>> => {
  for (let tries = 1; ; tries++) {
    const now = await read();
    if (!now.ok) return now;
    const answer = await save(now.data);
    if (answer.ok || answer.status !== 409 || tries === 5) return answer;
  }
};

/**
 * What was done reads as done, also when only its answer got lost, or something on its way back failed. `look` reads how
 * it stands, and answers with nothing where it wasn't done. Some refusals mean the same ("gone already"): name their
 * statuses.
 */
export const orAsItStands = async <T>(
  answer: Answer<T>,
  look: () => Promise<Answer<T> | undefined>,
  ...statuses: number[]
): Promise<Answer<T>> => {
  if (answer.ok) return answer;
  if (!mayBeDone(answer) && !statuses.includes(answer.status ?? 0)) return answer;
  const stands = await inTime(look());
  return stands?.ok ? stands : answer;
};
