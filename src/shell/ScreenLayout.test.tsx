import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { back, navigation } from '@/platform/navigation';
import { Text, View } from '@/ui/UiKit';
import { StackLayout } from './ScreenLayout';

const Stack = createNativeStackNavigator();

test('the second tap of two presses nothing on the screen that the first one has brought back', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const save = vi.fn();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenLayout={StackLayout}>
        <Stack.Screen name="Below">
          {() => (
            <View onPress={save}>
              <Text>Save</Text>
            </View>
          )}
        </Stack.Screen>
        <Stack.Screen name="Above">
          {() => (
            <View onPress={() => back()}>
              <Text>Done</Text>
            </View>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  navigation.dispatch({ type: 'NAVIGATE', payload: { name: 'Above' } });
  await vi.advanceTimersByTimeAsync(400);
  await page.getByText('Done').click();
  await expect.element(page.getByText('Save')).toBeVisible();
  await page.getByText('Save').click({ force: true });
  expect(save).not.toHaveBeenCalled();

  await vi.advanceTimersByTimeAsync(400);
  await page.getByText('Save').click();
  expect(save).toHaveBeenCalledTimes(1);
});
