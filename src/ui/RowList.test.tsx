import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { RowList } from './RowList';

const rows = (from: number, to: number) => Array.from({ length: to - from }, (_, at) => `Row ${from + at}`);
const passed = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

test('rows stay in place while others come in above them, also under another screen', async () => {
  const draw = (shown: string[], display = 'flex') => (
    <div style={{ display, height: 400, width: 300 }}>
      <RowList
        testID="list"
        rows={shown}
        heightOf={() => 50}
        keyOf={(row) => row}
        renderRow={(row) => <Text>{row}</Text>}
      />
    </div>
  );
  const place = () => page.getByText('Row 120', { exact: true }).element().getBoundingClientRect().top;

  const screen = await render(draw(rows(100, 300)));
  page.getByTestId('list').element().scrollTop = 990;
  await passed(200);
  const before = place();
  await screen.rerender(draw(rows(50, 300)));
  expect(place()).toBe(before);

  // Covered before the browser has told of the end of the scroll.
  page.getByTestId('list').element().scrollTop += 10;
  await screen.rerender(draw(rows(50, 300), 'none'));
  await passed(200);
  await screen.rerender(draw(rows(50, 300)));
  await expect.poll(place).toBe(before - 10);

  await screen.rerender(draw(rows(0, 300), 'none'));
  await screen.rerender(draw(rows(0, 300)));
  await expect.poll(place).toBe(before - 10);
});

test('from above, Tab leads to the first row, however far the list has moved', async () => {
  await render(
    <div style={{ display: 'flex', height: 400, width: 300 }}>
      <button type="button" aria-label="Before" />
      <RowList
        testID="list"
        rows={rows(0, 300)}
        heightOf={() => 50}
        keyOf={(row) => row}
        renderRow={(row) => <button type="button">{row}</button>}
      />
    </div>,
  );
  const list = page.getByTestId('list').element();
  list.scrollTop = 9000;
  await expect.element(page.getByText('Row 180', { exact: true })).toBeInTheDocument();
  (page.getByLabelText('Before').element() as HTMLElement).focus();
  for (const row of ['Row 0', 'Row 1', 'Row 2']) {
    await userEvent.tab();
    await expect.poll(() => document.activeElement?.textContent).toBe(row);
    await passed(200);
  }
});
