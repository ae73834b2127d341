import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import {
  createNavigatorFactory,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { createContext, type ReactNode, use, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, UIManager, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

// Stacks and tabs as the browser needs them. Those of the packages bring headers, a tab bar and a library of colours
// into the first load, and the app draws its own.

type NavigatorProps = Parameters<typeof useNavigationBuilder>[1];

const StackNavigator = (props: NavigatorProps) => {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(
    state.routes.map(({ key }, index) => (
      <Scene key={key} isShown={index === state.index}>
        {descriptors[key].render()}
      </Scene>
    )),
  );
};

type TabProps = NavigatorProps & { tabBar: (props: BottomTabBarProps) => ReactNode };

const TabNavigator = ({ tabBar, ...props }: TabProps) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder(TabRouter, props);
  const insets = useSafeAreaInsets();
  const [barHeight, setBarHeight] = useState(0);
  const current = state.routes[state.index].key;
  const [opened, setOpened] = useState([current]);
  if (!opened.includes(current)) setOpened([...opened, current]);

  return render(
    <>
      <BottomTabBarHeightContext value={barHeight}>
        {state.routes.map(
          ({ key }) =>
            opened.includes(key) && (
              <Scene key={key} isShown={key === current}>
                {descriptors[key].render()}
              </Scene>
            ),
        )}
      </BottomTabBarHeightContext>
      <BottomTabBarHeightCallbackContext value={setBarHeight}>
        {tabBar({ state, descriptors, navigation, insets } as unknown as BottomTabBarProps)}
      </BottomTabBarHeightCallbackContext>
    </>,
  );
};

const Scene = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <View
    {...useKeptFocus(isShown)}
    aria-hidden={!isShown}
    style={[StyleSheet.absoluteFill, !isShown && styles.hidden]}
  >
    {children}
  </View>
);

/**
 * A covered screen takes the focus away with it. The next one gets it, so that keys and screen readers go on there,
 * and coming back leads to the control that was left.
 */
const useKeptFocus = (isShown: boolean) => {
  // Gone while a sheet that closed it is still leaving.
  const scene = useRef<View & HTMLElement>(null);
  const last = useRef<HTMLElement>(null);
  const sheet = useRef<Element>(null);

  const take = () => {
    const focused = document.activeElement;
    if (focused !== document.body && !focused?.closest('[aria-hidden=true]')) return;
    const target = last.current?.isConnected ? last.current : scene.current;
    target?.focus({ preventScroll: true });
  };

  /** A sheet keeps the focus until it has left the page. One that leads here, or came out of another, gives it to nobody. */
  const awaitSheet = () => {
    const open = document.activeElement?.closest('[role=dialog]');
    if (!open || open === sheet.current) return;
    sheet.current = open;
    const leaving = new MutationObserver(() => {
      if (open.isConnected) return;
      leaving.disconnect();
      take();
      awaitSheet();
    });
    leaving.observe(document.body, { childList: true, subtree: true });
  };

  useLayoutEffect(() => {
    if (!isShown) return;
    take();
    awaitSheet();
  }, [isShown]);

  const follow = ({ target }: { target: unknown }) => {
    // A field would open the phone's keyboard, and what a finger pressed would come back with a frame around it. A
    // screen gets the focus by itself.
    const isReached =
      target instanceof HTMLElement && target.matches(':focus-visible:not(input, textarea, [tabindex="-1"])');
    // React tells of what happens in this screen's sheets, too.
    if (scene.current?.contains(target as Node)) last.current = isReached ? target : null;
    else awaitSheet();
    pressed.disconnect();
    if (!isReached) return;
    pressed.observe(target, { attributeFilter: ['disabled'] });
    showWhole(target);
  };
  return { ref: scene, tabIndex: -1, onFocus: follow } as const;
};

/** A button is disabled while it is busy, and the browser takes the focus from it: it gets it back. */
const pressed = new MutationObserver(([{ target }]) => {
  if (document.activeElement === document.body) (target as HTMLElement).focus({ preventScroll: true });
});

// A sheet gives the focus back only once it has left: whoever has scrolled on by then stays where they are.
Object.assign(UIManager, {
  focus: (target: HTMLElement) => {
    // Nothing had the focus. If the page itself could have it, each tap beside a field in a sheet would lead back there.
    if (target === document.body) return;
    // The next sheet, which is open already, would take it back at its other end: from "Cancel" to "Delete".
    if (document.activeElement?.closest('[role=dialog]') && !target.closest('[role=dialog]')) return;
    // What can't be reached by key can't have the focus either, unless it says so.
    if (target.tabIndex < 0) target.tabIndex = -1;
    target.focus({ preventScroll: true });
  },
});

/** The browser is content when an edge of what the keyboard reaches shows, or when a bar lies over it. */
const showWhole = (target: HTMLElement) => {
  target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  const { x, y, width, height } = target.getBoundingClientRect();
  const [top] = document
    .elementsFromPoint(x + width / 2, y + height / 2)
    .filter((layer) => layer.getAttribute('data-testid') !== 'tap-catcher');
  if (!target.contains(top)) target.scrollIntoView({ block: 'center', inline: 'nearest' });
};

export const createNativeStackNavigator = createNavigatorFactory(StackNavigator);
export const createBottomTabNavigator = createNavigatorFactory(TabNavigator);

const BottomTabBarHeightContext = createContext(0);
export const useBottomTabBarHeight = () => use(BottomTabBarHeightContext);
export const BottomTabBarHeightCallbackContext = createContext<((height: number) => void) | undefined>(
  undefined,
);

const styles = StyleSheet.create({ hidden: { display: 'none' } });
