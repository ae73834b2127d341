import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
  usePreventRemove,
  useRoute,
} from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import type { RouteName, Routes } from '@/domain/routes';

/** The one handle on the navigation tree: screens, actions, links and pushes all move through it. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

type Params<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

/** Opens a screen by its name. One that is open already is returned to, and what lay above it closes. */
export const go = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) => {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
};

/** Opens one more screen on top, also of a kind that is open already. A second tap opens nothing more. */
export const push = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) => {
  if (!navigationRef.isReady() || isInFront(name, params)) return;
  navigationRef.dispatch(StackActions.push(name, params));
};

/** Whether the screen on top was opened in the very same way, or is the first one of a stack that was. */
const isInFront = (name: string, params: object | undefined): boolean => {
  const wanted = JSON.stringify(params ?? {});
  let isSame = false;
  for (let state = navigationRef.getRootState() as OpenState | undefined; state; ) {
    const { routes, index = routes.length - 1 } = state;
    const top = routes[index];
    isSame = (isSame && index === 0) || (top.name === name && JSON.stringify(top.params ?? {}) === wanted);
    state = top.state;
  }
  return isSame;
};

interface OpenState {
  index?: number;
  routes: { name: string; params?: object; state?: OpenState }[];
}

/** Those that lie on top of each other, from the lowest up. */
export const openScreens = (): OpenScreen[] =>
  (navigationRef.isReady() && (navigationRef.getRootState()?.routes.at(-1)?.state?.routes as OpenScreen[])) ||
  [];

/** Opens a screen in place of the open one, which going back does not return to. */
export const replace = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params));
};

/** As `push`, but a screen on top that shows the same starts anew: going back would else lead to it once more. */
export const pushAnew = <Name extends RouteName>(
  name: Name,
  params: Routes[Name],
  isSame: (open: Routes[Name]) => boolean,
) => {
  const top = openScreens().at(-1);
  const isOpen = top?.name === name && isSame(top.params as Routes[Name]);
  (isOpen ? replace : push)(name, ...([params] as Params<Name>));
};

/** What the screen of this name was opened with. */
export const useParams = <Name extends RouteName>(_name: Name) => useRoute().params as Routes[Name];

/** Remembers the open screen and tells later whether it still is: a late reply must not move another one. */
export const thisScreen = () => {
  const here = screenInFront()?.key;
  return () => screenInFront()?.key === here;
};

export const screenInFront = (): OpenScreen | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;

/** Whether one of these screens is in front. */
export const isOpen = (names: string[]): boolean => names.includes(screenInFront()?.name ?? '');

/** The same for a component, which hears of each change. */
export const useIsOpen = (names: string[]) => useSyncExternalStore(onMove, () => isOpen(names));

const onMove = (listener: () => void) => navigationRef.addListener('state', listener);

/** Closes as many screens as asked, but never the last one. */
export const back = (screens = 1) => {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return;
  navigationRef.dispatch(screens === 1 ? CommonActions.goBack() : StackActions.pop(screens));
};

/** Closes everything above the first screen of the stack. */
export const backToFirst = () => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
};

/** For a screen after steps that are done: whatever leads back from it leads to the first one. */
export const useBackToFirst = (active: boolean) =>
  usePreventRemove(active, ({ data: { action } }) => {
    if (['GO_BACK', 'POP'].includes(action.type)) backToFirst();
    else navigationRef.dispatch(action);
  });

/** Starts anew with one root stack, opened at a screen of it. */
export const startAt = <Name extends RouteName>(
  stack: 'auth_stack' | 'app_stack',
  screen: Name,
  ...[params]: Params<Name>
) => {
  if (!navigationRef.isReady()) return;
  const nested =
    stack === 'app_stack' && screen === 'Home'
      ? { screen: 'home_stack', params: { screen, params } }
      : { screen, params };
  navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name: stack, params: nested }] }));
};

/** Starts anew where it is found out to whom the device belongs. */
export const backToSplash = () => {
  if (navigationRef.isReady())
    navigationRef.dispatch(CommonActions.reset({ routes: [{ name: 'auth_status' }] }));
};

export interface OpenScreen {
  key: string;
  name: string;
  params?: object;
}

/** Closes some of the open screens, given from the lowest up, also below others. The first one always stays. */
export const close = (choose: (screens: OpenScreen[]) => OpenScreen[]) => {
  const stack = navigationRef.isReady() && navigationRef.getRootState()?.routes.at(-1)?.state;
  if (!stack) return;
  const screens = stack.routes as OpenScreen[];
  const closing = choose(screens);
  const routes = screens.filter((screen, at) => at === 0 || !closing.includes(screen));
  if (routes.length === stack.routes.length) return;
  const left = { ...stack, routes, index: routes.length - 1 } as Parameters<typeof CommonActions.reset>[0];
  navigationRef.dispatch({ ...CommonActions.reset(left), target: stack.key });
};
