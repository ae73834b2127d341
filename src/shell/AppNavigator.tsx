import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useDelivery } from '@/features/chat/useDelivery';
import { userFavouriteVenus } from '@/store/actions/favourites';
import { useAppDispatch } from '@/store/hooks';
import { BottomNavigator } from './BottomNavigator';
import { useParkedLink } from './links';
import { NotificationBanner } from './NotificationBanner';
import { RemotePushController } from './RemotePushController';
import { appStackScreens } from './routes';
import { StackLayout } from './ScreenLayout';
import WebViewScreen from './WebViewScreen';

const Stack = createNativeStackNavigator();
const swipedBack = ['GameSuccess', 'VenueScreen'];

/** Everything that a signed-in player sees: the tabs, and all other screens above them. */
const AppNavigator = () => {
  const dispatch = useAppDispatch();
  // Hearts of venues show on many screens, and a tap on one turns it around.
  useEffect(() => {
    dispatch(userFavouriteVenus());
  }, []);
  useParkedLink();
  useDelivery();
  return (
    <>
      <Stack.Navigator
        initialRouteName="home_stack"
        screenLayout={StackLayout}
        screenOptions={({ route }) => ({
          headerShown: false,
          gestureEnabled: swipedBack.includes(route.name),
          animation: 'slide_from_right',
          animationDuration: 0,
          animationTypeForReplace: 'push',
        })}
      >
        <Stack.Screen name="home_stack" component={BottomNavigator} />
        <Stack.Screen name="WebView" component={WebViewScreen} />
        {Object.entries(appStackScreens).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
      <RemotePushController />
      <NotificationBanner />
    </>
  );
};

export default AppNavigator;
