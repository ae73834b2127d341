import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { authNavigator } from './routes';
import { StackLayout } from './ScreenLayout';

const Stack = createNativeStackNavigator();

/** The way in: from the welcome to the last step of the sign-up. */
export const AuthNavigator = () => (
  <Stack.Navigator
    initialRouteName="WelcomeScreen"
    screenLayout={StackLayout}
    screenOptions={{
      headerShown: false,
      gestureEnabled: true,
      animation: 'slide_from_right',
      animationDuration: 150,
    }}
  >
    {Object.entries(authNavigator).map(([name, component]) => (
      <Stack.Screen key={name} name={name} component={component} />
    ))}
  </Stack.Navigator>
);
