import { Alert, Platform } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { askExplained } from './askExplained';
import type { Permission } from './services';

const usual = Platform.OS;

afterEach(() => {
  vi.restoreAllMocks();
  Platform.OS = usual;
});

test.each<[os: typeof usual, known: Permission, pressed: string | undefined, answer: Permission]>([
  ['android', 'undetermined', undefined, 'granted'],
  ['android', 'blocked', undefined, 'granted'],
  ['android', 'denied', 'OK', 'granted'],
  ['android', 'denied', 'Cancel', 'denied'],
  ['ios', 'denied', undefined, 'granted'],
])('on %s with a permission that is %s, "%s" is pressed and it is %s', async (os, known, pressed, answer) => {
  Platform.OS = os;
  const explain = vi.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    buttons?.find(({ text }) => text === pressed)?.onPress?.();
  });
  const explanation = { title: 'Contacts', message: 'To find your friends.', yes: 'OK', no: ['Cancel'] };
  const ask = async () => 'granted' as const;
  expect(await askExplained(async () => known, ask, explanation)).toBe(answer);
  expect(explain).toHaveBeenCalledTimes(pressed ? 1 : 0);
});
