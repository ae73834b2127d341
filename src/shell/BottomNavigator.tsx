import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { BottomTabBar } from './BottomTabBar';
import { bottomTabList } from './routes';
import { StackLayout } from './ScreenLayout';

const Tab = createBottomTabNavigator();

export const BottomNavigator = () => (
  <Tab.Navigator
    backBehavior="initialRoute"
    screenLayout={StackLayout}
    screenOptions={{ headerShown: false }}
    tabBar={(props) => <BottomTabBar {...props} />}
  >
    {bottomTabList.map(({ name, component }) => (
      <Tab.Screen key={name} name={name} component={component} />
    ))}
  </Tab.Navigator>
);
