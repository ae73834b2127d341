import type {
  LinkingOptions,
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
} from '@react-navigation/native';
import { Platform } from 'react-native';

/**
 * In the browser every screen is a step that the back button undoes, but none has an address of its own:
 * what a route holds is no business of the address bar. Links are opened by the link router.
 */
export const linking: LinkingOptions<object> | undefined =
  Platform.OS === 'web'
    ? { prefixes: [], getStateFromPath: () => undefined, getPathFromState: () => '/' }
    : undefined;

type RootRouter<Action extends NavigationAction> = Router<StackNavigationState<ParamListBase>, Action>;

/**
 * The browser's history still holds what lies before a sign-in or sign-out, such as the steps of the sign-up.
 * Going back there leaves the app, as it does on the phone.
 */
export const withoutWayBackIn = <Action extends NavigationAction>(
  router: RootRouter<Action>,
): Partial<RootRouter<Action>> => ({
  getStateForAction: (state, action, options) => {
    const next = action.type === 'RESET' ? (action.payload as typeof state) : undefined;
    const key = next?.routes[0].key;
    if (!key || key === state.routes[0].key) return router.getStateForAction(state, action, options);
    history.back();
    // A new object, so that the history's entry takes what is on screen.
    return { ...state };
  },
});
