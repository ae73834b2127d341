import { createRef } from 'react';
import { Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { List, type ListHandle } from './List';

const height = 40;
const rows = (from: number, to: number) => Array.from({ length: to - from }, (_, at) => `Row ${from + at}`);
/** Lets the page lay itself out and the list follow, however slow the machine is. */
const rest = async () => {
  for (let frame = 0; frame < 6; frame++) await new Promise(requestAnimationFrame);
};

test.each([
  { inverted: false, way: 1 },
  { inverted: true, way: -1 },
])('rows stay in place while others come in before them (inverted: $inverted)', async ({ inverted, way }) => {
  const onEndReached = vi.fn();
  const list = createRef<ListHandle>();
  const draw = (data: string[]) => (
    <div style={{ display: 'flex', height: 400, width: 300 }}>
      <List
        ref={list}
        testID="list"
        inverted={inverted}
        keepsPlace
        data={data}
        keyExtractor={(row) => row}
        renderItem={({ item }) => (
          <View style={{ height }}>
            <Text>{item}</Text>
          </View>
        )}
        separatorComponent={() => <View style={{ height: 10 }} />}
        footerComponent={<Text>The end</Text>}
        onEndReached={onEndReached}
      />
    </div>
  );
  const box = () => page.getByTestId('list').element();
  const placeOf = (row: string) => {
    const [own, around] = [page.getByText(row, { exact: true }).element(), box()];
    return own.getBoundingClientRect().top - around.getBoundingClientRect().top;
  };
  const isInView = (row: string) => placeOf(row) >= 0 && placeOf(row) < 400;

  const screen = await render(draw(rows(10, 60)));
  await rest();
  expect(isInView('Row 10')).toBe(true);
  expect(placeOf('Row 11') - placeOf('Row 10')).toBe(way * (height + 10));

  // At the start, what is new comes into view.
  await screen.rerender(draw(rows(9, 60)));
  await rest();
  expect(isInView('Row 9')).toBe(true);

  list.current?.scrollToOffset({ offset: 1000, animated: false });
  await rest();
  const place = placeOf('Row 32');
  expect(isInView('Row 32')).toBe(true);
  await screen.rerender(draw(rows(0, 60)));
  await rest();
  expect(placeOf('Row 32')).toBe(place);

  // Older ones come in behind those in view.
  expect(onEndReached).not.toHaveBeenCalled();
  list.current?.scrollToOffset({ offset: 10_000, animated: false });
  await rest();
  expect(isInView('The end')).toBe(true);
  expect(onEndReached).toHaveBeenCalledTimes(1);
  const last = placeOf('Row 59');
  await screen.rerender(draw(rows(0, 80)));
  await rest();
  expect(placeOf('Row 59')).toBe(last);

  list.current?.scrollToOffset({ offset: 0, animated: false });
  await rest();
  expect(isInView('Row 0')).toBe(true);
});

test('a long list holds only what is near, and its rows are where they were on the way back', async () => {
  const list = createRef<ListHandle>();
  await render(
    <div style={{ display: 'flex', height: 400, width: 300 }}>
      <List
        ref={list}
        inverted
        windowSize={3}
        ccStyle={{ gap: 8 }}
        data={rows(0, 500)}
        keyExtractor={(row) => row}
        renderItem={({ item, index }) => (
          <View style={{ height: 32 + (index % 5) * 10 }}>
            <Text>{item}</Text>
          </View>
        )}
      />
    </div>,
  );
  const held = () =>
    page
      .getByText(/^Row/)
      .elements()
      .map(({ textContent }) => textContent);
  const go = async (offset: number, row: string) => {
    list.current?.scrollToOffset({ offset, animated: false });
    await expect.poll(held).toContain(row);
  };
  await go(3000, 'Row 52');
  const before = page.getByText('Row 52', { exact: true }).element().getBoundingClientRect().top;
  await go(20_000, 'Row 333');
  await expect.poll(held).not.toContain('Row 52');
  expect(held().length).toBeLessThan(80);
  await go(3000, 'Row 52');
  expect(page.getByText('Row 52', { exact: true }).element().getBoundingClientRect().top).toBe(before);
});
