import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { back, navigationRef, push } from '@/platform/navigation';
import { rememberPress } from '@/ui/lastPress';
import { ModalComponent } from '@/ui/ModalComponent';
import { TapCatcher } from '@/ui/TapCatcher';
import { View } from '@/ui/UiKit';
import { StackLayout } from './ScreenLayout';

const Stack = createNativeStackNavigator();

/** What has just come up stays so, however long the test takes. */
const stopTime = () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
};

/** Presses whatever lies there, as a finger does. */
const tap = (x: number, y: number) => userEvent.click(document.body, { position: { x, y }, force: true });

test.each([
  ['screen', <View key="" f={1} onPress={() => back()} testID="Done" />],
  ['sheet', <ModalComponent key="" valid heading="Leave?" button_text_2="Done" continue={() => back()} />],
])(
  'a second tap on a %s presses nothing on the one that it has brought back, where keys and lists work at once',
  async (_, above) => {
    stopTime();
    const save = vi.fn();
    await render(
      <View onStartShouldSetResponderCapture={rememberPress} h={window.innerHeight}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenLayout={StackLayout}>
            <Stack.Screen name="Below">
              {() => (
                <View f={1}>
                  <View f={1} scroll testID="list">
                    <View h={2000} />
                  </View>
                  <View h={120} onPress={save} testID="Save" />
                </View>
              )}
            </Stack.Screen>
            <Stack.Screen name="Above">{() => above}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </View>,
    );
    const tapAtFoot = () => tap(200, window.innerHeight - 54);
    const button = page.getByTestId('Save');
    navigationRef.dispatch({ type: 'NAVIGATE', payload: { name: 'Above' } });
    await expect.element(page.getByTestId('Done')).toBeVisible();
    await vi.advanceTimersByTimeAsync(400);
    await expect
      .poll(() => page.getByTestId('Done').element().getBoundingClientRect().bottom)
      .toBeLessThan(window.innerHeight + 1);
    await tapAtFoot();
    await expect.element(button).toBeVisible();
    await tapAtFoot();
    expect(save).not.toHaveBeenCalled();

    (button.element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    expect(save).toHaveBeenCalledTimes(1);
    const list = page.getByTestId('list');
    await userEvent.wheel(list, { delta: { y: 300 } });
    await expect.poll(() => list.element().scrollTop).toBe(300);

    await vi.advanceTimersByTimeAsync(400);
    await tapAtFoot();
    expect(save).toHaveBeenCalledTimes(2);
  },
);

test('whoever goes on pressing the arrow presses nothing that has come up there, until they have stopped', async () => {
  stopTime();
  const open = vi.fn();
  await render(
    <View h={window.innerHeight}>
      <View f={1} onPress={open} />
      <TapCatcher press={{ x: 28, y: 56, isBack: true }} />
    </View>,
  );
  for (let press = 0; press < 3; press += 1) {
    await tap(28, 56);
    await vi.advanceTimersByTimeAsync(300);
  }
  expect(open).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  await tap(28, 56);
  expect(open).toHaveBeenCalledTimes(1);
});

test('a second tap on what leads to another tab presses nothing there', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  // Nothing that comes later moves it, as long as the page is not scrolled.
  const card = await app.sees('Find a group to play with');
  const box = card.getBoundingClientRect();
  const middle = [box.x + box.width / 2, box.y + box.height / 2] as const;
  stopTime();
  await tap(...middle);
  expect(openRoute().name).toBe('Lumo');
  expect(document.elementFromPoint(...middle)?.getAttribute('data-testid')).toBe('tap-catcher');
});

test('each of several quick presses on the arrow goes back, and one too many presses nothing on Home', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  await app.sees('YOUR LOCATION');
  const screens = ['YourGames', 'PastBookings', 'RewardScreen', 'RefundPolicy'] as const;
  for (const [at, name] of screens.entries()) {
    push(name);
    await expect.poll(() => page.getByTestId('back').elements().length).toBe(at + 1);
  }
  stopTime();
  for (const name of [...screens.slice(0, -1).reverse(), 'Home', 'Home']) {
    await tap(28, 56);
    expect(openRoute().name).toBe(name);
  }
});
