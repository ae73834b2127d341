import { lazy } from '@/ui/lazy';

/** The app itself, which is there only for a signed-in player. */
export const SignedIn = lazy(() => import('./AppNavigator'));
