import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render, renderHook } from 'vitest-browser-react';
import { BackHeader } from './BackHeader';
import { HeaderComponent } from './HeaderComponent';
import { LoadingCover } from './LoadingCover';
import { SearchHeader } from './SearchHeader';
import { SwitchComponent } from './SwitchComponent';
import { List, Text, TextShowMore, View } from './UiKit';
import { useDebounce } from './useDebounce';

test('a short property with a false value sets nothing, save for the bottom offset', async () => {
  await render(
    <View
      testID="box"
      absolute
      mt={0}
      r={0}
      b={0}
      h={40}
      w={40}
      jc="flex-end"
      center
      style={{ height: 60 }}
    />,
  );
  const style = getComputedStyle(page.getByTestId('box').element());
  expect([style.marginTop, style.bottom, style.height, style.justifyContent]).toEqual([
    '0px',
    '0px',
    '60px',
    'center',
  ]);
  expect(page.getByTestId('box').element().getAttribute('style')).not.toMatch(/right:/);
});

test('only a plain box takes taps: an animated or a scrolling one does not', async () => {
  const onPress = vi.fn();
  await render(
    <View>
      {['plain', 'animate', 'scroll'].map((kind) => (
        <View key={kind} {...{ [kind]: true }} onPress={onPress} h={40}>
          <Text>{kind}</Text>
        </View>
      ))}
    </View>,
  );
  for (const kind of ['plain', 'animate', 'scroll']) await page.getByText(kind).click();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a quick second press on a choice selects none of its words', async () => {
  await render(
    <View role="radio" aria-checked onPress={() => {}}>
      <Text>Netbanking</Text>
    </View>,
  );
  await userEvent.dblClick(page.getByText('Netbanking'));
  expect(String(getSelection())).toBe('');
});

test('a box that fades in can scroll', async () => {
  await render(
    <View h={100}>
      <View animate scroll f={1} testID="page">
        <View h={500} />
      </View>
    </View>,
  );
  const { clientHeight, scrollHeight } = page.getByTestId('page').element();
  expect([clientHeight, scrollHeight]).toEqual([100, 500]);
});

test('keys press links, checkboxes and switches, and a small button is pressed beside its edge, too', async () => {
  const onPress = vi.fn();
  await render(
    <View p={40} ai="flex-start">
      <Text>
        By going on you agree to our{' '}
        <Text role="link" onPress={() => onPress('link')}>
          terms
        </Text>
      </Text>
      <Text role="button" onPress={() => onPress('button')}>
        more
      </Text>
      <View role="checkbox" h={40} w={40} onPress={() => onPress('checkbox')} />
      <SwitchComponent value={false} onChange={() => onPress('switch')} />
      <View mt={40} h={20} w={20} hitSlop={12} testID="clear" onPress={() => onPress('clear')} />
    </View>,
  );
  for (const [role, key] of [
    ['link', '{Enter}'],
    ['button', '{Enter}'],
    ['checkbox', ' '],
    ['switch', ' '],
  ]) {
    (page.getByRole(role).first().element() as HTMLElement).focus();
    await userEvent.keyboard(key);
  }
  const { right, top } = page.getByTestId('clear').element().getBoundingClientRect();
  (document.elementFromPoint(right + 10, top - 10) as HTMLElement).click();
  expect(onPress.mock.calls.flat()).toEqual(['link', 'button', 'checkbox', 'switch', 'clear']);
});

test('a list fades in with its rows, or with what stands for none', async () => {
  const draw = (data?: string[]) => (
    <List data={data} renderItem={({ item }) => <Text>{item}</Text>} emptyComponent={<Text>No games</Text>} />
  );
  const screen = await render(draw());
  const list = () => screen.container.firstElementChild as HTMLElement;
  expect(getComputedStyle(list()).opacity).toBe('0');
  await expect.poll(() => getComputedStyle(list()).opacity).toBe('1');
  expect(list().textContent).toBe('No games');
  await screen.rerender(draw(['Football', 'Padel']));
  expect(list().textContent).toBe('FootballPadel');
});

test('a long text shows two lines and "more", and after a press all of it', async () => {
  const lines = (count: number) => Array.from({ length: count }, (_, at) => `Line ${at}`).join('\n');
  const screen = await render(<TextShowMore>{lines(1)}</TextShowMore>);
  const height = () => screen.container.firstElementChild?.getBoundingClientRect().height;
  const more = page.getByRole('button', { name: 'more' });
  for (const [count, high] of [
    [1, 18],
    [2, 36],
    [5, 36],
  ]) {
    await screen.rerender(<TextShowMore>{lines(count)}</TextShowMore>);
    await expect.poll(height).toBe(high);
    await expect.poll(() => more.query() !== null).toBe(count > 2);
  }
  await more.click();
  await expect.poll(height).toBe(90);
  expect(more.query()).toBeNull();
});

test('the search field has the focus, keeps 30 characters and reports them as typed', async () => {
  const onChangeText = vi.fn();
  await render(<SearchHeader onChangeText={onChangeText} />);
  const field = page.getByTestId('mobileTextBox');
  await expect.element(field).toHaveFocus();
  await field.fill('  asha ');
  expect(onChangeText).toHaveBeenLastCalledWith('  asha ');
  await field.fill('');
  expect(onChangeText).toHaveBeenLastCalledWith('');
  expect(field.element().getAttribute('maxlength')).toBe('30');
});

test('a back header of the bare kind has nothing to press', async () => {
  const screen = await render(<BackHeader heading="Apply Coupon" />);
  await expect.element(page.getByRole('button', { name: 'back' })).toBeVisible();
  await screen.rerender(<BackHeader heading="Apply Coupon" type />);
  expect(screen.container.textContent).toBe('');
  expect(page.getByRole('button').query()).toBeNull();
});

test('a header holds its title in a low window, too', async () => {
  await page.viewport(480, 300);
  await render(
    <View>
      <HeaderComponent heading="Set location" />
      <Text>Below</Text>
    </View>,
  );
  const edge = (text: string) => page.getByText(text).element().getBoundingClientRect();
  expect(edge('Set location').bottom).toBeLessThanOrEqual(edge('Below').top);
});

test('a debounced value follows once it has rested', async () => {
  vi.useFakeTimers();
  try {
    const { result, rerender, act } = await renderHook((value?: string) => useDebounce(value), {
      initialProps: '',
    });
    const type = async (value: string, rest: number) => {
      await rerender(value);
      await act(() => vi.advanceTimersByTime(rest));
    };
    await type('a', 200);
    await type('as', 200);
    await type('ash', 249);
    expect(result.current).toBe('');
    await act(() => vi.advanceTimersByTime(1));
    expect(result.current).toBe('ash');
  } finally {
    vi.useRealTimers();
  }
});

test('under the cover of a screen that waits no key presses anything, and above it one does', async () => {
  const onPress = vi.fn();
  await render(
    <View h={400}>
      <View h={40} onPress={() => onPress('below')} testID="below" />
      <View h={40} role="radio" onPress={() => onPress('choice')} testID="choice" />
      <View h={40} onPress={() => onPress('above')} testID="above" style={{ zIndex: 1001 }} />
      <LoadingCover />
    </View>,
  );
  for (const button of ['below', 'choice', 'above']) {
    (page.getByTestId(button).element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter} ');
  }
  expect(onPress.mock.calls).toEqual([['above'], ['above']]);
});
