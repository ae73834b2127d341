import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense, use, useState } from 'react';
import { Platform, TextInput } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { back, navigationRef } from '@/platform/navigation';
import { linking } from '@/shell/browserHistory';
import { BottomSheet } from './BottomSheet';
import { ModalComponent } from './ModalComponent';
import { OptionList } from './OptionList';
import { Text, View } from './UiKit';

const dialog = page.getByRole('dialog');

test('the dialog reports what is pressed, and leaves with its last words', async () => {
  const cancel = vi.fn();
  const proceed = vi.fn();
  const onBack = vi.fn();
  const draw = (heading?: string, loader = false) => (
    <ModalComponent
      valid={Boolean(heading)}
      heading={heading}
      button_text_1="Not now"
      cancel={cancel}
      button_text_2="Yes"
      continue={proceed}
      loader={loader}
      onBackPress={onBack}
    />
  );
  const screen = await render(draw());
  expect(dialog.query()).toBeNull();

  await screen.rerender(draw('Leave game?'));
  await expect.element(dialog).toBeVisible();
  await page.getByRole('button', { name: 'Not now' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  expect([cancel.mock.calls.length, proceed.mock.calls.length, onBack.mock.calls.length]).toEqual([1, 1, 0]);

  await userEvent.keyboard('{Escape}');
  await page.getByTestId('backdrop').click({ position: { x: 20, y: 20 } });
  expect(onBack).toHaveBeenCalledTimes(2);

  await screen.rerender(draw('Leave game?', true));
  await page.getByRole('button', { name: 'Yes' }).click({ force: true });
  expect(proceed).toHaveBeenCalledTimes(1);

  await screen.rerender(draw());
  expect(page.getByText('Leave game?').query()).not.toBeNull();
  await expect.poll(() => dialog.query()).toBeNull();
});

test('what comes up under the finger takes keys at once, and taps only once it could be read', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const answer = vi.fn();
  const draw = (heading: string) => (
    <ModalComponent valid heading={heading} button_text_2="Yes" continue={answer} />
  );
  const yes = page.getByRole('button', { name: 'Yes' });
  const screen = await render(draw('Any no-shows?'));
  await expect.element(page.getByTestId('backdrop')).toHaveStyle({ opacity: '1' });
  await yes.click({ force: true });
  expect(answer).not.toHaveBeenCalled();
  (yes.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  expect(answer).toHaveBeenCalledTimes(1);

  await vi.advanceTimersByTimeAsync(400);
  await yes.click();
  expect(answer).toHaveBeenCalledTimes(2);
  await screen.rerender(draw('Split the bill?'));
  await yes.click({ force: true });
  expect(answer).toHaveBeenCalledTimes(2);
});

test('a text longer than the screen scrolls above its buttons', async () => {
  const rules = 'Bring shoes that leave no marks. '.repeat(80);
  await render(<ModalComponent valid heading="Rules" body_1={rules} button_text_2="Got it!" />);
  await expect
    .poll(() => page.getByRole('button', { name: 'Got it!' }).element().getBoundingClientRect().bottom)
    .toBeLessThan(window.innerHeight);
});

test('whoever scrolls on while a sheet leaves stays there', async () => {
  const draw = (isAsking: boolean) => (
    <div data-testid="page" style={{ height: 400, overflow: 'auto' }}>
      <button type="button" aria-label="Ask" />
      <div style={{ height: 2000 }} />
      <ModalComponent valid={isAsking} button_text_2="Yes" continue={() => {}} />
    </div>
  );
  const screen = await render(draw(false));
  const button = page.getByLabelText('Ask');
  await button.click();
  await screen.rerender(draw(true));
  await page.getByRole('button', { name: 'Yes' }).click();
  await screen.rerender(draw(false));
  const scrolled = page.getByTestId('page').element();
  scrolled.scrollTop = 900;
  await expect.poll(() => document.activeElement).toBe(button.element());
  expect(scrolled.scrollTop).toBe(900);
});

test('a tap beside a field in a sheet takes the focus from it, also after a sheet that came when nothing had the focus', async () => {
  const draw = (isAsking: boolean, isWriting: boolean) => (
    <>
      <ModalComponent valid={isAsking} button_text_2="Yes" />
      <BottomSheet visible={isWriting}>
        <TextInput aria-label="Note" />
        <Text>Beside</Text>
      </BottomSheet>
    </>
  );
  const screen = await render(draw(true, false));
  await expect.element(dialog).toBeVisible();
  await screen.rerender(draw(false, false));
  await expect.poll(() => dialog.query()).toBeNull();

  await screen.rerender(draw(false, true));
  const field = page.getByLabelText('Note');
  await field.click();
  await expect.element(field).toHaveFocus();
  await page.getByText('Beside').click();
  await expect.element(field).not.toHaveFocus();
});

test('a question that came out of a sheet keeps the focus where it is once that one has left', async () => {
  const draw = (isAsking: boolean) => (
    <>
      <button type="button" aria-label="Options" />
      <OptionList show={!isAsking} list={[{ id: 1, name: 'Delete' }]} />
      <ModalComponent valid={isAsking} button_text_1="Cancel" button_text_2="Yes" />
    </>
  );
  const screen = await render(<button type="button" aria-label="Options" />);
  await page.getByLabelText('Options').click();
  await screen.rerender(draw(false));
  await expect.element(page.getByRole('button', { name: 'Delete' })).toHaveFocus();
  await screen.rerender(draw(true));
  await expect.poll(() => page.getByRole('button', { name: 'Delete' }).query()).toBeNull();
  await expect.element(page.getByRole('button', { name: 'Cancel' })).toHaveFocus();
});

test('an open sheet goes with its screen', async () => {
  const screen = await render(<ModalComponent valid heading="Slot blocked for you" button_text_2="Ok" />);
  await expect.element(dialog).toBeVisible();
  await screen.unmount();
  expect(dialog.query()).toBeNull();
  expect(page.getByTestId('backdrop').query()).toBeNull();
});

const Late = ({ code }: { code: Promise<void> }) => {
  use(code);
  return null;
};

test.each([
  ['comes up', true],
  ['leaves', false],
])('a sheet that %s goes on once what loads beside it is there', async (_, valid) => {
  let arrive = () => {};
  const code = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const draw = (isOpen: boolean, loads = false) => (
    <Suspense>
      <ModalComponent valid={isOpen} heading="Leave game?" button_text_2="Yes" />
      {loads && <Late code={code} />}
    </Suspense>
  );
  const screen = await render(draw(!valid));
  if (!valid) await expect.element(page.getByTestId('backdrop')).toHaveStyle({ opacity: '1' });
  if (valid) await screen.rerender(draw(valid));
  await screen.rerender(draw(valid, true));
  arrive();
  if (valid) await expect.element(page.getByTestId('backdrop')).toHaveStyle({ opacity: '1' });
  else await expect.poll(() => dialog.query()).toBeNull();
});

test('the sheet of options reports the id of the picked one, and stays open', async () => {
  const onClick = vi.fn();
  const list = [
    { id: 3, name: 'Make co-host' },
    { id: 4, name: 'Kick player', sub_text: 'They can join again' },
  ];
  await render(<OptionList show host list={list} onClick={onClick} />);
  await page.getByRole('button', { name: 'Remove co-host' }).click();
  await page.getByText('They can join again').click();
  expect(onClick.mock.calls).toEqual([[3], [4]]);
  await expect.element(dialog).toBeVisible();
});

test('on iOS, a question waits until the options before it have gone', async () => {
  const system = Platform.OS;
  Platform.OS = 'ios';
  const draw = (isAsking: boolean) => (
    <>
      <OptionList show={!isAsking} list={[{ id: 1, name: 'Delete' }]} />
      <ModalComponent valid={isAsking} heading="Are you sure?" button_text_2="Yes" />
    </>
  );
  const screen = await render(draw(false));
  await expect.element(page.getByRole('button', { name: 'Delete' })).toBeVisible();
  await screen.rerender(draw(true));
  expect(page.getByText('Are you sure?').query()).toBeNull();
  await expect.element(page.getByText('Are you sure?')).toBeVisible();
  expect(page.getByRole('button', { name: 'Delete' }).query()).toBeNull();
  await screen.unmount();
  Platform.OS = system;
});

const Second = () => {
  const [isOpen, setOpen] = useState(true);
  return (
    <View>
      <Text>Second screen</Text>
      <ModalComponent
        valid={isOpen}
        heading="Leave?"
        button_text_2="Yes"
        continue={() => back()}
        onBackPress={() => setOpen(false)}
      />
    </View>
  );
};

test('a sheet waits for its own screen while another one covers it', async () => {
  const Stack = createNativeStackNavigator();
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Second" component={Second} />
        <Stack.Screen name="Third">{() => <Text>Third screen</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await expect.element(dialog).toBeVisible();
  navigationRef.dispatch({ type: 'NAVIGATE', payload: { name: 'Third' } });
  await expect.poll(() => dialog.query()).toBeNull();
  back();
  await expect.element(dialog).toBeVisible();
});

test("the browser's back button closes the sheet first, while the app itself can leave at once", async () => {
  const Stack = createNativeStackNavigator();
  await render(
    <NavigationContainer ref={navigationRef} linking={linking}>
      <Stack.Navigator>
        <Stack.Screen name="First">{() => <Text>First screen</Text>}</Stack.Screen>
        <Stack.Screen name="Second" component={Second} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const openSecond = async () => {
    navigationRef.dispatch({ type: 'NAVIGATE', payload: { name: 'Second' } });
    await expect.element(dialog).toBeVisible();
  };
  const route = () => navigationRef.getCurrentRoute()?.name;

  await openSecond();
  window.history.back();
  await expect.poll(() => dialog.query()).toBeNull();
  expect(route()).toBe('Second');
  window.history.back();
  await expect.poll(route).toBe('First');

  await openSecond();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect.poll(route).toBe('First');
});
