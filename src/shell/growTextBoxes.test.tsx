import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { growTextBoxes } from './growTextBoxes';

const Box = () => {
  const [text, setText] = useState('');
  return (
    <View>
      <TextInput
        multiline
        value={text}
        onChangeText={setText}
        style={{ flex: 1, minHeight: 20, borderWidth: 1 }}
      />
      <Text onPress={() => setText('')}>Send</Text>
    </View>
  );
};

test('in an older browser a text box grows with its text, and shrinks once that is sent', async () => {
  vi.spyOn(CSS, 'supports').mockReturnValue(false);
  growTextBoxes();
  await render(<Box />);
  const box = page.getByRole('textbox');
  const height = () => box.element().clientHeight;
  const lines = (amount: number) => 'A line\n'.repeat(amount).trim();
  await box.fill(lines(1));
  const one = height();
  await box.fill(lines(9));
  await expect.poll(height).toBeGreaterThan(5 * one);
  expect(box.element().scrollHeight).toBe(height());
  // What comes in beside it makes it narrower.
  const nine = height();
  box.element().parentElement?.style.setProperty('width', '30px');
  await expect.poll(height).toBeGreaterThan(nine);
  await page.getByText('Send').click();
  await expect.poll(height).toBe(one);
});
