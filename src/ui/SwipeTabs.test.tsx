import { ScrollView, View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SwipeTabs } from './SwipeTabs';

test('a long list on a page can be scrolled', async () => {
  const content = (
    <ScrollView testID="list">
      <View style={{ height: 1000 }} />
    </ScrollView>
  );
  await render(
    <div style={{ display: 'flex', height: 300 }}>
      <SwipeTabs tabs={[{ title: 'Top', content }]} />
    </div>,
  );
  expect(page.getByTestId('list').element().clientHeight).toBeLessThan(300);
});
