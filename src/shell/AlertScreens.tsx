import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AlertProvider } from '@/features/alerts/AlertProvider';
import AlertScreen from '@/features/alerts/AlertScreen';
import { lazy } from '@/ui/lazy';
import { StackLayout } from './ScreenLayout';

const Stack = createNativeStackNavigator();

/** The Alerts tab. The follow requests open inside of it and share what it has loaded. */
const AlertScreens = () => (
  <AlertProvider>
    <Stack.Navigator
      screenLayout={StackLayout}
      screenOptions={{ headerShown: false, animation: 'slide_from_right', animationDuration: 100 }}
    >
      <Stack.Screen name="Alert" component={AlertScreen} />
      <Stack.Screen name="FollowRequests" component={FollowRequests} />
    </Stack.Navigator>
  </AlertProvider>
);

const FollowRequests = lazy(() => import('@/features/alerts/FollowRequests'));

export default AlertScreens;
