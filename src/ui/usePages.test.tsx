import { NavigationContext } from '@react-navigation/native';
import { turnApp } from '@tests/turnApp';
import type { ContextType, ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import type { Answer } from '@/server/ask';
import { usePages } from './usePages';

type Page = Answer<{ _id: string }[]>;

const pageOf = (...ids: string[]): Page => {
  const data = ids.map((_id) => ({ _id }));
  return { ok: true, data, reply: { status: 'success', message: '', data } };
};

test('a list that was left and opened again while its next page loaded is read anew, and goes on afterwards', async () => {
  const asked: { skip: number; resolve: (answer: Page) => void }[] = [];
  const listeners = new Set<() => void>();
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={navigation}>{children}</NavigationContext>
  );
  const loadPage = (skip: number) => new Promise<Page>((resolve) => asked.push({ skip, resolve }));
  const { result, act } = await renderHook(() => usePages(loadPage, 2), { wrapper });
  const answer = (...ids: string[]) => act(async () => asked.at(-1)?.resolve(pageOf(...ids)));
  const focus = (value: boolean) =>
    act(() => {
      isFocused = value;
      for (const listener of listeners) listener();
    });
  const listed = () => result.current.entries?.map(({ _id }) => _id).join('');

  await answer('a', 'b');
  await act(() => result.current.load());
  await act(() => result.current.load());
  await focus(false);
  await focus(true);
  await answer('c', 'd');
  expect(listed()).toBe('abcd');
  await answer('x', 'a');
  await act(() => result.current.load());
  await answer('b', 'c');
  expect(listed()).toBe('xabc');
  await answer('d');
  expect(listed()).toBe('xabcd');
  turnApp('hidden');
  await act(() => turnApp('visible'));
  await answer('e');
  expect(listed()).toBe('e');
  expect(result.current).toMatchObject({ hasMore: false, isLoading: false });

  await focus(false);
  await focus(true);
  await act(async () => asked.at(-1)?.resolve({ ok: false, message: 'No connection', offline: true }));
  expect(result.current).toMatchObject({ failure: 'No connection' });
  expect(listed()).toBe('e');
  // Whoever tries again wants what was asked for.
  await act(() => result.current.load());
  await answer('f', 'e');
  expect(listed()).toBe('fe');

  // A question that hangs holds up no other, which also brings what that one was to bring.
  await focus(false);
  await focus(true);
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
  await act(() => result.current.load());
  await answer('g', 'f');
  await answer('e');
  expect(listed()).toBe('gfe');
  expect(asked.map(({ skip }) => skip)).toEqual([0, 2, 0, 2, 4, 0, 0, 0, 0, 0, 2]);
});
