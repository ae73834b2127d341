import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppRegistry, Pressable, Text } from 'react-native';

const Stack = createNativeStackNavigator();

const Screen = () => (
  <Pressable role="button">
    <Text>Start</Text>
  </Pressable>
);

/** What the app's start is measured against: one screen in the same navigation. */
const Empty = () => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="Start" component={Screen} />
    </Stack.Navigator>
  </NavigationContainer>
);

const points = Number(new URLSearchParams(location.search).get('list'));
if (points) import('./list').then(({ showList }) => showList(points));
else {
  AppRegistry.registerComponent('Empty', () => Empty);
  AppRegistry.runApplication('Empty', { rootTag: document.getElementById('root') });
}
