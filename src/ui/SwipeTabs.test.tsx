import { useState } from 'react';
import { Button, ScrollView, Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SwipeTabs } from './SwipeTabs';

const inWindow = (content: React.ReactNode) => <div style={{ display: 'flex', height: 300 }}>{content}</div>;

test('a long list on a page can be scrolled', async () => {
  const content = (
    <ScrollView testID="list">
      <View style={{ height: 1000 }} />
    </ScrollView>
  );
  await render(inWindow(<SwipeTabs tabs={[{ title: 'Top', content }]} />));
  expect(page.getByTestId('list').element().clientHeight).toBeLessThan(300);
});

test('the pages follow the width of the window, and the open one stays', async () => {
  const tabs = ['A', 'B', 'C'].map((title) => ({ title, content: <Text>{`Page ${title}`}</Text> }));
  const onChange = vi.fn();
  await render(inWindow(<SwipeTabs page={1} tabs={tabs} onChange={onChange} />));
  const place = () => {
    const { left, width } = page.getByText('Page B').element().getBoundingClientRect();
    return [left, width];
  };
  await expect.poll(place).toEqual([0, 390]);
  await page.viewport(320, 640);
  await expect.poll(place).toEqual([0, 320]);
  expect(onChange).not.toHaveBeenCalled();
  await page.viewport(390, 844);
});

const built: string[] = [];
const Page = ({ name }: { name: string }) => {
  useState(() => built.push(name));
  return <Text>{`Page ${name}`}</Text>;
};

test('pages are built when they are first seen, wherever one begins and whoever turns them', async () => {
  const onChange = vi.fn();
  const tabs = ['A', 'B', 'C', 'D'].map((name) => ({ title: name, content: <Page name={name} /> }));
  const draw = (front: number) => inWindow(<SwipeTabs page={front} onChange={onChange} tabs={tabs} />);
  const screen = await render(draw(1));
  const isInFront = (name: string) =>
    expect.poll(() => page.getByText(`Page ${name}`).query()?.getBoundingClientRect().left).toBe(0);

  await isInFront('B');
  await page.getByRole('tab', { name: 'D' }).click();
  await isInFront('D');
  await screen.rerender(draw(0));
  await isInFront('A');
  await page.getByRole('tab', { name: 'B' }).click();
  await isInFront('B');
  await userEvent.keyboard('{ArrowLeft}');
  await isInFront('A');
  expect(built).toEqual(['B', 'D', 'A']);
  expect(onChange.mock.calls.flat()).toEqual([3, 0, 1, 0]);
});

test('narrower pages come to rest in the middle, with what stands between them out of sight', async () => {
  const tabs = ['A', 'B'].map((title) => ({ title, content: <Text>{`Page ${title}`}</Text> }));
  await render(inWindow(<SwipeTabs tabs={tabs} padding={32} seperatorComponent={<Text>Between</Text>} />));
  const left = (text: string) => page.getByText(text).query()?.getBoundingClientRect().left;
  expect([left('Page A'), left('Between')]).toEqual([16, 374]);
  await page.getByRole('tab', { name: 'B' }).click();
  await expect.poll(() => [left('Page B'), left('Between')]).toEqual([16, -16]);
});

test('the Tab key leads from the titles into the page in front, and leaves the others alone', async () => {
  const tabs = ['A', 'B'].map((title) => ({ title, content: <Button title={`Press ${title}`} /> }));
  await render(inWindow(<SwipeTabs tabs={tabs} />));
  await page.getByRole('tab', { name: 'B' }).click();
  await expect.element(page.getByRole('button', { name: 'Press B' })).toBeInViewport({ ratio: 1 });
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'Press B' })).toHaveFocus();
});

test('pages that were built under another screen show the right one', async () => {
  const tabs = ['A', 'B'].map((title) => ({ title, content: <Text>{`Page ${title}`}</Text> }));
  const draw = (display: 'none' | 'flex') => (
    <View style={{ height: 300, display }}>
      <SwipeTabs page={1} tabs={tabs} />
    </View>
  );
  const screen = await render(draw('none'));
  await screen.rerender(draw('flex'));
  await expect.element(page.getByText('Page B')).toBeInViewport({ ratio: 1 });
});
