/*
 * Shows, in a real browser, that going back from a screen closed by useNoWayBack runs its callback
 * instead of returning to the screen before.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { navigationRef } from '@/platform/navigation';
import { linking } from '@/shell/browserHistory';
import { Text } from '@/ui/UiKit';
import { useNoWayBack } from '@/ui/useNoWayBack';

const Celebration = () => {
  // Replacing takes Celebration out of the stack, so Game doesn't lie on top of it.
  useNoWayBack(true, () => navigationRef.dispatch(StackActions.replace('Game')));
  return <Text>Payment successful!</Text>;
};

test('a screen without a way back can lead on to another one instead', async () => {
  const Stack = createNativeStackNavigator();
  await render(
    <NavigationContainer ref={navigationRef} linking={linking}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => <Text>Home</Text>}</Stack.Screen>
        <Stack.Screen name="Celebration" component={Celebration} />
        <Stack.Screen name="Game">{() => <Text>Game</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // A function, so that each poll reads the current route anew.
  const route = () => navigationRef.getCurrentRoute()?.name;
  navigationRef.dispatch(StackActions.push('Celebration'));
  await expect.poll(route).toBe('Celebration');
  // The browser's history takes a moment to learn of it.
  await expect.poll(() => history.state?.id).toBeTruthy();
  // The browser goes back only after this call has returned, hence the poll. Home lies beneath, so
  // arriving at Game shows that the callback ran.
  history.back();
  await expect.poll(route).toBe('Game');
});
