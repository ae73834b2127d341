import { expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import type { Answer } from '@/server/ask';
import { useLoad } from './useLoad';

const ok = (data: string): Answer<string> => ({
  ok: true,
  data,
  reply: { status: 'success', message: '', data },
});
const failed: Answer<string> = { ok: false, message: 'No connection', offline: true };

test('what has changed while something loads is loaded, and only answers to the present question count', async () => {
  const asked: { about: string; resolve: (answer: Answer<string>) => void }[] = [];
  const first = { about: 'game 1', payments: 0 };
  const { result, rerender, act } = await renderHook(
    ({ about, payments }: typeof first = first) =>
      useLoad<string>(() => new Promise((resolve) => asked.push({ about, resolve })), [about], [payments]),
    { initialProps: first },
  );
  const load = () => act(() => result.current.load());
  const answer = (question: number, given: Answer<string>) => act(async () => asked[question].resolve(given));
  const shows = (shown: Partial<typeof result.current>) => expect(result.current).toMatchObject(shown);

  await rerender({ about: 'game 1', payments: 1 });
  await rerender({ about: 'game 1', payments: 2 });
  await load();
  expect(asked).toHaveLength(1);
  await answer(0, ok('no payment'));
  shows({ data: 'no payment', isLoading: true });
  await answer(1, ok('two payments'));
  shows({ data: 'two payments', isLoading: false });
  expect(asked).toHaveLength(2);

  await load();
  await answer(2, failed);
  shows({ data: 'two payments', failure: 'No connection', isLoading: false });

  await load();
  await rerender({ about: 'game 2', payments: 2 });
  shows({ data: undefined, failure: '', isLoading: true });
  await answer(4, ok('another game'));
  await answer(3, ok('too late'));
  shows({ data: 'another game', isLoading: false });
  expect(asked.map(({ about }) => about)).toEqual([...Array(4).fill('game 1'), 'game 2']);
});

test('an answer that took long counts while a later question is open, and stays if that finds none', async () => {
  const asked: ((answer: Answer<string>) => void)[] = [];
  const { result, act } = await renderHook(() =>
    useLoad<string>(() => new Promise((resolve) => asked.push(resolve))),
  );
  const askLater = (seconds: number) => {
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000 * seconds);
    return act(() => result.current.load());
  };
  await askLater(10);
  await act(async () => asked[0](ok('late')));
  expect(result.current).toMatchObject({ data: 'late', isLoading: true });
  await act(async () => asked[1](failed));
  expect(result.current).toMatchObject({ data: 'late', failure: 'No connection', isLoading: false });

  await act(() => result.current.load());
  await askLater(10);
  await act(async () => asked[3](ok('newer')));
  await act(async () => asked[2](ok('older')));
  expect(result.current).toMatchObject({ data: 'newer', isLoading: false });

  // Also while one more is open.
  await act(() => result.current.load());
  await askLater(10);
  await askLater(10);
  await act(async () => asked[5](ok('newest')));
  await act(async () => asked[4](ok('older')));
  expect(result.current).toMatchObject({ data: 'newest', isLoading: true });
});

test('an answer that took long still counts once the player has looked elsewhere, unless it is about something else', async () => {
  const asked: ((answer: Answer<string>) => void)[] = [];
  const first = { about: 'game 1', isInView: true };
  const { result, rerender, act } = await renderHook(
    ({ about, isInView }: typeof first = first) =>
      useLoad<string>(
        () => (isInView ? new Promise((resolve) => asked.push(resolve)) : undefined),
        [about],
        [isInView],
      ),
    { initialProps: first },
  );
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
  await rerender({ about: 'game 1', isInView: false });
  expect(result.current.isLoading).toBe(false);
  await act(async () => asked[0](ok('late')));
  await rerender({ about: 'game 1', isInView: true });
  expect(result.current).toMatchObject({ data: 'late', isLoading: true });

  await rerender({ about: 'game 2', isInView: false });
  await act(async () => asked[1](ok('of the first game')));
  expect(result.current).toMatchObject({ data: undefined, isLoading: false });
});
