import type {
  LinkingOptions,
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
} from '@react-navigation/native';
import { Platform } from 'react-native';
import { wait } from '@/platform/wait';

/**
 * In the browser every screen is a step that the back button undoes, but none has an address of its own:
 * what a route holds is no business of the address bar. Links are opened by the link router.
 */
export const linking: LinkingOptions<object> | undefined =
  Platform.OS === 'web'
    ? { prefixes: [], getStateFromPath: () => undefined, getPathFromState: () => '/' }
    : undefined;

/**
 * The browser keeps its history when a page loads anew, but the screens that the app's steps led to are gone: the back
 * button would do nothing for each of them. So every step notes how many lie before it, and a start begins at the first.
 */
export const atFirstStep = async () => {
  const before = stepsBefore();
  if (before > 0) {
    history.go(-before);
    const isThere = new Promise((resolve) => addEventListener('popstate', resolve, { once: true }));
    // A browser that has dropped the oldest steps stays where it is.
    await Promise.race([isThere, wait(500)]);
  }
  const { pushState, replaceState } = history;
  history.pushState = (entry, ...rest) =>
    pushState.call(history, { ...entry, before: stepsBefore() + 1 }, ...rest);
  history.replaceState = (entry, ...rest) =>
    replaceState.call(history, { ...entry, before: stepsBefore() }, ...rest);
};

const stepsBefore = (): number => history.state?.before ?? 0;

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
