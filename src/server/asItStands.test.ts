import { expect, test, vi } from 'vitest';
import { orAsItStands, readUnlessOvertaken } from './asItStands';
import type { Answer } from './ask';

const done = <T>(data: T): Answer<T> => ({ ok: true, data, reply: { status: 'success', message: '', data } });
const lost: Answer<string> = { ok: false, message: 'No connection', offline: true };

test('a read that a change has overtaken is asked for again', async () => {
  let held = 'old';
  const answers = ['old', 'new'];
  const answer = await readUnlessOvertaken(
    () => held,
    async () => {
      held = 'new';
      return done(answers.shift());
    },
  );
  expect(answer).toMatchObject({ data: 'new' });
});

test('how it stands counts only where nobody knows whether it was done', async () => {
  const refused: Answer<string> = { ok: false, message: 'Not yours', offline: false, status: 403 };
  const gone: Answer<string> = { ...refused, status: 404 };
  const stands = async () => done('there');
  expect(await orAsItStands(lost, stands)).toMatchObject({ data: 'there' });
  expect(await orAsItStands({ ...refused, status: 504 }, stands)).toMatchObject({ data: 'there' });
  expect(await orAsItStands(lost, async () => undefined)).toBe(lost);
  expect(await orAsItStands(refused, stands, 404)).toBe(refused);
  expect(await orAsItStands(gone, stands, 404)).toMatchObject({ data: 'there' });
});

test('nobody waits a minute more to hear how it stands', async () => {
  vi.useFakeTimers();
  const answer = orAsItStands(lost, () => new Promise(() => {}));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await answer).toBe(lost);
  vi.useRealTimers();
});
