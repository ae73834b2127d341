import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { bottomTabList } from './routes';
import { ScreenLayout } from './ScreenLayout';

const Tab = createBottomTabNavigator();

export const BottomNavigator = () => (
  <Tab.Navigator backBehavior="initialRoute" screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
    {bottomTabList.map(({ name, title, component }) => (
      <Tab.Screen
        key={name}
        name={name}
        component={component}
        options={{ title, tabBarAccessibilityLabel: title, tabBarButtonTestID: title }}
      />
    ))}
  </Tab.Navigator>
);
