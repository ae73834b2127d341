import {
  DarkTheme,
  type InitialState,
  type NavigationAction,
  NavigationContainer,
} from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppState, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { JuspayProvider } from '@/features/payments/JuspayProvider';
import { dragByMouse } from '@/platform/mouseDrag';
import { go, navigation } from '@/platform/navigation';
import { measureReachability, onReachability, type Reachability } from '@/platform/reachability';
import { storedToken } from '@/platform/storage';
import { persistor } from '@/store/persist';
import { store } from '@/store/store';
import { loadFonts } from '@/ui/fonts';
import { ShortMessage } from '@/ui/ShortMessage';
import { Colors, Device } from '@/ui/UiKit';
import { linking } from './browserHistory';
import { ErrorBoundary } from './ErrorBoundary';
import { useLinks } from './links';
import { OfflineScreen } from './OfflineScreen';
import { RootNavigator } from './RootNavigator';
import { Splash } from './Splash';

interface Props {
  /** Opens the app at other screens than the splash. */
  initialState?: InitialState;
}

export const App = ({ initialState }: Props) => {
  const reachability = useReachability();
  const start = useStart(initialState);
  useLinks();
  useEffect(dragByMouse, []);
  return (
    <View style={{ flex: 1, backgroundColor: Colors.BLACK_BG_BLACK }}>
      <ErrorBoundary onReset={measureReachability}>
        <Provider store={store}>
          {start ? (
            <SafeAreaProvider initialMetrics={initialWindowMetrics ?? withoutBars}>
              <NavigationContainer
                ref={navigation}
                theme={theme}
                linking={linking}
                documentTitle={{ enabled: false }}
                initialState={start.state}
                fallback={<Splash />}
                navigationInChildEnabled
                onUnhandledAction={leadToSignIn}
              >
                <JuspayProvider>
                  <RootNavigator />
                </JuspayProvider>
              </NavigationContainer>
            </SafeAreaProvider>
          ) : (
            <Splash />
          )}
        </Provider>
      </ErrorBoundary>
      <ShortMessage />
      {reachability !== 'online' && <OfflineScreen kind={reachability} onRetry={measureReachability} />}
    </View>
  );
};

/** A browser tells later, and nothing waits for that. */
const withoutBars = {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, width: Device.width, height: Device.height },
};

const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: Colors.BLACK_BG_BLACK } };

/** Most screens are there for signed-in players only; what guests see may lead to any of them. */
const leadToSignIn = ({ type, payload }: NavigationAction) => {
  const name = payload && 'name' in payload ? payload.name : undefined;
  const isGuest = !store.getState().loginReducer.token;
  if (isGuest && name && name !== 'MobileNumber') go('MobileNumber');
  else if (__DEV__) console.error(`No screen here handles ${type} ${name ?? ''}`);
};

/**
 * No screen is drawn before the stored session is back in the store and the phone knows the typeface. Who has no
 * session needs no splash.
 */
const useStart = (state?: InitialState) => {
  const [start, setStart] = useState<{ state?: InitialState }>();
  useEffect(() => {
    Promise.all([storedToken(), persistor.restored, loadFonts()]).then(([token]) =>
      setStart({ state: state ?? (token === null ? welcome : undefined) }),
    );
  }, []);
  return start;
};

const welcome: InitialState = { routes: [{ name: 'auth_stack' }] };

const useReachability = () => {
  // Not known yet is no reason to cover the app.
  const [reachability, setReachability] = useState<Reachability>('online');
  useEffect(() => {
    const stop = onReachability(setReachability);
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') measureReachability();
    });
    return () => {
      stop();
      subscription.remove();
    };
  }, []);
  return reachability;
};
