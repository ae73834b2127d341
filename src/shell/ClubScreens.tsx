import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { RouteName } from '@/domain/routes';
import { ClubInfoProvider } from '@/features/clubs/ClubInfoProvider';
import ClubTab from '@/features/clubs/ClubTab';
import { lazy } from '@/ui/lazy';
import { StackLayout } from './ScreenLayout';

const Stack = createNativeStackNavigator();

/** One club with all screens that show or change it. */
const ClubScreens = () => (
  <ClubInfoProvider>
    <ClubStack />
  </ClubInfoProvider>
);

export const ClubStack = ({ first }: { first?: keyof typeof screens }) => (
  <Stack.Navigator
    initialRouteName={first}
    screenLayout={StackLayout}
    screenOptions={{ headerShown: false, animation: 'slide_from_right', animationDuration: 100 }}
  >
    {Object.entries(screens).map(([name, component]) => (
      <Stack.Screen key={name} name={name} component={component} />
    ))}
  </Stack.Navigator>
);

const screens = {
  ClubTab,
  NewClub: lazy(() => import('@/features/clubs/NewClub')),
  ShareGames: lazy(() => import('@/features/clubs/ShareGames')),
  ShareClubInvite: lazy(() => import('@/features/clubs/ShareClubInvite')),
  Invite: lazy(() => import('@/features/clubs/Invite')),
  InviteSearch: lazy(() => import('@/features/clubs/InviteSearch')),
  ClubJoinRequest: lazy(() => import('@/features/clubs/ClubJoinRequest')),
  ProfilePage: lazy(() => import('@/features/profiles/ProfilePage')),
  UserProfile: lazy(() => import('@/features/profiles/UserProfile')),
} satisfies Partial<Record<RouteName, unknown>>;

export default ClubScreens;
